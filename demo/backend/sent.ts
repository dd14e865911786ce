/** A value from outside, read field by field: numbers may come as texts, and anything may be missing. */
export class Sent {
  constructor(private readonly value: unknown) {}

  get(name: string): Sent {
    const { value } = this;
    return new Sent(typeof value === "object" && value !== null ? Reflect.get(value, name) : undefined);
  }

  isRecord(): boolean {
    return typeof this.value === "object" && this.value !== null && !Array.isArray(this.value);
  }

  has(name: string): boolean {
    return this.get(name).value !== undefined;
  }

  /** The elements, if this is a list. */
  items(): Sent[] {
    return Array.isArray(this.value) ? this.value.map((item) => new Sent(item)) : [];
  }

  asText(): string {
    const { value } = this;
    return typeof value === "string" || typeof value === "number" || typeof value === "boolean" ? String(value) : "";
  }

  /** NaN for what is no number. */
  asNumber(): number {
    const text = this.asText().trim();
    return text ? Number(text) : Number.NaN;
  }

  /** "Y" or true. */
  asFlag(): boolean {
    return ["Y", "true"].includes(this.asText());
  }

  list(name: string): Sent[] {
    return this.get(name).items();
  }

  text(name: string): string {
    return this.get(name).asText();
  }

  number(name: string): number {
    return this.get(name).asNumber();
  }

  flag(name: string): boolean {
    return this.get(name).asFlag();
  }
}
