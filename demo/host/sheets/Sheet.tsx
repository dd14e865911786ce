import type { ComponentChildren } from "preact";

interface SheetProps {
  title: string;
  children: ComponentChildren;
  /** Fills the screen, as a page of the app does. */
  whole?: boolean;
  onClose: () => void;
}

/** A screen of the app over the module: title, a way to close it, content. */
export function Sheet({ title, children, whole = false, onClose }: SheetProps) {
  return (
    <section class={whole ? "sheet whole" : "sheet"} aria-label={title}>
      <header>
        <h2 class="heading">{title}</h2>
        <button type="button" class="close" aria-label="Закрыть" onClick={onClose} />
      </header>
      {children}
    </section>
  );
}

interface QuestionProps {
  title: string;
  text?: string;
  yes: string;
  no?: string;
  onAnswer: (yes: boolean) => void;
}

export function Question({ title, text, yes, no, onAnswer }: QuestionProps) {
  return (
    <section class="question" aria-label={title}>
      <h2>{title}</h2>
      {text && <p class="quiet">{text}</p>}
      <div>
        {no && (
          <button type="button" onClick={() => onAnswer(false)}>
            {no}
          </button>
        )}
        <button type="button" class="main" onClick={() => onAnswer(true)}>
          {yes}
        </button>
      </div>
    </section>
  );
}
