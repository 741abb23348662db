/*
 * Shows a paged list of goods that can be sorted, filtered, searched and switched between rows and
 * a grid. Every change of what is searched goes through requery, which stores the merged query and
 * raises round. Round is the key of the PagedList, so each query gets a new list that loads its
 * pages through getListData. The answers also bring the brands offered in the filter box, whose
 * choice comes back through sift. Switching the display changes only the drawing and sends no
 * query.
 */
import { widgetPictures } from "@assets/widgets";
import { PagedList } from "@components/lists/PagedList";
import { SearchBar, SearchEntry } from "@components/search/SearchBar";
import { EmptyListView } from "@components/states/EmptyListView";
import { LoadingPage } from "@components/states/LoadingPage";
import {
  type Amount,
  amountOf,
  givenId,
  givenText,
  ground,
  HelperUtils,
  type Id,
  openScene,
  prepareScenes,
} from "@globals";
import { isDone } from "@network/envelope";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { shallowEqual } from "react-redux";
import CommidithSiftView, { type GoodsSiftCondition } from "./CommidithSiftView";
import { GoodsSortBar, type SortChoice, SortEntry } from "./GoodsSortBar";
import { EndOfGoods, GoodsGridCell, GoodsListRow } from "./GoodsViews";
import {
  type GoodsListProduct,
  type GoodsPage,
  type GoodsQuery,
  isLastPage,
  NO_FILTER,
  type SearchProperties,
  searchGoods,
} from "./goodsSearch";

export interface CommidityListParams {
  /** Of a category. */
  code?: string;
  searchTitleStr?: string;
  merchantId?: Id;
  /** A jump record has opened the list: it starts by price, in this order and range. */
  pageId?: string;
  priceOrder?: "ASC" | "DESC";
  startOfPrice?: Amount;
  endOfPrice?: Amount;
  /** Leads back into the search box of the screen below. */
  carLiveBackFun?: () => void;
}

/**
 * The query holds the whole search, filter and order included; changes are merged into it, so
 * whatever a change doesn't name carries over.
 */
interface State {
  query: GoodsQuery;
  /** Counts the queries, each of which gets a list of its own; 0 until the scene has opened. */
  round: number;
  searchProperties: SearchProperties | undefined;
  isGrid: boolean;
}

const CLICKS = { newest: 181, price: 183, filter: 184, search: 185 };
/**
 * Stands for no upper limit when a jump gives none. It goes out in the request, but the filter box
 * gets null instead, so the user doesn't find 999999999 in the field.
 */
const ANY_PRICE = 999_999_999;

function firstQuery(params: CommidityListParams): GoodsQuery {
  const query = {
    ...NO_FILTER,
    code: givenText(params.code),
    keyword: givenText(params.searchTitleStr) ?? "",
    merchantId: givenId(params.merchantId) ?? "",
  };
  // Order and price range from the params count only together with a pageId. With one, anything
  // but "DESC" sorts ascending, and a missing lower limit becomes null.
  if (!params.pageId) return { ...query, ecPrice: null };
  return {
    ...query,
    ecPrice: params.priceOrder === "DESC" ? "DESC" : "ASC",
    startOfPrice: amountOf(params.startOfPrice) ?? null,
    endOfPrice: amountOf(params.endOfPrice) ?? ANY_PRICE,
  };
}

/** The goods of a category, a keyword, a merchant or a price range. */
export default class CommidityList extends Screen<CommidityListParams, State> {
  override state: State = {
    query: firstQuery(this.props),
    round: 0,
    searchProperties: undefined,
    isGrid: false,
  };
  private readonly siftBox = createRef<ModalBox>();
  /** The query whose first page is on its way: a second tap doesn't ask for it again. */
  private awaited: GoodsQuery | undefined;

  /**
   * The first query waits until the scene is idle, and the loading page stands in until then. An
   * empty change is enough, as the state already holds the first query; requery only has to raise
   * round from 0 to 1.
   */
  override componentDidMount() {
    this.whenIdle(() => this.requery({}));
    this.until(prepareScenes("GoodsDetailsPage", "SearchReact"));
  }

  private requery(change: Partial<GoodsQuery>) {
    const query = { ...this.state.query, ...change };
    // Compared field by field, because the merge makes a new object each time. Two quick taps for
    // the same order thus send one request, while a different query goes through even when another
    // is still awaited.
    if (shallowEqual(query, this.awaited)) return;
    this.awaited = query;
    // Query and round must change in the same update: the new list starts loading when it mounts,
    // and getListData reads the query from the state.
    this.setState(({ round }) => ({ query, round: round + 1 }));
  }

  /**
   * Loads one page for the PagedList. Requests share the name "goods", so that the answer to a
   * former query can't take the place of a newer one.
   */
  private getListData = async (page: number) => {
    const answer = await this.latest("goods", searchGoods(this.state.query, page));
    // From here on the same query may be asked again, for example by another tap on the newest
    // entry.
    this.awaited = undefined;
    // A refused answer leaves the known brands in place; it is still returned, so the PagedList
    // can deal with it.
    if (isDone(answer)) this.setState({ searchProperties: answer.data?.searchProperties });
    return answer;
  };

  /**
   * The newest entry clears the filter and the price order but keeps category, keyword and
   * merchant. The price entry changes only the order, so a filter stays in force. The filter entry
   * just opens the box; a query follows once the user confirms there.
   */
  private sort = ({ index, priceIsAsc }: SortChoice) => {
    switch (index) {
      case SortEntry.newest:
        HelperUtils.uploadAction(CLICKS.newest);
        return this.requery({ ...NO_FILTER, ecPrice: null });
      case SortEntry.price:
        HelperUtils.uploadAction(CLICKS.price);
        return this.requery({ ecPrice: priceIsAsc ? "ASC" : "DESC" });
      case SortEntry.display:
        return this.setState(({ isGrid }) => ({ isGrid: !isGrid }));
      case SortEntry.filter:
        HelperUtils.uploadAction(CLICKS.filter);
        return this.siftBox.current?.open();
    }
  };

  /**
   * Takes over nulls as they come, so limits and brands that were cleared in the box are cleared
   * in the query too.
   */
  private sift = ({ brandIds, priceOfStart, priceOfEnd }: GoodsSiftCondition) =>
    this.requery({ brandIds, startOfPrice: priceOfStart, endOfPrice: priceOfEnd });

  /**
   * There are two ways to a new search. If a search box opened this list, the list closes first
   * and then calls back, so the callback runs with the scene below in front. Otherwise a search
   * scene opens on top, filled with the present keyword.
   */
  private searchAgain = () => {
    const { carLiveBackFun } = this.props;
    if (typeof carLiveBackFun === "function") {
      this.closeScene();
      carLiveBackFun();
      return;
    }
    openScene("SearchReact", {
      searchTitleStr: this.state.query.keyword,
      needTips: false,
      // Dropping the category makes the keyword search all categories instead of only the one the
      // list was opened with; merchant, order and filter stay.
      callBack: (keyword) => this.requery({ keyword, code: undefined }),
    });
    HelperUtils.uploadAction(CLICKS.search);
  };

  /**
   * A change of round discards the former list with its pages and scroll position. Switching to
   * the grid keeps the key, so the loaded goods remain, and watch tells the list that its rows
   * must be drawn anew. Row keys join both ids, since goods may appear with more than one SKU.
   */
  private goods() {
    const { round, isGrid } = this.state;
    if (round === 0) return <LoadingPage />;
    const View = isGrid ? GoodsGridCell : GoodsListRow;
    return (
      <PagedList<GoodsListProduct, GoodsPage>
        key={round}
        load={this.getListData}
        rows={({ products }) => products}
        isLast={isLastPage}
        columns={isGrid ? 2 : 1}
        rowKey={({ id, skuId }) => `${id} ${skuId}`}
        row={(product) => <View product={product} />}
        watch={[isGrid]}
        empty={<EmptyListView picture={widgetPictures.emptySearch} contextText="没有找到合适的商品" />}
        end={<EndOfGoods />}
        endStays
      />
    );
  }

  override render() {
    // The sort bar takes its entry and direction from the query only at the start and then keeps
    // its own, while the display mode and the filter values follow this state.
    const { query, searchProperties, isGrid } = this.state;
    return (
      <Box style={look.page}>
        <SearchBar onCancel={this.closeScene}>
          <SearchEntry keyword={query.keyword} placeholder="请输入商品名称" onPress={this.searchAgain} />
        </SearchBar>
        <GoodsSortBar
          initialType={query.ecPrice ? SortEntry.price : SortEntry.newest}
          priceIsAsc={query.ecPrice === "ASC"}
          changeShowType={isGrid}
          press={this.sort}
        >
          {this.goods()}
        </GoodsSortBar>
        <ModalBox ref={this.siftBox} animated={false} backdrop="transparent" style={look.sift}>
          <CommidithSiftView
            searchProperties={searchProperties}
            brandIds={query.brandIds}
            startOfPrice={query.startOfPrice}
            endOfPrice={query.endOfPrice === ANY_PRICE ? null : query.endOfPrice}
            condition={this.sift}
            hideView={() => this.siftBox.current?.close()}
          />
        </ModalBox>
      </Box>
    );
  }
}

const look = styles({
  page: { flex: 1, background: ground.card },
  sift: { width: "100%", height: "100%" },
});
