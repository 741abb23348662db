/*
 * Draws the foot bar of a product and decides what its main button does. Clicks are reported from
 * here, while the inquiry itself is left to the caller's `onInquire`.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { ChatService } from "@app/services/ChatService";
import { icons } from "@assets/icons";
import { freeInquiryButton } from "@components/buyOptions/inquiry";
import { DetailFootBar, FootIcon } from "@components/detail/DetailFootBar";
import { PageFavorite } from "@components/detail/PageFavorite";
import { givenList, HelperUtils } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { orDashes } from "../looks";
import { type FloorProduct, favoriteOf } from "./floorProduct";

const CLICKS = { chat: 35, favorite: 36, free: 37, paid: 38 };

/** Chat and favourite, and the button that begins an inquiry. */
export function InquiryFootBar({ car, onInquire }: { car: FloorProduct; onInquire: () => void }) {
  const free = freeInquiryButton(car.myFreeInquiryChance);

  const chat = () => {
    HelperUtils.uploadAction(CLICKS.chat);
    ChatService.openChatWithGoodId(car.productId, car.merchant.merchantId, "c2b", car.ecPrice);
  };
  const onPress = () => {
    // Lacking specifications stops only a free inquiry, before the click is reported or sign-in is
    // asked for.
    if (free && givenList(car.specifications).length === 0) return showToast("很抱歉，暂无库存");
    HelperUtils.uploadAction(free ? CLICKS.free : CLICKS.paid);
    // The click has been reported by now, so it counts even if `demandSignIn` keeps the inquiry
    // from starting.
    if (demandSignIn()) onInquire();
  };

  // What `free` holds replaces the price text; `onPress` stands last, so it can't be replaced.
  return (
    <DetailFootBar main={{ text: `获取底价 ¥ ${orDashes(car.firstInquiryPrice)}`, ...free, onPress }}>
      <FootIcon icon={icons.chat} caption="客服" onPress={chat} />
      <PageFavorite item={favoriteOf(car)} onPress={() => HelperUtils.uploadAction(CLICKS.favorite)} />
    </DetailFootBar>
  );
}
