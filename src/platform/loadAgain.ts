import { isConnected } from "./device";
import { send } from "./transport";

/**
 * Loads a part of the app's code after a failure. Browsers that remember a file as missing don't ask for
 * it again: there only a fresh page brings it.
 */
export async function loadAgain<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await load();
  } catch (error) {
    if (isConnected() && (await canOpenPage())) location.reload();
    throw error;
  }
}

/** Were the page out of reach, the browser's own error would take the app's place. */
const canOpenPage = (): Promise<boolean> =>
  send({ url: location.href, method: "GET", headers: {} }).then(
    ({ ok }) => ok,
    () => false,
  );
