/**
 * English titles for lists of orders, deleted ones included, and for pick-up details.
 */
export const t = {
  order_list: "DELETED ORDER",
  order_recovery: "PERSONAL INFORMATION",
  delivery_document: "Pick-up Information",
  order_management: "Order Management",
  my_order_management: "MY ORDERS",
};
