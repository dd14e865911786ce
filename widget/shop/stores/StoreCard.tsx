import type { ComponentChildren } from "preact";
import { GreyLines } from "../../ui/loading/GreyLines";
import { StoreNotice } from "./StoreNotice";
import "./StoreCard.css";

interface StoreCardProps {
  /** A text, or the button that opens the store. */
  name: ComponentChildren;
  /** Above the name: how the wanted goods stand there. */
  above?: ComponentChildren;
  notice?: string;
  /** Address, hours, telephone. */
  children: ComponentChildren;
  distance?: string | false;
  /** At the card's right. */
  beside?: ComponentChildren;
  /** Beneath all else. */
  below?: ComponentChildren;
}

/** One store of a list. */
export const StoreCard = ({ name, above, notice, children, distance, beside, below }: StoreCardProps) => (
  <li class="store-card">
    {above}
    <div class="store-columns">
      <div class="store-facts">
        <h2>{name}</h2>
        <StoreNotice notice={notice} />
        {children}
        {distance && <p class="store-distance">{distance}</p>}
      </div>
      {beside}
    </div>
    {below}
  </li>
);

/** Stores in grey, while they are on their way. */
export const StoreShapes = () => (
  <>
    {[0, 1, 2].map((card) => (
      <div key={card} class="store-card">
        <GreyLines widths={[45, 85, 70, 35]} />
      </div>
    ))}
  </>
);
