/** Who the customer is, and what follows them from page to page. */
import { answer, type Handlers } from "../call";
import { addressHandlers } from "./addresses";
import { couponHandlers } from "./coupons";

export const customerHandlers: Handlers = {
  ...addressHandlers,
  ...couponHandlers,

  /** A visitor is nobody; a token whose session has ended is refused. */
  getUserId({ customer, token }) {
    if (token && !customer) return new Response(null, { status: 401 });
    return Response.json({
      userId: customer?.id ?? "",
      username: customer?.name ?? "",
      mobileNumber: customer ? `+7${customer.phone}` : "",
    });
  },

  siteMsgList: ({ customer }) => answer(customer ? [{ unReadCount: customer.unread }] : []),

  /** Ends this session; others of the same customer go on. */
  revokeToken: ({ customer, token }) => {
    if (customer) customer.tokens = customer.tokens.filter((open) => open !== token);
    return answer([]);
  },
};
