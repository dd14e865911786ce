/** Dialogs belong to the app, not to a page: they lie above all windows and come one after another. */
import { type ComponentChildren, render } from "preact";
import { element } from "../element";

type Draw<T> = (answer: (value: T) => void) => ComponentChildren;

export class Dialogs {
  readonly #place: HTMLElement;
  readonly #changed: (open: boolean) => void;
  /** Ends with the dialog asked for last. */
  #last: Promise<unknown> = Promise.resolve();
  #leave?: () => void;

  constructor(place: HTMLElement, changed: (open: boolean) => void) {
    this.#place = place;
    this.#changed = changed;
    document.addEventListener("keydown", (event) => {
      if (event.key === "Escape" && !event.defaultPrevented) this.leave();
    });
  }

  get open(): boolean {
    return this.#leave !== undefined;
  }

  /** Closes the open dialog without a choice. */
  leave(): void {
    this.#leave?.();
  }

  /** `left` is the answer when the dialog is left without a choice. */
  show<T>(kind: "card" | "sheet", name: string, left: T, draw: Draw<T>): Promise<T> {
    const shown = this.#last.then(() => this.#present(kind, name, left, draw));
    this.#last = shown;
    return shown;
  }

  #present<T>(kind: string, name: string, left: T, draw: Draw<T>): Promise<T> {
    return new Promise((resolve) => {
      const dialog = element("dialog", { className: kind, ariaLabel: name, ariaModal: "true", tabIndex: -1 });
      const answer = (value: T) => {
        if (!dialog.isConnected) return;
        render(null, dialog);
        dialog.remove();
        this.#leave = undefined;
        this.#changed(false);
        resolve(value);
      };
      this.#leave = () => answer(left);
      this.#changed(true);
      this.#place.append(dialog);
      render(draw(answer), dialog);
      dialog.show();
      // Not its first button: no answer looks chosen, and no key that was meant for the page gives one.
      dialog.focus();
    });
  }

  async alert(text: string, button: string, title?: string): Promise<void> {
    await this.confirm(text, [button], title);
  }

  confirm(text: string, buttons: string[], title?: string): Promise<number> {
    return this.show("card", title || text, -1, (answer) => (
      <>
        {title && <h2>{title}</h2>}
        <p class={text.includes("\n") ? "lines" : undefined}>{text}</p>
        <footer>
          {buttons.map((button, number) => (
            <button type="button" key={button} onClick={() => answer(number)}>
              {button}
            </button>
          ))}
        </footer>
      </>
    ));
  }
}
