/** What the customer does in the open address book. */
import type { ShippingAddress } from "../../records/customer";
import { app } from "../../script/app";
import { choose } from "../../script/host";
import { t as common } from "../../script/texts/fixed/dialogs";
import { t } from "../../script/texts/ru_RU/order_details_ems";
import { withoutWayBack } from "../../script/withoutWayBack";
import { addressStore } from "../../shop/addresses/addressStore";
import { stored } from "../../shop/checkout/confirmation/confirmation";
import { afterUnansweredSave } from "../../shop/checkout/confirmation/unansweredSave";
import { readAnew, sendHome } from "./delivery";
import { book, confirmed, home, homeEdited, openList, readBook, readBookAgain, tapped, ticked } from "./homeAddress";

const inBook = (id: string | undefined) => book.peek()?.find(({ addressId }) => addressId === id);

async function store(address: ShippingAddress): Promise<boolean> {
  const written = await sendHome(address);
  if (written) homeEdited.value = false;
  return written;
}

/** Stores the ticked address with the order; true when that came through. */
export async function confirmTick(): Promise<boolean> {
  if (!book.peek()) await readBookAgain();
  if (!book.peek()) return false;
  const address = inBook(ticked.peek());
  if (!address) {
    await app.alert(t.msg_9, t.sure, t.tips);
    return false;
  }
  const written = await store(address);
  // The list closes after a failure too: the summary then shows where the order really goes.
  tapped.value = undefined;
  return written;
}

export async function deleteAddress(addressId: string): Promise<void> {
  if (addressId === confirmed.peek()) return app.alert(t.msg_1, t.sure, t.tips);
  if ((await app.confirm(t.confirm_deletion, [common.confirm, common.cancel], t.tips)) !== 0) return;
  // After a lost answer the address may be gone all the same.
  if (!(await addressStore.remove(addressId))) return refreshBook();
  app.toast(t.address_del_success);
  book.value = book.peek()?.filter((address) => address.addressId !== addressId);
  openList();
}

/** Brings an address that a form has saved into the book. If it can't be read alone, the whole book is read. */
async function readSaved(id: string): Promise<void> {
  const saved = (await addressStore.one(id))?.resp[0];
  const known = book.peek();
  if (!saved || !known) return readBookAgain();
  const at = known.findIndex(({ addressId }) => addressId === saved.addressId);
  book.value = at < 0 ? [...known, saved] : known.with(at, saved);
}

/** A customer's first address becomes the order's at once. */
async function takeFirst(): Promise<void> {
  const [first, second] = book.peek() ?? [];
  if (!first || second) return;
  tapped.value = first.addressId;
  await confirmTick();
}

export async function addAddress(): Promise<void> {
  const answer = await choose("new_address_win", {}, "addOneNewAddress");
  if (!answer) return;
  await readSaved(answer.newAddressId);
  openList();
  await takeFirst();
}

/** Stores the order's address with it again, if that was edited: the order has a copy of its own. */
async function renewHome(): Promise<void> {
  if (!homeEdited.peek()) return;
  // Without the book nobody knows the new version. It is stored as soon as the book has come.
  if (!book.peek()) return void (await readAnew());
  homeEdited.value = false;
  const address = home.peek() && inBook(confirmed.peek());
  if (!address || (await store(address))) return;
  homeEdited.value = true;
  tapped.value = undefined;
}

export async function editAddress(addressId: string): Promise<void> {
  const reply = await addressStore.one(addressId);
  if (!reply) return;
  // The event has no value, so the result of `choose` doesn't tell a save from a return without one.
  let saved = false;
  const stopHearing = app.events.on("editOneNewAddress", () => {
    saved = true;
  });
  await choose("edit_address_win", reply, "editOneNewAddress", { as: "edit_Address_win" });
  stopHearing();
  if (!saved) return;
  await withoutWayBack(async () => {
    if (home.peek() && addressId === confirmed.peek()) homeEdited.value = true;
    await readSaved(addressId);
    await renewHome();
  });
}

/** Reads the whole book again. An open list keeps its tick, if that address is still there. */
export async function refreshBook(): Promise<void> {
  const wasEmpty = !book.peek()?.length;
  await readBookAgain();
  if (tapped.peek() !== undefined) {
    if (!inBook(tapped.peek())) openList();
    if (wasEmpty && !home.peek()) await takeFirst();
  }
  await renewHome();
}

/** "Try again" in the bar: brings the order, and the book if that is missing too. */
export function retry(): void {
  readAnew();
  if (!book.peek()) refreshBook();
}

/** For when any address may have been edited, also the order's. */
async function takeEdit(): Promise<void> {
  if (home.peek()) homeEdited.value = true;
  await readBook();
  await renewHome();
}

function takeDeletion(): void {
  readBook();
  if (home.peek()) stored.read();
}

/** From the map of pick-up points the customer can reach an address list, and change any address there. */
export function followBook(): void {
  app.events.on("addOneNewAddress", readBook);
  app.events.on("editOneNewAddress", takeEdit);
  app.events.on("deleteAddress", takeDeletion);
}

export function followAddressForms(): void {
  afterUnansweredSave(() => {
    if (home.peek()) homeEdited.value = true;
    refreshBook();
  });
}
