/** The address forms, as their customer fills them in. */
import { expect, type Shop } from "./road";

type FormName = "new_address" | "edit_address" | "new_address_old" | "edit_address_old";

export function formOf(shop: Shop, name: FormName) {
  // The screen's name is the form's name plus `_frm`, so `new_address` is looked for as
  // `new_address_frm`.
  const page = shop.screen(`${name}_frm`);
  const field = (label: string | RegExp) => page.getByRole("textbox", { name: label });
  const search = (label: string) => page.getByRole("combobox", { name: label });
  // Exact, since a looser match would also take longer suggestions that contain this text, and a
  // click on several matches fails.
  const row = (text: string) => page.getByRole("option", { name: text, exact: true });
  return {
    page,
    field,
    search,
    row,
    line: search("Укажите адрес доставки"),
    flat: field("Квартира"),
    postcode: field("Индекс"),
    mobile: field("Тел."),
    popup: page.getByRole("dialog"),
    save: page.getByRole("button", { name: "СОХРАНИТЬ" }),

    async introduce(): Promise<void> {
      await field("Фамилия").fill("Орлов");
      await field("Имя").fill("Глеб");
      await field("Тел.").fill("+79123456786");
    },

    // `typed` may be just a part of `found`. The closing check waits until the field holds the
    // whole chosen text, so that callers don't go on too early.
    async pick(label: string, typed: string, found: string): Promise<void> {
      await search(label).fill(typed);
      await row(found).click();
      await expect(search(label)).toHaveValue(found);
    },
  };
}
