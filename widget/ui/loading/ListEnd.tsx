import type { ComponentChildren } from "preact";
import { useEffect, useRef } from "preact/hooks";
import { Missing } from "./Loaded";
import type { PagedList } from "./pagedList";

interface ListEndProps {
  list: Pick<PagedList<unknown>, "items" | "more" | "ended" | "progress">;
  /** In place of a list without a record. */
  empty: ComponentChildren;
  /** The shape of a few rows. */
  shape?: ComponentChildren;
}

/** Stands below the last row: asks for the next page when the customer gets there, and tells how that goes. */
export function ListEnd({ list, empty, shape }: ListEndProps) {
  const mark = useRef<HTMLDivElement>(null);
  const progress = list.progress.value;
  useEffect(() => {
    if (progress !== "ready" || !mark.current) return;
    const watch = new IntersectionObserver(([entry]) => entry?.isIntersecting && list.more(), {
      rootMargin: "0px 0px 50% 0px",
    });
    watch.observe(mark.current);
    return () => watch.disconnect();
  }, [list, progress]);

  if (progress !== "ready") return <Missing progress={progress} shape={shape} onAgain={list.more} />;
  if (list.ended.value) return <>{list.items.value.length === 0 && empty}</>;
  return <div ref={mark} style={{ height: "1px" }} />;
}
