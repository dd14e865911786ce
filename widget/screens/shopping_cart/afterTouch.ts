/** All that only a tap needs, in one piece. */
export { CartGiftPicker } from "./CartGiftPicker";
export { startCheckout } from "./checkout";
export { changeLine } from "./quantity";
export { deleteLine, deleteTicked, moveTicked } from "./removal";
