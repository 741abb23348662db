import type { ApiEnvelope } from "@network/envelope";
import { dataOf, listOf, type SentList as Rows, recordOf } from "@network/read";

/** Where a list gets its pages from, the first being 1. */
export type PageSource<T, D> =
  | { load: (page: number) => Promise<Rows<T> | ApiEnvelope<Rows<T>>>; rows?: undefined; isLast?: undefined }
  | {
      load: (page: number) => Promise<ApiEnvelope<D | undefined>>;
      /** The rows in the answer's data. */
      rows: (data: D) => Rows<T>;
      /** Whether the answer tells that no page follows. An empty page is not asked. */
      isLast?: (data: D, page: number) => boolean;
    };

export interface Page<T> {
  rows: readonly T[];
  /** The service has said that no page follows these rows. */
  last: boolean;
}

/** Throws what keeps the page from being had. */
export async function readPage<T extends object, D extends object>(
  source: PageSource<T, D>,
  page: number,
): Promise<Page<T>> {
  if (!source.rows) {
    const answer = await source.load(page);
    return { rows: listOf(answer && "code" in answer ? dataOf(answer) : answer), last: false };
  }
  const sent = dataOf(await source.load(page));
  if (sent === undefined || sent === null) return { rows: [], last: false };
  const data = recordOf(sent);
  const rows = listOf(source.rows(data));
  return { rows, last: rows.length > 0 && source.isLast?.(data, page) === true };
}
