/** Settings that the stand-ins share with the module's demo environment; their meanings stand in `.env`. */
type Setting =
  | "SHOP_MEMBER_APP_KEY"
  | "SHOP_MEMBER_APP_SECRET"
  | "SHOP_PASSWORD_SALT"
  | "SHOP_TOKEN_KEY"
  | "SHOP_TOKEN_IV"
  | "SHOP_SUGGESTIONS_TOKEN";

export function setting(name: Setting): string {
  const value = process.env[name];
  if (!value) throw new Error(`The setting ${name} is missing; see .env`);
  return value;
}
