interface PhotoProps {
  src: string | undefined;
  srcset?: string;
  sizes?: string;
  fetchpriority?: "high" | "low";
  /** Stands in its place when it doesn't come. */
  name: string;
  /** It has come, or won't. */
  onSettled?: () => void;
}

/** A picture of the goods. */
export function Photo({ name, onSettled, ...image }: PhotoProps) {
  const show = (came: boolean) => (event: { currentTarget: HTMLImageElement }) => {
    event.currentTarget.hidden = !came;
    onSettled?.();
  };
  return (
    <>
      <img {...image} alt="" draggable={false} onLoad={show(true)} onError={show(false)} />
      <span class="missing">{name}</span>
    </>
  );
}
