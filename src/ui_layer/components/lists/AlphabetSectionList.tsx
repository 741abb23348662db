import { scale, textNormal } from "@globals";
import { Box } from "@platform/view/Box";
import { IndexStrip } from "@platform/view/IndexStrip";
import { List, type ListProps, type Section } from "@platform/view/List";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, createRef, type ReactNode } from "react";

interface AlphabetSectionListProps<T> extends Omit<ListProps<T>, "sections" | "items" | "header"> {
  data: readonly Section<T>[];
  /** What stands above the lettered sections, under an index key of its own. */
  hot?: { key: string; view: ReactNode } | undefined;
  sectionListStyle?: Style;
  hideSectionList?: boolean;
  getSectionListTitle?: (key: string) => string;
  /** Where a key leads, for a list that glides there and knows its own heights. */
  offsetOf?: (key: string) => number;
  /** Hears of every jump to a section. */
  onScrollToSection?: (key: string) => void;
  /** The finger has left the index. */
  scrollEnd?: () => void;
}

/** A list in lettered sections, with an index at its side that jumps to them. */
export class AlphabetSectionList<T> extends Component<AlphabetSectionListProps<T>> {
  private readonly list = createRef<List<T>>();

  /** At once: the list keeps up with a finger that runs along the index. */
  scrollToSection = (key: string): void => {
    const { hot, offsetOf, onScrollToSection } = this.props;
    if (offsetOf) this.list.current?.scrollTo(offsetOf(key), true);
    else if (hot && key === hot.key) this.list.current?.scrollTo(0, false);
    else this.list.current?.scrollToSection(key, false);
    onScrollToSection?.(key);
  };

  override render() {
    const { data, hot, sectionListStyle, hideSectionList, getSectionListTitle, scrollEnd, ...list } =
      this.props;
    const keys = [...(hot ? [hot.key] : []), ...data.map(({ key }) => key)];
    return (
      <Box style={look.area}>
        <List ref={this.list} sections={data} header={hot?.view} stickyHeaders {...list} />
        {!hideSectionList && keys.length > 0 && (
          <IndexStrip
            keys={keys}
            item={(key) => <Text style={look.key}>{getSectionListTitle?.(key) ?? key}</Text>}
            onKey={this.scrollToSection}
            onRelease={scrollEnd}
            label="索引"
            style={[look.index, { height: keys.length * KEY_HEIGHT }, sectionListStyle]}
          />
        )}
      </Box>
    );
  }
}

const KEY_HEIGHT = scale(62);
const look = styles({
  // What floats over the list must not sink below its sticky headers.
  area: { flex: 1, minHeight: 0, isolation: "isolate" },
  index: {
    position: "absolute",
    right: 0,
    top: 0,
    bottom: 0,
    margin: "auto 0",
    maxHeight: "94%",
    width: scale(110),
    zIndex: 2,
  },
  key: { fontSize: scale(38), lineHeight: scale(46), color: textNormal },
});
