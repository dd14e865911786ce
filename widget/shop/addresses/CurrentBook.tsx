/** The address book as the back end has it now. */
import type { ComponentChildren } from "preact";
import type { ShippingAddress } from "../../records/customer";
import { app } from "../../script/app";
import { onOthersChange } from "../../script/page/changes";
import { reloadMark } from "../../script/page/reloadMark";
import { signedIn } from "../../script/session";
import { Missing } from "../../ui/loading/Loaded";
import { didNotCome, type Reading, reading } from "../../ui/loading/reading";
import { addressStore } from "./addressStore";
import "./addresses.css";

type Book = Reading<ShippingAddress[]>;

/** Reads it at once, and again after every save, also one whose answer was lost. */
export function currentBook(): Book {
  const book = reading(addressStore.load);
  onOthersChange("addresses", reloadMark(book.read));
  app.events.on("addOneNewAddress", book.read);
  app.events.on("editOneNewAddress", book.read);
  // A save whose token was refused has changed nothing.
  app.events.on("addressSaveUnanswered", () => signedIn() && book.read());
  return book;
}

interface CurrentBookProps {
  book: Book;
  children: (addresses: ShippingAddress[]) => ComponentChildren;
}

/** The old addresses are greyed while the book is read again, and go when that fails: they may be true no longer. */
export function CurrentBook({ book, children }: CurrentBookProps) {
  const [addresses, progress] = [book.value.value, book.progress.value];
  if (!addresses || didNotCome(progress)) return <Missing progress={progress} onAgain={book.read} />;
  return (
    <div class="current-book" inert={progress === "loading"}>
      {children(addresses)}
    </div>
  );
}
