import { useEffect, useState } from "preact/hooks";
import type { Order } from "../order";

type Address = Order["address"];

/** An address whose names may have to be looked up in the region files: empty until they are there. */
export function AddressText({ address, write }: { address: Address; write: (address: Address) => Promise<string> }) {
  const [text, show] = useState("");
  useEffect(() => void write(address).then(show), [address, write]);
  return <>{text}</>;
}
