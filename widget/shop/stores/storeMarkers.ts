import pin from "../../image/store_pin.svg";
import type { Marker } from "../../ui/MapBox";
import { type Degrees, positionOf } from "../location/position";

/** A pin for each store that says where it is. */
export const storeMarkers = (stores: Degrees[]): Marker[] =>
  stores.flatMap((store) => {
    const position = positionOf(store);
    return position ? [{ ...position, picture: pin }] : [];
  });
