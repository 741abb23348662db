// Photos that users have uploaded. They get addresses of their own, as a data address holds a comma.
import { remembered } from "../../state";

const photos = remembered((): Record<string, Blob> => ({}));

/** Keeps a form's file, which comes over HTTP as a data address. Answers its address; nothing if it is no photo. */
export function keepUpload(file: unknown): string | undefined {
  const encoded = typeof file === "string" ? /^data:image\/\w+;base64,(.+)$/.exec(file)?.[1] : undefined;
  const photo = encoded ? new Blob([Buffer.from(encoded, "base64")]) : file;
  if (!(photo instanceof Blob)) return undefined;
  const name = crypto.randomUUID();
  photos[name] = photo;
  return `${process.env.YJ_ORIGIN ?? ""}/uploads/${name}.jpg`;
}

/** Smaller copies, which the app asks for by a size in the name, are the photo itself. */
export async function uploadAt(path: string): Promise<Buffer | undefined> {
  const name = /^\/uploads\/([\da-f-]{36})(?:_\d+_\d+)?\.jpg$/.exec(path)?.[1];
  const photo = name && photos[name];
  return photo ? Buffer.from(await photo.arrayBuffer()) : undefined;
}
