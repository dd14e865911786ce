/** A code as the picture that the store's scanner reads. */
import { crc32, deflateSync } from "node:zlib";
import { encode } from "uqr";

const pixelsPerDot = 8;
const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);

function uint32(value: number): Buffer {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(value);
  return bytes;
}

function chunk(kind: string, content: Buffer): Buffer {
  const named = Buffer.concat([Buffer.from(kind), content]);
  return Buffer.concat([uint32(content.length), named, uint32(crc32(named))]);
}

/** Base64 text of a PNG picture with one bit a pixel, so that a dot is one byte wide. */
export function qrPicture(code: string): string {
  const { data, size } = encode(code, { ecc: "M", border: 4 });
  const side = uint32(size * pixelsPerDot);
  const oneBitGrey = Buffer.from([1, 0, 0, 0, 0]);
  const unfiltered = 0;
  const rows = data.flatMap((dots) =>
    Array<Buffer>(pixelsPerDot).fill(Buffer.from([unfiltered, ...dots.map((dark) => (dark ? 0x00 : 0xff))])),
  );
  return Buffer.concat([
    signature,
    chunk("IHDR", Buffer.concat([side, side, oneBitGrey])),
    chunk("IDAT", deflateSync(Buffer.concat(rows))),
    chunk("IEND", Buffer.alloc(0)),
  ]).toString("base64");
}
