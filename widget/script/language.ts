import { app } from "./app";

/** The language in force; whatever a launch asked for, it is stored again so that all pages agree. */
export function getLang(): "ru_RU" {
  if (app.texts.get("language") !== "ru_RU") app.texts.set("language", "ru_RU");
  return "ru_RU";
}
