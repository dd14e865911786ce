/** The region that goods would go to. No screen of ours opens it; an open product page hears the answer. */
import { render } from "preact";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/region";
import { provinces } from "../../shop/regions/regionFiles";
import type { Region } from "../../shop/regions/regions";
import { Choice } from "../../ui/fields/Choice";
import { Loaded } from "../../ui/loading/Loaded";
import { reading } from "../../ui/loading/reading";

const regions = reading(async () => {
  const named = (await provinces())?.filter(({ name }) => name);
  // A file without a region is a damaged one.
  return named?.length ? named : undefined;
});
const current = app.shared.get("localProvince");

function choose({ id, name }: Region): void {
  app.shared.set("localProvince", name);
  app.events.send("returnAdd", { key1: id, key2: name });
  app.close();
}

const Regions = ({ all }: { all: Region[] }) => (
  <div class="card" role="radiogroup" aria-label={t.title}>
    {all.map((region) => (
      <Choice key={region.id} state={region.name === current ? "chosen" : "free"} onChoose={() => choose(region)}>
        {region.name}
      </Choice>
    ))}
  </div>
);

render(
  <main>
    <Loaded from={regions}>{(all) => <Regions all={all} />}</Loaded>
  </main>,
  document.body,
);
