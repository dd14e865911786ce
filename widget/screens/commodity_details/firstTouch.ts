/** What only a tap or a scroll needs comes with the first touch, so that the page itself stands the sooner. */
export const purchase = () => import("./purchase");
export const photoViewer = () => import("../../ui/PhotoViewer");
export const details = () => import("./Details");

addEventListener("pointerdown", () => Promise.all([purchase(), photoViewer(), details()]), { once: true });
