import { pauseAfter } from "./askingAgain";
import { clock } from "./clock";
import { isConnected } from "./device";
import { send } from "./transport";

/** The connection failed, so the same files may come at the next try. */
class LineLost extends Error {}
/** A new version has taken a file away, so only a fresh page helps. */
export class Outdated extends Error {}

/**
 * The shared scripts, and what they load, go by names that stay. The page tells the files behind them, since whatever
 * names a file is renamed with it.
 */
const named: Record<string, readonly string[]> = JSON.parse(
  document.getElementById("files")?.textContent ?? "{}",
);
const filesOf = (name: string) => named[name] ?? [name];
const importFile = (name: string): Promise<unknown> =>
  import(/* @vite-ignore */ import.meta.env.BASE_URL + filesOf(name)[0]);

/** Here the build has all scripts find what the shared ones export. */
const scripts: Record<string, unknown> = {
  load: (name: string) => importBrought(() => importFile(name), filesOf(name)),
};
Object.assign(globalThis, { scripts });

/** The files that have come, or are on their way. */
const brought = new Map<string, Promise<void>>();

/**
 * Stands around each `import()` of the build. A browser never asks again for a file that it has failed to import,
 * so nothing is imported before all its files have come.
 * @public
 */
export async function importBrought<T>(load: () => Promise<T>, names: readonly string[] = []): Promise<T> {
  const files = names.flatMap(filesOf);
  await Promise.all(files.map(bringOnce));
  try {
    for (const name of ["index", ...names]) if (name in named) scripts[name] ??= await importFile(name);
    return await load();
  } catch (error) {
    // Until it is to run, a browser takes any answer for a script.
    await Promise.all(files.map((file) => read(import.meta.env.BASE_URL + file)));
    throw error;
  }
}

function bringOnce(name: string): Promise<void> {
  const known = brought.get(name);
  if (known) return known;
  const coming = bring(import.meta.env.BASE_URL + name);
  brought.set(name, coming);
  coming.catch(() => brought.delete(name));
  return coming;
}

async function bring(address: string): Promise<void> {
  // The page has brought it itself.
  if (document.querySelector(`[src="${address}"], [href="${address}"], [data-file="${address}"]`)) return;
  const isStyle = address.endsWith(".css");
  const canLink = isStyle || isConnected();
  if (canLink && (await arrives(isStyle ? "stylesheet" : "preload", address))) return;
  if (canLink && !isStyle) await takeFailure(address);
  await read(address);
  // Reading it doesn't put it on the page.
  if (isStyle) throw new LineLost(address);
}

/** The import takes over what such a link has brought, without asking again. */
const arrives = (rel: string, href: string) =>
  new Promise<boolean>((tell) => {
    const link = document.createElement("link");
    const onerror = () => {
      link.remove();
      tell(false);
    };
    Object.assign(link, { rel, as: "script", crossOrigin: "", href, onerror, onload: () => tell(true) });
    document.head.append(link);
  });

/**
 * A browser hands the failure of such a link to the next script that asks for the file. That must not be the import,
 * which would fail for good. The file itself would not run so: it is a module.
 */
const takeFailure = (src: string) =>
  new Promise<void>((taken) => {
    const script = document.createElement("script");
    const end = () => {
      script.remove();
      taken();
    };
    Object.assign(script, { crossOrigin: "", src, onload: end, onerror: end });
    document.head.append(script);
  });

/**
 * For a phone without a connection, which may still have the file, and to tell a file that is gone, or comes at a
 * second try, from a lost line.
 */
async function read(address: string): Promise<void> {
  const answer = await fetch(address)
    .then(async (answer) => {
      await answer.arrayBuffer();
      if (answer.status >= 500) throw new Error(String(answer.status));
      return answer;
    })
    .catch((cause) => {
      throw new LineLost(address, { cause });
    });
  // Some servers answer with the app's page in place of a missing file.
  const isPage = answer.headers.get("Content-Type")?.startsWith("text/html");
  if (!answer.ok || isPage) throw new Outdated(address);
}

/** Loads a part of the app's code; while the connection is away it asks again and again. */
export async function loadPatiently<T>(load: () => Promise<T>): Promise<T> {
  for (let losses = 1; ; losses = 2) {
    try {
      return await load();
    } catch (error) {
      if (!(error instanceof LineLost)) throw error;
      await clock.wait(pauseAfter(losses));
    }
  }
}

/** Loads a part of the app's code after a failure. What a new version has removed comes with a fresh page. */
export async function loadAgain<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await load();
  } catch (error) {
    if (!(error instanceof LineLost)) await openAfresh();
    throw error;
  }
}

/** Were the page out of reach, the browser's own error would take the app's place. */
export async function openAfresh(): Promise<void> {
  const page = { url: location.href, method: "GET", headers: {} } as const;
  const canOpen = isConnected() && (await send(page).catch(() => undefined))?.ok;
  if (canOpen) location.reload();
}
