/**
 * The store behind every reply: facts only, as plain JSON. What the module reads is derived from them at the moment of
 * the request. Money is whole kopecks. Instants lie in fields that end in `At`, so that a world can be aged.
 */

import type { Distribution } from "../../widget/records/cart";
import type { PayMethod } from "../../widget/records/checkout";
import type { CouponRangeType } from "../../widget/records/customer";
import type { Flag } from "../../widget/records/envelope";
import type { PriceType, ProductApproval, ReturnPolicyFlag } from "../../widget/records/goods";
import type { OrderStatus, PickupCodeStatus, TraceStatus } from "../../widget/records/orders";
import type { Claim, Exchange } from "./aftersales/claim";
import type { PhoneCheck } from "./member/phones";
import type { Question, Review } from "./reviews/review";

// ---- goods

export type Department = "WOMEN" | "MEN" | "CHILDREN" | "BABIES";

export interface Product {
  /** "M" and six digits. */
  code: string;
  /** The six digits alone; every SKU id begins with them. */
  short: string;
  name: string;
  fullName: string;
  department: Department;
  /** Kind of garment: its picture, and what counts as similar. */
  kind: string;
  state: ProductApproval;
  inactive: boolean;
  /** Refused as a whole, with this code. */
  invalid?: "PD_PRODUCT_01" | "PD_PRODUCT_03";
  /** On sale from then on. */
  opensAt?: number;
  /** Code of its mark, or "". */
  label: string;
  offerFromAt?: number;
  /** Until then a reduced price holds; afterwards `wasPrice`. */
  offerToAt?: number;
  wasPrice?: number;
  pickup: boolean;
  express: boolean;
  /** May be paid on delivery. */
  cash: boolean;
  shoes: boolean;
  returns: ReturnPolicyFlag;
  /** Delivery template: "2" costs more. */
  template: string;
  /** The whole run of sizes, also those that no SKU has. */
  sizes: string[];
  season: string;
  material: string;
  subtitle: string;
  /** Page of the web shop that the subtitle leads to. */
  subtitleUrl?: string;
  introduce: string;
  /** Who wears it on the pictures. */
  model?: { size: string; height: string };
  /** Up to two labels beside the turned view. */
  turnLabels?: string[];
  /** Fragments of markup. */
  description: { defined: string; marketPrice: string; instruction: string; sizeAndTryOn: string };
}

export interface Sku {
  id: string;
  product: string;
  colour: { no: string; name: string };
  size: string;
  price: number;
  priceGroup: PriceType;
  /** The most that one customer may buy; 0 = no limit. */
  limit: number;
}

export interface Bundle {
  id: string;
  name: string;
  products: string[];
  number: number;
}

export interface Presale {
  id: string;
  product: string;
  warmFromAt: number;
  warmToAt: number;
  depositToAt: number;
  balanceFromAt: number;
  balanceToAt: number;
  promise: { timeType: "FIXED_TIME" | "RELATIVE_TIME" | "NOTHING" | "NO_TIME"; deliveryAt?: number; days: number };
  /** By SKU. */
  prices: Record<string, { price: number; deposit: number }>;
}

export interface Promotion {
  id: string;
  name: string;
  kind: "percent" | "amount" | "app" | "delivery" | "gift";
  /** Product codes; empty = all. */
  products: string[];
  ways: Distribution[];
  /** Sum of the lines before reductions from which it applies. */
  from: number;
  /** Per cent, or kopecks. */
  value: number;
  fromAt: number;
  toAt: number;
  /** Product code of the gift. */
  gift?: string;
}

// ---- places

export interface Province {
  id: string;
  /** With its kind: "Город Москва", "Область Тверская". */
  name: string;
  /** What a delivery costs there. */
  fee: number;
}

/** A city or village. */
export interface Town {
  id: string;
  province: string;
  /** With its kind: "г Тверь". */
  name: string;
  zip: string;
  latitude: string;
  longitude: string;
  /** Key in the address register, and id with the delivery service; "" where there is none. */
  kladr: string;
  delivery: string;
  carriers: CarrierCode[];
}

export type CarrierCode = "DPD" | "BOXBERRY" | "RUPOST";

export interface Store {
  code: string;
  displayCode: string;
  name: string;
  /** Ids of province, city and district. */
  region: string[];
  address: string;
  phone: string;
  hours: string;
  notice: string;
  latitude: string;
  longitude: string;
  /** In service. */
  online: boolean;
  pickup: boolean;
  suspended: boolean;
  /** Pieces of every SKU that has no entry of its own in `stock`. */
  usualStock: number;
}

// ---- customers

export interface Customer {
  id: string;
  /** Id with the member service. */
  member: string;
  /** Ten digits. */
  phone: string;
  passwordDigest: string;
  name: string;
  blocked: boolean;
  unread: number;
  /** The slider before a guarded promo code. */
  couponSlider?: { key: string; passed: boolean };
  /** Open sessions. */
  tokens: string[];
  /** Newest first. */
  favourites: { product: string; sku?: string; addedAt: number }[];
  /** Who collects, by store. */
  persons: Record<string, Person>;
  /** Where the last courier order went, if that was a pick-up point: the next one goes there too. */
  lastPoint?: { id: string; person: Person };
  /** When the app last asked for a rating. */
  ratingAskedAt?: number;
}

export interface Person {
  lastName: string;
  firstName: string;
  middleName: string;
  /** "+7" and ten digits. */
  phone: string;
}

export interface Address extends Person {
  id: string;
  customer: string;
  isDefault: boolean;
  landline: { area: string; number: string };
  province: { id: string; name: string };
  city: { id: string; name: string };
  district: { id: string; name: string };
  street: { id: string; name: string };
  building: { id: string; name: string };
  flat: string;
  /** One line without the flat; only addresses that came from a suggestion have it. */
  line?: string;
  zip: string;
  kladr: string;
  fiasLevel: string;
  latitude: string;
  longitude: string;
}

export interface CouponKind {
  id: string;
  name: string;
  /** What the customer reads: an amount, "0", or the free-delivery word. */
  face: string;
  range: CouponRangeType;
  /** A gift voucher belongs to the stores' membership programme. */
  kind: "amount" | "delivery" | "gift";
  value: number;
  from: number;
  fromAt: number;
  toAt: number;
  terms: string;
}

export interface Coupon {
  id: string;
  customer: string;
  kind: string;
  /** The order that spent it. */
  usedBy?: string;
}

export interface PromoCode {
  code: string;
  kind: string;
  guarded: boolean;
  /** Customers who have exchanged it. */
  usedBy: string[];
}

// ---- cart and orders

export interface Way {
  distribution: Distribution;
  /** Store code, or "". */
  store: string;
  /** The goods come to the store from the warehouse. */
  transfer: boolean;
}

export interface CartLine {
  id: string;
  customer: string;
  sku: string;
  quantity: number;
  way: Way;
  /** "BARSCAN" if the goods were scanned in a store, else "". */
  scanned: string;
}

export interface Carrier {
  company: CarrierCode;
  planFromAt: number;
  planToAt: number;
  /** Where it was told to go: the postcode, and the delivery service's id of the city. */
  zip?: string;
  cityId?: string;
}

/** An order being confirmed. */
export interface TempOrder {
  id: string;
  customer: string;
  way: Way;
  lines: OrderedLine[];
  /** A copy of the customer's address as it was when it was chosen; nothing while there is none. */
  home?: Address;
  /** Id of the pick-up point that it goes to instead. */
  point?: string;
  /** Who collects from a store or a point. */
  person?: Person;
  payMethod: PayMethod;
  carrier?: Carrier;
  /** Id of the coupon, or "". */
  coupon: string;
  /** Id of the pre-sale whose deposit this is. */
  depositOf?: string;
  /** Ids of the pre-sale orders whose balance this is. They keep their own addresses until `home` names one. */
  balanceOf?: string[];
}

export interface OrderedLine {
  sku: string;
  quantity: number;
  /** The price that the customer saw last. */
  priceSeen: number;
  cartLine?: string;
  /** The bundle's offer as it was when the order was made. */
  bundle?: { id: string; number: number };
}

export interface Order {
  id: string;
  /** Orders placed together are paid together. */
  batch: string;
  customer: string;
  way: Way;
  /** The address as it was when the order was placed. */
  address?: Address;
  person?: Person;
  payMethod: PayMethod;
  status: OrderStatus;
  lines: OrderLine[];
  price: OrderPrice;
  carrier?: Carrier;
  placedAt: number;
  payByAt?: number;
  paidAt?: number;
  receivedAt?: number;
  binnedAt?: number;
  /** The pick-up point that it goes to, as it was when the order was placed. */
  point?: { id: string; name: string; address: string; hours: string; phone: string };
  /** The pre-sale that it belongs to, and which of its two payments comes next. */
  presale?: { id: string; due: "deposit" | "balance" };
  /** What has left for the customer. */
  parcels?: Shipment[];
  /** A store order has one from its payment on. */
  voucher?: Voucher;
  /** Nobody came to collect it. */
  uncollected?: boolean;
  noReviews?: boolean;
  /** The exchange whose replacement it is; such an order stands in no list. */
  replacementFor?: string;
}

export interface Shipment {
  carrier: CarrierCode;
  number: string;
  /** Line → pieces. */
  pieces: Record<string, number>;
  /** The newest last. Without a text the code speaks. */
  trace: { code: TraceStatus; text?: string; seenAt: number }[];
}

export interface Voucher {
  id: string;
  /** Where its code is sent. */
  phone: string;
  fromAt: number;
  toAt: number;
  /** The goods have reached the store: the customer may see the voucher. */
  ready: boolean;
  /** The newest first. */
  codes: { code: string; status: PickupCodeStatus; issuedAt: number; note?: string }[];
}

export interface OrderPrice {
  total: number;
  discount: number;
  additional: number;
  freight: number;
  deposit: number;
  rest: number;
  account: number;
}

export interface OrderLine {
  id: string;
  sku: string;
  quantity: number;
  price: number;
  /** Paid for the whole line. */
  paid: number;
  gift: boolean;
  /** Cancelled and paid back before it left. */
  closed?: boolean;
  reviewedAt?: number;
}

// ---- the whole

/** What the host's panel can break. */
export interface Outages {
  /** The member service tells of overload in a header, or fails with status 503. */
  busy: "" | "header" | "status";
  /** Address suggestions don't answer. */
  suggestions: boolean;
  /** No temporary order can be made. */
  stock: boolean;
  /** Every reply takes a while. */
  slow: boolean;
  /** A temporary order can still be read, changed and even placed again after it has been placed. */
  keepsPlaced: boolean;
}

export interface World {
  bornAt: number;
  lastId: number;
  products: Product[];
  skus: Sku[];
  /** SKU → place → pieces, where they differ from what the place usually has. */
  stock: Record<string, Record<string, number>>;
  bundles: Bundle[];
  presales: Presale[];
  promotions: Promotion[];
  reviews: Review[];
  questions: Question[];
  /** Feature switches, as the switch file gives them. */
  switches: Record<string, string>;
  provinces: Province[];
  towns: Town[];
  stores: Store[];
  customers: Customer[];
  phoneChecks: PhoneCheck[];
  addresses: Address[];
  couponKinds: CouponKind[];
  coupons: Coupon[];
  promoCodes: PromoCode[];
  cart: CartLine[];
  tempOrders: TempOrder[];
  orders: Order[];
  /** The oldest first. */
  claims: Claim[];
  exchanges: Exchange[];
  /** Pictures that customers sent, by file name; their bytes as Base64 text. */
  uploads: Record<string, { type: string; content: string }>;
  outages: Outages;
}

/** An id that nothing else in this world has. */
export function newId(world: World): string {
  world.lastId += 1;
  return String(world.lastId);
}

export const productOf = (world: World, code: string): Product | undefined =>
  world.products.find((product) => product.code === code);

export const skuOf = (world: World, id: string): Sku | undefined => world.skus.find((sku) => sku.id === id);

/** The product that a SKU is one of. */
export const productOfSku = (world: World, id: string): Product | undefined =>
  productOf(world, skuOf(world, id)?.product ?? "");

export const skusOf = (world: World, product: string): Sku[] => world.skus.filter((sku) => sku.product === product);

export const storeOf = (world: World, code: string): Store | undefined =>
  world.stores.find((store) => store.code === code);

/** Kopecks to the rouble number of the wire. */
export const roubles = (kopecks: number): number => kopecks / 100;

export const kopecks = (roubles: number): number => Math.round(roubles * 100);

export const flag = (holds: boolean): Flag => (holds ? "Y" : "N");
