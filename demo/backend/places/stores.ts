/** The shop's stores, each with what sets it apart. */
import type { Store } from "../world";
import { towns } from "./gazetteer";

/**
 * What differs from store to store; all else comes from the defaults in the mapping below.
 */
interface Row {
  /** Moscow, unless told. */
  town?: string;
  name: string;
  address: string;
  latitude: string;
  longitude: string;
  /**
   * Spread last over the finished store, so it can replace any default. A 0 or false given here
   * counts as well: "ТЦ Курский" really gets a usual stock of 0, not 12.
   */
  facts?: Partial<Store>;
}

/**
 * The place in this list decides a store's code. A row put in the middle renumbers all that follow
 * and breaks whatever names them by code, so new rows belong at the end.
 */
const rows: Row[] = [
  { name: "ТЦ Киевский", address: "ул Большая Дорогомиловская, д 10", latitude: "55.7447", longitude: "37.5656" },
  {
    name: "ТЦ Ходынский",
    address: "Ходынский б-р, д 20",
    latitude: "55.7902",
    longitude: "37.5312",
    facts: { usualStock: 2, notice: "Вход со стороны парка, 2 этаж." },
  },
  {
    name: "ТЦ Курский",
    address: "ул Земляной Вал, д 50",
    latitude: "55.7573",
    longitude: "37.6590",
    facts: { usualStock: 0 },
  },
  {
    name: "ТЦ Войковский",
    address: "Ленинградское шоссе, д 20",
    latitude: "55.8236",
    longitude: "37.4962",
    facts: { usualStock: 5 },
  },
  {
    name: "ТЦ Кутузовский",
    address: "Кутузовский пр-кт, д 60",
    latitude: "55.7289",
    longitude: "37.4757",
    facts: { suspended: true },
  },
  {
    name: "ТЦ Автозаводский",
    address: "ул Автозаводская, д 9",
    latitude: "55.7040",
    longitude: "37.6420",
    facts: { pickup: false },
  },
  {
    name: "ТЦ Водный",
    address: "Головинское шоссе, д 8",
    latitude: "55.8397",
    longitude: "37.4913",
    facts: { online: false },
  },
  { name: "ТЦ Пражский", address: "ул Кировоградская, д 20", latitude: "55.6117", longitude: "37.6068" },
  { name: "ТЦ Саларьево", address: "Киевское шоссе, д 4", latitude: "55.6235", longitude: "37.4216" },
  { name: "ТЦ Академический", address: "ул Вавилова, д 40", latitude: "55.7070", longitude: "37.5930" },
  { name: "ТЦ Щёлковский", address: "Щёлковское шоссе, д 60", latitude: "55.8108", longitude: "37.7983" },
  { name: "ТЦ Химкинский", address: "Ленинградское шоссе, д 12", latitude: "55.9113", longitude: "37.3965" },
  { town: "7801", name: "ТЦ Лиговский", address: "Лиговский пр-кт, д 52", latitude: "59.9275", longitude: "30.3607" },
  { town: "6901", name: "ТЦ Волжский", address: "пр-кт Калинина, д 30", latitude: "56.8620", longitude: "35.8820" },
];

/** Number on the list, from 1. */
export const storeCode = (number: number): string => String(9000 + number);

/**
 * Built once, when the module loads. The first row gets code "9001" and display code "RU001", the
 * fourteenth "9014" and "RU014". The region holds the province, looked up by the town's id and ""
 * if the town is not listed, then the town, then an empty third place. The spread of facts must
 * stay last, or the defaults would win over it; a row without facts adds nothing.
 */
export const stores: Store[] = rows.map(({ town = "7701", name, address, latitude, longitude, facts }, index) => ({
  code: storeCode(index + 1),
  displayCode: `RU${String(index + 1).padStart(3, "0")}`,
  name,
  region: [towns.find(({ id }) => id === town)?.province ?? "", town, ""],
  address,
  phone: "+7 800 555-01-01",
  hours: "Пн-Чт 10:00-22:00,Пт-Сб 10:00-23:00,Вс 10:00-22:00",
  notice: "",
  latitude,
  longitude,
  online: true,
  pickup: true,
  suspended: false,
  usualStock: 12,
  ...facts,
}));
