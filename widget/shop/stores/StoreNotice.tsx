import { Sign } from "../../ui/Sign";
import "./StoreNotice.css";

/** What a store wants those to know who collect there, if anything. */
export function StoreNotice({ notice }: { notice: string | undefined }) {
  if (!notice) return null;
  return (
    <span class="store-notice">
      <Sign of="warning" />
      {notice}
    </span>
  );
}
