/**
 * Lets a page ship only the texts that it names. A group is written as one table, `export const t = {…}`; the build
 * turns it into one constant a text, with `t` for them all, so that what nobody reads falls away.
 */
import type { Plugin } from "vite";

export function texts(): Plugin {
  return {
    name: "texts",
    apply: "build",
    transform: {
      order: "post",
      filter: { id: /\/widget\/script\/texts\/(?:fixed|ru_RU)\/\w+\.ts$/ },
      handler(code, id) {
        for (const statement of this.parse(code).body) {
          const table = statement.type === "ExportNamedDeclaration" && statement.declaration;
          const [entry] = table && table.type === "VariableDeclaration" ? table.declarations : [];
          if (entry?.id.type !== "Identifier" || entry.id.name !== "t" || entry.init?.type !== "ObjectExpression")
            continue;

          const texts = entry.init.properties.flatMap((text) =>
            text.type === "Property" && text.key.type === "Identifier"
              ? [{ name: text.key.name, value: code.slice(text.value.start, text.value.end) }]
              : [],
          );
          if (texts.length < entry.init.properties.length) return null;
          return [
            code.slice(0, statement.start),
            ...texts.map(({ value }, at) => `const text${at} = ${value};`),
            `export { ${texts.map(({ name }, at) => `text${at} as ${name}`).join(", ")} };`,
            `export * as t from ${JSON.stringify(id)};`,
            code.slice(statement.end),
          ].join("\n");
        }
        return null;
      },
    },
  };
}
