import { STORAGE } from "@globals";
import { type ApiEnvelope, isDone } from "@network/envelope";
import type { RecordName } from "@platform/storage/expiringStore";

export interface StoredFirst<T> extends RecordName {
  load: () => Promise<ApiEnvelope<T>>;
  /** Called with the stored copy, if there is one, and with the fresh answer's data, if it is good. */
  show: (data: NonNullable<T>, from: "store" | "service") => void;
  /** `latest` of the screen, so that neither fills a view that has moved on. */
  latest: <A>(answer: Promise<A>) => Promise<A>;
}

/** Shows what was stored last time while the fresh answer is on its way. Answers whether anything was shown. */
export async function storedFirst<T>({ load, show, latest, ...name }: StoredFirst<T>): Promise<boolean> {
  const answer = load().catch(() => undefined);
  const copy = await latest(STORAGE.load<T>(name).catch(() => undefined));
  if (copy) show(copy, "store");
  const fresh = await latest(answer);
  if (!fresh || !isDone(fresh) || !fresh.data) return copy !== undefined;
  show(fresh.data, "service");
  STORAGE.save({ ...name, data: fresh.data }).catch(() => undefined);
  return true;
}
