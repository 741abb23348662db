/*
 * Downloads from a faked fetch into the real file store, then reads the path back to see whether
 * the new content or the old one is there.
 */
import { afterEach, expect, it, vi } from "vitest";
import { downloads } from "./downloads";
import { files } from "./files";

afterEach(() => vi.unstubAllGlobals());

/** A server that sends a file in pieces. */
const serve = (pieces: string[], more: { status?: number; length?: number } = {}) =>
  vi.stubGlobal("fetch", async (_: string, { signal }: RequestInit) => ({
    ok: (more.status ?? 200) < 300,
    status: more.status ?? 200,
    headers: new Map([["Content-Length", more.length]]),
    body: new ReadableStream({
      pull(stream) {
        const piece = pieces.shift();
        // Stopping shows only at the next pull, which breaks the stream and so rejects the
        // download.
        if (signal?.aborted) stream.error(new Error("stopped"));
        else if (piece === undefined) stream.close();
        else stream.enqueue(new TextEncoder().encode(piece));
      },
    }),
  }));

const textAt = async (path: string) => (await files.read(path)).text();

it("tells how much has arrived, and puts the file in its place", async () => {
  // Each character takes 3 bytes in UTF-8, so the steps are 3 of 6 (50 percent) and 6 of 6.
  serve(["车", "友"], { length: 6 });
  const steps: number[][] = [];
  await downloads.start("/a", "/done", { onProgress: (...step) => steps.push(step) }).done;
  expect(steps).toEqual([
    [3, 6],
    [6, 6],
  ]);
  expect(await textAt("/done")).toBe("车友");
});

it("leaves what stood in the place when the server refuses or the download is stopped", async () => {
  await files.write("/kept", new Blob(["old"]));
  serve(["<html>"], { status: 404 });
  await expect(downloads.start("/a", "/kept").done).rejects.toThrow("404");

  serve(["n", "e", "w"]);
  // Without a length the percentage is NaN, which never equals the last one, so the first piece
  // already reports and stops the download.
  const download = downloads.start("/a", "/kept", { onProgress: () => downloads.stop(download.id) });
  await expect(download.done).rejects.toThrow();
  expect(await textAt("/kept")).toBe("old");
});
