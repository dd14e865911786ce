/** What only a tap needs: it comes with the first touch, so that the cart itself stands the sooner. */
export const checkout = () => import("./checkout");
export const removal = () => import("./removal");
export const giftPicker = () => import("../../shop/gifts/GiftPicker");

addEventListener("pointerdown", () => Promise.all([checkout(), removal(), giftPicker()]), { once: true });
