import { isConnected } from "./device";

/**
 * Loads a part of the app's code after a failure. Browsers that remember a file as missing don't ask for
 * it again: there only a fresh page brings it.
 */
export async function loadAgain<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await load();
  } catch (error) {
    if (isConnected()) location.reload();
    throw error;
  }
}
