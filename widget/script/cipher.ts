/** What our stores hold of the customer in secret: the access token and the phone number, enciphered with one key. */
import { cbc } from "@noble/ciphers/aes.js";
import { settings } from "./settings";

const bytes = (text: string) => new TextEncoder().encode(text);
const cipher = () => cbc(bytes(settings.SHOP_TOKEN_KEY), bytes(settings.SHOP_TOKEN_IV));

/** Enciphers a text; an empty one has no cipher text. */
export function testjiami(plain: string | undefined): string | undefined {
  if (!plain) return undefined;
  return btoa(String.fromCharCode(...cipher().encrypt(bytes(plain))));
}

/** Deciphers a stored text; "" for anything that was not enciphered here. */
export function jiemic(enciphered: string | undefined): string {
  if (!enciphered) return "";
  try {
    const sealed = Uint8Array.from(atob(enciphered), (character) => character.charCodeAt(0));
    return new TextDecoder("utf-8", { fatal: true }).decode(cipher().decrypt(sealed));
  } catch {
    return "";
  }
}
