import { type ApiEnvelope, isDone, messageOf } from "@network/envelope";
import { throwLater } from "@platform/faults";

type Rows<T> = readonly T[] | null | undefined;

/** Where a list gets its pages from, the first being 1. */
export type PageSource<T, D> =
  | { load: (page: number) => Promise<Rows<T> | ApiEnvelope<Rows<T>>>; rows?: undefined; isLast?: undefined }
  | {
      load: (page: number) => Promise<ApiEnvelope<D>>;
      /** The rows in the answer's data. */
      rows: (data: D) => Rows<T>;
      /** Whether the answer tells that no page follows. An empty page always does. */
      isLast?: (data: D, page: number) => boolean;
    };

export interface Page<T> {
  rows: readonly T[];
  last: boolean;
}
/** A page that could not be had, and what to tell the user of it. */
export interface Refusal {
  refused: string | undefined;
}

export async function readPage<T, D>(source: PageSource<T, D>, page: number): Promise<Page<T> | Refusal> {
  try {
    if (!source.rows) {
      const answer = await source.load(page);
      if (!answer || !("code" in answer)) return pageOf(answer);
      return isDone(answer) ? pageOf(answer.data) : { refused: messageOf(answer) };
    }
    const answer = await source.load(page);
    if (!isDone(answer)) return { refused: messageOf(answer) };
    const { data } = answer;
    return data ? pageOf(source.rows(data), source.isLast?.(data, page)) : pageOf<T>(undefined);
  } catch (error) {
    // A refusal may come as a rejection; anything else is a fault of the screen.
    if (error instanceof Error) throwLater(error);
    return { refused: "网络异常" };
  }
}

const pageOf = <T>(rows: Rows<T>, last = false): Page<T> => ({
  rows: rows ?? [],
  last: last || !rows?.length,
});
