/** The site's static files, drawn from the world as it is now. */
import type { PicturePathInfo } from "../../../widget/records/site";
import { components, mobileConfig, recommended } from "../../catalogue/content";
import { diallingCodes } from "../../catalogue/diallingCodes";
import type { Handler, Handlers } from "../call";
import { productCard } from "../goods/card";
import { stockLevels } from "../goods/supply";
import { productOf, type World } from "../world";
import { pictureSet } from "./pictureSet";
import { areas, areasWithStores, provinceNames, townNames } from "./regions";

/** A file that isn't there answers 404. */
const file = (content: unknown): Response =>
  content === undefined ? new Response(null, { status: 404 }) : Response.json(content);

/** One file for each product, or for each province. */
const named =
  (content: (world: World, name: string, now: number) => unknown): Handler =>
  ({ world, now, args: [name = ""] }) =>
    file(content(world, name.replace(/\.json$/, ""), now));

/**
 * An unknown code gives undefined, which `named` turns into a 404 and the page configuration into
 * a card left out.
 */
const card = (world: World, code: string, now: number) => {
  const product = productOf(world, code);
  return product && productCard(world, product, now);
};

const picturePath: PicturePathInfo = { picturePath: "/pelma/test/", timestamp: "1" };

export const filesHandlers: Handlers = {
  bigPromotion: ({ world }) => file(world.switches),
  pictureJson: () => file(picturePath),
  // `flatMap` with `?? []` drops a recommended code that has no product, where `map` would leave a
  // hole in the list. The cards are made at each request, so their stock is that of the moment.
  getDataFile: ({ world, now }) =>
    file({
      ...mobileConfig(world.bornAt),
      globalRecommends: recommended.flatMap((code) => card(world, code, now) ?? []),
    }),
  // The rest of the address comes in segments and is joined again into the relative path that
  // serves as key. An unknown path finds undefined and so answers 404.
  componentFile: ({ world, args }) => file(components(world.bornAt)[args.join("/")]),

  productPictures: named((world, code) => {
    // `named` has cut off the ending: M100101.json arrives here as M100101.
    const product = productOf(world, code);
    return product && pictureSet(world, product);
  }),
  prodInfo: named(card),
  stocklevelJson: () => file(stockLevels),

  cdnProvince: ({ world }) => file(provinceNames(world)),
  provinceCities: named(townNames),
  // Both store lists get the same places, those without stores left out, while `nearStoreJsonUrl`
  // gets all of them.
  queryStoreCity: ({ world }) => file(areasWithStores(world)),
  queryNewStoreCity: ({ world }) => file(areasWithStores(world)),
  nearStoreJsonUrl: ({ world }) => file(areas(world)),
  internationalAreaCode: () => file(diallingCodes),
};
