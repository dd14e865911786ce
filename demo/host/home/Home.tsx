/** The app's own first screen; the module has none. It lies beneath the module, and what it opens becomes `root`. */
import { useEffect, useRef } from "preact/hooks";
import type { Department } from "../../backend/world";
import { session } from "../account/session";
import { askSignIn } from "../account/signIn";
import { turnMenu } from "../menu";
import { overlays } from "../phone/overlays";
import { atHome, launch } from "../phone/phone";
import { Recommended } from "./Recommended";
import { Sign } from "./Sign";
import { countCart, pictureAddress, readRecommended } from "./shopWindow";
import { Ways } from "./Ways";
import "./home.css";

/**
 * Each picture is the middle of a path: Departments puts pelma/test/ before it and .jpg after it.
 * The code doubles as the category that the list of goods is opened with.
 */
const departments: { code: Department; name: string; picture: string; tint: string }[] = [
  { code: "WOMEN", name: "Женщинам", picture: "M100107/main/first/561/2", tint: "#f6e7e3" },
  { code: "MEN", name: "Мужчинам", picture: "M100111/main/first/561/2", tint: "#e8ede3" },
  { code: "CHILDREN", name: "Детям", picture: "M100118/sku/561/10", tint: "#e4edf3" },
  { code: "BABIES", name: "Малышам", picture: "M100119/sku/561/09", tint: "#faf0dc" },
];

function Season() {
  return (
    <section class="season">
      <img src={pictureAddress("cms/season.jpg")} alt="" width={750} height={625} />
      <p class="note">Новая коллекция</p>
      <h2>Тёплые оттенки на каждый день</h2>
      <button type="button" class="button" onClick={() => launch("commodity_details_win", { key1: "M100101" })}>
        ВЫБРАТЬ ПЛАТЬЕ
      </button>
    </section>
  );
}

function Departments() {
  return (
    <section>
      <h2>Каталог</h2>
      <div class="tiles departments">
        {departments.map(({ code, name, picture, tint }) => (
          <button type="button" key={code} onClick={() => launch("list_of_goods_win", { category: code, type: "2" })}>
            <span class="picture" style={{ background: tint }}>
              <img src={pictureAddress(`pelma/test/${picture}.jpg`)} alt="" />
            </span>
            {name}
          </button>
        ))}
      </div>
    </section>
  );
}

export function Home() {
  // Reading the signals while rendering subscribes the component, so it renders again when the
  // module covers or uncovers it and when the session changes.
  const inSight = atHome.value;
  const token = session()?.ectoken;
  // A ref rather than state: noting each focused element must not cause a render.
  const lastUsed = useRef<EventTarget | null>(null);
  // Runs on the first showing and on each return from the module. By then the render has lifted
  // the inert that being covered had set, so the element last used can take the focus again;
  // preventScroll leaves the page where the customer had scrolled it. At the first showing nothing
  // is noted yet and the focus stays as it is.
  useEffect(() => {
    if (!inSight) return;
    readRecommended();
    if (lastUsed.current instanceof HTMLElement) lastUsed.current.focus({ preventScroll: true });
  }, [inSight]);
  // Kept apart from the effect above because it also depends on the token: signing in or out while
  // home is in sight recounts the cart without reading the recommendations again or moving the
  // focus.
  useEffect(() => {
    if (inSight) countCart();
  }, [inSight, token]);

  return (
    <section
      class={inSight ? "home" : "home covered"}
      aria-label="Главная"
      inert={!inSight || overlays.value.length > 0}
      onFocusIn={({ target }) => {
        // focusin bubbles, unlike focus, so this one handler on the section notes whichever
        // element inside it was focused last.
        lastUsed.current = target;
      }}
    >
      <header>
        <div>
          <button type="button" aria-label="Меню" onClick={() => turnMenu(true)}>
            <Sign name="menu" />
          </button>
          <button type="button" aria-label="Поиск" onClick={() => launch("search_result_win")}>
            <Sign name="search" />
          </button>
        </div>
        <h1>ZELVAN</h1>
        {!token && (
          <button type="button" class="sign-in" onClick={askSignIn}>
            Войти
          </button>
        )}
      </header>
      <div class="shop-window">
        <Season />
        <Departments />
        <section>
          <h2>Выбор недели</h2>
          <Recommended />
        </section>
      </div>
      <Ways />
    </section>
  );
}
