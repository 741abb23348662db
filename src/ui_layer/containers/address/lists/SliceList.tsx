import { Loaded } from "@components/states/Loaded";
import { ground, type Id } from "@globals";
import type { ApiEnvelope } from "@network/envelope";
import { dataOf, listOf } from "@network/read";
import type { Load } from "@platform/Load";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";

type BoundRequest<Row> = (query: object, hear: (answer: ApiEnvelope<Row[]>) => void) => unknown;

/** Fills a slice through a request bound `withAnswer`, and throws as a load does when that fails. */
export const fillSlice = <Row extends object>(request: BoundRequest<Row>): Promise<Row[]> =>
  new Promise<ApiEnvelope<Row[]>>((hear) => request({}, hear)).then(dataOf).then(listOf);

interface SliceListProps<Row> {
  slice: { loading: boolean; data: readonly Row[] };
  /** Tells an empty slice from one that is not filled yet, or could not be. */
  from: Load<Row[]>;
  row: (row: Row) => ReactNode;
  empty: ReactNode;
  /** Can be pulled down without rows too. */
  pullsEmpty?: boolean;
}

/** The rows that the store keeps, shown at once and while they are asked for again. */
export function SliceList<Row extends { id: Id }>({
  slice,
  from,
  row,
  empty,
  pullsEmpty,
}: SliceListProps<Row>) {
  const list = (
    <List
      items={slice.data}
      rowKey={({ id }) => id}
      row={(one) => <Box style={look.card}>{row(one)}</Box>}
      empty={empty}
      contentStyle={look.content}
      refreshing={slice.loading}
      onRefresh={from.refresh}
    />
  );
  if (slice.data.length > 0) return list;
  return <Loaded from={from}>{() => (pullsEmpty ? list : <Box style={look.rest}>{empty}</Box>)}</Loaded>;
}

const look = styles({
  content: { paddingBottom: 10 },
  card: { marginTop: 10, background: ground.card },
  rest: { flex: 1 },
});
