/*
 * Joins a paged list of articles to the reader's dismissals. Rows come from `load` or from the
 * stored copy, and `shows` filters them by both the shared `hidden` record and this feed's own
 * `dropped` array. A dismissal goes to the first when the article has an id and to the second when
 * it has none. The feed renders anew when `hidden` reports a change or `dropped` grows.
 */
import type { RowsPage } from "@app/services/discover/ArticleApi";
import type { Article } from "@app/services/discover/articles";
import type { HiddenArticles } from "@app/services/discover/HiddenArticles";
import { type ArticleList, openArticle } from "@app/services/discover/openArticle";
import type { PagingState } from "@components/lists/PagedFoot";
import type { StoredRows } from "@components/lists/PagedList";
import { ground, scale } from "@globals";
import type { ApiEnvelope } from "@network/envelope";
import { Screen } from "@platform/Screen";
import type { ScrollProps } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef, type ReactNode } from "react";
import type { ArticleRowProps } from "../rows/rowParts";
import { LongList } from "./LongList";

interface ArticleFeedProps {
  /** Decides what a tap opens. */
  kind: ArticleList;
  load: (page: number) => Promise<ApiEnvelope<RowsPage<Article> | undefined>>;
  stored: StoredRows<Article>;
  hidden: HiddenArticles;
  tabHeight?: number | undefined;
  header?: ReactNode;
  onScroll?: ScrollProps["onScroll"];
  row: (row: ArticleRowProps) => ReactNode;
  foot: (paging: PagingState) => ReactNode;
}

/** Articles page by page, at first from the device's copy, without those that the reader has dismissed. */
export class ArticleFeed extends Screen<ArticleFeedProps, { dropped: readonly Article[] }> {
  /** Rows without an id can be dismissed too, but not for good. */
  override state: { dropped: readonly Article[] } = { dropped: [] };
  private readonly list = createRef<LongList<Article, RowsPage<Article>>>();

  constructor(props: ArticleFeedProps) {
    super(props);
    // The hidden articles live outside React's state, so a change to them has to ask for the
    // render itself.
    this.until(props.hidden.watch(() => this.forceUpdate()));
  }

  onRefresh = (): void => this.list.current?.onRefresh();

  /** A dismissed article must not flash up. */
  private readonly stored: StoredRows<Article> = {
    // The copy is read only once `ready` has resolved; a rejection there skips the read and
    // reaches the caller.
    read: () => this.props.hidden.ready.then(this.props.stored.read),
    save: this.props.stored.save,
  };

  private shows = (article: Article) =>
    this.props.hidden.shows(article) && !this.state.dropped.includes(article);

  private hideItem(article: Article): void {
    // Built from the previous state, so two dismissals before the next render are both kept.
    if (article.id) this.props.hidden.hide(article.id);
    else this.setState(({ dropped }) => ({ dropped: [...dropped, article] }));
  }

  private row = (rowData: Article, rowID: number) =>
    this.props.row({
      rowData,
      rowID,
      tabHeight: this.props.tabHeight,
      onItemPress: () => openArticle(rowData, this.props.kind),
      hideItem: () => this.hideItem(rowData),
    });

  override render() {
    const { load, header, onScroll, foot, tabHeight } = this.props;
    // `rowKey` falls back on the place when an article has no id, for example `at 4`. `watch`
    // names `tabHeight` because `row` reads it from the props while remaining the same function.
    return (
      <LongList<Article, RowsPage<Article>>
        ref={this.list}
        style={look.list}
        load={load}
        rows={({ data }) => data}
        stored={this.stored}
        shows={this.shows}
        rowKey={({ id }, place) => id ?? `at ${place}`}
        rowHeight={scale(560)}
        row={this.row}
        watch={[tabHeight]}
        header={header}
        onScroll={onScroll}
        foot={foot}
      />
    );
  }
}

const look = styles({ list: { background: ground.page } });
