/** What is wrong with an address form: when a field is left, and before it is sent. The first fault counts. */
import { t as fixed } from "../../../script/texts/fixed/addresses";
import { isWireNumber } from "../../account/phone";
import { allowedName, checkPerson } from "../../checkout/person/person";
import { type ChosenAddress, isHouse } from "./chosenAddress";
import type { Fields, FormKind } from "./fields";
import { type Level, type Levels, searchLevels } from "./levels";

export type FieldName = keyof Fields | Level | "line";

export interface Fault {
  at: FieldName;
  text: string;
  /** A toast in the middle of the screen, unless told. */
  shown?: "bottom" | "popup";
  /** A tap on Save before anything else is typed sends nothing: it may be the very tap that left the field. */
  disarms?: boolean;
  /**
   * Narrower than `at`, since a level or the line is not among the typed `Fields`.
   */
  empties?: keyof Fields | false;
}

/**
 * `checkPerson` looks at a phone too, but the mobile has its own check: it gets an empty one here,
 * and a fault of the phone is ignored. This relies on faults in names being returned before that
 * of the phone.
 */
function nameFault(fields: Fields): Fault | undefined {
  const fault = checkPerson({ ...fields, phone: "" });
  if (!fault || fault.field === "phone") return undefined;
  const askFor = fault.field === "lastName" ? fixed.last_name_empty : fixed.first_name_empty;
  return { at: fault.field, text: fault.why === "empty" ? askFor : fixed.special_characters };
}

function mobileFault({ mobile }: Fields, { t }: FormKind): Fault | undefined {
  return isWireNumber(mobile) ? undefined : { at: "mobile", text: t.phone_invalid, disarms: true };
}

/**
 * Looks at one field alone; what the fields must be together waits for the check before saving.
 */
export function faultOnLeaving(
  at: "mobile" | "areaCode" | "landline",
  fields: Fields,
  kind: FormKind,
): Fault | undefined {
  const { source, stored, t } = kind;
  const { length } = fields[at];
  switch (at) {
    case "mobile":
      // The "+7" that stands there from the start is not empty, so it goes on to `mobileFault`,
      // whose fault disarms Save.
      return length === 0 ? { at, text: t.phone_invalid } : mobileFault(fields, kind);
    case "areaCode":
      // Reports one or two characters: "49" is a fault, "495" and an empty field are not.
      if (source !== "manual" || length === 0 || length > 2) return undefined;
      return { at, text: t.region_code_invalid, ...(stored ? { empties: at } : { disarms: true }) };
    case "landline":
      if (length === 0 || length > 5) return undefined;
      return { at, text: t.telephone_invalid, disarms: true, ...(stored && { empties: at }) };
  }
}

/**
 * With suggestions a number needs six digits once there is an area code. A manual edit wants
 * seven, and at most three in the code, as soon as either is filled: "495" with "123456" passes
 * the first and fails the second. A new manual address is not checked.
 */
function landlineIsWrong({ areaCode, landline }: Fields, { source, stored }: FormKind): boolean {
  if (source === "suggest") return areaCode !== "" && landline.length < 6;
  return stored !== undefined && areaCode + landline !== "" && (areaCode.length > 3 || landline.length < 7);
}

function contactFault(fields: Fields, kind: FormKind): Fault | undefined {
  const inNames = nameFault(fields);
  if (inNames) return inNames;
  if (!fields.mobile && !fields.areaCode) return { at: "mobile", text: kind.t.at_least_one_msg_toast };
  return (
    mobileFault(fields, kind) ??
    (landlineIsWrong(fields, kind) ? { at: "landline", text: fixed.landline_invalid } : undefined)
  );
}

/**
 * Blanks alone count as missing too, but are told at the bottom of the screen.
 */
function missing(at: FieldName, value: string, text: string): Fault | undefined {
  if (value.trim()) return undefined;
  return value ? { at, text, shown: "bottom" } : { at, text };
}

function flatFault({ flat }: Fields, { t }: FormKind): Fault | undefined {
  if (!flat) return { at: "flat", text: fixed.apartment_hint };
  // The slash is taken out before the test, so "12/1" is judged as "121".
  return allowedName.test(flat.replaceAll("/", "")) ? undefined : { at: "flat", text: t.shouhuo_teshuzifu };
}

function chosenFault(chosen: ChosenAddress | undefined): Fault | undefined {
  // `fromSuggestion` writes "null" for a region that is lacking. This comes before the house, so
  // an address without either is told of its region.
  if (chosen?.region.id === "null" || chosen?.region.name === "null") {
    return { at: "line", text: fixed.region_unknown, shown: "popup" };
  }
  return isHouse(chosen) ? undefined : { at: "line", text: fixed.house_unknown, shown: "popup" };
}

/** `line` is what stands in the field, picked or not. */
export function suggestedFault(
  fields: Fields,
  { line, chosen }: { line: string; chosen: ChosenAddress | undefined },
  kind: FormKind,
): Fault | undefined {
  // `??` stops at the first fault, so the order here decides which one is told. The postcode need
  // only be a number without leading zeros: "0" and "123" pass, "012345" and an empty one do not.
  return (
    contactFault(fields, kind) ??
    missing("line", line, fixed.address_empty) ??
    chosenFault(chosen) ??
    flatFault(fields, kind) ??
    (/^(0|[1-9]\d*)$/.test(fields.postcode) ? undefined : { at: "postcode", text: kind.t.zip_code_invalid })
  );
}

/**
 * Six digits, the first not a zero: "125009" passes, "012345" does not.
 */
export const isPostcode = (text: string): boolean => /^[1-9]\d{5}$/.test(text);

const askFor = { city: fixed.city_empty, street: fixed.street_empty, building: fixed.house_empty };

export function manualFault(fields: Fields, levels: Levels, kind: FormKind): Fault | undefined {
  const { postcode } = fields;
  return (
    contactFault(fields, kind) ??
    missing("province", levels.province.name, kind.t.region_can_not_null) ??
    searchLevels.map((level) => missing(level, levels[level].name, askFor[level])).find(Boolean) ??
    flatFault(fields, kind) ??
    (!postcode || isPostcode(postcode)
      ? undefined
      : { at: "postcode", text: kind.t.zip_code_invalid, empties: "postcode" })
  );
}
