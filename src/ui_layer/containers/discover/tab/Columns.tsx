/*
 * Holds which column is shown and keeps the tabs and the pager in step. A tapped tab goes through
 * goToColumn to the pager, whose onPage calls turned, and that sets shown and so moves the tab's
 * mark. A refresh goes to the page of the shown column alone.
 */
import type { ArticleColumn } from "@app/services/discover/ArticleApi";
import { FlowStatistics } from "@app/services/statistics/FlowStatistics";
import type { Id } from "@globals";
import { Pager } from "@platform/view/Pager";
import { Component, createRef } from "react";
import { ColumnTabs } from "./ColumnTabs";
import { DiscoverColumnListZOD } from "./DiscoverColumnListZOD";
import { DiscoveryColumnsListV2 } from "./DiscoveryColumnsListV2";

/** Lists authors in place of articles. */
export const ACCOUNTS_COLUMN: ArticleColumn = { id: -1, code: "DIS-YJHS", name: "viz" };

interface ColumnsProps {
  columns: readonly ArticleColumn[];
  first: number;
}

const TAB_HEIGHT = 130;

/** The columns side by side, below their tabs. Each is loaded when it first comes into view. */
export class Columns extends Component<ColumnsProps, { shown: number }> {
  /**
   * Read once, at mount. A first of 40 among six columns starts at 0.
   */
  override state = { shown: this.props.columns[this.props.first] ? this.props.first : 0 };
  private readonly pager = createRef<Pager>();
  /**
   * Keyed by the column's id and not its index, so that a list with other columns or another order
   * still finds the right page.
   */
  private readonly pages = new Map<Id | undefined, { onRefresh: () => void } | null>();

  /** The service may have fewer columns than the device had kept. */
  override componentDidUpdate() {
    // With column 5 shown and four columns left, the pager is sent to 0. With no columns at all
    // goToColumn does nothing, so this can't go round in circles.
    if (!this.props.columns[this.state.shown]) this.goToColumn(0);
  }

  /**
   * Sets no state itself: shown follows once the pager reports the page.
   */
  goToColumn = (index: number): void => {
    if (this.props.columns[index]) this.pager.current?.goToPage(index);
  };

  /**
   * A column that hasn't been mounted yet has no entry, and the call does nothing.
   */
  onRefresh = (): void => this.pages.get(this.props.columns[this.state.shown]?.id)?.onRefresh();

  private turned = (shown: number) => {
    this.setState({ shown });
    FlowStatistics.startStatisticsFlow({ flowType: 1, extendInfo: this.props.columns[shown]?.code });
  };

  private page = (column: ArticleColumn, index: number) => {
    const { id, code } = column;
    // React calls a ref with null when it detaches it, also between renders here, since this
    // function is new each time. Nulls are passed over so that the entry isn't lost.
    const keep = (page: { onRefresh: () => void } | null) => void (page && this.pages.set(id, page));
    // Compared by identity: the list must hold this very object, not a copy with the same id.
    if (column === ACCOUNTS_COLUMN) return <DiscoverColumnListZOD key={id} ref={keep} code={code} />;
    // ColumnTabs draws no tabs for a single column, so there is no tab height to reckon with.
    const tabHeight = this.props.columns.length === 1 ? 0 : TAB_HEIGHT;
    return (
      <DiscoveryColumnsListV2
        key={id}
        ref={keep}
        id={id}
        code={code}
        needSwipeList={index === 0}
        tabHeight={tabHeight}
      />
    );
  };

  override render() {
    const { columns } = this.props;
    const { shown } = this.state;
    return (
      <>
        <ColumnTabs columns={columns} chosen={shown} onChoose={this.goToColumn} />
        <Pager ref={this.pager} lazy firstPage={shown} onPage={this.turned}>
          {columns.map(this.page)}
        </Pager>
      </>
    );
  }
}
