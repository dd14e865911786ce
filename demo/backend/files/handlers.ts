import type { Handlers } from "../call";

export const filesHandlers: Handlers = {
  bigPromotion: ({ world }) => Response.json(world.switches),
};
