/*
 * Loads goods and their reviews side by side and shows them on sale or off the shelf. If the link
 * names a SKU, its reviews are asked for at once; otherwise they wait until the goods have told
 * their first SKU. Goods that arrive are also reported to the statistics and, for one purchase
 * type, put into the browsing history.
 */
import { getCommentList } from "@app/services/goods/goodsRequests";
import { purchaseTypeOf } from "@app/services/goods/sku";
import { goodsViewMessage, ProductDetailsMessage } from "@app/services/statistics/ProductDetailsMessage";
import { BrowseHistoryStore } from "@app/services/user/BrowseHistoryStore";
import { GoodsOffShelfView } from "@components/goods/page/GoodsOffShelfView";
import { ReviewSummary } from "@components/review/ReviewSummary";
import { Coming } from "@components/states/Coming";
import { Loaded } from "@components/states/Loaded";
import { givenId, ground, type Id } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { saveBrowseCount } from "@store/actions/FavoriteCountActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { GoodsOnSale } from "./GoodsOnSale";
import { type GoodsDetailParams, getGoodsData, type ShownGoods, visitOf } from "./shownGoods";

const bind = bindStore([], { saveBrowseCount });

/** The page of car-life goods: it loads them and their reviews, and notes the visit. */
class GoodsDetailsPage extends Screen<GoodsDetailParams & BoundTo<typeof bind>> {
  /**
   * Read by the loader at the time of each load, so it must be set before `reviews.load()` is
   * called.
   */
  private reviewedSku: Id = givenId(this.props.skuId) ?? "";
  private readonly reviews = this.loads(() => getCommentList(this.reviewedSku));
  private readonly goods = this.opensWith(() => getGoodsData(this.props), {
    onData: (goods) => goods && this.successFun(goods),
    // Those on their way may fail as well, once the next try has brought the goods.
    onFailure: () => this.reviews.drop(""),
  });

  override componentDidMount() {
    if (this.reviewedSku) this.reviews.load();
  }

  private successFun(goods: ShownGoods) {
    ProductDetailsMessage.action(goodsViewMessage("GoodsDetailsPage", goods.view));
    // Goods of other purchase types leave no visit behind.
    if (purchaseTypeOf(goods.view.goodsDetailVo) === 6) this.saveHistory(goods);
    // Orders and shared links name no SKU, and the first try may have found no network.
    this.reviewedSku ||= goods.firstSku.id;
    // Reviews that are there or on their way aren't asked for twice; those that failed or never
    // started are.
    if (!this.reviews.data && !this.reviews.busy) this.reviews.load();
  }

  private async saveHistory(goods: ShownGoods) {
    await BrowseHistoryStore.saveHistory("CARLIFE", visitOf(goods));
    // Counted after saving, or the store would miss this visit.
    this.props.saveBrowseCount(await BrowseHistoryStore.getAllBrowseCount());
  }

  override render() {
    const reviews = this.reviews.awaited ? (
      <Coming />
    ) : (
      <ReviewSummary skuId={this.reviewedSku} reviews={this.reviews.data} />
    );
    // Null goods are an answer, not a failure: they lead to the off-shelf view, while a failed
    // load is left to `Loaded`.
    return (
      <Box style={look.page}>
        <Loaded from={this.goods} title="商品详情">
          {(goods) => (goods ? <GoodsOnSale goods={goods} reviews={reviews} /> : <GoodsOffShelfView />)}
        </Loaded>
      </Box>
    );
  }
}

export default bind<GoodsDetailParams>(GoodsDetailsPage);

const look = styles({ page: { flex: 1, background: ground.page } });
