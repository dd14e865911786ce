/** The shape of a text that is on its way; `widths` are in per cent, one for each line. */
export const GreyLines = ({ widths }: { widths: number[] }) => (
  <>
    {widths.map((width, at) => (
      <div key={at} class="skeleton line" style={{ width: `${width}%` }} />
    ))}
  </>
);
