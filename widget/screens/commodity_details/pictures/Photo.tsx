interface PhotoProps {
  src: string | undefined;
  srcset?: string;
  sizes?: string;
  fetchpriority?: "high" | "low";
  /** Stands in its place when it doesn't come. */
  name: string;
}

/** A picture of the goods. */
export function Photo({ name, ...image }: PhotoProps) {
  const show = (came: boolean) => (event: { currentTarget: HTMLImageElement }) => {
    event.currentTarget.hidden = !came;
  };
  return (
    <>
      <img {...image} alt="" draggable={false} onLoad={show(true)} onError={show(false)} />
      <span class="missing">{name}</span>
    </>
  );
}
