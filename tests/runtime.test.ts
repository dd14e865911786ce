/*
 * Tests the runtime that shows pages as windows and frames, using small pages on a bare host.
 * phone.launch starts the first window, and phone.shown waits until a page is in front and returns
 * its frame, in which the test then calls window.app. Pages and host write what they notice into
 * one shared list, which phone.hears compares in order. A check covers what came since the last
 * check or phone.forget, so entries left unread would spoil the next one.
 */
import { expect, test } from "./steps/bareRuntime";
import { phoneKeyboard } from "./steps/keyboard";

test("what a page says while it closes arrives before the page beneath appears", async ({ phone }) => {
  const a = await phone.launch("a");
  await a.evaluate(() => window.app.open("b", {}));
  const b = await phone.shown("b");
  await phone.hears("a appear", "a disappear", "b appear");
  // What is sent before and just after close() in the same turn still counts, and so does the
  // message sent from the disappear listener. What the timer tries 50 ms later comes from a closed
  // page and must change nothing.
  await b.evaluate(() => {
    window.app.on("disappear", () => window.app.events.send("news", "last"));
    window.app.events.send("news", "before");
    window.app.close();
    window.app.events.send("news", "after");
    setTimeout(() => {
      window.app.events.send("news", "from a closed page");
      window.app.open("c", {});
      window.app.shared.set("ghost", true);
    }, 50);
  });
  await phone.shown("a");
  // Twice the timer's delay, so its late calls have had their chance before their absence is
  // checked.
  await phone.page.waitForTimeout(100);
  // Both pages hear "before" and "after", but "last" reaches a alone, because b has already
  // disappeared by then. All of it comes ahead of "a appear".
  await phone.hears(
    'a news "before"',
    'b news "before"',
    'a news "after"',
    'b news "after"',
    "b disappear",
    'a news "last"',
    "a appear",
  );
  expect(await phone.windows()).toEqual(["root: a"]);
  expect(await a.evaluate(() => window.app.shared.get("ghost"))).toBeUndefined();
});

test("waiting for one event and then for the next loses nothing", async ({ phone }) => {
  const a = await phone.launch("a");
  // Left without await on purpose: the page has to be waiting while the next call sends.
  const heard = a.evaluate(async () => {
    const { events } = window.app;
    const first = await events.next("first");
    return [first, await events.next("second")];
  });
  // Both events leave in one turn, while the page starts to wait for the second only after the
  // first has resolved its promise. An event handed out at once to the listeners of that moment
  // would be lost.
  await a.evaluate(() => {
    window.app.events.send("first", { a: 1 });
    window.app.events.send("second", [2]);
  });
  expect(await heard).toEqual([{ a: 1 }, [2]]);

  // One function set twice is one listener.
  await phone.forget();
  await a.evaluate(() => {
    const listener = () => window.parent.heard.push("once");
    // The same function object is registered twice, so one "once" is expected. The news sent
    // afterwards marks the end: a second call would show up before it.
    for (const _ of [1, 2]) window.app.events.on("first", listener);
    window.app.events.send("first", "");
    window.app.events.send("news", "");
  });
  await phone.hears("once", 'a news ""');
});

test("windows are found by their names", async ({ phone }) => {
  const a = await phone.launch("a");
  await a.evaluate(() => window.app.open("b", { visit: 1 }));
  const b = await phone.shown("b");
  // The mark lives on the page's window object and vanishes if the page is loaded again, which
  // tells a kept page from a fresh one. With another, a second window with page b opens beside the
  // first.
  await b.evaluate(() => {
    Object.assign(window, { mark: "as it was" });
    window.app.open("b", { visit: 2 }, { another: true });
  });
  await expect.poll(() => phone.windows()).toHaveLength(3);
  await phone.shown("b");

  // keep brings the existing window b to the front as it is. It is the same frame, with its mark,
  // and its old parameters are not replaced by the empty ones given here.
  await a.evaluate(() => window.app.open("b", {}, { keep: true }));
  expect(await phone.shown("b")).toBe(b);
  expect(await b.evaluate(() => [window.app.params("b"), "mark" in window])).toEqual([{ visit: 1 }, true]);

  await a.evaluate(() => window.app.open("c", {}, { as: "covering" }));
  await phone.shown("c");
  // Without keep the window is found by its name too, but its page starts afresh: the parameters
  // are the new ones and the mark is gone. It also moves above the covering window.
  await a.evaluate(() => window.app.open("b", { visit: 3 }));
  const afresh = await phone.shown("b");
  expect(await afresh.evaluate(() => [window.app.params("b"), "mark" in window])).toEqual([{ visit: 3 }, false]);
  const [root, another, covering, top] = await phone.windows();
  expect([root, covering, top]).toEqual(["root: a", "covering: c", "b: b"]);
  // Entries read as window name, then page. This one must show page b under some name other than
  // b, so "b: b" would not match.
  expect(another).toMatch(/^(?!b:).+: b$/);
});

test("going back to a window closes all above it, and only two of them hear of it", async ({ phone }) => {
  const a = await phone.launch("a", { order: 7 });
  // Each page is awaited before the next one opens, so the windows surely lie in this order.
  for (const name of ["b", "c", "other"]) {
    await a.evaluate((page) => window.app.open(page, {}), name);
    await phone.shown(name);
  }
  await phone.forget();
  const other = await phone.shown("other");
  // No window has this name, so the call closes just the window it came from, and c appears.
  await other.evaluate(() => window.app.backTo("nowhere"));
  const c = await phone.shown("c");
  await phone.hears("other disappear", "c appear");

  await a.evaluate(() => Object.assign(window, { mark: "old" }));
  // b lies between c and the root and is closed along with c, but it was not in front and says
  // nothing. Only the page that leaves and the page that returns are heard.
  await c.evaluate(() => window.app.backTo("root"));
  const first = await phone.shown("a");
  await phone.hears("c disappear", "a appear");
  // The first page was covered all the time and never reloaded, so it keeps both its parameters
  // and its mark.
  expect(await first.evaluate(() => [window.app.params("a"), "mark" in window])).toEqual([{ order: 7 }, true]);
  expect(await phone.windows()).toEqual(["root: a"]);
});

test("a window that opens another one and closes goes silently; closing the first window closes all", async ({
  phone,
}) => {
  const a = await phone.launch("a");
  await a.evaluate(() => window.app.open("b", {}));
  const b = await phone.shown("b");
  await phone.forget();
  // Closing and opening happen in one turn, so a must not appear for a moment in between.
  await b.evaluate(() => {
    window.app.close();
    window.app.open("c", {});
  });
  const c = await phone.shown("c");
  await phone.hears("b disappear", "c appear");
  expect(await phone.windows()).toEqual(["root: a", "c: c"]);
  // Closing the root takes everything above it along and ends in the host being left.
  await c.evaluate(() => window.app.close("root"));
  await phone.hears("c disappear", "host left");
  await expect(phone.page.locator("iframe")).toHaveCount(0);
});

test("the way back goes to dialogs, then to the newest listener that takes it, then it closes the window", async ({
  phone,
}) => {
  const a = await phone.launch("a");
  await a.evaluate(() => window.app.open("b", {}));
  const b = await phone.shown("b");
  await b.evaluate(() => {
    const note = (what: string) => window.parent.heard.push(what);
    let layers = 1;
    // push returns the new length, which is above zero, so the first half is always true and
    // merely writes the note. layers-- > 0 holds once, while layers goes from 1 to 0, and is false
    // from then on: this listener takes the first way back it hears and declines the next.
    window.app.on("back", (by) => note(`older by ${by}`) > 0 && layers-- > 0);
    // A length is never negative, so this listener takes its note and always declines.
    window.app.on("back", () => note("newest") < 0);
    window.app.confirm("Sure?", ["No", "Yes"]).then((answer) => note(`answer ${answer}`));
  });
  await phone.page.getByRole("dialog", { name: "Sure?" }).waitFor();
  await phone.forget();
  const back = () => phone.page.evaluate(() => window.shell.back("key"));
  await back();
  // The dialog answers -1 and uses up the way back, so neither listener hears of it.
  await phone.hears("answer -1");
  await back();
  // The newest is asked first and declines, and the older one accepts, so b stays open.
  await phone.hears("newest", "older by key");
  expect(await phone.windows()).toHaveLength(2);

  // The browser's own button is the system's way back.
  await b.getByRole("button", { name: "Tap" }).click();
  await phone.page.goBack();
  await phone.shown("a");
  // This time the older one declines as well, and with nobody left to take it the way back closes
  // b.
  await phone.hears("newest", "older by swipe", "b disappear", "a appear");
});

test("pages that do not exist and frames that are not open change nothing", async ({ phone }) => {
  const a = await phone.launch("a");
  await phone.forget();
  // Unknown names, an outside address and a script address are all tried in one go. If the script
  // ran, "run" would be in the list of what was heard.
  await a.evaluate(() => {
    const { app } = window;
    app.open("nothing", {});
    app.openFrame("nothing");
    app.openFrame("outside", { address: "https://elsewhere.test/" });
    app.openFrame("script", { address: "javascript:parent.heard.push('run')" });
    // Our own address may be shown, but finds no way into the app.
    app.openFrame("webshop", { address: "/pages/c.html" });
    app.closeFrame("nothing");
    app.close("nothing");
  });
  await phone.page.evaluate(() => {
    window.shell.launch("nothing", {});
    window.shell.backTo("nothing");
  });
  // More than one of these calls may report the missing page, so the first message that names it
  // is enough.
  await expect(phone.page.getByRole("status").filter({ hasText: "nothing" }).first()).toBeVisible();
  expect(await phone.windows()).toEqual(["root: a"]);
  await phone.hears();
  // One is the page a, the other the webshop frame. None of the refused calls may leave an empty
  // frame behind.
  await expect(phone.page.locator("iframe")).toHaveCount(2);
  await expect(phone.page.frameLocator('iframe[name="webshop"]').getByRole("button")).toBeVisible();
  // Checked again once the webshop page is loaded and visible: with a way into the app, c would
  // have announced itself by now.
  await phone.hears();
});

test("frames lie at their rectangles, hear their window's messages, and go with it", async ({ phone }) => {
  const a = await phone.launch("a");
  await a.evaluate(() => window.app.open("b", {}));
  const b = await phone.shown("b");
  await b.evaluate(() => {
    // 88 + 756 = 844 and 0 + 390 = 390, so this frame reaches the bottom and the right edge of the
    // phone, which matters when the size changes below.
    const rect = { x: 0, y: 88, width: 390, height: 756 };
    window.app.openFrame("frame", { rect, params: { key1: "x" } });
    window.app.openFrame("other", { rect: { x: 20, y: 95, width: 335, height: 40 } });
  });
  const frame = await phone.shown("frame");
  const other = await phone.shown("other");
  // a listens as well, although it should hear nothing: messages stay within the window they are
  // sent in.
  for (const page of [a, b, other]) {
    await page.evaluate(() =>
      window.app.messages.on("word", () => window.parent.heard.push(`${window.app.name} word`)),
    );
  }
  await phone.forget();
  await frame.evaluate(() => {
    window.app.messages.send("word", "");
    window.app.reload();
  });
  // Neither a nor the sender itself hears the word. The frame then appears a second time because
  // of its reload.
  await phone.hears("b word", "other word", "frame appear");
  const afresh = await phone.shown("frame");
  // After a reload the frame still belongs to window b and still has the parameters it was opened
  // with.
  expect(await afresh.evaluate(() => [window.app.window, window.app.params("frame")])).toEqual(["b", { key1: "x" }]);

  const box = (name: string) => phone.page.locator(`iframe[name="${name}"]`).boundingBox();
  expect(await box("frame")).toEqual({ x: 0, y: 88, width: 390, height: 756 });
  await phone.page.setViewportSize({ width: 320, height: 600 });
  // The gap to the lower edge stays at 0, so the height becomes 600 - 88 = 512.
  expect(await box("frame")).toEqual({ x: 0, y: 88, width: 320, height: 512 });
  // The right gap was 390 - 20 - 335 = 35 and is kept: 320 - 20 - 35 = 265. This frame does not
  // reach the bottom, so its height stays as it was.
  expect(await box("other")).toEqual({ x: 20, y: 95, width: 265, height: 40 });

  await b.evaluate(() => window.app.closeFrame("other"));
  await expect(phone.page.locator('iframe[name="other"]')).toHaveCount(0);
  // Called from inside a frame, close() closes the whole window, and b goes with its frame.
  await afresh.evaluate(() => window.app.close());
  await phone.shown("a");
  await expect(phone.page.locator("iframe")).toHaveCount(1);
});

test("a page that takes long shows itself all the same, and appears once it has run", async ({ phone }) => {
  let answer = () => {};
  // Takes the resolver out of the promise, so the test decides when the page's file is delivered.
  const held = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await phone.page.route("**/pages/slow.html", async (route) => {
    await held;
    await route.fallback();
  });
  const a = await phone.launch("a");
  await phone.forget();
  await a.evaluate(() => window.app.open("slow", {}));
  // The window is already in view while its frame is still loading. A slow page must not keep the
  // customer on the old one.
  await expect(phone.page.locator('.window.seen iframe.loading[name="slow"]')).toBeVisible();
  // The slow page may not say that it appears yet, since none of its code has run.
  await phone.hears("a disappear");
  answer();
  await phone.shown("slow");
  await phone.hears("slow appear");
});

test("a request ends in its reply or says why not", async ({ phone }) => {
  const a = await phone.launch("a");
  await phone.page.route("**/api/**", async (route) => {
    const request = route.request();
    const { pathname } = new URL(request.url());
    if (pathname === "/api/lost") return route.abort("internetdisconnected");
    // Returning without an answer leaves the request hanging, so only the caller's own time limit
    // can end it.
    if (pathname === "/api/never") return;
    if (pathname === "/api/refused") return route.fulfill({ status: 401, body: "who?" });
    if (pathname === "/api/page") return route.fulfill({ body: "<html>" });
    const { ec_token, "content-type": type } = request.headers();
    // The echo sends back what reached the network, which is how the method, headers and body are
    // checked.
    const body = JSON.stringify({ method: request.method(), ec_token, type, sent: request.postData() });
    return route.fulfill({ body, headers: { "Ec-Over-Limit": "1" } });
  });
  // A failure is caught inside the page and returned as a value. Thrown across evaluate, it would
  // arrive as an error of the test tool, without its status and reason fields.
  const call = (how: Parameters<typeof window.app.http>[0]) =>
    a.evaluate((given) => window.app.http(given).catch((failure: unknown) => failure), how);

  expect(await call({ url: "/api/lost" })).toMatchObject({ status: 0, reason: "offline" });
  expect(await call({ url: "/api/never", seconds: 0.1 })).toMatchObject({ status: 0, reason: "timeout" });
  expect(await call({ url: "/api/refused" })).toEqual({ status: 401, reason: "status", text: "who?" });
  // The status is fine but the body cannot be read as JSON, so it counts as a failure of form and
  // brings the raw text along. The next call asks for text and accepts the same body.
  expect(await call({ url: "/api/page" })).toEqual({ status: 200, reason: "form", text: "<html>" });
  expect(await call({ url: "/api/page", reply: "text" })).toMatchObject({ body: "<html>" });
  // A body given with GET is not sent, and reply headers are found under lower-case names.
  expect(await call({ url: "/api/echo", headers: { ec_token: "T" }, body: "ignored", method: "GET" })).toMatchObject({
    status: 200,
    headers: { "ec-over-limit": "1" },
    body: { method: "GET", ec_token: "T", sent: null },
  });
  // An object is sent as JSON with its content type set, and Cyrillic letters are not escaped.
  expect(await call({ url: "/api/echo", method: "POST", body: { a: "б" } })).toMatchObject({
    body: { method: "POST", type: "application/json", sent: '{"a":"б"}' },
  });
});

test("stores keep what they are given, and take damage for nothing", async ({ phone }) => {
  const a = await phone.launch("a");
  const read = await a.evaluate(() => {
    const { shared, texts } = window.app;
    shared.set("list", [{ a: 1 }]);
    shared.set("damaged", 1);
    // Searches by a part of the key, so the test need not know how the store names its entries. A
    // lone brace is not valid JSON, and reading it must give undefined and not throw.
    for (const key of Object.keys(localStorage)) if (key.includes("damaged")) localStorage.setItem(key, "{");
    // The same key is used in both stores to show that they do not overwrite each other.
    texts.set("list", "ru_RU");
    const before = [shared.get("list"), shared.get("damaged"), texts.get("list")];
    shared.remove("list");
    return [...before, shared.get("list")];
  });
  expect(read).toEqual([[{ a: 1 }], undefined, "ru_RU", undefined]);
});

test("dialogs come one after another; they and windows give the focus back", async ({ phone }) => {
  const a = await phone.launch("a");
  await a.getByRole("button", { name: "Tap" }).focus();
  // Both dialogs are asked for at once, and the promise stays open while the test answers them
  // from outside.
  const answers = a.evaluate(() => {
    const { app } = window;
    return Promise.all([app.alert("First\nof two", "OK"), app.confirm("Second", ["No", "Yes"], "Title")]);
  });
  const dialog = phone.page.getByRole("dialog");
  await expect(dialog).toHaveText("First\nof twoOK", { useInnerText: false });
  // Dismisses the alert. Only then may the second dialog show, and its title is its accessible
  // name.
  await phone.page.keyboard.press("Escape");
  await expect(dialog).toHaveAccessibleName("Title");
  await dialog.getByRole("button", { name: "Yes" }).click();
  // The alert resolves without a value; the question resolves to the place of the pressed button,
  // 1 for the second.
  expect(await answers).toEqual([undefined, 1]);
  await expect(a.getByRole("button", { name: "Tap" })).toBeFocused();

  await a.evaluate(() => window.app.open("b", {}));
  const b = await phone.shown("b");
  // A covered page tries to take the focus. It must stay in b, and the field must not be what gets
  // it when b closes.
  await a.evaluate(() => document.querySelector("input")?.focus());
  expect(await b.evaluate(() => document.hasFocus())).toBe(true);
  await b.evaluate(() => window.app.close());
  await phone.shown("a");
  await expect(a.getByRole("button", { name: "Tap" })).toBeFocused();
});

test("lists and dates are chosen in a sheet, or left", async ({ phone }) => {
  const a = await phone.launch("a");
  const pickCity = () =>
    a.evaluate(() => {
      // The id "1" occurs in both regions, so it means something only within its parent. selected
      // therefore holds one id for each column, from left to right.
      const tree = [
        { id: "1", name: "Москва", sub: [{ id: "1", name: "Центр" }] },
        {
          id: "2",
          name: "Тверская область",
          sub: [
            { id: "1", name: "Ржев" },
            { id: "2", name: "Тверь" },
          ],
        },
      ];
      const picked = window.app.pickList({ tree, columns: 2, selected: ["1", "1"], ok: "OK", cancel: "Leave" });
      // A sheet that is left gives undefined in place of a list, and the optional chaining passes
      // it through.
      return picked.then((entries) => entries?.map(({ name }) => name));
    });
  const sheet = phone.page.getByRole("dialog");
  const chosen = sheet.getByRole("option", { selected: true });

  const city = pickCity();
  await expect(chosen).toHaveText(["Москва", "Центр"]);
  await sheet.getByRole("option", { name: "Тверская область" }).click();
  // A new region fills the second column anew and chooses its first entry, since the old city is
  // not part of it. One step down then leads to Тверь.
  await expect(chosen).toHaveText(["Тверская область", "Ржев"]);
  await sheet.getByRole("listbox").last().press("ArrowDown");
  await sheet.getByRole("button", { name: "OK" }).click();
  expect(await city).toEqual(["Тверская область", "Тверь"]);

  const left = pickCity();
  await sheet.getByRole("button", { name: "Leave" }).click();
  expect(await left).toBeUndefined();

  const day = a.evaluate(() => window.app.pickDate({ title: "Day", ok: "OK", cancel: "Leave", to: "2019-12-31" }));
  // No day was given to start from, and the sheet opens on the latest one allowed.
  await expect(sheet.getByLabel("Day")).toHaveValue("2019-12-31");
  await sheet.getByLabel("Day").fill("2019-03-05");
  await sheet.getByRole("button", { name: "OK" }).click();
  expect(await day).toBe("2019-03-05");
});

test("the device tells its place as far as the customer and its switch allow", async ({ phone }) => {
  const a = await phone.launch("a");
  // Sets the device's place and the permission first, then asks the page what it may do and where
  // it is. The entries are awaited in turn, so the first one tells the permission before locating
  // has raised any question.
  const located = (place: Parameters<typeof window.shell.profile>[1], location: boolean | "ask") =>
    phone.page
      .evaluate(
        ([where, may]) => {
          const device = {
            system: "ios",
            appVersion: "1",
            width: 390,
            height: 844,
            ratio: 3,
            top: 44,
            bottom: 34,
          } as const;
          window.shell.profile(device, where, { location: may, album: true });
        },
        [place, location] as const,
      )
      .then(() => a.evaluate(async () => [await window.app.mayLocate(false), await window.app.locate(1)]));
  const moscow = { latitude: 55.75582, longitude: 37.61729 };
  expect(await located(moscow, true)).toEqual([true, moscow]);
  expect(await located(moscow, false)).toEqual([false, null]);
  expect(await located("off", true)).toEqual([true, null]);
  // Zero for both coordinates is taken as no place at all and not as a point on the map.
  expect(await located({ latitude: 0, longitude: 0 }, true)).toEqual([true, null]);

  // Not awaited yet, because locating waits for the customer's answer to the question pressed
  // next.
  const asked = located(moscow, "ask");
  await phone.page.getByRole("button", { name: "Разрешить", exact: true }).click();
  // Permission was still open when first asked about, hence false, but the answer lets the same
  // call find the place. Afterwards it is remembered as granted.
  expect(await asked).toEqual([false, moscow]);
  expect(await a.evaluate(() => window.app.mayLocate(false))).toBe(true);
});

test("pictures work by their path until their window closes", async ({ phone }) => {
  const a = await phone.launch("a");
  await a.evaluate(() => window.app.open("b", {}));
  const b = await phone.shown("b");
  // The picture picker waits for taps in the host, so this promise stays open until they are made
  // below.
  const picked = b.evaluate(async () => {
    const { app } = window;
    const photos = await app.pickPhotos(2);
    const [first] = photos;
    if (!first) throw new Error("No picture came");
    // The limits form a box that the picture is fitted into with its proportions kept; for this
    // sample that gives 225 by 300.
    const small = await app.compress(first.path, { quality: 0.5, width: 300, height: 300 });
    const sent = app.http({
      url: "/upload",
      file: { field: "files", path: small.path },
      headers: { "Content-Type": "application/json" },
      reply: "text",
    });
    return { count: photos.length, size: await app.measure(small.path), small, sent: (await sent).body };
  });
  await phone.page.route("**/upload", async (route) => {
    const type = await route.request().headerValue("content-type");
    await route.fulfill({ body: type ?? "" });
  });
  await phone.page.getByRole("button", { name: "Разрешить", exact: true }).click();
  const sheet = phone.page.getByRole("dialog", { name: "Фотографии" });
  // Three pictures are tapped although two were asked for. The third must not be added, as the
  // count below shows.
  for (const number of [2, 1, 3]) await sheet.getByRole("button", { name: `Образец ${number}` }).click();
  await sheet.getByRole("button", { name: "Готово" }).click();
  const { count, size, small, sent } = await picked;
  expect(count).toBe(2);
  expect(size).toEqual({ bytes: small.bytes, width: 225, height: 300 });
  expect(sent).toMatch(/^multipart\/form-data; boundary=/);

  await b.evaluate(() => window.app.close());
  await phone.shown("a");
  // The path belonged to window b and was released with it, so even another page that knows it can
  // no longer read the picture.
  const read = a.evaluate((path) => fetch(path).then(() => "there"), small.path);
  await expect(read).rejects.toThrow("Failed to fetch");
});

test("the keyboard shrinks the pages, also on a zoomed page, and its closing leaves the customer in the field", async ({
  phone,
}) => {
  const show = await phoneKeyboard(phone.page);
  const page = await phone.launch("a");
  await page.evaluate(() => window.app.on("keyboard", (height) => window.parent.heard.push(`keyboard ${height}`)));
  const field = page.getByLabel("Field");
  await field.focus();
  await phone.forget();
  await show(300);
  await phone.hears("keyboard 300");
  // The page is 844 high without the keyboard, and 844 - 300 = 544.
  expect(await page.evaluate(() => innerHeight)).toBe(544);
  // Zooming changes the visible area too, but the keyboard is still 300 high, so no second message
  // may come. The next one heard is its closing.
  await show(300, 1.5);
  await show(0, 1.5);
  await phone.hears("keyboard 0");
  // When the keyboard goes away the field keeps the focus.
  await expect(field).toBeFocused();
});

test("a swipe from the left edge goes back on iOS", async ({ phone }) => {
  const a = await phone.launch("a");
  await a.evaluate(() => window.app.open("b", {}));
  await phone.shown("b");
  const touch = await phone.page.context().newCDPSession(phone.page);
  // Sends raw touch events, 160 pixels to the right in two moves, so that the gesture depends on
  // nothing but where it starts.
  const swipe = async (from: number) => {
    const at = (x: number) => [{ x, y: 400 }];
    await touch.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints: at(from) });
    await touch.send("Input.dispatchTouchEvent", { type: "touchMove", touchPoints: at(from + 80) });
    await touch.send("Input.dispatchTouchEvent", { type: "touchMove", touchPoints: at(from + 160) });
    await touch.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
  };
  // The same movement from x = 100 is too far from the edge. Nothing visible follows that could be
  // awaited, hence the fixed pause before counting the windows.
  await swipe(100);
  await phone.page.waitForTimeout(100);
  expect(await phone.windows()).toHaveLength(2);
  await swipe(5);
  await phone.shown("a");
  expect(await phone.windows()).toHaveLength(1);
});

test("the host hears requests in order and may answer", async ({ phone }) => {
  const a = await phone.launch("a");
  await phone.forget();
  // The event is sent first and the request second, and they must be heard in that order even
  // though they go to different receivers.
  const result = await a.evaluate(() => {
    window.app.events.send("news", 1);
    return window.app.host("goShare", { type: 0 });
  });
  expect(result).toEqual({ answerTo: "goShare" });
  await phone.hears("a news 1", 'host goShare {"type":0}');
});

test("fifty windows leave nothing behind", async ({ phone }) => {
  // Without animations the many visits take less time.
  await phone.page.emulateMedia({ reducedMotion: "reduce" });
  const a = await phone.launch("a");
  const browser = await phone.page.context().newCDPSession(phone.page);
  const visit = (times: number) =>
    a.evaluate(async (visits) => {
      const shown = async (name: string) => {
        // Matches a frame that has loaded, in a window that can be used, while no window is
        // moving. Going on earlier could close a window halfway through its opening.
        const inFront = `.windows:not(.moving) .window:not([inert]) iframe[name="${name}"]:not(.loading)`;
        for (;;) {
          const frame = window.parent.document.querySelector<HTMLIFrameElement>(inFront);
          if (frame?.contentWindow) return frame.contentWindow.app;
          await new Promise((resolve) => setTimeout(resolve, 5));
        }
      };
      for (let visit = 0; visit < visits; visit++) {
        window.app.open("b", {});
        const b = await shown("b");
        b.openFrame("frame");
        // This promise never resolves and the listener below is never removed. Both hold on to the
        // page unless closing the window lets go of them.
        b.events.next("never");
        b.on("back", () => true);
        await shown("frame");
        b.close();
        await shown("a");
      }
    }, times);
  const left = async () => {
    // Garbage is collected before counting, so what remains is still held by something.
    await browser.send("HeapProfiler.collectGarbage");
    return browser.send("Memory.getDOMCounters");
  };
  // Two visits come first, so that what is set up once and then kept is already part of the
  // starting count.
  await visit(2);
  const before = await left();
  await visit(50);
  // The browser's tools keep hold of a frame or two, and take a while; a window that leaked would show fifty times.
  await expect(async () => {
    const after = await left();
    expect(after.documents - before.documents).toBeLessThan(10);
    expect(after.nodes - before.nodes).toBeLessThan(300);
    expect(after.jsEventListeners - before.jsEventListeners).toBeLessThan(30);
  }).toPass({ timeout: 10_000 });
});
