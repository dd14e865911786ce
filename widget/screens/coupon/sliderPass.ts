import { ecb } from "@noble/ciphers/aes.js";
import { hexToBytes, utf8ToBytes } from "@noble/ciphers/utils.js";
import type { Drag } from "../../ui/fields/drag";

const hexKey = /^(?:[\da-f]{16}){2,4}$/i;

/** The proof of a drag for the coupon service; nothing when the key is no key of the cipher. */
export function sliderPass({ beganAt, endedAt, points, left, width }: Drag, key: string): string | undefined {
  if (!hexKey.test(key)) return undefined;
  const proof = JSON.stringify({ b: beganAt, e: endedAt, p: points, l: left, w: width });
  return btoa(String.fromCharCode(...ecb(hexToBytes(key)).encrypt(utf8ToBytes(proof))));
}
