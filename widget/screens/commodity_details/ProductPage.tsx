import type { ComponentType } from "preact";
import { useEffect, useRef, useState } from "preact/hooks";
import { app } from "../../script/app";
import { t } from "../../script/texts/fixed/product";
import { Footer } from "./Footer";
import { Gallery } from "./Gallery";
import { Heading } from "./Heading";
import { Options } from "./Options";
import type { Opening, Sale } from "./opening";
import { loadProduct, opening, selection, stockMissing } from "./product";
import "./commodity_details.css";

type Shown = Extract<Opening, { state: "shown" }>;

const goHome = () => app.host("goShopMall");

/** The page can't be shown, and here is what to do now. */
function Dead({
  title,
  texts,
  button,
  onClick,
}: {
  title?: string;
  texts: string[];
  button: string;
  onClick: () => void;
}) {
  return (
    <main class="empty">
      {title && <h1>{title}</h1>}
      {texts.map((text) => (
        <p key={text}>{text}</p>
      ))}
      <button type="button" class="button" onClick={onClick}>
        {button}
      </button>
    </main>
  );
}

/** Same heights as what follows, so that nothing jumps. */
const HeadingShape = () => (
  <div class="heading-block" aria-hidden="true">
    {[20, 75, 40, 90, 60].map((width) => (
      <p key={width} class="skeleton line" style={{ width: `${width}%` }} />
    ))}
  </div>
);

const OptionsShape = () => (
  <div class="options" aria-hidden="true">
    {[3, 4].map((chips) => (
      <div key={chips}>
        <p class="skeleton line" style={{ width: "15%" }} />
        <div class="chips">
          {Array.from({ length: chips }, (_, at) => (
            <span key={at} class="skeleton chip-shape" />
          ))}
        </div>
      </div>
    ))}
  </div>
);

function Choices() {
  if (selection.value) return <Options selection={selection.value} />;
  if (!stockMissing.value) return <OptionsShape />;
  return (
    <div class="options">
      <p>{t.stock_not_loaded}</p>
      <button type="button" class="button second" onClick={loadProduct}>
        {t.again}
      </button>
    </div>
  );
}

/** What lies further down comes when the customer does. */
function Below({ shown }: { shown: Shown }) {
  const place = useRef<HTMLDivElement>(null);
  const [Details, draw] = useState<ComponentType<{ detail: Shown["detail"] }>>();
  useEffect(() => {
    const near = new IntersectionObserver(
      async ([entry]) => {
        if (!entry?.isIntersecting) return;
        near.disconnect();
        const details = await import("./Details");
        draw(() => details.Details);
      },
      { rootMargin: "200px" },
    );
    if (place.current) near.observe(place.current);
    return () => near.disconnect();
  }, []);
  return (
    <div ref={place} class="below">
      {Details && <Details detail={shown.detail} />}
    </div>
  );
}

const isSold = (sale: Sale) => sale === "open" || sale === "announced";

export function ProductPage() {
  const now = opening.value;
  switch (now?.state) {
    case "unreachable":
      return <Dead texts={[t.not_loaded]} button={t.again} onClick={loadProduct} />;
    case "unknown":
      return <Dead texts={[now.message]} button={t.go_home} onClick={goHome} />;
    case "inactive":
      return (
        <Dead
          title={t.page_error}
          texts={[t.page_unavailable, t.page_unavailable_advice]}
          button={t.go_home}
          onClick={goHome}
        />
      );
    default:
      return (
        <>
          <main class="product">
            <Gallery />
            {now ? <Heading product={now.detail.summary} ended={!isSold(now.sale)} /> : <HeadingShape />}
            {(!now || isSold(now.sale)) && <Choices />}
            {now && <Below shown={now} />}
          </main>
          <Footer />
        </>
      );
  }
}
