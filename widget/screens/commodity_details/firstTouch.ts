/** What only a tap needs comes with the first touch, so that the page itself stands the sooner. */
export const purchase = () => import("./purchase");
export const photoViewer = () => import("../../ui/PhotoViewer");

addEventListener("pointerdown", () => Promise.all([purchase(), photoViewer()]), { once: true });
