/** Takes passwords and tokens out of what the panel shows. */
const secretNames = /^(?:phonePwsd|psw|password|accesstoken|ec_?token|ecid|registertoken)$/i;
/** Web-shop addresses carry the token in their query, which may itself lie enciphered in another address. */
const secretInAddress = /((?:[?&]|%3F|%26)(?:ec|ecid|ectoken)(?:=|%3D))(?:(?!%26|%2F)[^&/#"\s])+/gi;
const hidden = "•••";

export function masked(value: unknown): unknown {
  if (typeof value === "string") return value.replace(secretInAddress, `$1${hidden}`);
  if (Array.isArray(value)) return value.map(masked);
  if (typeof value !== "object" || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, inner]) => [name, secretNames.test(name) && inner ? hidden : masked(inner)]),
  );
}
