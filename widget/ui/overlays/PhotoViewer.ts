import type PhotoSwipe from "photoswipe";
import { app } from "../../script/app";
import { oneAtATime } from "../../script/oneAtATime";
import { t } from "../../script/texts/fixed/controls";
import { shade } from "./shade";

interface ViewerPhoto {
  src: string;
  alt?: string;
}

/** Most pictures are this square; any other takes its own shape when it has come. */
const usualSide = 1000;

function imageOf(src: string): HTMLImageElement {
  const image = new Image();
  image.src = src;
  return image;
}

const sizeOf = (image: HTMLImageElement) => ({
  width: image.naturalWidth || usualSide,
  height: image.naturalHeight || usualSide,
});

function slidesOf(photos: ViewerPhoto[], reshaped: (index: number) => void) {
  return photos.map(({ src, alt = "" }, index) => {
    const image = imageOf(src);
    const slide = { src, alt, ...sizeOf(image) };
    image.addEventListener("load", () => {
      const { width, height } = sizeOf(image);
      if (width === slide.width && height === slide.height) return;
      Object.assign(slide, { width, height });
      reshaped(index);
    });
    return slide;
  });
}

async function show(photos: ViewerPhoto[], index = 0): Promise<void> {
  const [{ default: Viewer }] = await Promise.all([import("photoswipe"), import("photoswipe/style.css")]);
  const viewer: PhotoSwipe = new Viewer({
    // An open sheet lies above all that is not inside it.
    appendToEl: [...document.querySelectorAll<HTMLElement>("dialog[open]")].at(-1) ?? document.body,
    dataSource: slidesOf(photos, (slide) => viewer.isOpen && viewer.refreshSlideContent(slide)),
    index,
    bgOpacity: 1,
    showHideAnimationType: "none",
    pinchToClose: false,
    closeTitle: t.close,
    zoomTitle: t.zoom,
    arrowPrevTitle: t.previous_photo,
    arrowNextTitle: t.next_photo,
    errorMsg: t.no_photo,
  });
  const off = app.on("back", () => {
    viewer.close();
    return true;
  });
  const lighten = shade();
  await new Promise((closed) => {
    viewer.on("destroy", closed);
    viewer.init();
    viewer.element?.setAttribute("aria-label", t.photos);
  });
  off();
  lighten();
}

/** Pictures as large as the screen: zoom, swipe to the next, drag down or go back to close. One viewer at a time. */
export const PhotoViewer = { open: oneAtATime(show) };
