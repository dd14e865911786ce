import { Sign } from "../../ui/Sign";

/** What a store wants those to know who collect there, if anything. */
export function StoreNotice({ notice }: { notice: string | undefined }) {
  if (!notice) return null;
  return (
    <p class="store-notice quiet">
      <Sign of="warning" />
      {notice}
    </p>
  );
}
