/** Deciphers the proofs of the two slider challenges, and judges whether a hand has dragged the knob. */
import { createDecipheriv, type Decipher } from "node:crypto";
import { Sent } from "../sent";

/** 32 hexadecimal digits. */
export const challengeKey = () => crypto.randomUUID().replaceAll("-", "");

function read(decipher: Decipher, proof: string): Sent {
  try {
    const text = Buffer.concat([decipher.update(proof, "base64"), decipher.final()]).toString();
    return new Sent(JSON.parse(text.replace(/\0+$/, "")));
  } catch {
    return new Sent(undefined);
  }
}

/** What the two proofs call the start, the end, the track's place and width, and the points. */
type Names = [string, string, string, string, string];

/** It begins on the knob, takes more than one jump, and ends with its first move beyond the end. */
function isDrag(proof: Sent, [began, ended, left, width, points]: Names, knob: number): boolean {
  const [start = Number.NaN, ...moves] = proof.list(points).map((point) => point.items()[0]?.asNumber() ?? Number.NaN);
  // Points are cut to whole pixels.
  const onKnob = start > proof.number(left) - 1 && start <= proof.number(left) + knob;
  const end = proof.number(width) - knob / 2;
  const last = moves.pop() ?? Number.NaN;
  const arrives = moves.length > 0 && moves.every((x) => x <= end) && last >= end;
  return onKnob && arrives && proof.number(began) <= proof.number(ended);
}

export function passesMemberSlider(proof: string, key: string): boolean {
  const decipher = createDecipheriv("aes-256-cbc", key, key.slice(0, 16)).setAutoPadding(false);
  return isDrag(read(decipher, proof), ["beginDate", "endDate", "left", "width", "points"], 40);
}

export function passesCouponSlider(proof: string, key: string): boolean {
  const decipher = createDecipheriv("aes-128-ecb", Buffer.from(key, "hex"), null);
  return isDrag(read(decipher, proof), ["b", "e", "l", "w", "p"], 48);
}
