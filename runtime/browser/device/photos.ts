/** Pictures that pages work with by their path: an address that holds until the window that got it closes. */
import type { Photo, Runtime } from "../../index";

type Measure = Awaited<ReturnType<Runtime<never>["measure"]>>;

interface Fit {
  quality: number;
  scale?: number;
  width?: number;
  height?: number;
}

export async function toJpeg(picture: Blob, { quality, scale, width, height }: Fit): Promise<Blob> {
  const image = await createImageBitmap(picture);
  // A given `scale` holds as it is and may enlarge. Otherwise the tighter bound wins and the 1
  // forbids enlarging: 3000 by 4000 with width 1500 and height 1000 gives min(1, 0.5, 0.25), so
  // 750 by 1000.
  const factor = scale ?? Math.min(1, (width ?? image.width) / image.width, (height ?? image.height) / image.height);
  // A very narrow picture could shrink below one pixel, and an empty canvas can't be turned into a
  // JPEG.
  const canvas = new OffscreenCanvas(Math.max(1, image.width * factor), Math.max(1, image.height * factor));
  const paint = canvas.getContext("2d");
  if (paint) {
    paint.fillStyle = "#fff"; // what is clear in the picture would turn black
    paint.fillRect(0, 0, canvas.width, canvas.height);
    paint.drawImage(image, 0, 0, canvas.width, canvas.height);
  }
  image.close();
  return canvas.convertToBlob({ type: "image/jpeg", quality });
}

export class Photos {
  /**
   * Holds the blobs themselves, so a path leads back to its bytes without a fetch. Owners are
   * compared by identity.
   */
  readonly #kept = new Map<string, { blob: Blob; owner: object }>();

  keep(blob: Blob, owner: object): Photo {
    const path = URL.createObjectURL(blob);
    this.#kept.set(path, { blob, owner });
    return { path, bytes: blob.size };
  }

  /**
   * An arrow in a field keeps its `this`, so it can be handed on as a bare function.
   */
  blob = (path: string): Blob | undefined => this.#kept.get(path)?.blob;

  release(owner: object): void {
    for (const [path, photo] of this.#kept) {
      if (photo.owner !== owner) continue;
      URL.revokeObjectURL(path);
      this.#kept.delete(path);
    }
  }

  #find(path: string): Blob {
    const blob = this.blob(path);
    if (!blob) throw new Error(`No such picture: ${path}`);
    return blob;
  }

  async measure(path: string): Promise<Measure> {
    const blob = this.#find(path);
    const image = await createImageBitmap(blob);
    // Read before `close`, which sets both to 0.
    const { width, height } = image;
    image.close();
    return { bytes: blob.size, width, height };
  }

  /**
   * The source stays kept under its own path and owner; the smaller picture gets a new path that
   * goes with `owner`.
   */
  async compress(path: string, fit: Fit, owner: object): Promise<Photo> {
    return this.keep(await toJpeg(this.#find(path), fit), owner);
  }
}
