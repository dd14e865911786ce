/** Fills the "{name}" places of a text. Blanks around the name don't count; a name without a value fills in nothing. */
export function dataTrans(text: string, data: Record<string, string | number> = {}): string {
  return text.replace(/\{([\w\s]+)\}/g, (_, name: string) => String(data[name.trim()] ?? ""));
}
