/**
 * What the quantity field of a product does. When the customer is told that stock or limit is reached is the retailer's
 * own table: it follows no rule, so a branch below is a case of that table, and simplifying it changes what the shop says.
 * `quantity.test.ts` shows the cases.
 */
import { wholeNumber } from "../../../ui/fields/wholeNumber";
import { drawsOnStore, supplyOf, type Terms } from "./supply";

/** `store`: neither the chosen store nor a transfer can serve the quantity. */
export type Notice = "stock" | "limit" | "store";

export type Trigger =
  /** The customer typed; `text` is what now stands in the field. */
  | { by: "typing"; text: string }
  | { by: "plus" | "minus"; text: string }
  /** The customer chose a way of delivery, which has a stock of its own. */
  | { by: "delivery" | "pickup"; text: string };

interface QuantityEffects {
  /** What the field shows afterwards. */
  text: string;
  notices: Notice[];
  /** Whether analytics hear of it. */
  reported: boolean;
}

/**
 * What becomes of the quantity. A purchase limit corrects the field; a stock that is too small is only told of, and
 * whether the quantity can then be bought is for `supplyOf` to say.
 */
export function changeQuantity(trigger: Trigger, terms: Terms): QuantityEffects {
  const text = trigger.text.replace(/\s/g, "");
  if (trigger.by === "typing" && !/^(?:[1-9]\d*|0?)(?:[.,]\d*)?$/.test(text)) {
    return { text: "", notices: [], reported: true };
  }
  const whole = wholeNumber(text);
  const wanted = Number(whole) + { typing: 0, delivery: 0, pickup: 0, plus: 1, minus: -1 }[trigger.by];
  if (trigger.by === "minus" && wanted < 1) return { text: "1", notices: atStore(1, terms), reported: true };

  const capped = trigger.by !== "minus" && terms.limit > 0 && wanted > terms.limit;
  const quantity = capped ? terms.limit : wanted;
  const told = {
    typing: whenTyped,
    delivery: whenDelivered,
    pickup: whenCollected,
    plus: whenRaised,
    minus: whenLowered,
  }[trigger.by](wanted, terms);
  // A comma stays in sight with what follows it, until the field is left.
  const rest = trigger.by === "typing" && !capped ? text.slice(whole.length) : "";
  return {
    text: (quantity > 0 ? String(quantity) : "") + rest,
    notices:
      told.includes("stock") || trigger.by === "pickup" ? told : [...told, ...atStore(Math.max(quantity, 1), terms)],
    reported: isReported(trigger.by, told, terms),
  };
}

/** A store can always be asked for a piece more than it has, as long as the warehouse can send it there. */
export function atStore(quantity: number, terms: Terms): Notice[] {
  return drawsOnStore(terms) && !supplyOf(terms, quantity).ready ? ["store"] : [];
}

function whenTyped(wanted: number, terms: Terms): Notice[] {
  const { way, sku, store, stock, limit, low } = terms;
  if (drawsOnStore(terms)) return limit > 0 && wanted > limit ? ["limit"] : [];
  if (!sku && way !== "EXPRESS") {
    const scarce = stock < low && (way === "" || store);
    return wanted > 0 && (wanted > stock || scarce) ? ["stock"] : [];
  }
  const over = Math.max(wanted, 1) > stock;
  if (!sku || limit === 0) return over ? ["stock"] : [];
  if (way === "PICKUP") return wanted > limit ? ["limit"] : [];
  return over && limit > stock ? ["stock"] : [];
}

function whenRaised(wanted: number, terms: Terms): Notice[] {
  const { way, sku, stock, limit, low } = terms;
  const over = wanted > stock;
  const scarce = stock < low;
  if (!sku) return over || scarce ? ["stock"] : [];
  if (limit === 0) return over || (scarce && way === "") ? ["stock"] : [];
  if (limit < stock) return wanted > limit ? ["limit"] : [];
  if (way === "EXPRESS") return [];
  if (way === "") return wanted > limit ? ["stock"] : [];
  return over && (!drawsOnStore(terms) || wanted < limit) ? ["stock"] : [];
}

function whenLowered(wanted: number, { way, sku, store, stock }: Terms): Notice[] {
  const silent = way === "PICKUP" && !sku && !store;
  return wanted > stock && !silent ? ["stock"] : [];
}

function whenDelivered(wanted: number, { sku, stock, limit, low }: Terms): Notice[] {
  if (!sku) return wanted >= 1 && (wanted > stock || stock < low) ? ["stock"] : [];
  if (limit > 0) return wanted > stock && limit > stock ? ["stock"] : [];
  return wanted > stock || stock < low ? ["stock"] : [];
}

function whenCollected(wanted: number, terms: Terms): Notice[] {
  if (terms.store) return [];
  if (!terms.sku) return whenDelivered(wanted, terms);
  return terms.limit === 0 && Math.max(wanted, 1) > terms.stock ? ["stock"] : [];
}

/** Analytics don't hear of a try that ended at the stock. */
function isReported(by: Trigger["by"], told: Notice[], { way, sku, store, limit }: Terms): boolean {
  if (by === "delivery" || by === "pickup") return false;
  if (by !== "typing") return sku || told.length === 0 || (way === "PICKUP" && !store);
  if (!sku || (way === "PICKUP" && store)) return true;
  return way === "PICKUP" ? limit === 0 : way === "" || limit > 0 || told.length === 0;
}
