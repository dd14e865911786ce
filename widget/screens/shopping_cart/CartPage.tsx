import { app } from "../../script/app";
import { requireSignIn } from "../../script/session";
import { t as own } from "../../script/texts/fixed/cart";
import { t as controls } from "../../script/texts/fixed/controls";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { cartCount } from "../../shop/menu/menuData";
import { TabBar } from "../../shop/menu/TabBar";
import { forgetOrderList } from "../../shop/payment/openOrders";
import { Empty } from "../../ui/loading/Empty";
import { CartBanner } from "./banner/CartBanner";
import { load } from "./cartRequests";
import { cart, editing, isFilled, phase } from "./cartState";
import { WaySheet } from "./delivery/WaySheet";
import { Suggestions } from "./empty/Suggestions";
import { CartGroupCard } from "./lines/CartGroupCard";
import { InvalidLine } from "./lines/InvalidLine";
import { CartBar } from "./order/CartBar";
import { Extras } from "./promotions/Extras";

const { device } = app;

function Header() {
  const count = cartCount.value;
  return (
    <header
      class={`window-header cart-header ${device.system}`}
      style={{ paddingTop: device.system === "ios" ? `${device.top}px` : 0 }}
    >
      <button type="button" class="arrow" aria-label={controls.back} onClick={() => app.messages.send("arrowTapped")} />
      <h1>
        {t.title}
        {count && ` (${count})`}
      </h1>
      {isFilled.value && (
        <button
          type="button"
          class="edit"
          onClick={() => {
            editing.value = !editing.value;
          }}
        >
          {editing.value ? t.complete : t.edit_all}
        </button>
      )}
    </header>
  );
}

function backShopHome(): void {
  forgetOrderList();
  app.host("backShopHome", { key: "value" });
}

function Skeleton() {
  return (
    <div class="card" role="status" aria-label={own.loading}>
      <div class="group-heading">
        <span class="skeleton mark" />
        <span class="skeleton line" />
      </div>
      {[1, 2, 3].map((line) => (
        <div key={line} class="cart-line">
          <span />
          <div class="skeleton picture" />
          <div class="about">
            <div class="skeleton line" />
            <div class="skeleton line short" />
            <div class="skeleton line short" />
          </div>
        </div>
      ))}
    </div>
  );
}

/**
 * With another quantity a line's note can go, and so can the gift at the end of the page. If the page grew shorter then, a
 * customer who has scrolled to its end would see all lines slide down, and her next tap would hit another button. So this
 * part of it keeps the height that was in view when she last scrolled: the ground stays empty until she scrolls up.
 */
function neverShorterInView(part: HTMLElement | null) {
  if (!part) return;
  const root = document.documentElement;
  const keep = () => {
    // iOS scrolls beyond the end and back: that room is none of the page's.
    const below = Math.max(root.scrollHeight - root.clientHeight - root.scrollTop, 0);
    part.style.minHeight = `${Math.max(part.offsetHeight - below, 0)}px`;
  };
  const forget = () => {
    part.style.minHeight = "";
  };
  addEventListener("scroll", keep);
  addEventListener("resize", forget);
  return () => {
    forget();
    removeEventListener("scroll", keep);
    removeEventListener("resize", forget);
  };
}

function Lines() {
  const { groups, invalid } = cart.value;
  return (
    // Lines that were read anew may be fewer: a new function makes the page forget their height.
    <div ref={(page) => neverShorterInView(page)}>
      {groups.map((group) => (
        <CartGroupCard key={group.id} group={group} />
      ))}
      {invalid.length > 0 && (
        <section class="card invalid-lines">
          <h2 class="heading">{t.disable}</h2>
          <ul>
            {invalid.map((item) => (
              <InvalidLine key={item.id} item={item} />
            ))}
          </ul>
        </section>
      )}
      <div class="cart-end">
        <Extras />
        <CartBanner />
      </div>
    </div>
  );
}

function Content() {
  switch (phase.value) {
    case "loading":
      return <Skeleton />;
    case "signedOut":
      return (
        <Empty sign="person" action={controls.sign_in} onAct={() => requireSignIn() && load()}>
          {own.signed_out}
        </Empty>
      );
    case "failed":
      return (
        <Empty sign="warning" action={controls.again} onAct={() => load()}>
          {own.not_loaded}
        </Empty>
      );
    case "ready":
      if (isFilled.value) return <Lines />;
      return (
        <>
          <Empty sign="bag" action={t.continue_shopping} onAct={backShopHome}>
            {t.no_goods}
          </Empty>
          <CartBanner />
          <Suggestions />
        </>
      );
  }
}

export function CartPage() {
  return (
    <>
      <Header />
      <main>
        <Content />
      </main>
      {isFilled.value && <CartBar />}
      <WaySheet />
      <TabBar page="shopping_cart" badges={false} />
    </>
  );
}
