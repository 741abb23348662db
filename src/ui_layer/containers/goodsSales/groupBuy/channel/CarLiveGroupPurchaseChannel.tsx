/*
 * Frames the group buy list with a title, a share button and the share popup. The list component
 * does the loading; this page reads the same store slice to find the offer to share, so the button
 * appears once the list holds a usable offer.
 */
import { GROUP_SHARE_TYPE, groupShareOf, offerAddress } from "@app/services/goods/groupLinks";
import type { ShareObject } from "@app/services/ShareService";
import { icons } from "@assets/icons";
import { BarButton } from "@components/bars/BarButton";
import { TitledPage } from "@components/bars/TitledPage";
import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { type BoundTo, bindStore } from "@store/bindStore";
import { useRef } from "react";
import { GroupBuyChannelList } from "./GroupBuyChannelList";
import { idsOf, type ListedOffer, listedOffers } from "./OfferRow";

/**
 * No actions are bound, as this page just reads the slice.
 */
const bind = bindStore(["carLiveGroupPurchaseChannel"], {});

/**
 * The SKU's merchant id is written after the spread so that it replaces the offer's, which `idsOf`
 * supplies.
 */
const getShareObj = ({ offer, sku }: ListedOffer): ShareObject =>
  groupShareOf(offerAddress({ ...idsOf({ offer, sku }), merchantId: sku.merchantId }), {
    name: sku.goodsName,
    price: sku.activityPrice,
    picture: sku.goodsImg,
    promotion: offer.promotion,
  });

/** The group buys of car goods. The first of them can be shared from here. */
function CarLiveGroupPurchaseChannel({ carLiveGroupPurchaseChannel }: BoundTo<typeof bind>) {
  const popup = useRef<SharePopupHandle>(null);
  // Undefined while no listed offer has a SKU; the button is then left out and the popup gets no
  // share object.
  const [first] = listedOffers(carLiveGroupPurchaseChannel.listData.list);
  return (
    <TitledPage
      title="vu拼团"
      rightButton={
        first && <BarButton icon={icons.share} label="分享" onPress={() => popup.current?.show()} />
      }
    >
      <GroupBuyChannelList />
      <SharePopup
        ref={popup}
        type={GROUP_SHARE_TYPE}
        shareObj={first && getShareObj(first)}
        onlyWechatAndWechatTimeline
        shareHint=" "
      />
    </TitledPage>
  );
}

export default bind<object>(CarLiveGroupPurchaseChannel);
