import { STORAGE } from "@globals";
import type { ApiEnvelope } from "@network/envelope";
import { dataOf } from "@network/read";
import type { Reading } from "@platform/Load";
import type { RecordName } from "@platform/storage/expiringStore";

interface StoredFirst<D, T> extends RecordName {
  ask: () => Promise<ApiEnvelope<D>>;
  /** Reads the stored copy and the fresh data alike. What it throws at is neither shown nor stored. */
  read: (data: D) => T;
}

/**
 * For `Screen.loads`: shows what was stored last time while the fresh answer is on its way. A success
 * without data empties the copy; a refusal keeps it, and reaches `onFailure` with its answer.
 */
export const storedFirst =
  <D, T>({ ask, read, ...name }: StoredFirst<D, T>): Reading<T> =>
  async (preview) => {
    const copy = STORAGE.load<D>(name).then(read).then(preview).catch(ignore);
    const sent = dataOf(await ask().finally(() => copy));
    const fresh = read(sent);
    (sent ? STORAGE.save({ ...name, data: sent }) : STORAGE.remove(name)).catch(ignore);
    return fresh;
  };

const ignore = () => {};
