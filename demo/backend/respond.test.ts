import { expect, test } from "vitest";
import { respond } from "./respond";

const ask = (path: string, init?: RequestInit) => respond(new Request(`http://shop${path}`, init));

test("the language stands anywhere in an address, and slashes may repeat", async () => {
  for (const path of [
    "/ru/estore/product/i/product/spu/h5/query/M100101/ru_RU",
    "/ru/estore/ru_RU//product/i/product/spu/h5/query/M100101",
  ]) {
    const reply = await (await ask(path)).json();
    expect(reply).toMatchObject({ success: true, resp: [{ summary: { productCode: "M100101" } }] });
  }
});
