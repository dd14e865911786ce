/**
 * Texts of the member area, with the mail headings in Chinese. `sample_notices` is a list of
 * objects, so this table does not fit the plain key-to-text shape that `texts.test.ts` works with.
 */
export const t = {
  brand: "ZELVAN",
  sign_out: "ВЫЙТИ",
  number_card: "我的会员卡",
  mail: "站内信",
  mail_system: "系统公告",
  mail_account: "账户信息",
  mail_orders: "订单信息",
  mail_goods: "商品推荐",
  mail_offers: "优惠推荐",
  mail_answers: "咨询回复",
  sample_preview: "Добро пожаловать в ZELVAN",
  no_mail: "Новых сообщений нет",
  sample_notices: [
    { title: "Добро пожаловать в ZELVAN", text: "Здесь появляются объявления магазина." },
    { title: "Карта участника", text: "Покажите штрих-код из профиля на кассе." },
  ],
};
