/**
 * The path segments of the tip's file below the site's content folder. The path comes from outside the module, so only
 * a plain relative one is accepted.
 */
export function areaTipPath(path: unknown): string[] | undefined {
  if (typeof path !== "string") return undefined;
  const steps = path.split("/");
  return steps.every((step) => /^[\p{L}\d_-][\p{L}\d_. -]*$/u.test(step)) ? steps : undefined;
}
