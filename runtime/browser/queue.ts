/**
 * Everything pages can hear passes here, in the order in which it was caused. Each entry runs in a task of its own, so
 * the promises it settled have run before the next one starts: `await next(a); await next(b)` loses nothing.
 */
export class Queue {
  readonly #entries: (() => void)[] = [];
  readonly #tasks = new MessageChannel();

  constructor() {
    this.#tasks.port1.onmessage = () => this.#entries.shift()?.();
  }

  add(entry: () => void): void {
    this.#entries.push(entry);
    this.#tasks.port2.postMessage(null);
  }

  /** After all that the running script still causes. */
  addLast(entry: () => void): void {
    this.add(() => this.add(entry));
  }
}
