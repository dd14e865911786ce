import { useEffect, useRef, useState } from "preact/hooks";
import { t } from "../../../script/texts/fixed/product";
import { Photo } from "./Photo";

interface CarouselProps {
  pictures: readonly string[];
  alt: string;
  onOpen: (index: number) => void;
}

const every = 4500;
/** Less than this is a tap. */
const slack = 8;

/** Pictures one beside the other without end, moved by finger, mouse and arrow keys, and by themselves. */
export function Carousel({ pictures, alt, onOpen }: CarouselProps) {
  /** Counts on beyond the last picture, so that the first one follows it. */
  const [at, go] = useState(0);
  const [pull, setPull] = useState<number>();
  const start = useRef<number | undefined>(undefined);
  const pulled = useRef(false);
  const current = useRef<HTMLButtonElement>(null);
  /** Addresses of the pictures that have come, or are known not to. */
  const [settled, settle] = useState<ReadonlySet<string>>(new Set());
  const count = pictures.length;
  const pictureAt = (place: number) => ((place % count) + count) % count;
  const addressAt = (place: number) => pictures[pictureAt(place)] ?? "";
  const shownSettled = settled.has(addressAt(at));
  /** It goes on by itself only when she has seen the picture, and never to a grey one. */
  const canGoOn = count > 1 && shownSettled && settled.has(addressAt(at + 1));

  useEffect(() => {
    const still = !canGoOn || pull !== undefined || matchMedia("(prefers-reduced-motion: reduce)").matches;
    if (still) return;
    const timer = setTimeout(() => go(at + 1), every);
    return () => clearTimeout(timer);
  }, [at, canGoOn, pull]);

  useEffect(() => {
    const focused = document.activeElement;
    if (focused?.classList.contains("slide")) current.current?.focus({ preventScroll: true });
  }, [at]);

  function move(event: PointerEvent & { currentTarget: HTMLElement }) {
    if (start.current === undefined) return;
    const distance = event.clientX - start.current;
    if (pull === undefined && Math.abs(distance) < slack) return;
    pulled.current = true;
    event.currentTarget.setPointerCapture(event.pointerId);
    setPull(distance);
  }

  function release(event: PointerEvent & { currentTarget: HTMLElement }) {
    start.current = undefined;
    if (pull === undefined) return;
    if (Math.abs(pull) > event.currentTarget.clientWidth / 8) go(at - Math.sign(pull));
    setPull(undefined);
  }

  const places = count > 1 ? [at - 1, at, at + 1] : [at];
  /** On a slow line the picture in view has it to itself: the others wait until it is there. */
  const mayLoad = (place: number) => place === at || shownSettled || settled.has(addressAt(place));
  return (
    <section
      class={pull === undefined ? "carousel" : "carousel pulled"}
      aria-roledescription={t.carousel}
      aria-label={alt}
      onPointerDown={(event) => {
        pulled.current = false;
        if (count > 1 && event.isPrimary) start.current = event.clientX;
      }}
      onPointerMove={move}
      onPointerUp={release}
      onPointerCancel={release}
      onKeyDown={({ key }) => {
        if (key === "ArrowRight") go(at + 1);
        if (key === "ArrowLeft") go(at - 1);
      }}
    >
      {places.map((place) => (
        <button
          type="button"
          key={place}
          ref={place === at ? current : undefined}
          class="slide"
          aria-label={`${alt}, ${pictureAt(place) + 1} / ${count}`}
          aria-hidden={place !== at}
          tabIndex={place === at ? 0 : -1}
          style={{ transform: `translateX(calc(${(place - at) * 100}% + ${pull ?? 0}px))` }}
          onClick={() => pulled.current || onOpen(pictureAt(place))}
        >
          <Photo
            src={mayLoad(place) ? addressAt(place) : undefined}
            name={alt}
            fetchpriority={place === at ? "high" : "low"}
            onSettled={() => settle((known) => new Set(known).add(addressAt(place)))}
          />
        </button>
      ))}
      {count > 1 && (
        <ol class="dots" aria-hidden="true">
          {pictures.map((picture, index) => (
            <li key={picture} class={index === pictureAt(at) ? "here" : ""} />
          ))}
        </ol>
      )}
    </section>
  );
}
