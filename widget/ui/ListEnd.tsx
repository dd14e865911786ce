import { useEffect, useRef } from "preact/hooks";
import type { PagedList } from "./pagedList";

/** Stands below the last row and asks for the next page when the customer gets there. */
export function ListEnd({ list }: { list: Pick<PagedList<unknown>, "more" | "loading"> }) {
  const mark = useRef<HTMLDivElement>(null);
  const loading = list.loading.value;
  useEffect(() => {
    if (loading || !mark.current) return;
    const watch = new IntersectionObserver(([entry]) => entry?.isIntersecting && list.more(), {
      rootMargin: "0px 0px 50% 0px",
    });
    watch.observe(mark.current);
    return () => watch.disconnect();
  }, [list, loading]);
  return <div ref={mark} class="list-end" aria-busy={loading} style={{ height: "1px" }} />;
}
