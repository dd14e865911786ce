/*
 * Checks lineStatus with two tables of sample lines. The rows of `loaded` give no quantity, so the
 * line's own counts and the back end's status is followed; those of `changed` give one, so that
 * for a line in order or short of stock the supply decides instead. The whole status is compared,
 * so a note or transfer that a row doesn't name makes it fail.
 */
import { expect, test } from "vitest";
import { t as own } from "../../../script/texts/fixed/cart";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { type SampleChange, sampleLine } from "../samples";
import { type LineStatus, lineStatus } from "./lineStatus";

const store = { distribution: "PICKUP", distributionId: "1002", noStockPickup: "N" } as const;
/**
 * At the line's own quantity this status leads to shortOfStock, at another one to bySupply.
 */
const short = "CHECK_PRODUCT_STOCK_IS_ZERO";

/**
 * An undefined hasStock is read in two ways. For a line short of stock anything but "Y" ends it,
 * so stock 0 gives "soldOut"; for a closed store only "N" does, so the same stock leaves it
 * waiting. In the row where the warehouse can help, 3 are wanted, the store has 2 and the
 * warehouse 5: a transfer would do, but none is agreed, so the customer is sent to choose a store.
 * Months count from 0 in the Date, so 2 is March and the note reads "02 03".
 */
const loaded: [why: string, line: SampleChange, status: LineStatus][] = [
  ["all is well", {}, { level: "normal" }],
  ["success doesn't save goods that were withdrawn", { summary: { enabledFlag: "N" } }, { level: "invalid" }],
  ["off sale", { status: "PRODUCT_IS_DELIST" }, { level: "offSale" }],
  ["no store", { ...store, status: "CHECK_STOREID_IS_NULL" }, { level: "invalid" }],
  ["a status of tomorrow", { status: "SOMETHING_NEW" }, { level: "invalid" }],
  ["other letter case", { status: "check_success" }, { level: "invalid" }],
  ["none here, some elsewhere", { status: short, stock: 0 }, { level: "waiting", note: t.stock_zero_edit_delivery }],
  ["an unknown stock", { status: short, stock: undefined }, { level: "waiting", note: t.stock_zero_edit_num }],
  ["fewer than wanted", { status: short, stock: 5, quantity: 9 }, { level: "waiting", note: t.stock_zero_edit_num }],
  ["none anywhere", { status: short, stock: 0, hasStock: "N" }, { level: "soldOut" }],
  ["none, and no word of elsewhere", { status: short, stock: 0, hasStock: undefined }, { level: "soldOut" }],
  [
    "the warehouse can help the store",
    { ...store, status: short, quantity: 3, stock: 2, skuExpressStock: 5 },
    { level: "waiting", note: own.choose_store_again },
  ],
  [
    "too little, although a transfer is agreed",
    { ...store, noStockPickup: "Y", status: short, stock: 2, skuExpressStock: 5 },
    { level: "waiting", note: t.stock_zero_edit_num, transfer: true },
  ],
  [
    "a transfer is agreed",
    { ...store, noStockPickup: "Y", stock: 0, skuExpressStock: 5 },
    { level: "normal", transfer: true },
  ],
  ["a closed store", { ...store, status: "SITE_SERVICE_PAUSE" }, { level: "waiting", note: t.site_service_pause }],
  [
    "a closed store, stock unknown",
    { ...store, status: "SITE_SERVICE_PAUSE", stock: 0, hasStock: undefined },
    { level: "waiting", note: t.site_service_pause },
  ],
  [
    "a closed store, none anywhere",
    { ...store, status: "SITE_SERVICE_PAUSE", stock: 0, hasStock: "N" },
    { level: "soldOut" },
  ],
  [
    "sale not open yet",
    {
      status: "PRODUCT_IS_DELIST_AUTOLIST",
      summary: { approval: "BE_GOING_TO_LIST", planOnDate: new Date(2026, 2, 2, 9, 5).getTime() },
    },
    { level: "waiting", note: "В продаже с 02 03 09:05" },
  ],
  ["no sale to come", { status: "PRODUCT_IS_DELIST_AUTOLIST" }, { level: "invalid" }],
];

test.each(loaded)("as the back end judged: %s", (_, line, status) => {
  expect(lineStatus(sampleLine(line))).toEqual(status);
});

/**
 * With 2 in the store and 5 in the warehouse, 3 pieces need a transfer that is still to be agreed,
 * while 6 are more than either has. Once a transfer is agreed the store's 10 no longer count, and
 * 3 fail against the warehouse's 2. In the first row 5 of 5 are enough, although the status still
 * tells of a shortage.
 */
const changed: [why: string, line: SampleChange, quantity: number, status: LineStatus][] = [
  ["back within the stock", { status: short, stock: 5, quantity: 9 }, 5, { level: "normal" }],
  [
    "beyond the store's own stock",
    { ...store, quantity: 2, stock: 2, skuExpressStock: 5 },
    3,
    { level: "waiting", note: own.choose_store_again },
  ],
  [
    "beyond store and warehouse",
    { ...store, quantity: 2, stock: 2, skuExpressStock: 5 },
    6,
    { level: "waiting", note: t.stock_zero_edit_delivery },
  ],
  [
    "a transfer counts on the warehouse alone",
    { ...store, noStockPickup: "Y", stock: 10, skuExpressStock: 2 },
    3,
    { level: "waiting", note: t.stock_zero_edit_delivery },
  ],
  [
    "no quantity opens a closed store",
    { ...store, status: "SITE_SERVICE_PAUSE" },
    2,
    { level: "waiting", note: t.site_service_pause },
  ],
];

test.each(changed)("after a change: %s", (_, line, quantity, status) => {
  // The quantity has to differ from the line's own to reach the supply rule; an equal one is
  // judged as in the first table.
  expect(lineStatus(sampleLine(line), quantity)).toEqual(status);
});
