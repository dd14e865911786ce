/*
 * Shows photos full screen in a viewer library that is loaded only when one is opened. Every photo
 * is measured first, since the viewer is handed a width and height with each. However the viewer
 * closes, its `destroy` handler undoes the back listener and the shade.
 */
import { app } from "../script/app";
import { t } from "../script/texts/fixed/controls";
import { shade } from "./shade";

export interface ViewerPhoto {
  src: string;
  alt?: string;
}

async function measured({ src, alt = "" }: ViewerPhoto) {
  const image = new Image();
  image.src = src;
  // A picture that can't be decoded must not reject, or none would open; it goes on as 1 by 1.
  await image.decode().catch(() => undefined);
  return { src, alt, width: image.naturalWidth || 1, height: image.naturalHeight || 1 };
}

/** Pictures as large as the screen: zoom, swipe to the next, drag down or go back to close. */
export const PhotoViewer = {
  async open(photos: ViewerPhoto[], start = 0): Promise<void> {
    const [{ default: PhotoSwipe }, dataSource] = await Promise.all([
      import("photoswipe"),
      Promise.all(photos.map(measured)),
      import("photoswipe/style.css"),
    ]);
    const viewer = new PhotoSwipe({
      dataSource,
      index: start,
      bgOpacity: 1,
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
    viewer.on("destroy", () => {
      off();
      lighten();
    });
    viewer.init();
  },
};
