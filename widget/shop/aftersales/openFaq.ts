import { app } from "../../script/app";
import { returnsFaq } from "../../script/guides";

/** The rules of returns, on the host's own screen. */
export function openFaq(): void {
  app.host("goMenu", { title: "FAQs", url: returnsFaq });
}
