import type { Flag } from "./envelope";
import type { ProductCard } from "./goods";

/** The feature-switch file. A missing flag has a meaning of its own; see `siteData`. */
export interface FeatureSwitches {
  isBigPromotion?: Flag;
  isPeakPromotion?: Flag;
  isColorSwitch?: Flag;
  caseServiceSwitch?: Flag;
  storePickUpSwitch?: Flag;
  pickUpPointSwitch?: Flag;
  newMemberSwitch?: Flag;
  stylingBookSwitch?: Flag;
  saleTextSwitch?: Flag;
  saleText?: string;
  orderListTextSwitch?: Flag;
  orderListText?: string;
  checkoutTextSwitch?: Flag;
  checkoutText?: string;
  promptTitle?: string;
}

export interface PicturePathInfo {
  picturePath: string;
  timestamp: number | string;
}

export interface CmsPage {
  props: { componentsPath: string; startDate?: number; endDate?: number }[];
}

/** The content system's page configuration. */
export interface CmsMobileConfig {
  pages?: Record<string, CmsPage>;
  noReasonReturnDescription?: Record<string, string>;
  globalRecommends?: ProductCard[];
  cornerMark?: Record<string, { name: string }>;
  customCornerMarks?: Record<string, { name: string }>;
  expressCompany?: Record<string, string>;
  expressUrl?: Record<string, string>;
}

/** One block of a component file: a picture that is a link, or one with zones that are. */
export type CmsComponent = { startDate?: number; endDate?: number } & (
  | { componentType: "banner"; name: string; urlPath: string; url: string | null; link: string | null }
  | {
      componentType: "hotZoneLabel";
      /** Corners are written "x,y". */
      props: { urlPath: string; props: { leftTopSpot: string; rightBottomSpot: string; link: string | null }[] }[];
    }
);

export interface AreaNode {
  value: string;
  name: string;
  parent?: string;
}

export interface DiallingCode {
  /** "" for the common countries, else a capital letter. */
  group: string;
  sort: number;
  name: string;
  value: string;
}
