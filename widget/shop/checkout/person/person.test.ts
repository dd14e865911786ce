/*
 * Pins the rules for a recipient's name and phone: what a name field keeps, how a stored name is
 * split and joined, when two persons count as one, and which fault is reported first. The person
 * cases lay a partial change over one faultless person, so a row shows just what differs.
 */
import { expect, test } from "vitest";
import { checkPerson, cyrillic, isSamePerson, joinName, type Person, splitName, withoutBlanks } from "./person";

test.each([
  ["Королёва-Ёж", "Королёва-Ёж"],
  [" Anna Анна 1", "Анна "],
  ["Анна Мария", "Анна Мария"],
])("a name field keeps of «%s» «%s»", (typed, kept) => expect(cyrillic(typed)).toBe(kept));

// A split at single blanks makes a blank at the end an empty third word, while a double blank
// leaves the first name empty and moves "Пётр" to the middle name.
test.each([
  ["Орлов Пётр", "Орлов|Пётр|"],
  ["Орлов Пётр ", "Орлов|Пётр|"],
  ["Орлов Пётр Ильич", "Орлов|Пётр|Ильич"],
  ["Орлов  Пётр", "Орлов||Пётр"],
  ["Орлов", "||"],
  ["а б в г", "||"],
])("the stored name «%s» fills %s", (stored, fields) => {
  expect(Object.values(splitName(stored)).join("|")).toBe(fields);
});

const person: Person = { lastName: "Орлов", firstName: "Пётр", middleName: "", phone: "+79123456789" };

test("a name of two words is stored as one, so that it comes back to its field", () => {
  // With its blank kept, "Орлов Анна Мария" would come back with "Мария" as the middle name.
  expect(joinName(withoutBlanks({ ...person, firstName: "Анна Мария" }))).toBe("Орлов АннаМария");
});

test.each<[Partial<Person>, Partial<Person>, boolean]>([
  [{ firstName: "Анна Мария" }, { firstName: "АннаМария" }, true],
  [{ phone: "9123456789" }, {}, true],
  [{ firstName: "Вера" }, {}, false],
  [{ phone: "+79120000000" }, {}, false],
])("%j and %j are one person: %s", (one, other, same) => {
  expect(isSamePerson({ ...person, ...one }, { ...person, ...other })).toBe(same);
});

// Order matters: empty names come before odd characters, and names before the phone. So "О'Нил"
// without a first name gives "firstName empty". Only numbers that start with "+7" are tested for
// their form, which lets "+85291234567" pass.
test.each<[Partial<Person>, string | undefined]>([
  [{}, undefined],
  [{ lastName: " ", firstName: "", phone: "" }, "lastName empty"],
  [{ lastName: "О'Нил", firstName: "" }, "firstName empty"],
  [{ middleName: "И.", phone: "" }, "middleName invalid"],
  [{ lastName: "Müller-2" }, undefined],
  [{ phone: "" }, "phone empty"],
  [{ phone: "+7" }, "phone invalid"],
  [{ phone: "+7912345678" }, "phone invalid"],
  [{ phone: "+7891234567" }, "phone invalid"],
  [{ phone: "+78912345678" }, "phone invalid"],
  [{ phone: "+7-9123456789" }, undefined],
  [{ phone: "9123456789" }, undefined],
  [{ phone: "+85291234567" }, undefined],
])("%j: %s", (change, expected) => {
  const fault = checkPerson({ ...person, ...change });
  expect(fault && `${fault.field} ${fault.why}`).toBe(expected);
});
