/** The feature-switch file as it stands in a new world; the panel turns each switch. */
export const switches = {
  isBigPromotion: "N",
  isPeakPromotion: "N",
  isColorSwitch: "N",
  caseServiceSwitch: "Y",
  storePickUpSwitch: "Y",
  pickUpPointSwitch: "Y",
  newMemberSwitch: "Y",
  stylingBookSwitch: "Y",
  promptTitle: "Обратите внимание",
  saleTextSwitch: "N",
  saleText: "Во время распродажи заказы собираются до трёх дней дольше.",
  orderListTextSwitch: "N",
  orderListText: "заказы обновляются раз в час",
  checkoutTextSwitch: "N",
  checkoutText: "В праздники доставка может занять на день больше.",
} satisfies Record<string, string>;
