/** A hundred basics by rule, so that listings have many pages and every season, material and mark. */
import type { Department } from "../backend/world";
import { type ColourName, colours } from "./colours";
import type { Garment } from "./garment";
import type { Row } from "./row";

/**
 * The part of a row that depends on its kind alone. `basic` spreads one of these into a `Row` and
 * adds number, price, colour, sizes, season and mark. `fullName` is only a stem here: the row's
 * own full name is this text with the colour behind it.
 */
interface Basic {
  garment: Garment;
  department: Department;
  name: string;
  fullName: string;
  material: string;
  story: string;
  points: string[];
}

/** A list that is gone through again and again. */
type Cycle<T> = readonly [T, ...T[]];
/**
 * Wraps round by remainder, so number 13 in a list of thirteen gives the first entry again. The
 * fallback is `??` and not `||`, because an empty string is a proper entry in `marks` and must be
 * returned as it is.
 */
const turn = <T>(list: Cycle<T>, number: number): T => list[number % list.length] ?? list[0];

/**
 * The place in this list is the last digit of the basic's number, so each kind comes ten times in
 * the hundred. Inserting or moving an entry gives other kinds to the existing article numbers, and
 * another length has to be checked against the lengths of the lists below.
 */
const basics: Cycle<Basic> = [
  {
    garment: "tshirt",
    department: "WOMEN",
    name: "Футболка",
    fullName: "Базовая футболка",
    material: "100% хлопок",
    story: "Мягкая футболка прямого кроя: под жакет, к джинсам и просто дома.",
    points: ["Круглый вырез", "Плоские швы"],
  },
  {
    garment: "sweatshirt",
    department: "MEN",
    name: "Свитшот",
    fullName: "Базовый свитшот",
    material: "80% хлопок, 20% полиэстер",
    story: "Свитшот с мягкой изнанкой, которая греет и не скатывается.",
    points: ["Резинка на манжетах и по низу", "Свободный крой"],
  },
  {
    garment: "vest",
    department: "WOMEN",
    name: "Майка",
    fullName: "Базовая майка в рубчик",
    material: "95% хлопок, 5% эластан",
    story: "Майка в тонкий рубчик, которая облегает и не сковывает.",
    points: ["Широкие бретели", "Не просвечивает"],
  },
  {
    garment: "trousers",
    department: "MEN",
    name: "Брюки",
    fullName: "Базовые брюки",
    material: "98% хлопок, 2% эластан",
    story: "Прямые брюки на каждый день из мягкой ткани.",
    points: ["Средняя посадка", "Косые карманы"],
  },
  {
    garment: "shirt",
    department: "WOMEN",
    name: "Рубашка",
    fullName: "Базовая рубашка",
    material: "100% лён",
    story: "Рубашка, без которой не собрать гардероб.",
    points: ["Отложной воротник", "Нагрудный карман"],
  },
  {
    garment: "jumper",
    department: "WOMEN",
    name: "Джемпер",
    fullName: "Базовый джемпер",
    material: "50% шерсть, 50% акрил",
    story: "Тонкий джемпер: один или под пальто.",
    points: ["Круглый вырез", "Мягкая пряжа"],
  },
  {
    garment: "polo",
    department: "MEN",
    name: "Поло",
    fullName: "Базовое поло",
    material: "100% хлопок",
    story: "Поло с воротником, который держит форму.",
    points: ["Планка на три пуговицы", "Разрезы по бокам"],
  },
  {
    garment: "skirt",
    department: "WOMEN",
    name: "Юбка",
    fullName: "Базовая юбка-миди",
    material: "100% полиэстер",
    story: "Юбка-миди на эластичном поясе, удобная весь день.",
    points: ["Длина 76 см", "Мягкие складки"],
  },
  {
    garment: "shorts",
    department: "MEN",
    name: "Шорты",
    fullName: "Базовые шорты",
    material: "55% лён, 45% хлопок",
    story: "Шорты до колена для города и отпуска.",
    points: ["Четыре кармана", "Эластичный пояс"],
  },
  {
    garment: "dress",
    department: "WOMEN",
    name: "Платье",
    fullName: "Базовое платье с поясом",
    material: "100% вискоза",
    story: "Платье, которое надевают и не думают, с чем его носить.",
    points: ["Пояс в комплекте", "Карманы в швах"],
  },
];

// The lengths of these lists share no divisor with ten, the number of kinds: so each kind comes in all of them.
const shades: Cycle<ColourName> = [
  "white",
  "navy",
  "sage",
  "graphite",
  "powder",
  "camel",
  "sky",
  "wine",
  "milk",
  "emerald",
  "grey",
  "mustard",
  "black",
];
/**
 * Three against ten kinds: the same kind meets the same season again after thirty basics.
 */
const seasons: Cycle<string> = ["Весна-лето", "Осень-зима", "Круглый год"];
/**
 * Entries 0, 2 and 4 are empty, so a basic whose number leaves one of these remainders on division
 * by seven bears no mark.
 */
const marks: Cycle<string> = ["", "new_product", "", "concessional_rate", "", "active_tags", "pair"];

/**
 * Number 23, for example, gives the trousers (23 % 10 = 3) in grey (23 % 13 = 10), article 100224,
 * at 740 roubles, for the whole year (23 % 3 = 2) and without a mark (23 % 7 = 2). The kind is
 * spread first, so that the full name with the colour replaces the stem.
 */
function basic(number: number): Row {
  // The shade serves twice, for the words in the full name and for the colour entry, so the two
  // agree.
  const shade = turn(shades, number);
  const kind = turn(basics, number);
  return {
    ...kind,
    short: String(100201 + number),
    fullName: `${kind.fullName}, ${colours[shade].name.toLowerCase()} цвет`,
    introduce: "Основа гардероба по честной цене.",
    price: 510 + number * 10,
    colours: [{ no: "09", colour: shade }],
    sizes: ["S", "M", "L"],
    season: turn(seasons, number),
    facts: { label: turn(marks, number) },
  };
}

/**
 * Built once, when the module loads: articles 100201 to 100300, at 510 to 1500 roubles in steps of
 * ten.
 */
export const basicRange: Row[] = Array.from({ length: 100 }, (_, number) => basic(number));
