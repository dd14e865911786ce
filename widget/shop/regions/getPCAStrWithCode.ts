import regions from "../../data/address-all_hk.json";

/** Names of the regions with these codes, one after another. Addresses outside the packaged regions have none. */
export function getPCAStrWithCode(codes: string[]): string {
  return codes.map((code) => regions.find((region) => region.value === code)?.name ?? "").join("");
}
