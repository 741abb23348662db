import { TitledPage } from "@components/bars/TitledPage";
import { List } from "@platform/view/List";
import type { ReactNode } from "react";

interface SampleListProps<T> {
  title: string;
  records: readonly T[];
  row: (record: T) => ReactNode;
}

/** Fixed rows: nothing is asked for, and nothing answers a tap. */
export const SampleList = <T,>({ title, records, row }: SampleListProps<T>) => (
  <TitledPage title={title}>
    <List items={records} rowKey={(_, place) => place} row={row} />
  </TitledPage>
);
