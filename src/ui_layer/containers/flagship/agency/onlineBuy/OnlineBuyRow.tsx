/*
 * Draws one car as a row with its way to buy, its name and its price, and opens the matching page
 * on a press. The item's salesModel picks the way, and the way decides the tag, the label before
 * the price and the page.
 */
import { SalesModel, wayToBuy } from "@components/newCar/salesModels";
import { PriceText } from "@components/prices/PriceText";
import { amountOf, givenText, type Id } from "@globals";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { AgencyOnlineBuyItem } from "../records";
import { rowLook } from "../rowLook";

/** What a dealer's pages call the ways to buy that he offers. */
const WORDS: Partial<Record<SalesModel, { tag: string; price?: string }>> = {
  [SalesModel.fixed]: { tag: "【一口价】" },
  [SalesModel.flash]: { tag: "【秒杀】" },
  [SalesModel.group]: { tag: "【团购】", price: "团购价:" },
};

/** A car that the dealer sells online. Auctions are left out. */
export function OnlineBuyRow({
  item,
  merchantId,
}: {
  item: AgencyOnlineBuyItem;
  merchantId: Id | undefined;
}) {
  const way = wayToBuy(item.salesModel);
  if (way?.code === SalesModel.auction) return null;
  // Undefined both for an unknown way and for one without an entry in WORDS. Such a row has no
  // tag, takes the label "售价:" and does nothing when pressed.
  const words = way && WORDS[way.code];
  // In yuan, while PriceText is given ten thousands: 128,000 becomes 12.8.
  const price = amountOf(item.officialPrice);

  function rowAction() {
    // The item goes along as the one SKU if it has an activityApplyId; otherwise the list is
    // empty.
    const goods = { id: item.goodsId, skues: item.activityApplyId ? [item] : [] };
    if (words) way.page({ goods }, { merchantId })?.open();
  }

  return (
    <Touch style={rowLook.row} feedback="underlay" onPress={rowAction}>
      {words && <Text style={rowLook.tag}>{words.tag}</Text>}
      <Text lines={2} style={[rowLook.name, rowLook.wide]}>
        {givenText(item.name)}
      </Text>
      {price !== undefined && (
        <Text style={rowLook.note}>
          {`${words?.price ?? "售价:"}\u00a0\u00a0`}
          <PriceText inline wan={price / 10_000} containerStyle={rowLook.price} />
        </Text>
      )}
    </Touch>
  );
}
