/** A product as lists draw it, whatever its source has left out. */
import { filled } from "../../script/backend/filled";

const blank = {
  productCode: "",
  code: "",
  name: "",
  fullName: "",
  sex: "",
  minPrice: Number.NaN,
  maxPrice: Number.NaN,
  originPrice: Number.NaN,
  priceColor: "",
  minSize: "",
  maxSize: "",
  label: "",
  labelCode: "",
  timeLimitedBegin: 0,
  timeLimitedEnd: 0,
  score: 0,
  evaluationCount: 0,
  mainPic: "",
  chipPic: [""],
  colorPic: [""],
  colorList: [{ colorNo: "" }],
  stock: "",
  hasStock: "",
  approval: "",
  enabledFlag: "",
  preSaleName: "",
};

export type Card = typeof blank;

/** Reads a `ProductCard`, or a record that shares its fields. */
export const readCard = (sent: unknown): Card => filled(blank, sent);

/** What names no product can't be opened, and is left out. */
export const readCards = (sent: unknown): Card[] => filled([blank], sent).filter((card) => card.productCode);
