/*
 * Runs a real PhotoList against a fake app. Stubs hand over the pictures, uploads gather in
 * world.sent in the order they went out, and each test answers or fails them by index, in whatever
 * order it needs. Then it compares the files sent, the addresses kept and the toasts.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { app } from "../../script/app";
import { world } from "../../script/app.fake";
import { t } from "../../script/texts/ru_RU/after_sales";
import { PhotoList } from "./photoList";
import { applicationPhotos, type PhotoPolicy, refundRecordPhotos, returnRecordPhotos, reviewPhotos } from "./policies";

// Vitest lifts these calls above the imports, so PhotoList gets the fake as well.
vi.mock("../../script/app", () => import("../../script/app.fake"));
vi.mock("../../script/page/loadingCover", () => ({}));
vi.mock("../../script/page/lostScripts", () => ({}));
beforeEach(world.forget);

/**
 * A timer fires after the promise steps already queued, so the pictures are prepared by then.
 */
const turn = () => new Promise((resolve) => setTimeout(resolve));

/** A list to which pictures of these sizes have been added; they are named a, b, c. */
async function picked(policy: PhotoPolicy, sizes: number[], kept?: string[]) {
  // pickPhotos ignores the number it is given, so the list itself has to cut four pictures to
  // three. The name of a copy tells whether it kept its full scale.
  Object.assign(app, {
    pickPhotos: async () => sizes.map((bytes, at) => ({ path: "abcd"[at], bytes })),
    takePhoto: async () => ({ path: "shot", bytes: 500_000 }),
    measure: async () => ({}),
    compress: async (path: string, { scale }: { scale?: number }) => ({
      path: `${scale === 1 ? "copy of" : "small"} ${path}`,
    }),
  });
  const list = new PhotoList({ policy, t, kept });
  // Not awaited: under "at once" it ends only when the uploads are answered, which the test does
  // later.
  list.addFromAlbum();
  await turn();
  return list;
}

const filesSent = () => world.sent.map(({ file }) => file?.path);
const stored = (at: number) => world.sent[at]?.answer({ success: true, resp: [`/${filesSent()[at]}`] });

// The limits are 400 * 1024 = 409,600 and 10 * 1024 * 1024 = 10,485,760 bytes. The first size is
// already made smaller, the second still passes, and one byte more refuses the whole selection.
test.each([
  [[409_599, 409_600, 10_485_760], ["copy of a", "small b", "small c"], []],
  [[1, 10_485_761, 1], [], [t.photos_size_msg]],
  [[1, 1, 1, 1], ["copy of a", "copy of b", "copy of c"], []],
  [[], [], []],
])("of pictures with %j bytes a review sends %j", async (sizes, files, toasts) => {
  await picked(reviewPhotos, sizes);
  expect(filesSent()).toEqual(files);
  expect(world.toasts).toEqual(toasts);
});

test("a review's photos stand in the order of their arrival, and a failed one drops out", async () => {
  const list = await picked(reviewPhotos, [1, 1, 1]);
  await stored(2);
  await world.sent[1]?.fail({});
  // One place is free again, so only the upload still on its way refuses here.
  expect(list.mayAdd()).toBe(false);
  expect(list.ready.value).toBe(false);
  await stored(0);
  expect(list.paths.value).toEqual(["/copy of c", "/copy of a"]);
  expect(list.ready.value).toBe(true);
  expect(world.toasts).toEqual([t.upload_fail, t.uploading]);
});

test("a failed upload ends the run, and the next tap sends what is left", async () => {
  const list = await picked(applicationPhotos, [1, 1, 1]);
  list.upload();
  await stored(0);
  await world.sent[1]?.answer({ success: false });
  expect(list.ready.value).toBe(false);
  list.upload();
  // Uploads 0 and 1 were a and the failed b; 2 is b again and 3 is c.
  await stored(2);
  await stored(3);
  expect(filesSent()).toEqual(["a", "b", "b", "c"]);
  expect(list.paths.value).toEqual(["/a", "/b", "/c"]);
  expect(world.toasts).toEqual([t.upload_fail, t.upload_complete]);
});

test("a photo removed on its way is not kept, and no other takes its address", async () => {
  // The proof takes one of three places, so only a and b are added.
  const list = await picked(returnRecordPhotos, [1, 1, 1], ["/proof"]);
  list.upload();
  // The slice holds the proof and a. The running upload has made the proof final, so only a goes.
  for (const photo of list.photos.value.slice(0, 2)) list.remove(photo);
  await stored(0);
  await stored(1);
  expect([list.keptPaths.value, list.paths.value]).toEqual([["/proof"], ["/b"]]);
});

test("a run whose only photo was removed on its way says nothing", async () => {
  const list = await picked(applicationPhotos, [1]);
  list.upload();
  for (const photo of list.photos.value) list.remove(photo);
  await world.sent[0]?.fail({});
  expect(world.toasts).toEqual([]);
});

test("the host's leave opens the album for the list that asked last", async () => {
  const lists = [await picked(reviewPhotos, []), await picked(reviewPhotos, [])];
  const leave = new Promise((resolve) => setTimeout(resolve, 0, { SaveCameraPermissions: "true" }));
  Object.assign(app, { pickPhotos: async () => [{ path: "a", bytes: 1 }] });
  // Both lists wait for this one answer, and only the newer request may act on it.
  Object.assign(app.events, { next: () => leave });
  Object.assign(app.device, { system: "android" });
  onTestFinished(() => void Object.assign(app.device, { system: "ios" }));
  for (const list of lists) list.addFromAlbum();
  await leave;
  // After the answer the second list still has to pick and prepare its photo.
  await turn();
  expect(lists.map(({ photos }) => photos.value.length)).toEqual([0, 1]);
});

// The shot has 500,000 bytes, above the limit of 409,600, so both policies compress it; only
// sendsOriginal keeps the original as the file to send.
test.each([
  [returnRecordPhotos, "small shot"],
  [refundRecordPhotos, "shot"],
])("which file of a large photo of the camera goes out: case %#", async (policy, file) => {
  const list = await picked(policy, []);
  await list.addFromCamera();
  list.upload();
  expect(filesSent()).toEqual([file]);
});
