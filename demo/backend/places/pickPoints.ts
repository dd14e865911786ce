/** Pick-up points and parcel lockers, and the search for places to look round. They never change. */
import type { PickPoint } from "../../../widget/records/addresses";
import { metresBetween } from "../../../widget/shop/location/metresBetween";
import { answer, type Handlers, refuse } from "../call";
import type { CarrierCode } from "../world";
import { allAddresses, fits } from "./suggestions";

export interface Point {
  id: string;
  name: string;
  carrier: CarrierCode;
  town: string;
  address: string;
  hours: string;
  phone: string;
  latitude: string;
  longitude: string;
  note: string;
}

const boxberry = {
  carrier: "BOXBERRY",
  town: "7701",
  hours: "Пн-Пт 10:00-21:00,Сб-Вс 10:00-18:00",
  phone: "+7 800 555-02-02",
  note: "",
} as const;
/**
 * Takes the town and the empty note from boxberry and replaces the carrier, the hours and the
 * phone. A change to the town there moves the lockers too, except the one that names its own.
 */
const locker = { ...boxberry, carrier: "DPD", hours: "Круглосуточно", phone: "+7 800 555-03-03" } as const;

const at = (address: string, latitude: string, longitude: string) => ({ address, latitude, longitude });

/**
 * In each entry the later key wins, so an override has to stand after the spread it corrects: 9103
 * replaces the common hours, 9106 the town.
 */
const points: Point[] = [
  { ...boxberry, id: "9101", name: "Boxberry на Тверской", ...at("г Москва, ул Тверская, д 3", "55.7575", "37.6121") },
  {
    ...locker,
    id: "9102",
    name: "Постамат в Камергерском",
    ...at("г Москва, Камергерский пер, д 4", "55.7599", "37.6145"),
    note: "В холле, справа от входа.",
  },
  {
    ...boxberry,
    id: "9103",
    name: "Boxberry на Лесной",
    ...at("г Москва, ул Лесная, д 5", "55.7781", "37.5873"),
    hours: "Пн-Пт 09:00-21:00,Сб 10:00-19:00,Вс 11:00-17:00",
  },
  { ...locker, id: "9104", name: "Постамат на Арбате", ...at("г Москва, ул Арбат, д 10", "55.7514", "37.5960") },
  {
    ...boxberry,
    id: "9105",
    name: "Boxberry на Пятницкой",
    ...at("г Москва, ул Пятницкая, д 22", "55.7422", "37.6280"),
  },
  {
    ...locker,
    id: "9106",
    name: "Постамат на Невском",
    town: "7801",
    ...at("г Санкт-Петербург, Невский пр-кт, д 20", "59.9362", "30.3215"),
  },
];

/**
 * An id that is missing or unknown gives undefined, which the caller has to handle.
 */
export const pointOf = (id: string | undefined): Point | undefined => points.find((point) => point.id === id);

/**
 * The short address drops all up to the first comma, so "г Москва, ул Тверская, д 3" becomes "ул
 * Тверская, д 3", while detailAdress keeps the town. The carrier goes out in small letters,
 * "BOXBERRY" as "boxberry".
 */
const pickPoint = (point: Point, distance: number): PickPoint => ({
  pointId: point.id,
  pointName: point.name,
  displayName: point.name,
  detailAdress: point.address,
  address: point.address.replace(/^[^,]+, /, ""),
  workTime: point.hours,
  distance,
  latitude: point.latitude,
  longitude: point.longitude,
  description: point.note,
  carrier: point.carrier.toLowerCase(),
  cod: "false",
});

/**
 * In metres, the limit itself included.
 */
const reach = 50_000;

export const pickPointHandlers: Handlers = {
  newPickUpSiteList: ({ body }) => {
    const from = { latitude: body.number("latitude"), longitude: body.number("longitude") };
    // Distances are rounded before they are compared, so 50,000.4 m still counts as near. The sort
    // works on the new array that map and filter made, and the shared list of points keeps its
    // order.
    const near = points
      .map((point) => ({ point, distance: Math.round(metresBetween(from, point)) }))
      .filter(({ distance }) => distance <= reach)
      .sort((one, other) => one.distance - other.distance);
    // Finding nothing is a refusal with a code of its own, not an empty list.
    if (near.length === 0) return refuse("EMPTY_PICK_UP_SITE", "Рядом нет пунктов выдачи.");
    return answer(near.map(({ point, distance }) => pickPoint(point, distance)));
  },

  geoGoogleSearch: ({ world, body }) => {
    const streets = allAddresses(world).map(({ value, data }) => ({
      name: value,
      lat: data.geo_lat,
      lng: data.geo_lon,
    }));
    const own = points.map(({ name, latitude, longitude }) => ({ name, lat: latitude, lng: longitude }));
    // Points stand before the addresses, so the cut to ten drops addresses first. A place name
    // without a letter or digit fits everything and gives the six points, followed by the first
    // addresses.
    const results = [...own, ...streets]
      .filter(({ name }) => fits(name, body.text("placeName")))
      .slice(0, 10)
      .map(({ name, lat, lng }) => ({ name, geometry: { location: { lat: Number(lat), lng: Number(lng) } } }));
    // Sent as a bare object with a status, without the envelope that answer() puts round the
    // shop's own replies.
    return Response.json({ status: results.length > 0 ? "OK" : "ZERO_RESULTS", results });
  },
};
