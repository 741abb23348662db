/*
 * Pairs each group buy with one SKU and draws the pair as a row of the channel list.
 * `listedOffers` makes the pairs, dropping offers that have nothing to show, and the row and the
 * share object are both built from them. `idsOf` gathers the ids by which the detail page is
 * opened and a share address is made.
 */
import type { GroupOfferIds } from "@app/services/goods/groupLinks";
import { placeholderPicture } from "@app/services/goods/pictures";
import { Thumbnail } from "@components/pictures/Thumbnail";
import { PriceText } from "@components/prices/PriceText";
import {
  codeOf,
  f40,
  f46,
  givenList,
  givenText,
  ground,
  ink,
  openScene,
  scale,
  space,
  stroke,
} from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { GroupBuyActivity } from "@store/slices/carLiveGroupPurchaseChannel";
import { saleLook } from "../../saleParts";
import { OfferStatus } from "../offerStatus";

/** An offer with the SKU that stands for it. */
export interface ListedOffer {
  offer: GroupBuyActivity;
  /**
   * Taken from the offer's own `applySkuIds`, so the element type follows that of the store.
   */
  sku: NonNullable<GroupBuyActivity["applySkuIds"]>[number];
}

/**
 * `flatMap` makes filtering and pairing one step: an offer with SKUs gives one pair, one without
 * gives none. Three offers, the second without SKUs, give two pairs, so places in the result need
 * not match those in `list`.
 */
export const listedOffers = (list: readonly GroupBuyActivity[]): ListedOffer[] =>
  givenList(list).flatMap((offer) => {
    // The first SKU stands for the offer; further ones are ignored here.
    const [sku] = givenList(offer.applySkuIds);
    return sku ? { offer, sku } : [];
  });

/**
 * `activityApplyId` is the offer's own `id`, distinct from its `activityId`. The merchant is the
 * offer's, which the share object in the channel page replaces with the SKU's.
 */
export const idsOf = ({ offer, sku }: ListedOffer): GroupOfferIds => ({
  activityApplyId: offer.id,
  activityId: offer.activityId,
  goodsSkuId: sku.goodsSkuId,
  goodsSpuId: sku.goodsSpuId,
  merchantId: offer.merchantId,
});

export function OfferRow({ offer, sku }: ListedOffer) {
  // Decides just the label and colour of the button. The row can be tapped in either case, so an
  // offer yet to start still opens its detail page.
  const runs = codeOf(offer.status) === OfferStatus.RUNNING;
  return (
    <Touch style={look.row} onPress={() => openScene("CarLiveGroupPurchaseDetail", idsOf({ offer, sku }))}>
      <Thumbnail
        source={givenText(sku.goodsImg) || placeholderPicture}
        fit={sku.goodsImg ? "contain" : "cover"}
        style={look.picture}
      />
      <Box style={look.words}>
        <Text lines={2} style={saleLook.name}>
          {givenText(sku.goodsName)}
        </Text>
        <Text lines={2} style={look.promotion}>
          {givenText(offer.promotion)}
        </Text>
        <Box style={look.foot}>
          <Text style={[saleLook.tag, look.size]}>{givenText(offer.groupNumber) ?? 0}人团</Text>
          <Box style={look.prices}>
            <PriceText yuan={sku.activityPrice} asGiven p={64} w="b" />
            <PriceText yuan={sku.singlePrice} sign="单独购买¥" asGiven p={36} line />
          </Box>
          <Text style={[look.button, !runs && look.off]}>{runs ? "去开团" : "即将开始"}</Text>
        </Box>
      </Box>
    </Touch>
  );
}

/**
 * The prices take the width left between the tag and the button, and wrap onto a second line when
 * both do not fit.
 */
const look = styles({
  row: { marginBottom: space.block, background: ground.card },
  picture: { width: "100%", height: scale(610) },
  words: { padding: `${space.block}px ${space.edge}px ${scale(40)}px`, gap: space.tight },
  promotion: { fontSize: f40, color: ink.red },
  foot: { marginTop: space.tight, ...inRow, gap: space.near },
  size: { color: ink.onColour, background: ground.orange },
  prices: {
    flex: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    gap: `0 ${space.near}px`,
  },
  button: {
    padding: "7px 16px",
    borderRadius: 18,
    fontSize: f46,
    fontWeight: "bold",
    color: ink.onColour,
    background: ground.red,
  },
  off: { color: ink.second, background: stroke.divider },
});
