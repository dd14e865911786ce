/** The streets of every town, nine houses each. They never change, so no world holds them. */
import type { Town } from "../world";

export interface Street {
  id: string;
  town: string;
  /** "" for the houses of a village that stand in no street. */
  name: string;
  zip: string;
}

export interface House {
  id: string;
  street: Street;
  number: number;
  /** "" where the register has none. */
  zip: string;
  latitude: string;
  longitude: string;
}

const streets: Street[] = [
  { id: "770101", town: "7701", name: "ул Тверская", zip: "125009" },
  { id: "770102", town: "7701", name: "ул Лесная", zip: "127055" },
  { id: "780101", town: "7801", name: "Невский пр-кт", zip: "191186" },
  { id: "780102", town: "7801", name: "ул Марата", zip: "191025" },
  { id: "690101", town: "6901", name: "ул Советская", zip: "170100" },
  { id: "690102", town: "6901", name: 'ул Газеты "Смена"', zip: "170002" },
  { id: "500101", town: "5001", name: "ул Садовая", zip: "143025" },
  { id: "500102", town: "5001", name: "", zip: "143025" },
  { id: "240101", town: "2401", name: "Ленинский пр-кт", zip: "663300" },
  { id: "240102", town: "2401", name: "ул Талнахская", zip: "663305" },
];

const withoutPostcode = "77010209";

export const streetsOf = (town: Town): Street[] => streets.filter((street) => street.town === town.id);

/** They stand in a row near the middle of the town. */
export function housesOf(town: Town, street: Street): House[] {
  const north = streetsOf(town).indexOf(street) * 0.02;
  return Array.from({ length: 9 }, (_, index) => {
    const number = index + 1;
    const id = `${street.id}0${number}`;
    return {
      id,
      street,
      number,
      zip: id === withoutPostcode ? "" : street.zip,
      latitude: (Number(town.latitude) + north + number * 0.0003).toFixed(4),
      longitude: (Number(town.longitude) - number * 0.0009).toFixed(4),
    };
  });
}
