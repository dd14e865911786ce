/** What the member service takes in place of secrets, and how it recognises a call of ours. */
import { md5 } from "@noble/hashes/legacy.js";
import { bytesToHex, utf8ToBytes } from "@noble/hashes/utils.js";

const digest = (text: string) => bytesToHex(md5(utf8ToBytes(text)));

/** Signature of a request; the service lowers the whole text, secret and names included, before it compares. */
export function buildSign(platform: string, macAddress: string, time: string, appSecret: string): string {
  const text = `platform=${platform}&macAddress=${macAddress}&time=${time}&appsecret=${appSecret}`;
  return digest(text.toLowerCase());
}

export const md5Sign = (password: string, salt: string) => digest(digest(password) + salt);

/** Of a code that came by SMS. */
export const codeDigest = (code: string) => digest(digest(code));
