/** Which products this page knows to be among the customer's favourites. */
import { type Signal, signal } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { firstLoad, onSignIn, signedIn } from "../../script/session";

/** A signal for each product: a heart that changes draws no other. */
const marks = new Map<string, Signal<boolean>>();
/** When the customer last changed a mark: an answer that was asked for before knows nothing of it. */
const changedAt = new Map<string, number>();

function markOf(productCode: string): Signal<boolean> {
  const mark = marks.get(productCode) ?? signal(false);
  marks.set(productCode, mark);
  return mark;
}

export const isFavourite = (productCode: string): boolean => markOf(productCode).value;

export function setMark(productCode: string, on: boolean): void {
  changedAt.set(productCode, performance.now());
  markOf(productCode).value = on;
}

function learn(productCode: string, on: boolean, askedAt: number): void {
  if ((changedAt.get(productCode) ?? 0) <= askedAt) markOf(productCode).value = on;
}

/** What the back end says of one product; nothing when it doesn't answer. */
export async function readMark(productCode: string, { quiet = false } = {}): Promise<boolean | undefined> {
  const reply = await newDataRequest(api.isFavorite, {
    path: productCode,
    headers: { noMustToken: "true" },
    overlay: "none",
    refused: "return",
    quiet,
  });
  return reply?.success;
}

/** A visitor, and whoever leaves the sign-in that it needs, gets her marks after the next one. */
async function ask(load: () => Promise<unknown>, now = true): Promise<void> {
  if (now && (await firstLoad(load))) return;
  const stop = onSignIn(() => {
    stop();
    ask(load);
  });
}

/** Asks about one product. */
export function askMark(productCode: string): void {
  ask(async () => {
    const askedAt = performance.now();
    const on = await readMark(productCode);
    if (on !== undefined) learn(productCode, on, askedAt);
    return on;
  }, signedIn());
}

/** Asks for the list of favourites and marks what is on it; `afresh` also empties the other marks. */
export function askMarks(paging: { page?: number; pageSize?: number }, afresh = false): void {
  ask(async () => {
    const askedAt = performance.now();
    const body = { ...paging, type: "mobile" };
    const reply = await newDataRequest(api.queryCollectionList, { body, overlay: "none" });
    if (!reply) return undefined;
    const entries = filled([{ summaryInfo: { productCode: "" } }], reply.resp);
    const codes = new Set(entries.map(({ summaryInfo }) => summaryInfo.productCode));
    for (const code of [...(afresh ? marks.keys() : []), ...codes]) learn(code, codes.has(code), askedAt);
    return codes;
  });
}

/** The pictures by which the event `isCollect` tells a state. */
export const hearts = { filled: "../image/like.png", empty: "../image/sc.png" } as const;

/** Hears what a product page does with its own product, and what the lists of other windows do with theirs. */
export function onChangeElsewhere(follow: (productCode: string, on: boolean) => void): void {
  app.events.on("isCollect", ({ goodCode, src }) => follow(goodCode, src === hearts.filled));
  app.events.on("favouriteChanged", ({ productCode, on, window }) => {
    if (window !== app.window) follow(productCode, on);
  });
}

onChangeElsewhere(setMark);
