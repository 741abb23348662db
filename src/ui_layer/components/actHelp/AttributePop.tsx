/*
 * Lets the user pick a variant, a count and, for some goods, a store. What is picked lives in one
 * Picking in the state: open() builds it, and choose() and onChangeCount() replace it through
 * show(), which keeps the count in range. pickShop() changes the store alone, when the scene it
 * opens calls back. The main button runs checkRule(), which closes the sheet and passes the result
 * to serviceCallback once nothing is missing.
 */
import { firstPicture } from "@app/services/goods/pictures";
import {
  carries,
  choiceText,
  holds,
  isComplete,
  type SpecChoice,
  skuOfChoice,
  skuPrice,
  valuesOf,
} from "@app/services/goods/sku";
import { DetailFootBar } from "@components/detail/DetailFootBar";
import type { BottomSheet } from "@components/dialogs/BottomSheet";
import { NO_SUCH_SKU } from "@components/goods/sheet/GoodsAttributePop";
import { GoodsSheet, QuantityRow } from "@components/goods/sheet/GoodsSheet";
import { SelectItems, specLook } from "@components/goods/sheet/SelectItems";
import { InfoRow } from "@components/rows/InfoRow";
import { amountOf, codeOf, givenList, HelperUtils, type Id, openScene, sameId } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { styles } from "@platform/view/styles";
import type { GoodsSku } from "@store/GoodsDetail";
import { Component, createRef } from "react";
import {
  ceilingOf,
  type HelpGoods,
  type HelpSkuChoice,
  isServedAtStore,
  isService,
  skuNamed,
} from "./helpGoods";

export interface AttributePopProps {
  /** Yuan off the merchant's price. */
  promoPrice?: number;
  /** Hears each count that the sheet comes to show. */
  getCount?: ((count: number) => void) | undefined;
  /** Hears the SKU after each complete choice. */
  skuDataCallback?: ((sku: GoodsSku) => void) | undefined;
  /**
   * Called after the sheet has been told to close, with a complete choice that skuData carries.
   */
  serviceCallback?: (choice: HelpSkuChoice) => void;
}

/** The sheet keeps these until it is opened again, whatever its host loads meanwhile. */
interface AttributeOpening {
  goodsData: HelpGoods;
  /** A plain purchase; else a help task is launched. */
  isBuyNow: boolean;
  /** The SKU to start from; without it, the one chosen last of these goods. */
  skuId?: Id | undefined;
}

/**
 * choice and skuData can differ: while a choice is incomplete or matches no SKU, skuData stays the
 * last one found.
 */
interface Picking extends Pick<HelpSkuChoice, "skuData" | "shopData" | "count" | "isBuyNow"> {
  goodsData: HelpGoods;
  choice: SpecChoice;
}

/**
 * The limit belongs to the help activity, so a plain purchase has none. A missing or unreadable
 * limit becomes NaN and then 0, for which the quantity label names no limit.
 */
const limitOf = ({ goodsData, isBuyNow }: Picking): number =>
  isBuyNow ? 0 : Number(goodsData.activity?.limitPerOrder) || 0;

/**
 * Decides both whether the store row is drawn and whether checkRule() insists on a store, so the
 * two can't disagree.
 */
const needsShop = ({ goodsData, isBuyNow }: Picking): boolean => !isBuyNow && isServedAtStore(goodsData);

/** The sheet in which variant, number and store of help goods are chosen. */
export class AttributePop extends Component<AttributePopProps, { picking?: Picking }> {
  override state: { picking?: Picking } = {};
  private readonly sheet = createRef<BottomSheet>();

  open(opening?: AttributeOpening): void {
    // Goods without specs leave nothing to choose, so the sheet stays as it was.
    if (!opening?.goodsData.goodsDetailVo.specs) return;
    const { goodsData, isBuyNow, skuId } = opening;
    const { picking } = this.state;
    // What was picked last time counts only if it was picked for the same goods.
    const kept = sameId(picking?.goodsData.goodsDetailVo.id, goodsData.goodsDetailVo.id)
      ? picking
      : undefined;
    // A SKU named by the opener wins over the one kept.
    const skuData = skuNamed(goodsData, skuId ?? kept?.skuData.id);
    // The choice is built anew from the SKU, so one that was left half made does not come back.
    const choice = valuesOf(skuData, goodsData.goodsDetailVo);
    // The order of the spreads matters: kept overrides the defaults, and the values of this
    // opening override kept. Goods left with a count of 3 and a store start with both again; other
    // goods start with 1 and no store.
    const start = { count: 1, shopData: {}, ...kept, goodsData, isBuyNow, skuData, choice };
    // Before the first opening render() gives null and there is no sheet to open, so this waits
    // until the new state is drawn.
    this.show(start, () => this.sheet.current?.open());
  }

  close(): void {
    this.sheet.current?.close();
  }

  /** The count is cut to what may be had of the SKU. */
  private show(wanted: Picking, shown?: () => void): void {
    // With 5 wanted and 3 to be had, the count is 3. With none to be had it is still 1, as the
    // lower bound is applied last.
    const count = Math.max(1, Math.min(wanted.count, ceilingOf(wanted.skuData, limitOf(wanted)).most));
    // Compared with the old state, so it must come before setState. On the first opening there is
    // no old count, and the new one is reported.
    if (count !== this.state.picking?.count) this.props.getCount?.(count);
    this.setState({ picking: { ...wanted, count } }, shown);
  }

  private choose(picking: Picking, choice: SpecChoice): void {
    // Null means that the choice is not complete yet, undefined that it is complete but no SKU
    // matches. Only the second is worth a message.
    const sku = isComplete(choice) ? skuOfChoice(picking.goodsData.goodsDetailVo.goodsSku, choice) : null;
    if (sku) this.props.skuDataCallback?.(sku);
    if (sku === undefined) showToast(NO_SUCH_SKU);
    // Without a match the old SKU stays, so that price and picture still have something to show.
    this.show({ ...picking, choice, skuData: sku ?? picking.skuData });
  }

  private onChangeCount(picking: Picking, count: number): void {
    const { most, message } = ceilingOf(picking.skuData, limitOf(picking));
    // Only tells the reason; it is show() that cuts the count.
    if (count > most) showToast(message);
    this.show({ ...picking, count });
  }

  private pickShop({ goodsData }: Picking): void {
    // The store comes back later, so it is put into the picking of that moment and not into the
    // one the row was drawn with.
    const callback = (shopData: Picking["shopData"]) =>
      this.setState(({ picking }) => (picking ? { picking: { ...picking, shopData } } : null));
    openScene("SelectCityShopPage", { goodsGoodsId: goodsData.goodsDetailVo.id, callback });
  }

  /**
   * The first rule that fails is the one told, and the sheet then stays open. The second check is
   * needed because skuData may be left over from an earlier choice.
   */
  private checkRule(picking: Picking): void {
    const { goodsData, choice, skuData, shopData, count, isBuyNow } = picking;
    if (!isComplete(choice)) HelperUtils.alert("请选择属性");
    else if (!carries(skuData, choice)) showToast(NO_SUCH_SKU);
    else if (needsShop(picking) && !shopData.merchantName) HelperUtils.alert("请选择门店");
    else {
      this.close();
      this.props.serviceCallback?.({
        skuData,
        shopData,
        count,
        isBuyNow,
        isService: isService(goodsData),
        merchantType: goodsData.merchantVo?.type ?? "",
        showType: goodsData.goodsDetailVo.showType,
      });
    }
  }

  /**
   * A help price of 80 against a usual 100 gives 80 with 100 as the former price. When the two are
   * equal, as in a plain purchase, there is no former price.
   */
  private pricesOf({ goodsData, skuData, isBuyNow }: Picking) {
    const usual = skuPrice(goodsData.goodsDetailVo.salePrice, skuData, this.props.promoPrice);
    const price = isBuyNow ? usual : (amountOf(skuData.salePrice) ?? 0);
    return { price, formerPrice: price < usual ? usual : undefined };
  }

  override render() {
    const { picking } = this.state;
    if (!picking) return null;
    const { goodsData, skuData, choice, shopData, count, isBuyNow } = picking;
    const goods = goodsData.goodsDetailVo;
    const limit = limitOf(picking);
    // A plain purchase does not look at this count, and a SKU counts as sold out at exactly 0.
    const soldOut = !isBuyNow && codeOf(skuData.remainCount) === 0;
    const main = {
      text: soldOut ? "已抢光" : "立即购买",
      disabled: soldOut,
      onPress: () => this.checkRule(picking),
    };
    return (
      <GoodsSheet
        {...this.pricesOf(picking)}
        sheetRef={this.sheet}
        picture={firstPicture(skuData, goods)}
        chosen={choiceText(choice)}
        foot={<DetailFootBar main={main} />}
      >
        <SelectItems
          goodsData={{ ...goods, specs: givenList(goods.specs) }}
          skuAttr={choice}
          setAttr={(next) => this.choose(picking, next)}
          offers={(value) => goods.goodsSku.some((sku) => holds(sku, value))}
        />
        {needsShop(picking) && (
          <InfoRow
            title="选择门店"
            titleStyle={specLook.name}
            hint="选择门店"
            style={look.shop}
            onPress={() => this.pickShop(picking)}
          >
            {shopData.merchantName}
          </InfoRow>
        )}
        <QuantityRow
          label={limit > 0 ? `数量(限购${limit}件)` : "数量"}
          count={count}
          addDisable={isService(goodsData)}
          onChange={(wanted) => this.onChangeCount(picking, wanted)}
        />
      </GoodsSheet>
    );
  }
}

const look = styles({ shop: { borderTop: "none", borderBottom: specLook.spec.borderBottom } });
