/** What the customer does in the open address book. */
import { app } from "../../script/app";
import { choose } from "../../script/host";
import { t as common } from "../../script/texts/fixed/dialogs";
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { addressStore } from "../../shop/addresses/addressStore";
import { readAnew, sendHome } from "./delivery";
import { addresses, book, confirmed, openList, ticked } from "./homeAddress";

export async function confirmTick(): Promise<void> {
  const address = addresses.peek().find(({ addressId }) => addressId === ticked.peek());
  if (!address) return app.alert(t.msg_9, t.sure, t.tips);
  await sendHome(address);
  // Whatever became of it, the closed list shows where the order goes.
  ticked.value = undefined;
}

export async function deleteAddress(addressId: string): Promise<void> {
  if (addressId === confirmed.peek()) return app.alert(t.msg_1, t.sure, t.tips);
  if ((await app.confirm(t.confirm_deletion, [common.confirm, common.cancel], t.tips)) !== 0) return;
  if (!(await addressStore.remove(addressId))) return;
  app.toast(t.address_del_success);
  book.value = book.peek()?.filter((address) => address.addressId !== addressId);
  openList();
}

/** A first address is the one that the order was waiting for. */
export async function addAddress(): Promise<void> {
  const answer = await choose("new_address_win", {}, "addOneNewAddress");
  const added = answer && (await addressStore.one(answer.newAddressId))?.resp[0];
  if (!added) return;
  book.value = [...(book.peek() ?? []).filter(({ addressId }) => addressId !== added.addressId), added];
  openList();
  if (book.peek()?.length === 1) await confirmTick();
}

export async function editAddress(addressId: string): Promise<void> {
  const reply = await addressStore.one(addressId);
  if (!reply) return;
  let saved = false;
  const stopHearing = app.events.on("editOneNewAddress", () => {
    saved = true;
  });
  await choose("edit_address_win", reply, "editOneNewAddress", { as: "edit_Address_win" });
  stopHearing();
  if (!saved) return;
  const changed = (await addressStore.one(addressId))?.resp[0];
  if (!changed) return;
  book.value = book.peek()?.map((address) => (address.addressId === addressId ? changed : address));
  if (addressId === confirmed.peek()) await readAnew();
}
