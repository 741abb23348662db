/*
 * Loads rows through the `read` it is given and draws each with `row`, under a heading if one is
 * passed.
 */
import { RowArrow } from "@components/rows/RowArrow";
import { Section } from "@components/rows/Section";
import { Coming } from "@components/states/Coming";
import { f40, ink, space } from "@globals";
import type { LoadFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Fragment, type ReactNode } from "react";

interface BlockHeader {
  title: string;
  icon: string;
  more?: string;
  onMore: () => void;
}

interface DealerBlockProps<T> {
  read: () => Promise<readonly T[]>;
  row: (item: T) => ReactNode;
  /**
   * Without it the rows stand bare, with no section around them and no link to more.
   */
  header?: BlockHeader;
  onFailure?: (failure: LoadFailure) => void;
}

/** A block of a dealer's home. It loads once, and without rows it takes no room. */
export class DealerBlock<T> extends Screen<DealerBlockProps<T>> {
  /**
   * Both callbacks are looked up in the props when they are needed, not when the block is made.
   * Passing another `read` later starts no new load.
   */
  private readonly rows = this.opensWith(() => this.props.read(), {
    whenIdle: true,
    onFailure: (failure) => this.props.onFailure?.(failure),
  });

  override render() {
    const { row, header } = this.props;
    const { data = [], awaited } = this.rows;
    // While the rows are awaited the placeholder stands. An empty answer and a failed load both
    // draw nothing; the failure is told through onFailure.
    if (data.length === 0) return awaited && <Coming />;
    // The place serves as key, since T need not have an id. As the rows load once, their places
    // don't shift.
    const rows = data.map((item, place) => <Fragment key={place}>{row(item)}</Fragment>);
    if (!header) return rows;
    return (
      <Section title={header.title} icon={header.icon} end={<MoreLink {...header} />}>
        {rows}
      </Section>
    );
  }
}

/**
 * Gets the whole header by spread but uses just `more` and `onMore`.
 */
const MoreLink = ({ more = "更多", onMore }: BlockHeader) => (
  <Touch style={look.more} onPress={onMore}>
    <Text style={look.moreText}>{more}</Text>
    <RowArrow size={14} />
  </Touch>
);

const look = styles({
  more: { alignSelf: "stretch", paddingLeft: space.edge, ...inRow },
  moreText: { fontSize: f40, color: ink.note },
});
