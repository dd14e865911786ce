import { get } from "./endpoint";

const file = (path: string) => get("data", path);

/** The site's static files. Windows read only these, and do without the table of the back end's operations. */
export const dataFiles = {
  queryNewStoreCity: file("data/ru_RU/store/all_city.json"),
  queryStoreCity: file("data/ru_RU/store/city.json"),
  cdnProvince: file("data/provinces.json"),
  cdnCity: file("data/city/"),
  adnArea: file("data/district/"),
  nearStoreJsonUrl: file("data/address-all.json"),
  getDataFile: file("data/config_1/cms-mobile-config.json"),
  internationalAreaCode: file("/data/country-code.json"),
  pictureJson: file("data/cms-mobile-date.json"),
  bigPromotion: file("data/big_promotion_switch.json"),
  prodInfo: file("/data/products/prodInfo/"),
  stocklevelJson: file("data/stocklevel.json"),
  storeCity: file("data/ru_RU/store/city.json"),
  productPictures: file("data/products/"),
  componentFile: file("data/config_1/"),
};
