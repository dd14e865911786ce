/** The ways from a list of addresses to the forms. What comes of them is told by their events. */
import { app } from "../../script/app";
import { addressStore } from "./addressStore";

export const openNewAddress = (): void => app.open("new_address_win", {});

/** The form shows the address as the back end has it now. */
export async function openAddressEdit(addressId: string): Promise<void> {
  const reply = await addressStore.one(addressId);
  if (reply) app.open("edit_address_win", reply, { as: "edit_Address_win" });
}
