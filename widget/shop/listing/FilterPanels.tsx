/** The four tabs of the filter layer. */
import { useState } from "preact/hooks";
import { t } from "../../script/texts/ru_RU/list_of_goods";
import { typedNumber, wholeNumber } from "../../ui/fields/wholeNumber";
import { Sheet } from "../../ui/overlays/Sheet";
import { Sign } from "../../ui/Sign";
import type { FilterOptions } from "./browsing";
import { type FilterGroup, type Filters, priceBands, priceBound, withBand, withTapped } from "./filters";

/**
 * Panels keep no choice of their own: they draw what filters holds and pass a complete successor
 * to onChange.
 */
interface PanelProps {
  options: FilterOptions;
  filters: Filters;
  onChange: (filters: Filters) => void;
}

/** What makes a button the switch of one option. */
const switchOf = ({ filters, onChange }: PanelProps, group: FilterGroup, value: string) => ({
  type: "button" as const,
  "aria-pressed": filters[group].includes(value),
  // The button shows as pressed only once the new filters come back through the props.
  onClick: () => onChange(withTapped(filters, group, value)),
});

/**
 * Stands in for a group that has nothing to offer, so that its heading isn't followed by a blank.
 */
const NoOptions = () => <p class="quiet">{t.no_options}</p>;

const Tick = ({ text, ticked, onTap }: { text: string; ticked: boolean; onTap: () => void }) => (
  <label class="filter-tick">
    <input type="checkbox" checked={ticked} onChange={onTap} />
    {text}
  </label>
);

/**
 * In each entry, the value is what the filters store and the text is what the customer reads. The
 * value is also the key, so it must be unique within its group.
 */
function Ticks(props: PanelProps & { heading: string; group: FilterGroup; entries: [value: string, text: string][] }) {
  const { heading, group, entries, filters, onChange } = props;
  return (
    <fieldset class="filter-ticks">
      <legend class="heading">{heading}</legend>
      {entries.length === 0 && <NoOptions />}
      {entries.map(([value, text]) => (
        <Tick
          key={value}
          text={text}
          ticked={filters[group].includes(value)}
          onTap={() => onChange(withTapped(filters, group, value))}
        />
      ))}
    </fieldset>
  );
}

/**
 * The row names the last chosen sex that is also on offer: with "A" and "B" chosen but only "A" in
 * sexes, it reads "A". Where none matches, it shows the text for all.
 */
function SexSelector({ options: { sexes, sexHeading }, filters, onChange }: PanelProps) {
  const [open, setOpen] = useState(false);
  const heading = sexHeading || t.Gender_application;
  // One tap both chooses and closes the sheet, so a further change means opening it again.
  function choose(sex: string) {
    setOpen(false);
    onChange(withTapped(filters, "sex", sex));
  }
  return (
    <div class="sex-selector">
      <h3 class="heading">{heading}</h3>
      <button type="button" class="row" aria-haspopup="dialog" onClick={() => setOpen(true)}>
        {filters.sex.findLast((sex) => sexes.includes(sex)) ?? t.all_Sex}
      </button>
      <Sheet open={open} onClose={() => setOpen(false)} title={heading}>
        {sexes.length === 0 && <NoOptions />}
        {sexes.map((sex) => (
          <button
            key={sex}
            type="button"
            class="row"
            aria-pressed={filters.sex.includes(sex)}
            onClick={() => choose(sex)}
          >
            {sex}
            {filters.sex.includes(sex) && <Sign of="tick" />}
          </button>
        ))}
      </Sheet>
    </div>
  );
}

/**
 * For options whose stored value is also their label.
 */
const asThemselves = (texts: string[]) => texts.map((text): [string, string] => [text, text]);

/**
 * Materials and seasons keep their heading even when empty, while the group of marks vanishes.
 * Marks are the one group here whose stored value, name_en, differs from the text shown, name_zh.
 */
export function StylePanel(props: PanelProps) {
  const { materials, seasons, marks } = props.options;
  return (
    <>
      <SexSelector {...props} />
      <Ticks {...props} heading={t.material} group="material" entries={asThemselves(materials)} />
      <Ticks {...props} heading={t.be_listed} group="season" entries={asThemselves(seasons)} />
      {marks.length > 0 && (
        <Ticks
          {...props}
          heading={t.other_conditions}
          group="identity"
          entries={marks.map((mark) => [mark.name_en, mark.name_zh])}
        />
      )}
    </>
  );
}

export function SizePanel(props: PanelProps) {
  // Dropping empty rows first ensures that row[0] exists for the key below, and that a list of
  // nothing but empty rows counts as no options.
  const rows = props.options.sizeRows.filter((row) => row.length > 0);
  if (rows.length === 0) return <NoOptions />;
  return (
    <>
      {rows.map((row) => (
        <div key={row[0]?.sizeCode} class="filter-boxes">
          {row.map(({ sizeCode, sizeValue }) => (
            <button key={sizeCode} class="chip" {...switchOf(props, "size", sizeCode)}>
              {sizeValue}
            </button>
          ))}
        </div>
      ))}
    </>
  );
}

/**
 * The name serves as key, label and stored value. The tick repeats the pressed state as a sign
 * inside the button, whose own colours come from the option.
 */
export function ColourPanel(props: PanelProps) {
  const { colours } = props.options;
  if (colours.length === 0) return <NoOptions />;
  return (
    <div class="filter-boxes">
      {colours.map(({ colorName, background, fontColor }) => (
        <button
          key={colorName}
          class="chip filter-colour"
          style={{ backgroundColor: background, color: fontColor }}
          {...switchOf(props, "color", colorName)}
        >
          {props.filters.color.includes(colorName) && <Sign of="tick" />}
          {colorName}
        </button>
      ))}
    </div>
  );
}

/** What was typed stays in sight while it means the bound in force: "1999,99" is 1999. */
const inSight = (typed: string, bound: string) => (bound && wholeNumber(typed) === bound ? typed : bound);

/**
 * Two values work together: the text as typed, kept here, and the bound in the filters. If the
 * bound is changed from outside, the text no longer matches it and the field shows the bound
 * instead; an empty bound empties the field.
 */
function PriceField(props: PanelProps & { bound: "low" | "high"; text: string }) {
  const { bound, text, filters, onChange } = props;
  const [typed, keep] = useState("");
  return (
    <input
      class="input"
      inputMode="numeric"
      autocomplete="off"
      aria-label={text}
      placeholder={text}
      value={inSight(typed, filters[bound])}
      onInput={({ currentTarget: input }) => {
        const next = typedNumber(input.value);
        const roubles = priceBound(next);
        // The element is written to directly because a keystroke may change neither the kept text
        // nor the bound. Then nothing is drawn again, and what typedNumber took out would stay
        // visible.
        input.value = inSight(next, roubles);
        keep(next);
        // Only a different bound is reported: going from "1999" to "1999,99" calls nothing as long
        // as priceBound gives 1999 for both.
        if (roubles !== filters[bound]) onChange({ ...filters, [bound]: roubles });
      }}
    />
  );
}

/**
 * A band is ticked by identity, so filters.band must hold the very object from priceBands; an
 * equal copy would leave it unticked. The two fields and the bands all change the same filters
 * object.
 */
export function PricePanel(props: PanelProps) {
  const { filters, onChange } = props;
  return (
    <fieldset>
      <legend class="heading">{t.Price_range}</legend>
      <div class="price-fields">
        <PriceField {...props} bound="low" text={t.from} />–
        <PriceField {...props} bound="high" text={t.to} />
      </div>
      {priceBands.map((band) => (
        <Tick
          key={band.text}
          text={t[band.text]}
          ticked={filters.band === band}
          onTap={() => onChange(withBand(filters, band))}
        />
      ))}
    </fieldset>
  );
}
