/** The site's static files. They stand apart so that window pages, which read nothing else, don't load the whole table. */
import { get } from "./endpoint";

/* @__NO_SIDE_EFFECTS__ */
const file = (path: string) => get("data", path);

export const queryNewStoreCity = file("data/ru_RU/store/all_city.json");
export const queryStoreCity = file("data/ru_RU/store/city.json");
export const cdnProvince = file("data/provinces.json");
export const cdnCity = file("data/city/");
/** The cities of one province, named in our language. */
export const provinceCities = file("data/ru_RU/city/");
export const adnArea = file("data/district/");
export const nearStoreJsonUrl = file("data/address-all.json");
export const getDataFile = file("data/config_1/cms-mobile-config.json");
export const internationalAreaCode = file("/data/country-code.json");
export const pictureJson = file("data/cms-mobile-date.json");
export const bigPromotion = file("data/big_promotion_switch.json");
export const prodInfo = file("/data/products/prodInfo/");
export const stocklevelJson = file("data/stocklevel.json");
export const storeCity = file("data/ru_RU/store/city.json");
export const productPictures = file("data/products/");
export const componentFile = file("data/config_1/");
