import { useEffect, useState } from "preact/hooks";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { GreyLines } from "../../../ui/loading/GreyLines";
import { Missing } from "../../../ui/loading/Loaded";
import type { PagedList } from "../../../ui/loading/pagedList";

export const pageSize = 10;

interface MoreByTapProps {
  list: Pick<PagedList<unknown>, "items" | "total" | "more" | "ended" | "progress">;
  /** What is said of a list without an entry, and below the last entry. */
  none: string;
  end: string;
  onTap?: () => void;
}

const Lines = () => (
  <div class="said">
    <GreyLines widths={[30, 95, 70]} />
  </div>
);

/** Stands below reviews and questions. A full page is always followed by the offer of more. */
export function MoreByTap({ list, none, end, onTap }: MoreByTapProps) {
  const [tappedAtEnd, setTappedAtEnd] = useState(false);
  const count = list.items.value.length;
  const ended = list.ended.value;
  useEffect(() => setTappedAtEnd(false), [count]);

  if (list.progress.value !== "ready") {
    return <Missing progress={list.progress.value} shape={<Lines />} onAgain={list.more} />;
  }
  if (list.total.value === undefined) return <Lines />;
  if (count === 0) return <p class="list-note quiet">{none}</p>;
  if (ended && (tappedAtEnd || count % pageSize !== 0)) return <p class="list-note quiet">{end}</p>;
  const more = () => {
    onTap?.();
    if (ended) setTappedAtEnd(true);
    else list.more();
  };
  return (
    <button type="button" class="button second show-more" onClick={more}>
      {t.Show_more}
    </button>
  );
}
