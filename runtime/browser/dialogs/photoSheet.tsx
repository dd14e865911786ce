/** Stands for album and camera: pictures from files or the device's camera, and a few samples for who has none. */
import { useEffect, useMemo, useState } from "preact/hooks";
import { texts } from "../texts";
import type { Dialogs } from "./dialogs";

/**
 * One sample is drawn for each colour, in this order.
 */
const samples = ["#28788c", "#b5651d", "#6b7f4f"];

/** A folded shirt on a table, near enough. */
async function sample(colour: string): Promise<Blob> {
  // The shirt's path below is written in the pixels of this 900 by 1200 canvas, so a change of
  // size needs a new path too.
  const canvas = new OffscreenCanvas(900, 1200);
  const paint = canvas.getContext("2d");
  if (paint) {
    paint.fillStyle = "#ece7e0";
    paint.fillRect(0, 0, 900, 1200);
    paint.fillStyle = colour;
    paint.fill(
      new Path2D("M330 260 L150 380 L220 560 L290 520 V960 H610 V520 L680 560 L750 380 L570 260 Q450 360 330 260 Z"),
    );
  }
  return canvas.convertToBlob({ type: "image/jpeg", quality: 0.8 });
}

/**
 * `place` counts from 1 in the order of choice; 0 means not chosen and hides the number.
 */
function Picture({ blob, name, place, onTap }: { blob: Blob; name: string; place: number; onTap: () => void }) {
  // One address per blob, not one per render: otherwise each tap would load the image anew and
  // leave another address behind. The effect below revokes it when the blob changes or the picture
  // leaves the sheet.
  const address = useMemo(() => URL.createObjectURL(blob), [blob]);
  useEffect(() => () => URL.revokeObjectURL(address), [address]);
  return (
    <button type="button" aria-pressed={place > 0} onClick={onTap}>
      <img src={address} alt={name} />
      {place > 0 && <b>{place}</b>}
    </button>
  );
}

interface SheetProps {
  max: number;
  title: string;
  camera: boolean;
  answer: (chosen: Blob[]) => void;
}

/**
 * `pictures` is what the sheet shows, `chosen` the part of it to be answered, in order of choice.
 * Both hold the same Blob objects, so membership goes by identity and a copied blob would count as
 * another picture.
 */
function PhotoSheet({ max, title, camera, answer }: SheetProps) {
  const [pictures, setPictures] = useState<Blob[]>([]);
  const [chosen, setChosen] = useState<Blob[]>([]);
  useEffect(() => {
    // Drawing takes a while, and files may be picked meanwhile. Working from the current list
    // keeps them, with the samples after them.
    Promise.all(samples.map(sample)).then((drawn) => setPictures((picked) => [...picked, ...drawn]));
  }, []);

  // With a `max` of 1 the newest picture replaces the chosen one. Otherwise the earlier choice
  // stays and the surplus is cut: with `max` 3, two chosen and two added, just the first of the
  // added gets in.
  const choose = (added: Blob[]) =>
    setChosen((before) => (max === 1 ? added.slice(-1) : [...before, ...added].slice(0, max)));
  // New files come first in the sheet and are chosen at once. Those beyond `max` still appear
  // there, unchosen, and can be tapped later.
  const take = (input: HTMLInputElement) => {
    const files = [...(input.files ?? [])];
    setPictures((before) => [...files, ...before]);
    choose(files);
  };
  // Taking one out moves the later ones up: without the first of three, places 2 and 3 become 1
  // and 2.
  const tap = (picture: Blob) =>
    chosen.includes(picture) ? setChosen(chosen.filter((other) => other !== picture)) : choose([picture]);

  return (
    <>
      <header>
        <button type="button" onClick={() => answer([])}>
          {texts.cancel}
        </button>
        <h2>{title}</h2>
        <button type="button" disabled={!chosen.length} onClick={() => answer(chosen)}>
          {texts.done}
        </button>
      </header>
      <div class="pictures">
        {pictures.map((picture, at) => (
          <Picture
            key={picture}
            blob={picture}
            name={picture instanceof File ? picture.name : texts.sample(at + 1)}
            place={chosen.indexOf(picture) + 1}
            onTap={() => tap(picture)}
          />
        ))}
      </div>
      <footer>
        {!camera && (
          <label>
            {texts.fromAlbum}
            <input type="file" accept="image/*" multiple={max > 1} onChange={(event) => take(event.currentTarget)} />
          </label>
        )}
        <label>
          {texts.fromCamera}
          <input type="file" accept="image/*" capture="environment" onChange={(event) => take(event.currentTarget)} />
        </label>
      </footer>
    </>
  );
}

/** Pictures in the order chosen; none when cancelled. */
export function choosePhotos(dialogs: Dialogs, from: "album" | "camera", max: number): Promise<Blob[]> {
  const camera = from === "camera";
  const title = camera ? texts.photo : texts.photos;
  // The empty array answers for leaving with Escape, the same as the cancel button gives, so
  // callers have one case to handle.
  return dialogs.show<Blob[]>("sheet", title, [], (answer) => (
    <PhotoSheet max={max} title={title} camera={camera} answer={answer} />
  ));
}
