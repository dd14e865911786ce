/** What only a tap needs comes with the first touch, so that the cart itself stands the sooner. */
export const afterTouch = () => import("./afterTouch");

addEventListener("pointerdown", afterTouch, { once: true });
