/*
 * Shows the articles about a series, either as a paged screen or as a few rows within another
 * page. Both ways load through `loadData`, which fetches a page, remembers it in `pages` and then
 * refreshes the visit counts in `visits`. `renderRow` reads those counts, so they are set before
 * the articles are returned.
 */
import { type Article, ContentType } from "@app/services/discover/articles";
import { catalogueIcons } from "@assets/qijiandian";
import { TitleBar } from "@components/bars/TitleBar";
import { NewsRow } from "@components/discover/rows/NewsRow";
import { PagedList } from "@components/lists/PagedList";
import { codeOf, givenId, type Id, openScene } from "@globals";
import { dataOf, listOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { EMBEDDED_ROWS, EmbeddedList } from "./EmbeddedList";
import { askForNews, loadVisitsCount, openNews } from "./seriesNews";

interface CarModelNewsParams {
  carSerialId?: Id | undefined;
  /** False: the first rows only, within the model page. */
  displayTitle?: boolean;
}

const SAMPLE_SERIES = 463;
const NO_NEWS = "该车型暂无相关资讯!";

/** The articles about a series. */
export default class CarModelNews extends Screen<CarModelNewsParams> {
  private readonly carSerialId = givenId(this.props.carSerialId) ?? SAMPLE_SERIES;
  /**
   * Passes the row limit, so that counts are fetched only for the rows the embedded list can show.
   */
  private readonly firstPage = this.loads(() => this.loadData(1, EMBEDDED_ROWS));
  private readonly visits = new Map<Article["id"], Id>();
  private pages: Article[][] = [];
  /** An empty page may fill later; an answer without any page ends the list. */
  private isOver = false;

  override componentDidMount() {
    // The full screen leaves its loading to `PagedList`.
    if (this.props.displayTitle === false) this.whenIdle(this.firstPage.load);
  }

  /** Each page brings the counts of all rows that are shown up to date. */
  private loadData = async (page: number, shown?: number): Promise<Article[]> => {
    // The first page is asked for even after the end, so a reload can start the list again.
    if (page > 1 && this.isOver) return [];
    const sent = dataOf(await askForNews(this.carSerialId, page));
    const articles = listOf(sent?.data);
    this.isOver = !sent;
    // Cuts off the page itself and all after it: with three pages held, loading page 2 again
    // leaves page 1 and the new page 2.
    this.pages = [...this.pages.slice(0, page - 1), articles];
    for (const [id, visits] of await loadVisitsCount(this.pages.flat().slice(0, shown)))
      this.visits.set(id, visits);
    return articles;
  };

  private renderRow = (article: Article) => (
    <NewsRow
      key={article.id}
      title={article.title}
      onPress={() => openNews(article)}
      picture={article.firstImg?.img1}
      playMark={codeOf(article.contentType) === ContentType.video}
      icon={catalogueIcons.visits}
      notes={[(this.visits.get(article.id) ?? article.visits) || "0", article.publishTime]}
    />
  );

  override render() {
    const { carSerialId } = this;
    if (this.props.displayTitle === false) {
      // Leaves out `displayTitle`, so the opened screen is the full one.
      const openAll = () => openScene("CarModelNews", { carSerialId });
      return <EmbeddedList from={this.firstPage} row={this.renderRow} empty={NO_NEWS} onMore={openAll} />;
    }
    return (
      <>
        <TitleBar title="资讯" />
        <PagedList<Article>
          load={this.loadData}
          rowKey={({ id }, index) => id ?? index}
          row={this.renderRow}
          empty={NO_NEWS}
          askAgain
        />
      </>
    );
  }
}
