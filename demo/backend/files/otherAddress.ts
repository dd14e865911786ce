/** What lies outside the endpoint table: pictures, and pages of the web shop and of the membership programme, which are not ours. */
import type { Handler } from "../call";
import { isPicture, pictureAnswer } from "./pictures";
import { uploadedPicture, uploadFolder } from "./uploads";

export const escaped = (text: string): string => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** The page asked for may stand at the end of the query: `?h5Flag=true&type=ios/home/pickup-guide`. */
function pageName(path: string[], query: URLSearchParams): string {
  const last = [...query.values()].at(-1) ?? "";
  return last.includes("/") ? last.slice(last.indexOf("/")) : path.join("/");
}

export const otherAddress: Handler = ({ world, args: path, query, headers }) => {
  if (path.at(-2) === uploadFolder) return uploadedPicture(world, path.at(-1) ?? "");
  if (isPicture(path)) return pictureAnswer(path, headers.get("Accept-Encoding") ?? "");
  return new Response(
    `<!doctype html>
<html lang="ru">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Страница сайта</title>
<body style="font: 16px/1.5 sans-serif; margin: 24px; color: #1b1b1b">
<p>Здесь откроется страница сайта:</p>
<p><strong>${escaped(pageName(path, query))}</strong></p>
</body>
</html>`,
    { headers: { "Content-Type": "text/html; charset=utf-8" } },
  );
};
