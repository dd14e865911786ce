/** What each of the four forms posts, in the order of fields that the back end has always had from it. */
import type { AddressForm } from "../../../records/addresses";
import { type ChosenAddress, withSettlement } from "./chosenAddress";
import { areaCodeToSend, type Fields, type FormKind } from "./fields";
import type { Levels } from "./levels";

type Kind = Omit<FormKind, "t">;

const names = ({ firstName, middleName, lastName }: Fields) => ({ firstName, middleName, lastName });

/**
 * The ids are spread in the middle because JSON keeps the order in which keys are added: `state`
 * and `city` must come between `mobilenumber` and `fixednumber`.
 */
const rest = (fields: Fields, kind: Kind, ids: Pick<AddressForm, "state" | "city">) => ({
  address: fields.flat,
  mobilenumber: fields.mobile,
  ...ids,
  fixednumber: fields.landline,
  zipcode: fields.postcode,
  areaCode: areaCodeToSend(fields.areaCode, kind),
});

/**
 * Each quote turns into a blank and is not dropped: 'ул "Смена"' is sent as "ул  Смена ".
 */
const unquoted = (name: string) => name.replaceAll('"', " ");

export function suggestedBody(fields: Fields, chosen: ChosenAddress, kind: Kind): AddressForm {
  // City and street are taken from here, not from `chosen`, which still has the settlement apart.
  const settled = withSettlement(chosen);
  const streetName = unquoted(settled.streetName);
  const cityName = unquoted(settled.city.name);
  const provinceName = unquoted(chosen.region.name);
  const buildingName = unquoted(chosen.house.name);
  const common = rest(fields, kind, { state: chosen.region.id, city: settled.city.id });
  const { line: detailAddress, level: fiasLevel, kladr: cityKladrId, longitude, latitude } = chosen;

  // A new address sends coordinates but no ids of street and house; an edit does the reverse.
  if (!kind.stored) {
    const place = { streetName, buildingName, provinceName, cityName };
    return { ...names(fields), ...place, ...common, cityKladrId, detailAddress, fiasLevel, longitude, latitude };
  }
  // Without a new pick `street` and `building` are undefined, and JSON leaves such keys out. With
  // an empty middle name `consignee` ends in a blank.
  return {
    consignee: `${fields.lastName} ${fields.firstName} ${fields.middleName}`,
    ...names(fields),
    street: chosen.street.id,
    streetName,
    provinceName,
    nationalCode: "",
    cityName,
    building: chosen.house.id,
    buildingName,
    ...common,
    detailAddress,
    fiasLevel,
    cityKladrId,
  };
}

export function manualBody(fields: Fields, { province, city, street, building }: Levels, kind: Kind): AddressForm {
  const start = { ...names(fields), street: street.id, streetName: street.name };
  const house = { building: building.id, buildingName: building.name };
  const common = rest(fields, kind, { state: province.id, city: city.id });
  // The two bodies differ in the place of the house as well as in `nationalCode`, so merging them
  // would change the order.
  return kind.stored
    ? { ...start, provinceName: province.name, nationalCode: "", cityName: city.name, ...house, ...common }
    : { ...start, ...house, provinceName: province.name, cityName: city.name, ...common };
}
