/*
 * Draws the state of a load within another page: its first rows, a text when it is empty, and a
 * button to the full list when there is more.
 */
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { f44, ground, ink, scale } from "@globals";
import type { Load } from "@platform/Load";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

/**
 * Six items give five rows and the button; exactly five give no button.
 */
export const EMBEDDED_ROWS = 5;

interface EmbeddedListProps<T> {
  /**
   * The caller owns the load and starts it; it should bring more than the shown rows, or the
   * button never appears.
   */
  from: Load<T[]>;
  /**
   * Called straight from `map`, so the element it returns must carry its own key.
   */
  row: (item: T) => ReactNode;
  empty: string;
  /** Opens the list as a screen of its own. */
  onMore: () => void;
}

/** The first rows of a list, within another page. */
export const EmbeddedList = <T,>({ from, row, empty, onMore }: EmbeddedListProps<T>) => (
  <Box style={look.body}>
    <Loaded from={from}>
      {(items) => (
        <>
          {items.length === 0 && <EmptyListView contextText={empty} />}
          {items.slice(0, EMBEDDED_ROWS).map(row)}
          {items.length > EMBEDDED_ROWS && (
            <Touch style={look.more} onPress={onMore}>
              <Text style={look.moreText}>查看更多</Text>
            </Touch>
          )}
        </>
      )}
    </Loaded>
  </Box>
);

const look = styles({
  body: { minHeight: scale(1300), background: ground.card },
  more: { height: scale(200), ...centred },
  moreText: { fontSize: f44, color: ink.note },
});
