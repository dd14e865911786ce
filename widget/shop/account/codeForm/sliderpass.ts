import { cbc } from "@noble/ciphers/aes.js";
import { utf8ToBytes } from "@noble/ciphers/utils.js";
import type { Drag } from "../../../ui/fields/drag";

const block = 16;
const seconds = (ms: number) => Math.floor(ms / 1000);

/** The proof of a drag for the member service; nothing when the key is no key of the cipher. */
export function sliderpass({ beganAt, endedAt, left, width, points }: Drag, key: string): string | undefined {
  const secret = utf8ToBytes(key);
  if (![16, 24, 32].includes(secret.length)) return undefined;
  const proof = JSON.stringify({ beginDate: seconds(beganAt), endDate: seconds(endedAt), left, width, points });
  const padded = utf8ToBytes(proof.padEnd(Math.ceil(proof.length / block) * block, "\0"));
  const sealed = cbc(secret, secret.slice(0, block), { disablePadding: true }).encrypt(padded);
  return btoa(String.fromCharCode(...sealed));
}
