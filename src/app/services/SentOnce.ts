import { type ApiEnvelope, type Done, isDone } from "@network/envelope";

type Finding<T> = () => Promise<ApiEnvelope<T | undefined>>;

/**
 * Sends what would move money twice if it were taken twice. After a lost answer `findTaken` asks whether the
 * service has taken it all the same, and no further try is sent before that is known.
 */
export class SentOnce<T> {
  /** Of the try whose fate is not known. */
  private doubt: Finding<T> | undefined;

  async send(request: () => Promise<ApiEnvelope<T>>, findTaken: Finding<T>): Promise<ApiEnvelope<T>> {
    const earlier = await this.clear();
    if (earlier) return earlier;
    const answer = await request();
    if (!("errmsg" in answer)) return answer;
    this.doubt = findTaken;
    return (await this.clear()) ?? answer;
  }

  /** What was taken, or why that can't be told. Nothing: it was not. */
  private async clear(): Promise<ApiEnvelope<T> | undefined> {
    if (!this.doubt) return undefined;
    const taken = await this.doubt();
    if (!isDone(taken)) return taken;
    this.doubt = undefined;
    return taken.data === undefined ? undefined : ({ ...taken, data: taken.data } satisfies Done<T>);
  }
}
