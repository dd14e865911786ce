/*
 * Asks for a mark from one to five. The mark lives only in this component: sending and closing
 * both just call `onClose`, which gets no value.
 */
import { useState } from "preact/hooks";
import { Sheet } from "./Sheet";

const marks = [1, 2, 3, 4, 5];

export function RatingSheet({ onClose }: { onClose: () => void }) {
  // 0 means no mark yet and keeps sending disabled; choosing 3 shows marks 1 to 3 as pressed.
  const [chosen, setChosen] = useState(0);
  return (
    <Sheet title="Вам нравится приложение?" onClose={onClose}>
      <div class="marks">
        {marks.map((mark) => (
          <button
            type="button"
            key={mark}
            aria-label={`Оценка ${mark}`}
            aria-pressed={mark <= chosen}
            onClick={() => setChosen(mark)}
          >
            ★
          </button>
        ))}
      </div>
      <button type="button" class="button" disabled={chosen === 0} onClick={onClose}>
        Отправить
      </button>
    </Sheet>
  );
}
