import { app } from "../../script/app";

/** The host is spoken to once the window has slid in. */
export const slideIn = 200;

export const afterAppearing = (act: () => void) => app.on("appear", () => setTimeout(act, slideIn));
