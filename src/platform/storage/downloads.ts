import { clock } from "../clock";
import { inTime, LOST_AFTER_MS } from "../patience";
import { files } from "./files";

interface DownloadSteps {
  /** The server has answered, and the file begins to arrive. */
  onBegin?: () => void;
  /** At every whole percent. The total is not a number when the server does not tell the length. */
  onProgress?: (written: number, total: number) => void;
}

const running = new Map<number, AbortController>();
let lastId = 0;

/** Files that come from the web, into the app's own ones or the phone's photos. */
export const downloads = {
  /** Loads a file to its path. Until it is complete, what stood there before stays. */
  start(from: string, to: string, steps: DownloadSteps = {}): { id: number; done: Promise<void> } {
    lastId += 1;
    const id = lastId;
    const stopper = new AbortController();
    running.set(id, stopper);
    const done = fetchFile(from, steps, stopper.signal)
      .then((content) => files.write(to, content))
      .finally(() => running.delete(id));
    return { id, done };
  },

  /** A stopped download rejects like a failed one. */
  stop: (id: number): void => running.get(id)?.abort(),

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

/** However long it takes as a whole, each piece of it arrives in time. */
async function fetchFile(address: string, steps: DownloadSteps = {}, signal?: AbortSignal): Promise<Blob> {
  const answer = await inTime(fetch(address, { credentials: "omit", signal }), LOST_AFTER_MS);
  if (!answer.ok || !answer.body) throw new Error(`${address} answered with ${answer.status}`);
  steps.onBegin?.();
  const total = Number(answer.headers.get("Content-Length") ?? Number.NaN);
  const reader = answer.body.getReader();
  const pieces: Uint8Array[] = [];
  let written = 0;
  let reported = -1;
  const next = () => inTime(reader.read(), LOST_AFTER_MS);
  for (let read = await next(); !read.done; read = await next()) {
    pieces.push(read.value);
    written += read.value.length;
    const percent = Math.floor((100 * written) / total);
    if (percent !== reported) steps.onProgress?.(written, total);
    reported = percent;
  }
  return new Blob(pieces, { type: answer.headers.get("Content-Type") ?? "" });
}
