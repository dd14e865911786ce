/*
 * Pins down the rules of the address forms that need no screen: start values, checks, levels and
 * posted bodies. The fixtures describe one good address in each shape, and a test changes only the
 * part that it is about, so a fault can come from nothing else. Tables run the same function
 * through several of the four forms, because `source` and `stored` together choose the rule. The
 * bodies are compared by the order of their keys as well as by content.
 */
import { describe, expect, test } from "vitest";
import type { AddressSuggestion } from "../../../records/addresses";
import { t as fixed } from "../../../script/texts/fixed/addresses";
import { t } from "../../../script/texts/ru_RU/edit_address";
import { manualBody, suggestedBody } from "./bodies";
import { faultOnLeaving, manualFault, suggestedFault } from "./checks";
import { fromStored, fromSuggestion } from "./chosenAddress";
import { areaCodeToSend, type Fields, type FormKind, startFields } from "./fields";
import { left, picked, postcodeOf, searchOf, startLevels } from "./levels";

/**
 * Has neither `cityName` nor `detailAddress`, so `fromStored` has to put the line together and
 * pass over the empty city.
 */
const stored = {
  addressId: "1",
  state: "77",
  provinceName: "Москва",
  city: "771",
  street: "7711",
  building: "77111",
  streetName: "ул Лесная",
  buildingName: "д 3",
  fiasLevel: "8",
};
/**
 * `satisfies` checks each form against `FormKind` yet keeps the four keys, from which `FormName`
 * is made.
 */
const forms = {
  new: { source: "suggest", t },
  edit: { source: "suggest", stored, t },
  manualNew: { source: "manual", t },
  manualEdit: { source: "manual", stored, t },
} satisfies Record<string, FormKind>;
type FormName = keyof typeof forms;

/**
 * Passes the checks of both sources as it stands; the tables below spoil one or two values at a
 * time.
 */
const fields: Fields = {
  lastName: "Орлов",
  firstName: "Пётр Глеб",
  middleName: "",
  mobile: "+79123456786",
  areaCode: "",
  landline: "",
  flat: "12/1",
  postcode: "125009",
};

/**
 * What a test passes in overrides the defaults, and a null there takes a part away. `fias_level`
 * is a number here and text in some cases, as `isHouse` compares both as text.
 */
const house = (data: AddressSuggestion["data"] = {}) =>
  fromSuggestion({
    value: 'г Тверь, ул "Смена", д 7',
    data: {
      region_fias_id: "69",
      region_with_type: "Тверская",
      city_fias_id: "691",
      city_with_type: "г Тверь",
      street_with_type: 'ул "Смена"',
      house_type: "д",
      house: "7",
      fias_level: 8,
      ...data,
    },
  });

/**
 * The innermost call runs first, so the picks go from province down to building. That order is
 * needed, as a pick clears the ids and postcodes below it.
 */
const levels = picked(
  picked(
    picked(picked(startLevels(undefined), "province", { id: "69", name: "Тверская", zip: "" }), "city", {
      id: "691",
      name: "г Тверь",
      zip: "170000",
    }),
    "street",
    { id: "6911", name: 'ул "Смена"', zip: "" },
  ),
  "building",
  { id: "69111", name: "д 7", zip: "170007" },
);

describe("phones", () => {
  test("a stored number is shown in its usual form", () => {
    const { mobile } = startFields({ source: "suggest", stored: { ...stored, mobilenumber: "+7-9123456786" } });
    expect(mobile).toBe("+79123456786");
  });

  // "+71" loses two characters; "8+12" holds no "+7" and loses one, which leaves "+12".
  test.each([
    ["8495", "495"],
    ["+71", "1"],
    ["8+12", "+12"],
    [undefined, ""],
  ])("the stored area code %s shows as «%s»", (areaCode, shown) => {
    expect(startFields({ source: "suggest", stored: { ...stored, areaCode } }).areaCode).toBe(shown);
  });

  // Only an edit sends "+71" untouched; a new address puts the "8" before it. A manual edit also
  // swaps the plus of "+12" for the "8".
  test.each<[FormName, string, string]>([
    ["new", "", ""],
    ["new", "+71", "8+71"],
    ["edit", "495", "8495"],
    ["edit", "+71", "+71"],
    ["edit", "+12", "8+12"],
    ["manualEdit", "+12", "812"],
    ["manualNew", "+12", "8+12"],
  ])("%s: the area code «%s» is sent as «%s»", (form, typed, sent) => {
    expect(areaCodeToSend(typed, forms[form])).toBe(sent);
  });

  // The last column is undefined for no fault, "told" for one without side effects, and otherwise
  // names the effects.
  test.each<[FormName, "mobile" | "areaCode" | "landline", string, string | undefined]>([
    ["new", "mobile", "", "told"],
    ["new", "mobile", "+7912", "disarms"],
    ["new", "landline", "12345", "disarms"],
    ["edit", "landline", "12345", "disarms empties"],
    ["edit", "landline", "123456", undefined],
    ["edit", "areaCode", "49", undefined],
    ["manualNew", "areaCode", "49", "disarms"],
    ["manualEdit", "areaCode", "49", "empties"],
  ])("%s: leaving %s with «%s»: %s", (form, at, typed, effect) => {
    const fault = faultOnLeaving(at, { ...fields, [at]: typed }, forms[form]);
    const effects = [fault?.disarms && "disarms", fault?.empties && "empties"].filter(Boolean).join(" ");
    // `fault &&` keeps undefined apart from a fault whose list of effects is empty.
    expect(fault && (effects || "told")).toBe(effect);
  });
});

describe("checks before saving", () => {
  // In the second row two fields are wrong, and the name wins because names are checked before
  // phones.
  test.each<[Partial<Fields>, string | undefined]>([
    [{}, undefined],
    [{ lastName: " ", mobile: "" }, fixed.last_name_empty],
    [{ firstName: "" }, fixed.first_name_empty],
    [{ middleName: "И." }, fixed.special_characters],
    [{ lastName: "Smith" }, undefined],
    [{ mobile: "" }, t.at_least_one_msg_toast],
    [{ mobile: "+78912345678" }, t.phone_invalid],
    [{ mobile: "+791234567860" }, t.phone_invalid],
    [{ mobile: "+85291234567" }, t.phone_invalid],
    [{ areaCode: "495", landline: "12345" }, fixed.landline_invalid],
    [{ areaCode: "495", landline: "123456" }, undefined],
    [{ flat: "" }, fixed.apartment_hint],
    [{ flat: "-" }, undefined],
    [{ flat: "кв 5" }, t.shouhuo_teshuzifu],
    [{ postcode: "" }, t.zip_code_invalid],
    [{ postcode: "012345" }, t.zip_code_invalid],
    [{ postcode: "0" }, undefined],
    [{ postcode: "123" }, undefined],
  ])("from a suggestion, %j: %s", (change, text) => {
    // The line is filled and the house is known, so these two checks pass and the changed fields
    // alone decide.
    expect(suggestedFault({ ...fields, ...change }, { line: "дом", chosen: house() }, forms.new)?.text).toBe(text);
  });

  // The fourth case lacks region and house at once and must be told of the region. In the fifth an
  // empty stored level becomes undefined, which is no house.
  test.each([
    ["", house(), fixed.address_empty],
    ["дом", undefined, fixed.house_unknown],
    ["дом", house({ fias_level: "7" }), fixed.house_unknown],
    ["дом", house({ region_fias_id: null, fias_level: "7" }), fixed.region_unknown],
    ["дом", fromStored({ ...stored, fiasLevel: "" }), fixed.house_unknown],
    ["дом", fromStored(stored), undefined],
  ])("the line, case %#", (line, chosen, text) => {
    expect(suggestedFault(fields, { line, chosen }, forms.edit)?.text).toBe(text);
  });

  // "49" passes here although leaving the field reports it: a new manual address has no check of
  // the landline before saving. Seven digits without an area code pass in an edit, six with one do
  // not.
  test.each<[FormName, Partial<Fields>, string | undefined]>([
    ["manualNew", { postcode: "" }, undefined],
    ["manualNew", { postcode: "12345" }, t.zip_code_invalid],
    ["manualNew", { areaCode: "49" }, undefined],
    ["manualEdit", { areaCode: "495", landline: "123456" }, fixed.landline_invalid],
    ["manualEdit", { landline: "1234567" }, undefined],
  ])("%s, %j: %s", (form, change, text) => {
    expect(manualFault({ ...fields, ...change }, levels, forms[form])?.text).toBe(text);
  });

  test("the first level that is missing is asked for", () => {
    // Even for a stored address the province starts out empty, which is why the first case asks
    // for it.
    const lacking = [startLevels(stored), left(levels, "city"), left(levels, "street"), left(levels, "building")];
    expect(lacking.map((each) => manualFault(fields, each, forms.manualEdit)?.at)).toEqual([
      "province",
      "city",
      "street",
      "building",
    ]);
  });
});

describe("levels", () => {
  test("a pick takes back ids and postcodes below it; a row without postcode has that of the level above", () => {
    // The new street has no postcode, so that of the city, "170000", holds again, and the
    // building's id is gone.
    const other = picked(levels, "street", { id: "", name: "ул Новая", zip: "" });
    expect([postcodeOf(levels), postcodeOf(other), other.street.id, other.building.id]).toEqual([
      "170007",
      "170000",
      "",
      "",
    ]);
  });

  // Two letters are too few for a city, while one character will do for a building. The id is that
  // of the level above: "69" for a city, "6911" for a building. An edit that has no province yet
  // searches with its stored city, "771".
  test.each([
    [levels, "city", "тв", false, undefined],
    [levels, "city", "тве", false, { id: "69", query: "тве", limit: 8, type: "city" }],
    [levels, "building", "7", false, { id: "6911", query: "7", limit: 30, type: "building" }],
    [startLevels(undefined), "street", "сов", false, { id: "", query: "сов", limit: 30, type: "street" }],
    [startLevels(stored), "city", "тве", true, { id: "771", query: "тве", limit: 8, type: "city" }],
  ] as const)("the search, case %#", (state, level, text, editing, body) => {
    expect(searchOf(state, level, text, editing)).toEqual(body);
  });
});

describe("bodies", () => {
  // The settlement has to stand in for the city, whose id and name are both null.
  const village = {
    city_fias_id: null,
    city_with_type: null,
    settlement_fias_id: "501",
    settlement_type: "с",
    settlement: "Ромашково",
  };

  // Without a street the settlement's name is sent alone; where there is a city, it only goes
  // before the street. In the last row the settlement is empty, not "null", so it still takes the
  // city's place, with an empty id and a blank for a name.
  test.each<[AddressSuggestion["data"], string[]]>([
    [{}, ["691", "г Тверь", "ул  Смена "]],
    [{ ...village, street_with_type: null }, ["501", "с Ромашково", "с Ромашково"]],
    [{ ...village, street_with_type: "ул Садовая" }, ["501", "с Ромашково", "с Ромашково ул Садовая"]],
    [{ ...village, city_fias_id: "691", city_with_type: "г Тверь" }, ["691", "г Тверь", "с Ромашково ул  Смена "]],
    [{ city_fias_id: null, city_with_type: null, street_with_type: "" }, ["", " ", "нет"]],
  ])("city and street of %j", (data, expected) => {
    const { city, cityName, streetName } = suggestedBody(fields, house(data), forms.new);
    expect([city, cityName, streetName]).toEqual(expected);
  });

  // The way through JSON drops undefined keys, so this lists what is really posted, in its order.
  const sent = (body: object) => Object.keys(JSON.parse(JSON.stringify(body))).join(" ");
  const names = "firstName middleName lastName";
  const common = "address mobilenumber state city fixednumber zipcode areaCode";

  test("a new address from a suggestion", () => {
    const body = suggestedBody(fields, house(), forms.new);
    expect(sent(body)).toBe(
      `${names} streetName buildingName provinceName cityName ${common} cityKladrId detailAddress fiasLevel longitude latitude`,
    );
    // The blank after "д7" stands before the block, which this house lacks. Quotes in the line
    // become single ones, not blanks as in the names.
    expect(body).toMatchObject({ detailAddress: "г Тверь, ул 'Смена', д 7", buildingName: "д7 ", cityKladrId: "null" });
  });

  // `street` and `building` are missing from the list because `fromStored` gives no ids for them.
  test("an edit without a new pick sends what was stored, under the new name", () => {
    const body = suggestedBody(fields, fromStored(stored), forms.edit);
    expect(sent(body)).toBe(
      `consignee ${names} streetName provinceName nationalCode cityName buildingName ${common} detailAddress fiasLevel cityKladrId`,
    );
    expect(body).toMatchObject({ consignee: "Орлов Пётр Глеб ", detailAddress: "Москва, ул Лесная, д 3", city: "771" });
  });

  test("the manual forms send ids and names as they stand", () => {
    expect(sent(manualBody(fields, levels, forms.manualNew))).toBe(
      `${names} street streetName building buildingName provinceName cityName ${common}`,
    );
    // `toMatchObject` looks at the named keys alone. The quotes of the street survive here, unlike
    // in a body made from a suggestion.
    expect(manualBody(fields, levels, forms.manualEdit)).toMatchObject({ streetName: 'ул "Смена"', nationalCode: "" });
  });
});
