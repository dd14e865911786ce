import type { ComponentChildren } from "preact";
import "./Facts.css";

/** What a record says, label beside value; its children are `Fact`s. */
export const Facts = ({ children }: { children: ComponentChildren }) => <dl class="facts">{children}</dl>;

/** Some texts bring a colon of their own, where the layout has one already. */
export const withoutColon = (label: string): string => label.replace(/\s*[:：]$/, "");

export const Fact = ({ label, children }: { label: string; children: ComponentChildren }) => (
  <div>
    <dt>{withoutColon(label)}</dt>
    <dd>{children}</dd>
  </div>
);
