import { clock } from "../clock";
import { openStore } from "./deviceStore";

interface StoredFile {
  bytes: ArrayBuffer;
  type: string;
}

interface DownloadSteps {
  /** The server has answered, and the file begins to arrive. */
  onBegin?: () => void;
  /** At every whole percent. The total is not a number when the server does not tell the length. */
  onProgress?: (written: number, total: number) => void;
}

/** Where the phone keeps an app's files. */
export const folders = { documents: "/documents", external: "/external" } as const;

const place = openStore("files");
const downloads = new Map<number, AbortController>();
let lastDownload = 0;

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

  /** Loads a file to its path. Until it is complete, what stood there before stays. */
  download(from: string, to: string, steps: DownloadSteps = {}): { id: number; done: Promise<void> } {
    lastDownload += 1;
    const id = lastDownload;
    const stopper = new AbortController();
    downloads.set(id, stopper);
    const done = fetchFile(from, steps, stopper.signal)
      .then((content) => files.write(to, content))
      .finally(() => downloads.delete(id));
    return { id, done };
  },

  /** A stopped download rejects like a failed one. */
  stopDownload: (id: number): void => downloads.get(id)?.abort(),

  /** Hands a picture to the phone's photo library; here, to the browser's downloads. */
  async saveToPhotos(address: string): Promise<string> {
    const picture = await fetchFile(address);
    // Some services answer with a page or a record where a picture is missing.
    if (/^(text\/|application\/json)/.test(picture.type)) throw new Error(`no picture at ${address}`);
    const name = `${clock.now()}.${/^image\/(\w+)/.exec(picture.type)?.[1] ?? "png"}`;
    const link = document.createElement("a");
    link.href = URL.createObjectURL(picture);
    link.download = name;
    link.click();
    clock.after(60_000, () => URL.revokeObjectURL(link.href));
    return name;
  },
};

async function fetchFile(address: string, steps: DownloadSteps = {}, signal?: AbortSignal): Promise<Blob> {
  const answer = await fetch(address, { credentials: "omit", signal });
  if (!answer.ok || !answer.body) throw new Error(`${address} answered with ${answer.status}`);
  steps.onBegin?.();
  const total = Number(answer.headers.get("Content-Length") ?? Number.NaN);
  const reader = answer.body.getReader();
  const pieces: Uint8Array[] = [];
  let written = 0;
  let reported = -1;
  for (let read = await reader.read(); !read.done; read = await reader.read()) {
    pieces.push(read.value);
    written += read.value.length;
    const percent = Math.floor((100 * written) / total);
    if (percent !== reported) steps.onProgress?.(written, total);
    reported = percent;
  }
  return new Blob(pieces, { type: answer.headers.get("Content-Type") ?? "" });
}
