/** How customers reach the retailer. Each deployment puts its own number and addresses here. */
export const hotline = "8 (800) 000-00-00";
export const serviceEmail = "help@example.com";
export const returnsAddress = "101000, г. Москва, Главпочтамт, до востребования";
