import { openStore } from "./deviceStore";

interface StoredFile {
  bytes: ArrayBuffer;
  type: string;
}

/** Where the phone keeps an app's files. */
export const folders = { documents: "/documents", external: "/external" } as const;

const place = openStore("files");

/** The app's own files by path. Each is written whole or not at all. */
export const files = {
  exists: async (path: string): Promise<boolean> => (await place.get(path)) !== undefined,

  async read(path: string): Promise<Blob> {
    const file = await place.get<StoredFile>(path);
    if (!file) throw new Error(`no file at ${path}`);
    return new Blob([file.bytes], { type: file.type });
  },

  write: async (path: string, content: Blob): Promise<void> =>
    place.set(path, { bytes: await content.arrayBuffer(), type: content.type } satisfies StoredFile),

  async move(from: string, to: string): Promise<void> {
    await files.write(to, await files.read(from));
    await place.remove(from);
  },

  remove: (path: string): Promise<void> => place.remove(path),

  /** An address under which a picture of this page can show the file. */
  address: async (path: string): Promise<string> => URL.createObjectURL(await files.read(path)),
};
