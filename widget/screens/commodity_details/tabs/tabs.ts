/** Which of the three panes below the choice is in view. */
import { signal } from "@preact/signals";

export const tabs = ["details", "reviews", "questions"] as const;
export type Tab = (typeof tabs)[number];

/** The panes that the customer has come to, the one in view last. None is drawn or asks for anything before that. */
export const visited = signal<Tab[]>([]);

export function openTab(tab: Tab): void {
  visited.value = [...visited.value.filter((other) => other !== tab), tab];
}

export function goToComment(): void {
  openTab("reviews");
  document.getElementById("tabs")?.scrollIntoView();
}
