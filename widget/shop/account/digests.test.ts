import { expect, test } from "vitest";
import { buildSign, codeDigest, md5Sign } from "./digests";

test.each([
  ["a secret in small letters", "abcd1234"],
  ["the same secret in mixed case", "AbCd1234"],
])("signs a request with %s", (_, secret) => {
  expect(buildSign("android", "", "1700000000", secret)).toBe("90699ac03c51f1b8579d1a3bd7d34a0e");
});

test("digests passwords with the salt and codes without", () => {
  expect(md5Sign("secret1", "abcdef")).toBe("a81a0bbe3318bf21ddbc975ed2589811");
  expect(codeDigest("1234")).toBe("ec6a6536ca304edf844d1d248a4f08dc");
});
