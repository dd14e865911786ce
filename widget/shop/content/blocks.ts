/** The picture blocks that the retailer's content system publishes in component files. */
import { filled, isRecord } from "../../script/backend/filled";

interface Period {
  /** 0 is no bound. */
  startDate: number;
  endDate: number;
}

/** A rectangle on the picture as it is shown, in pixels from its upper left corner. */
interface Zone {
  left: number;
  top: number;
  width: number;
  height: number;
  link: string;
}

export interface Block extends Period {
  section: string;
  kind: "banner" | "hotZoneLabel";
  name: string;
  /** A path below the data files, or a whole address. */
  picture: string;
  /** A banner's targets: the product page prefers `url`, the cart knows only `link`. */
  url: string;
  link: string;
  zones: Zone[];
}

const blank = {
  componentType: "",
  name: "",
  urlPath: "",
  url: "",
  link: "",
  startDate: 0,
  endDate: 0,
  props: [{ urlPath: "", props: [{ leftTopSpot: "", rightBottomSpot: "", link: "" }] }],
};

/** The editors' tool also writes "null" for a target that is not set. */
const target = (text: string) => (text === "null" ? "" : text);

function zoneOf(zone: { leftTopSpot: string; rightBottomSpot: string; link: string }): Zone {
  const [left = 0, top = 0] = zone.leftTopSpot.split(",").map(Number);
  const [right = 0, bottom = 0] = zone.rightBottomSpot.split(",").map(Number);
  return { left, top, width: right - left, height: bottom - top, link: target(zone.link) };
}

function blockOf(section: string, sent: unknown): Block | undefined {
  const { componentType: kind, name, urlPath, url, link, startDate, endDate, props } = filled(blank, sent);
  const block = { section, name, startDate, endDate };
  if (kind === "banner") return { ...block, kind, picture: urlPath, url: target(url), link: target(link), zones: [] };
  if (kind !== "hotZoneLabel" || !props[0]) return undefined;
  const zones = props[0].props.map(zoneOf).filter((zone) => zone.link && zone.width > 0 && zone.height > 0);
  return { ...block, kind, picture: props[0].urlPath, url: "", link: "", zones };
}

/** The blocks of the first five sections that have a picture, in the order of the file. */
export function readBlocks(file: unknown): Block[] {
  return Object.entries(isRecord(file) ? file : {})
    .filter(([section]) => /^section0[1-5]$/.test(section))
    .flatMap(([section, component]) => blockOf(section, component) ?? [])
    .filter((block) => block.picture);
}

/** The first entry of a page of the configuration: which component file it shows, and when. */
export const readPageEntry = (page: unknown) =>
  filled({ props: [{ componentsPath: "", startDate: 0, endDate: 0 }] }, page)
    .props.slice(0, 1)
    .find((entry) => entry.componentsPath);

/** Both bounds are outside; the time counts in whole seconds. */
export function isInDate({ startDate, endDate }: Period, now: number): boolean {
  const second = now - (now % 1000);
  return startDate < second && (!endDate || second < endDate);
}
