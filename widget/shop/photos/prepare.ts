/** Makes picked pictures fit to be sent. What stands in the way is told by a toast, and then none is taken. */
import type { Photo } from "../../../runtime";
import { app } from "../../script/app";
import type { PhotoPolicy, PhotoTexts } from "./policies";

const largest = 10 * 1024 * 1024;
const compressedFrom = 400 * 1024;

export interface PreparedPhoto {
  /** The file that is shown, and the one that is sent. */
  src: string;
  file: string;
}

type Fit = Parameters<typeof app.compress>[1];

/** A copy that looks like the picture. */
const alike: Fit = { quality: 0.95, scale: 1 };

/** The path of the picture itself, or of a copy: a smaller one, or one for everybody to see. */
async function fitToSend(
  { path, bytes }: Photo,
  smaller: Fit,
  { published }: PhotoPolicy,
  t: PhotoTexts,
): Promise<string | undefined> {
  const readable = await app.measure(path).catch(() => undefined);
  if (!readable) return void app.toast(t.get_pic_fail);
  const small = bytes < compressedFrom;
  if (small && !published) return path;
  const copy = await app.compress(path, small ? alike : smaller).catch(() => undefined);
  if (!copy) app.toast(t.zip_pic_fail);
  return copy?.path;
}

export async function prepareSelection(picked: Photo[], policy: PhotoPolicy, t: PhotoTexts): Promise<PreparedPhoto[]> {
  if (picked.some(({ bytes }) => bytes > largest)) {
    app.toast(t.photos_size_msg ?? t.photo_size_msg, { place: "bottom" });
    return [];
  }
  const prepared: PreparedPhoto[] = [];
  for (const photo of picked) {
    const src = await fitToSend(photo, { quality: policy.quality, scale: 0.8 }, policy, t);
    if (!src) return [];
    prepared.push({ src, file: src });
  }
  return prepared;
}

export async function prepareShot(shot: Photo, policy: PhotoPolicy, t: PhotoTexts): Promise<PreparedPhoto[]> {
  if (shot.bytes > largest) {
    app.toast(t.photo_size_msg);
    return [];
  }
  const smaller = { quality: 0.8, width: app.device.width, height: 0.7 * app.device.height };
  const src = await fitToSend(shot, smaller, policy, t);
  return src ? [{ src, file: policy.sendsOriginal ? shot.path : src }] : [];
}
