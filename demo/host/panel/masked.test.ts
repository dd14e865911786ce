/*
 * Checks that masked hides secrets by the name of their field, at the top and further in, and cuts
 * tokens out of addresses while the rest comes back as it was.
 */
import { expect, test } from "vitest";
import { masked } from "./masked";

test("a sign-in notice shows who, never with what", () => {
  const notice = {
    accesstoken: "a1",
    ec_token: "t1",
    env: "idc",
    body: { result: 0, accesstoken: "a1", userInfo: { memberid: "7" } },
    phoneNum: "9123456789",
    phonePwsd: "secret1",
  };
  expect(masked(notice)).toEqual({
    accesstoken: "•••",
    ec_token: "•••",
    env: "idc",
    body: { result: 0, accesstoken: "•••", userInfo: { memberid: "7" } },
    phoneNum: "9123456789",
    phonePwsd: "•••",
  });
});

// The second address lies enciphered inside another, so its token ends at %26 instead of &. The
// third stays whole: "spec" ends in "ec", but the name does not start there.
test.each([
  ["https://shop/ru/?ec=t%2B1==&ecenv=idc&type=ios/home", "https://shop/ru/?ec=•••&ecenv=idc&type=ios/home"],
  ["/go?to=%2Fru%2F%3Fecenv%3Didc%26ec%3Dt1%26lan%3Dru", "/go?to=%2Fru%2F%3Fecenv%3Didc%26ec%3D•••%26lan%3Dru"],
  ["/parcel?spec=12", "/parcel?spec=12"],
])("%s loses its token", (address, shown) => {
  // The list and the object around the address make masked walk down to the text.
  expect(masked([{ webUrl: address }])).toEqual([{ webUrl: shown }]);
});
