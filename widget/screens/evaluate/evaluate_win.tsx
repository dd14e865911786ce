/*
 * Sets up the review window through the helper for photo forms.
 */
import { t } from "../../script/texts/ru_RU/evaluate";
import { photoFormWindow } from "../../shop/photos/photoFormWindow";

photoFormWindow(t.title);
