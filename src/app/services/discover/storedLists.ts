import { keep } from "@app/services/keptValues";
import { STORAGE } from "@globals";
import { listOf, type SentList } from "@network/read";
import { LIST_PAGE_SIZE } from "./ArticleApi";

/** The rows that a record on the device holds as its `data`; none where it can't be read. */
export const readRows = <T extends object>(key: string): Promise<T[]> =>
  STORAGE.load<{ data?: SentList<T> }>({ key })
    .then(({ data }) => listOf(data))
    .catch(() => []);

/** A list's copy on the device, with all its pages, hidden rows included. */
export const storedList = <T extends object>(key: string, code: string | undefined) => ({
  read: () => readRows<T>(key),
  save: (data: readonly T[], pageNo: number) => keep(key, { code, pageNo, pageSize: LIST_PAGE_SIZE, data }),
});
