/** Requests go out from the shell's document, so that what a page sends while it closes still arrives. */
import type { HttpCall, HttpFailure, HttpReply } from "../../index";

/**
 * Status 0 marks a call that failed with no reply to show for it. What is thrown is this plain
 * object, not an Error, so it carries no stack.
 */
const failure = (status: number, reason: HttpFailure["reason"], text: string): HttpFailure => ({
  status,
  reason,
  text,
});

/**
 * Changes `headers` in place, so it has to run before they go to `fetch`. A file wins over a body
 * given with it.
 */
function content(call: HttpCall, photo: (path: string) => Blob | undefined, headers: Headers): BodyInit | undefined {
  if (call.file) {
    const blob = photo(call.file.path);
    if (!blob) throw failure(0, "form", `No such file: ${call.file.path}`);
    const form = new FormData();
    form.append(call.file.field, blob, "photo.jpg");
    headers.delete("Content-Type"); // the browser names the boundary between the parts
    return form;
  }
  if (call.body === undefined || typeof call.body === "string") return call.body;
  // `Headers` compares names without regard to case, so a caller's own "content-type" stands.
  if (!headers.has("Content-Type")) headers.set("Content-Type", "application/json");
  return JSON.stringify(call.body);
}

export async function http(
  call: HttpCall,
  photo: (path: string) => Blob | undefined,
  parse: (text: string) => unknown,
): Promise<HttpReply> {
  // Even a body of null makes the call a POST, as just undefined counts as none. An explicit GET
  // drops body and file, since `fetch` refuses a GET with a body.
  const method = call.method ?? (call.file || call.body !== undefined ? "POST" : "GET");
  const headers = new Headers(call.headers);
  const body = method === "GET" ? undefined : content(call, photo, headers);
  // The time runs on while the text is read, not just until the headers arrive.
  const signal = call.seconds === undefined ? undefined : AbortSignal.timeout(call.seconds * 1000);

  let response: Response;
  let text: string;
  try {
    response = await fetch(call.url, { method, headers, body, signal });
    text = await response.text();
  } catch (error) {
    throw failure(0, signal?.aborted ? "timeout" : "offline", String(error));
  }
  const { status } = response;
  if (!response.ok) throw failure(status, "status", text);
  try {
    return { status, headers: Object.fromEntries(response.headers), body: call.reply === "text" ? text : parse(text) };
  } catch {
    throw failure(status, "form", text);
  }
}
