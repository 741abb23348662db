/*
 * Tells the user that joining the group has worked, and offers the way to the list of group buys
 * or an invitation to friends.
 */
import type { ShareObject } from "@app/services/ShareService";
import { cardOf } from "@app/services/web/shareCards";
import { cashierPictures } from "@assets/cashier";
import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { ResultPage } from "@components/states/ResultPage";
import { HelperUtils, openScene } from "@globals";
import { useRef } from "react";
import { GROUP_SHARING, INVITE_CLICK } from "../bargaining";

/** In spite of its name: the deposit is paid. `data` is the card that invites friends. */
export default function GroupBuyPayFail({ data }: { data?: ShareObject }) {
  // The panel gets its card as a prop here, so `show` needs no arguments, unlike in the list,
  // where each row hands over its own. Without a usable `data` the card is an empty object, and
  // the page still draws.
  const sharePanel = useRef<SharePopupHandle>(null);
  const invite = () => {
    HelperUtils.uploadAction(INVITE_CLICK);
    sharePanel.current?.show();
  };
  return (
    <>
      <ResultPage
        title="vu收银台"
        picture={cashierPictures.paid}
        lines={["恭喜您参团成功！"]}
        otherButton={{ text: "查看团购单", onPress: () => openScene("MyGroupPurchaseList") }}
        mainButton={{ text: "邀请好友砍价", onPress: invite }}
        notice="注意: davo不会以订单异常、系统升级为由,要求您点击任何链接进行退款操作。"
      />
      <SharePopup ref={sharePanel} {...GROUP_SHARING} shareObj={cardOf(data) ?? {}} />
    </>
  );
}
