/*
 * Lists the series of a brand under their names, either to be picked or only to be read. It knows
 * nothing of a series but what nameOf, onPick and end make of it, so it serves records of
 * different shapes.
 */
import { EmptyListView } from "@components/states/EmptyListView";
import { ink, scale, space, stroke } from "@globals";
import { List } from "@platform/view/List";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { PICKER_ROW_HEIGHT } from "./CoveredBrands";

interface SeriesListProps<S> {
  series: readonly S[];
  nameOf: (series: S) => string | undefined;
  /** Without it the rows only tell. */
  onPick: ((series: S) => void) | undefined;
  /**
   * Drawn after the name, which takes up the free width and so pushes this to the right edge.
   */
  end?: ((series: S) => ReactNode) | undefined;
}

/**
 * Series without a name, or with an empty one, are left out before the places are counted: of A, a
 * nameless one and B, rows 0 and 1 remain. If none has a name, the empty view appears.
 */
export const SeriesList = <S,>({ series, nameOf, onPick, end }: SeriesListProps<S>) => (
  <List
    items={series.filter(nameOf)}
    rowKey={(_, place) => place}
    row={(one) => (
      <Touch style={look.row} feedback="underlay" disabled={!onPick} onPress={() => onPick?.(one)}>
        <Text lines={1} style={look.name}>
          {nameOf(one)}
        </Text>
        {end?.(one)}
      </Touch>
    )}
    empty={<EmptyListView contextText="暂无可选车系" />}
  />
);

const look = styles({
  row: {
    minHeight: PICKER_ROW_HEIGHT,
    margin: `0 ${space.edge}px`,
    ...inRow,
    borderBottom: `1px solid ${stroke.divider}`,
  },
  name: { flex: 1, fontSize: scale(50), color: ink.main },
});
