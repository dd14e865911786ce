import "./favourites.css";

interface SkuSummaryProps {
  picture: string;
  name: string;
  price: string;
  reduced?: boolean;
  /** Colour and size, as far as they are chosen. */
  chosen: string[];
  /** Before what is chosen; in its place while nothing is. */
  t: { chosen: string; choose: string };
  onZoom?: () => void;
}

/** The head of a sheet in which colour and size of a favourite are chosen. */
export function SkuSummary({ picture, name, price, reduced, chosen, t, onZoom }: SkuSummaryProps) {
  const image = <img src={picture} alt="" />;
  const values = chosen.filter(Boolean).join(", ");
  return (
    <div class="sku-summary">
      {onZoom ? (
        <button type="button" class="picture" aria-label={name} onClick={onZoom}>
          {image}
        </button>
      ) : (
        <div class="picture">{image}</div>
      )}
      <div>
        <h3>{name}</h3>
        {price && <p class={reduced ? "price sale" : "price"}>{price}</p>}
        <p class="quiet">
          {values && <b>{t.chosen}</b>}
          {values || t.choose}
        </p>
      </div>
    </div>
  );
}
