import { render } from "preact";
import { t as controls } from "../../script/texts/fixed/controls";
import { Empty } from "./Empty";
import "./retryUntilKnown.css";

/** While `ask` gets no answer, `warning` and the offer to ask again hide the page. What was entered there stays. */
export async function retryUntilKnown<T>(ask: () => Promise<T | undefined>, warning: string): Promise<T> {
  const box = document.createElement("div");
  box.className = "outcome-unknown";
  box.setAttribute("role", "alert");
  let answer = await ask();
  while (answer === undefined) {
    document.body.append(box);
    await new Promise<void>((again) =>
      render(
        <Empty sign="warning" action={controls.again} onAct={again}>
          {warning}
        </Empty>,
        box,
      ),
    );
    answer = await ask();
  }
  box.remove();
  return answer;
}
