/**
 * The steps to the tip's file, below the site's content folder. Others write the entry that names it, so only a plain
 * relative path is followed.
 */
export function areaTipPath(path: unknown): string[] | undefined {
  if (typeof path !== "string") return undefined;
  const steps = path.split("/");
  return steps.every((step) => /^[\p{L}\d_-][\p{L}\d_. -]*$/u.test(step)) ? steps : undefined;
}
