/** All that only a tap needs, in one piece. */
export { GiftPicker } from "../../shop/gifts/GiftPicker";
export { startCheckout } from "./checkout";
export { changeLine } from "./quantity";
export { deleteLine, deleteTicked, moveTicked } from "./removal";
