/** What the retailer's content system publishes: page configuration, and the blocks that pages show. */
import type { CmsComponent, CmsMobileConfig } from "../../widget/records/site";
import { day } from "../durations";

/** Shown to customers whose lists are still empty. */
export const recommended = ["M100101", "M100107", "M100104", "M100105", "M100106", "M100120", "M100118", "M100102"];

export const carrierNames = { DPD: "DPD", BOXBERRY: "Boxberry", RUPOST: "Почта России" };

export const mobileConfig = (bornAt: number): CmsMobileConfig => ({
  pages: {
    "/home/cart": { props: [{ componentsPath: "cart.json", startDate: bornAt - day, endDate: bornAt + 60 * day }] },
    "/home/mobile_L4_detail": { props: [{ componentsPath: "product.json" }] },
  },
  noReasonReturnDescription: {
    Y: "Можно вернуть в течение 7 дней без объяснения причин",
    N: "Возврату и обмену без причины не подлежит",
    ONLY_EXCHANGE_NOT_RETREAT: "Можно обменять, но не вернуть",
  },
  cornerMark: { active_tags: { name: "Выбор недели" }, pair: { name: "Пара" } },
  customCornerMarks: { pair: { name: "Собери пару" } },
  expressCompany: carrierNames,
  // The post has no page for following a parcel.
  expressUrl: { DPD: "https://dpd.example/tracking", BOXBERRY: "https://boxberry.example/tracking" },
});

/** Component files by the name that the page configuration gives. */
export const components = (bornAt: number): Record<string, Record<string, CmsComponent>> => ({
  "cart.json": {
    section01: {
      componentType: "banner",
      name: "",
      urlPath: "/cms/gift.jpg",
      url: null,
      link: "home/gift",
      startDate: bornAt - day,
      endDate: bornAt + 60 * day,
    },
  },
  "product.json": {
    section01: { componentType: "banner", name: "", urlPath: "/cms/pair.jpg", url: null, link: "/home/pair" },
    section02: {
      componentType: "hotZoneLabel",
      props: [
        {
          urlPath: "/cms/summer.jpg",
          // Points on the picture as a phone of 375 points shows it.
          props: [
            { leftTopSpot: "0,0", rightBottomSpot: "210,150", link: "/home/dresses" },
            { leftTopSpot: "210,0", rightBottomSpot: "375,150", link: "/home/summer" },
          ],
        },
      ],
    },
  },
});
