/** What only a tap needs: it comes with the first touch, so that the order itself stands the sooner. */
export const placing = () => import("./place");
export const addressChooser = () => import("./AddressChooser");
export const giftPicker = () => import("../../shop/gifts/GiftPicker");

addEventListener("pointerdown", () => Promise.all([placing(), addressChooser(), giftPicker()]), { once: true });
