/*
 * Offers items at an extra price beside a main SKU, shows the total and sends the combination to
 * settlement. The state's `group` is the one record of what is chosen: the ticks, the total and
 * the request are all derived from it. For a fixed bundle it starts with all items and the rows
 * get no toggle, so it stays whole.
 */
import { settleCombination } from "@app/services/goods/goodsRequests";
import { directReduction, merchantPriceOf, PromotionType, promotionOfType } from "@app/services/goods/sku";
import { TitledPage } from "@components/bars/TitledPage";
import { TotalBar } from "@components/bars/TotalBar";
import { PromotionLine } from "@components/goods/page/promotions";
import { SPACED } from "@components/prices/PriceText";
import { givenId, givenList, ground, type Id, openScene, reducedBy, scale, space, sumOf } from "@globals";
import { isDone } from "@network/envelope";
import { alertRefusal } from "@network/refusals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import type { AddPriceItem, GoodsPromoInfo, GoodsSku } from "@store/GoodsDetail";
import { AddPriceRow } from "./AddPriceRow";

/**
 * The items come from `addPriceBuy`, but the advertisement and whether the bundle is fixed come
 * from `promoData`, so both must describe the same offer. Either may be absent; the lists are then
 * empty.
 */
export interface AddBuyListParams {
  merchantId: Id;
  addPriceBuy?: GoodsPromoInfo["addPriceBuy"];
  promoData?: GoodsPromoInfo | undefined;
  /** The main SKU, of which one piece is bought. */
  skuData?: GoodsSku;
}

const ItemType = { main: 1, added: 2 };

/** A SKU together with items at an extra price: all of a fixed bundle, or those that the user ticks. */
export default class AddBuyList extends Screen<AddBuyListParams, { group: AddPriceItem[] }> {
  /**
   * Initialisers run from top to bottom: `offer` needs `promotions`, and `state` needs both
   * `offer` and `items`. Moving one above what it reads would break the page at its start.
   */
  private readonly items = givenList(this.props.addPriceBuy?.presents);
  private readonly promotions = givenList(this.props.promoData?.promotions);
  private readonly offer = promotionOfType(this.promotions, PromotionType.addPrice) ?? {};
  override state = { group: this.offer.isFixedGroup ? this.items : [] };

  /**
   * Items are compared by identity, which works because the rows get the very objects of `items`.
   * A new one is appended, so the request keeps the order of ticking.
   */
  private toggle = (item: AddPriceItem) =>
    this.setState(({ group }) => ({
      group: group.includes(item) ? group.filter((one) => one !== item) : [...group, item],
    }));

  /** The bar's button stays busy until this has ended. */
  private buy = async () => {
    const skuId = givenId(this.props.skuData?.id) ?? "";
    const piece = { merchantId: givenId(this.props.merchantId) ?? "", quantity: 1 };
    // Each added item points back to the main SKU: 90013 bought with 90002 is sent with `skuId`
    // 90013 and `relationItemId` 90002.
    const added = this.state.group.map(({ presentSkuId }) => ({
      itemType: ItemType.added,
      skuId: presentSkuId,
      ...piece,
      relationItemId: skuId,
    }));
    const answer = await this.unlessReplaced(
      settleCombination([{ itemType: ItemType.main, skuId, ...piece }, ...added]),
    );
    // Without an answer the purchase ends quietly, with neither a settlement page nor an alert.
    if (!answer) return;
    if (isDone(answer)) return openScene("RealgoodsSettlement", { data: answer.data, shoppingType: 6 });
    alertRefusal(answer);
  };

  override render() {
    const { group } = this.state;
    // The direct reduction comes off the main SKU alone; the items keep their own prices. With 399
    // reduced by 40 and an item at 39, the total is 359 + 39 = 398.
    const mainPrice = reducedBy(merchantPriceOf(this.props.skuData), directReduction(this.promotions));
    const total = sumOf([mainPrice, ...group.map(({ price }) => price)]);
    return (
      <TitledPage title="加价购商品">
        <Scroll>
          <Box style={look.head}>
            <PromotionLine typeName="加价购" advertisement={this.offer.advertisement} />
          </Box>
          {this.items.map((item) => (
            <AddPriceRow
              key={item.presentSkuId}
              item={item}
              ticked={group.includes(item)}
              onToggle={this.offer.isFixedGroup ? undefined : () => this.toggle(item)}
            />
          ))}
        </Scroll>
        <TotalBar label="组合总价：" total={total} sign={SPACED} text="立即购买" onPress={this.buy} />
      </TitledPage>
    );
  }
}

const look = styles({
  head: { minHeight: scale(150), padding: `0 ${space.edge}px`, background: ground.card },
});
