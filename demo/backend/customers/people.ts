/** Four customers, each with what a screen needs to see. All sign in with the password `secret1`. */
import { md5Sign } from "../../../widget/shop/account/digests";
import { hour } from "../../durations";
import { setting } from "../../settings";
import { storeCode } from "../places/stores";
import { type Address, type Customer, newId, type World } from "../world";

/**
 * Ids are fixed by hand because addresses and coupons refer to their owner by them.
 */
export const anna = "5001";
export const boris = "5002";
const vera = "5003";
const gleb = "5004";

/**
 * What starts alike for everybody; the omitted fields have to be given for each customer.
 * `newcomer` takes a deep copy, so whoever registers has lists of their own.
 */
const nobody: Omit<Customer, "id" | "member" | "phone" | "name" | "passwordDigest"> = {
  blocked: false,
  unread: 0,
  tokens: [],
  favourites: [],
  persons: {},
};

/** Somebody who has just registered. */
export const newcomer = (world: World, phone: string, passwordDigest: string): Customer => ({
  ...structuredClone(nobody),
  id: newId(world),
  member: String(900_001 + world.customers.length),
  phone,
  name: "Новый покупатель",
  passwordDigest,
});

/**
 * Serves both as the person who collects from a store and as the recipient in each of her
 * addresses, where a later field may replace a part, as 6002 does with the phone.
 */
const annaHerself = { lastName: "Королёва", firstName: "Анна", middleName: "Сергеевна", phone: "+79123456789" };

/**
 * The first names an sku as well, the others a product alone, so both forms of a favourite occur.
 */
const annasFavourites = [
  { product: "M100101", sku: "1001010902" },
  { product: "M100104" },
  { product: "M100108" },
  { product: "M100109" },
  { product: "M100113" },
];
/** As many as there may be. */
const borissFavourites = ["M100101", ...Array.from({ length: 100 }, (_, index) => `M100${201 + index}`)];

function people(now: number): Customer[] {
  // One digest does for all four, as they share the password. It must be made with the salt that
  // signing in uses, or none of them could get in.
  const passwordDigest = md5Sign("secret1", setting("SHOP_PASSWORD_SALT"));
  // The first favourite was added an hour ago and each next one an hour earlier, so the list runs
  // from newest to oldest; the last of the 101 in the long list is 101 hours old.
  const kept = (favourites: { product: string; sku?: string }[]) =>
    favourites.map((favourite, index) => ({ ...favourite, addedAt: now - (index + 1) * hour }));
  // `nobody` is spread first, so that facts such as `unread` or `blocked` override it. The
  // customers differ on purpose of the screens: one has a person kept for a store, one a last
  // pick-up point, which `tempOrder` uses for EXPRESS, one is blocked, and the last has neither
  // favourites nor addresses.
  return [
    {
      ...nobody,
      id: anna,
      member: "900001",
      phone: "9123456789",
      name: "Анна Королёва",
      passwordDigest,
      unread: 3,
      favourites: kept(annasFavourites),
      persons: { [storeCode(2)]: annaHerself },
    },
    {
      ...nobody,
      id: boris,
      member: "900002",
      phone: "9123456780",
      name: "Борис Лебедев",
      passwordDigest,
      lastPoint: {
        id: "9101",
        person: { lastName: "Лебедев", firstName: "Борис", middleName: "", phone: "+79123456780" },
      },
      favourites: kept(borissFavourites.map((product) => ({ product }))),
    },
    {
      ...nobody,
      id: vera,
      member: "900003",
      phone: "9123456787",
      name: "Вера Соколова",
      passwordDigest,
      blocked: true,
    },
    { ...nobody, id: gleb, member: "900004", phone: "9123456786", name: "Глеб Орлов", passwordDigest },
  ];
}

/**
 * Holds a `kladr`, so it has to be spread after `byHand`, as in 6002; the other way round the
 * empty one would wipe it out.
 */
const moscow = {
  province: { id: "7700", name: "Город Москва" },
  city: { id: "7701", name: "г Москва" },
  district: { id: "", name: "" },
  kladr: "7700000000000",
};
/** The forms take no plain blank in this field. */
const flat = (number: number) => `кв\u00a0${number}`;
const noLandline = { area: "", number: "" };
/**
 * Defaults for an address without a position. It has no `line` either, and what follows it in an
 * address fills in whatever is known: 6004 and 6005 add a line and coordinates, 6002 and 6003 stay
 * without.
 */
const byHand = {
  zip: "",
  kladr: "",
  fiasLevel: "",
  latitude: "",
  longitude: "",
  landline: noLandline,
  isDefault: false,
};

/**
 * Both owners have exactly one default address, which `setDefaultAddress` then keeps so. 6002 has
 * a landline and no mobile phone; 6002 and 6003 lack a `line`, so their records come without
 * `detailAddress`; 6004 has a city id but no city name, so `cityName` is left out there.
 */
const addresses: Address[] = [
  {
    ...annaHerself,
    ...moscow,
    id: "6001",
    customer: anna,
    isDefault: true,
    landline: noLandline,
    street: { id: "770101", name: "ул Тверская" },
    building: { id: "77010107", name: "д 7" },
    flat: flat(12),
    line: "г Москва, ул Тверская, д 7",
    zip: "125009",
    fiasLevel: "8",
    latitude: "55.7577",
    longitude: "37.6112",
  },
  {
    ...annaHerself,
    ...byHand,
    ...moscow,
    id: "6002",
    customer: anna,
    phone: "",
    landline: { area: "8495", number: "1234567" },
    street: { id: "770102", name: "ул Лесная" },
    building: { id: "77010203", name: "д 3" },
    flat: flat(4),
    zip: "127055",
  },
  {
    ...annaHerself,
    ...byHand,
    id: "6003",
    customer: anna,
    province: { id: "6900", name: "Область Тверская" },
    city: { id: "6901", name: "г Тверь" },
    district: { id: "", name: "" },
    street: { id: "", name: "Советская улица" },
    building: { id: "", name: "дом 5" },
    flat: flat(8),
    zip: "170100",
    kladr: "6900000100000",
  },
  {
    ...annaHerself,
    ...byHand,
    id: "6004",
    customer: anna,
    province: { id: "5000", name: "Область Московская" },
    city: { id: "5001", name: "" },
    district: { id: "", name: "" },
    street: { id: "500101", name: "ул Садовая" },
    building: { id: "50010102", name: "д 2" },
    flat: "",
    line: "Московская обл, с Ромашково, ул Садовая, д 2",
    zip: "143025",
    fiasLevel: "8",
    latitude: "55.7372",
    longitude: "37.3361",
  },
  {
    ...annaHerself,
    ...byHand,
    id: "6005",
    customer: anna,
    province: { id: "2400", name: "Край Красноярский" },
    city: { id: "2401", name: "г Норильск" },
    district: { id: "", name: "" },
    street: { id: "240101", name: "Ленинский пр-кт" },
    building: { id: "24010109", name: "д 9" },
    flat: flat(31),
    line: "Красноярский край, г Норильск, Ленинский пр-кт, д 9",
    zip: "663300",
    kladr: "2400000300000",
    fiasLevel: "8",
    latitude: "69.3490",
    longitude: "88.2010",
  },
  {
    ...moscow,
    id: "6006",
    customer: vera,
    isDefault: true,
    lastName: "Соколова",
    firstName: "Вера",
    middleName: "",
    phone: "+79123456787",
    landline: noLandline,
    street: { id: "770101", name: "ул Тверская" },
    building: { id: "77010103", name: "д 3" },
    flat: flat(5),
    line: "г Москва, ул Тверская, д 3",
    zip: "125009",
    fiasLevel: "8",
    latitude: "55.7575",
    longitude: "37.6121",
  },
];

/**
 * `now` is needed for the customers alone, whose favourites carry the time they were added;
 * addresses hold no times.
 */
export const bornPeople = (now: number): Pick<World, "customers" | "addresses"> => ({
  customers: people(now),
  addresses,
});
