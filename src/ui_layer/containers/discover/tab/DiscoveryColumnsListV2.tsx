/*
 * Draws one column of articles, with slides, an advert and in one case recommended authors above
 * the rows. Rows and slides travel apart: load returns the request for the rows and merely starts
 * the one for the slides, so that either can fail without the other. Both have a copy on the
 * device under a name that ends in the column's id. Each row goes through renderRow, which picks
 * its component.
 */
import { ArticleApi } from "@app/services/discover/ArticleApi";
import { type Article, isLink } from "@app/services/discover/articles";
import { hiddenInColumns } from "@app/services/discover/HiddenArticles";
import { readRows, storedList } from "@app/services/discover/storedLists";
import { shortTimeText } from "@app/services/discover/texts";
import { keep } from "@app/services/keptValues";
import { AdBar } from "@components/discover/AdBar";
import { MediaAccountRecommendRow } from "@components/discover/accounts";
import { DiscoverSwiper } from "@components/discover/DiscoverSwiper";
import { ArticleFeed } from "@components/discover/lists/ArticleFeed";
import { feedFoot } from "@components/discover/lists/feet";
import { articleRows, DiscoveryBigImageItem } from "@components/discover/rows/articleRows";
import type { ArticleRowProps } from "@components/discover/rows/rowParts";
import { Coming } from "@components/states/Coming";
import { type Id, scale } from "@globals";
import { dataOf, listOf } from "@network/read";
import { inTime } from "@platform/patience";
import { Screen } from "@platform/Screen";
import { styles } from "@platform/view/styles";
import { createRef } from "react";

interface ColumnProps {
  /** Names what the device keeps of the column. */
  id: Id | undefined;
  /**
   * Sent to the service with both requests, for rows and for slides.
   */
  code: string;
  /** Slides and an advert stand above the rows. */
  needSwipeList: boolean;
  tabHeight: number;
}

/** The column that recommends authors too. */
const WITH_ACCOUNTS = "DIS-YJSC";

/** One column of articles. */
export class DiscoveryColumnsListV2 extends Screen<ColumnProps> {
  private readonly feed = createRef<ArticleFeed>();
  /**
   * Named once, at construction. Column 31 gives DISCOVERYLISTDATA31, and a column without an id
   * the bare prefix.
   */
  private readonly stored = storedList<Article>(`DISCOVERYLISTDATA${this.props.id ?? ""}`, this.props.code);

  /**
   * inTime limits the wait. Slides that come later are given up, because the header would grow and
   * push down rows the reader may be about to tap.
   */
  private readonly slides = this.loads<Article[]>((preview) => inTime(this.readSlides(preview)));

  private async readSlides(preview: (kept: Article[]) => void): Promise<Article[]> {
    const key = `DISCOVERYSWIPERDATA${this.props.id ?? ""}`;
    // Reading the copy starts first but isn't awaited here, so it doesn't hold up the request.
    const copy = readRows<Article>(key).then((kept) => kept.length > 0 && preview(kept));
    // Waiting for the copy in finally, even after a failure, keeps the order: the preview can't
    // arrive after the fresh slides and replace them.
    const data = listOf(dataOf(await ArticleApi.slides(this.props.code).finally(() => copy))?.data);
    // An empty answer is returned but not stored, so the former copy remains for the next visit.
    if (data.length > 0) keep(key, { data });
    return data;
  }

  override componentDidUpdate(before: ColumnProps) {
    // A column that moves to the first place has already loaded its first page without slides, so
    // they are fetched here.
    if (this.props.needSwipeList && !before.needSwipeList) this.slides.load();
  }

  onRefresh = (): void => this.feed.current?.onRefresh();

  /** The slides come anew with every first page. */
  private load = (page: number) => {
    // Later pages add rows below and leave the header as it is.
    if (page === 1 && this.props.needSwipeList) this.slides.load();
    return ArticleApi.column(this.props.code, page);
  };

  /**
   * Coming stands in while the slides are awaited; until they are there the swiper gets an empty
   * list.
   */
  private get header() {
    return (
      <>
        {this.slides.awaited && <Coming />}
        <DiscoverSwiper swiperData={this.slides.data ?? []} />
        <AdBar adCode="MA-SCJ-01" style={look.advert} />
        {this.props.code === WITH_ACCOUNTS && <MediaAccountRecommendRow />}
      </>
    );
  }

  override render() {
    const { needSwipeList, tabHeight } = this.props;
    return (
      <ArticleFeed
        ref={this.feed}
        kind="column"
        load={this.load}
        stored={this.stored}
        hidden={hiddenInColumns}
        tabHeight={tabHeight}
        header={needSwipeList && this.header}
        row={renderRow}
        foot={feedFoot()}
      />
    );
  }
}

function renderRow(row: ArticleRowProps) {
  const { rowData } = row;
  // Number accepts the presentation as text too, "2" as 2. A missing one becomes NaN, finds no
  // entry and gets the big picture, as an unknown one does.
  const Row = articleRows.get(Number(rowData.presentation)) ?? DiscoveryBigImageItem;
  return <Row {...row} timeDes={shortTimeText(rowData.publishTime)} isAd={isLink(rowData)} />;
}

const look = styles({ advert: { marginBottom: scale(20) } });
