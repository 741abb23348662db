/*
 * Lists suggestions in a panel that covers its positioned parent and rolls open or shut. The list
 * stays mounted while closed, so its ref and scroll position outlast a closing. Picks and the
 * reaching of the end go to the caller, who owns the suggestions.
 */
import type { Suggestion } from "@app/services/search/searchWords";
import { RowArrow } from "@components/rows/RowArrow";
import { f46, lightLine, scale, textNormal } from "@globals";
import { List } from "@platform/view/List";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef } from "react";

interface SuggestionPanelProps {
  /** Lets the panel down over what stands below the search box. */
  open: boolean;
  /**
   * The `id` of a suggestion is its row key, so it must be unique within the list.
   */
  suggestions: readonly Suggestion[];
  onPick: (suggestion: Suggestion) => void;
  onEndReached?: () => void;
  /** Each row ends in an arrow. */
  arrows?: boolean;
}

export class SuggestionPanel extends Component<SuggestionPanelProps> {
  private readonly list = createRef<List<Suggestion>>();

  /**
   * Only the first item is compared, by identity. Going from [a, b] to [a, b, c] keeps the place
   * of a user who scrolls through further pages, while going to [d] jumps to the top. A caller
   * that adds items must therefore keep the first object itself.
   */
  override componentDidUpdate({ suggestions }: SuggestionPanelProps) {
    if (suggestions[0] !== this.props.suggestions[0]) this.list.current?.scrollTo(0, false);
  }

  override render() {
    const { open, suggestions, onPick, onEndReached, arrows } = this.props;
    return (
      <List
        ref={this.list}
        style={[look.panel, !open && look.closed]}
        items={suggestions}
        rowKey={({ id }) => id}
        rowHeight={ROW_HEIGHT}
        onEndReached={onEndReached}
        row={(suggestion) => (
          <Touch style={look.row} feedback="underlay" onPress={() => onPick(suggestion)}>
            <Text lines={1} style={look.name}>
              {suggestion.name}
            </Text>
            {arrows && <RowArrow />}
          </Touch>
        )}
      />
    );
  }
}

/**
 * Given to the list and to the row style alike; the two must agree, or the list reckons with wrong
 * positions.
 */
const ROW_HEIGHT = scale(170);
const look = styles({
  panel: {
    position: "absolute",
    inset: 0,
    background: "#fff",
    clipPath: "inset(0)",
    transition: "clip-path .2s, visibility .2s",
  },
  closed: { clipPath: "inset(0 0 100%)", visibility: "hidden" },
  row: { height: ROW_HEIGHT, margin: `0 ${scale(50)}px`, ...inRow, borderBottom: `1px solid ${lightLine}` },
  name: { flex: 1, fontSize: f46, color: textNormal },
});
