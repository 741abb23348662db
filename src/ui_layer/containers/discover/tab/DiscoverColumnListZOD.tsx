/*
 * Lists media accounts page by page for the column of authors. LongList does the loading and gets
 * a stored list to work with; the column's parent reaches it through onRefresh.
 */
import { ArticleApi, type RowsPage } from "@app/services/discover/ArticleApi";
import type { MediaAccount } from "@app/services/discover/articles";
import { storedList } from "@app/services/discover/storedLists";
import { MediaAccountCard } from "@components/discover/accounts";
import { feedFoot } from "@components/discover/lists/feet";
import { LongList } from "@components/discover/lists/LongList";
import { scale } from "@globals";
import { Component, createRef } from "react";

/** The column of all authors. */
export class DiscoverColumnListZOD extends Component<{ code: string }> {
  private readonly list = createRef<LongList<MediaAccount, RowsPage<MediaAccount>>>();
  /**
   * Made once per instance from the code at that time; a later change of the prop doesn't reach
   * it.
   */
  private readonly stored = storedList<MediaAccount>("DiscoverColumnListYJHLISTDATA", this.props.code);

  onRefresh = (): void => this.list.current?.onRefresh();

  /**
   * An account without an id gets its place as key, such as "at 3". showDeliverView is false for
   * the first row and true from the second on.
   */
  override render() {
    return (
      <LongList<MediaAccount, RowsPage<MediaAccount>>
        ref={this.list}
        load={ArticleApi.accounts}
        rows={({ data }) => data}
        stored={this.stored}
        rowKey={({ id }, place) => id ?? `at ${place}`}
        rowHeight={scale(286)}
        row={(account, place) => <MediaAccountCard rowData={account} showDeliverView={place > 0} />}
        foot={feedFoot()}
      />
    );
  }
}
