/*
 * Draws the photos of a PhotoList with the buttons that add, remove and send them. Taps call the
 * list's methods, these change its signals, and reading the signals while drawing brings the new
 * state back here. The policy of the list decides whether a chooser and an upload button appear.
 * The one state kept here is whether the chooser is open.
 */
import { useState } from "preact/hooks";
import { dataTrans } from "../../script/texts/dataTrans";
import { t as fixed } from "../../script/texts/fixed/photos";
import { PhotoViewer } from "../../ui/overlays/PhotoViewer";
import { Sheet } from "../../ui/overlays/Sheet";
import type { ListedPhoto, PhotoList } from "./photoList";
import "./PhotoSet.css";

function Tile({ list, photo, at }: { list: PhotoList; photo: ListedPhoto; at: number }) {
  // Places count from 0 and the spoken numbers from 1.
  const named = (text: string) => dataTrans(text, { number: at + 1 });
  // The tile shows `src` but the viewer opens `file`: a large camera photo may be shown compressed
  // and sent as taken.
  return (
    <li class={list.busy.value && !photo.address ? "under-way" : undefined}>
      <button
        type="button"
        class="picture"
        aria-label={named(fixed.photo)}
        onClick={() =>
          PhotoViewer.open(
            list.photos.value.map(({ file }) => ({ src: file })),
            at,
          )
        }
      >
        <img src={photo.src} alt="" />
      </button>
      {photo.final ? (
        <span class="corner uploaded" role="img" aria-label={named(fixed.uploaded)} />
      ) : (
        <button type="button" class="corner" aria-label={named(fixed.remove)} onClick={() => list.remove(photo)} />
      )}
    </li>
  );
}

function SourceChooser({ list, open, onClose }: { list: PhotoList; open: boolean; onClose: () => void }) {
  const { t } = list;
  const cancel = (
    <button type="button" class="button second" onClick={onClose}>
      {t.cancel}
    </button>
  );
  // Leaving the camera without a photo keeps the sheet open; the album closes it in either case.
  return (
    <Sheet open={open} onClose={onClose} foot={cancel}>
      <button type="button" class="row" onClick={async () => (await list.addFromCamera()) && onClose()}>
        {t.take_photo}
      </button>
      <button type="button" class="row" onClick={() => list.addFromAlbum().then(onClose)}>
        {t.phone_album}
      </button>
    </Sheet>
  );
}

/** The photos of a form, the way to another, and the button that sends them where they don't go by themselves. */
export function PhotoSet({ list }: { list: PhotoList }) {
  const [choosing, setChoosing] = useState(false);
  const { policy, t } = list;
  const photos = list.photos.value;
  // Counts earlier proofs only. With three new photos the add button stays, and a tap on it gets
  // the toast from mayAdd.
  const fullOfProofs = list.keptPaths.value.length >= 3;
  const add = () => {
    if (!list.mayAdd()) return;
    if (policy.camera) setChoosing(true);
    else list.addFromAlbum();
  };
  // Tiles are keyed by `src`, which stays the same when an upload replaces the photo's object and
  // moves it.
  return (
    <div class="photo-set">
      <ul>
        {photos.map((photo, at) => (
          <Tile key={photo.src} list={list} photo={photo} at={at} />
        ))}
        {!fullOfProofs && (
          <li>
            <button type="button" class="add" aria-label={fixed.add} onClick={add} />
          </li>
        )}
      </ul>
      {policy.upload === "by button" && photos.length > 0 && !fullOfProofs && (
        <button type="button" class="button second" onClick={() => list.upload()}>
          {t.upload_picture}
        </button>
      )}
      {policy.camera && <SourceChooser list={list} open={choosing} onClose={() => setChoosing(false)} />}
    </div>
  );
}
