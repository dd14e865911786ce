/** Pictures that customers send with a review or a claim. */
import { answer, forCustomer, type Handlers, refuse } from "../call";
import { bases } from "../route";
import { Sent } from "../sent";
import { newId, type World } from "../world";

export const uploadFolder = "uploads";

/** Nothing that a browser would run when it shows it. */
const photograph = /^image\/(jpeg|png|gif|bmp|webp)$/;

/** A multipart form as a body like any other: part name → the file's type and its bytes as Base64 text. */
export async function sentFiles(request: Request): Promise<Sent> {
  const files: Record<string, World["uploads"][string]> = {};
  for (const [name, part] of await request.formData()) {
    if (typeof part === "string") continue;
    files[name] = { type: part.type, content: Buffer.from(await part.arrayBuffer()).toString("base64") };
  }
  return new Sent(files);
}

export const uploadHandlers: Handlers = {
  uploadImgs: forCustomer(({ world, body }) => {
    const file = body.get("files");
    if (!photograph.test(file.text("type"))) return refuse("FILE_TYPE_ERROR", "Этот файл не является фотографией.");
    const name = `${newId(world)}.jpg`;
    world.uploads[name] = { type: file.text("type"), content: file.text("content") };
    return answer([`/${bases.data}/${uploadFolder}/${name}`]);
  }),
};

export function uploadedPicture({ uploads }: World, name: string): Response {
  const file = Object.hasOwn(uploads, name) ? uploads[name] : undefined;
  if (!file) return new Response(null, { status: 404 });
  return new Response(Buffer.from(file.content, "base64"), { headers: { "Content-Type": file.type } });
}
