/*
 * Draws the button with the dots in the title bar, the small panel it opens, and the share popup.
 * The two refs drive the panel and the popup from the press handlers, so nothing here is kept in
 * state. Sharing shows the popup over the panel, while the chat entry first makes sure that
 * somebody is logged in.
 */
import { ChatService } from "@app/services/ChatService";
import { GROUP_SHARE_TYPE } from "@app/services/goods/groupLinks";
import type { ShareObject } from "@app/services/ShareService";
import { dotsIcon } from "@assets/carLiveGroupPurchase";
import { icons } from "@assets/icons";
import { BarButton } from "@components/bars/BarButton";
import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { f46, ground, HelperUtils, type Id, ink, openScene, phoneBars, scale } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useRef } from "react";

const CHAT_CLICK = 188;

interface GroupBuyDetailMenuProps {
  /**
   * Called on each render, as the popup takes the finished object and not the function.
   */
  shareObj: () => ShareObject;
  /**
   * Called at the press on 客服, and only after the login check, so a guest's press never gets this
   * far.
   */
  serviceObj: () => { goodsSkuId: Id; mid: Id; price: number };
}

/** The title bar's menu. It stays open behind the share panel. */
export function GroupBuyDetailMenu({ shareObj, serviceObj }: GroupBuyDetailMenuProps) {
  const menu = useRef<ModalBox>(null);
  const popup = useRef<SharePopupHandle>(null);

  const chat = () => {
    if (!HelperUtils.isLogin()) {
      // The panel closes before the login scene opens, so it isn't still open when the user comes
      // back.
      menu.current?.close();
      openScene("UserLogin");
      return;
    }
    const { goodsSkuId, mid, price } = serviceObj();
    ChatService.openChatWithGoodId(goodsSkuId, mid, "", price);
    HelperUtils.uploadAction(CHAT_CLICK);
  };
  const entries = [
    { text: "分享", icon: icons.share, onPress: () => popup.current?.show() },
    { text: "客服", icon: icons.chat, onPress: chat },
  ];

  return (
    <>
      <BarButton icon={dotsIcon} label="更多" onPress={() => menu.current?.open()} />
      <ModalBox ref={menu} place="top" backdrop="rgba(0,0,0,.2)" animated={false} style={look.panel}>
        <Box style={look.arrow} />
        {entries.map(({ text, icon, onPress }, place) => (
          <Touch key={text} style={[look.entry, place > 0 && look.lined]} onPress={onPress}>
            <Icon source={icon} size={18} color={ink.onColour} />
            <Text style={look.text}>{text}</Text>
          </Touch>
        ))}
      </ModalBox>
      <SharePopup
        ref={popup}
        type={GROUP_SHARE_TYPE}
        shareObj={shareObj()}
        onlyWechatAndWechatTimeline
        shareHint=" "
      />
    </>
  );
}

/**
 * The pixel floors keep the panel usable on narrow screens: if scale(300) came to 80, the panel
 * would still be 92 wide. The auto left margin pushes it to the right. Its overflow must stay
 * visible, since the arrow sits 5px above the top edge.
 */
const look = styles({
  panel: {
    width: Math.max(scale(300), 92),
    margin: `calc(${scale(130) + 6}px + ${phoneBars.top}) 6px 0 auto`,
    overflow: "visible",
    borderRadius: 8,
    background: ground.dark,
  },
  arrow: {
    position: "absolute",
    top: -5,
    right: 10,
    width: 12,
    height: 6,
    background: ground.dark,
    clipPath: "polygon(50% 0, 100% 100%, 0 100%)",
  },
  entry: { height: Math.max(scale(140), 44), ...inRow, justifyContent: "center", gap: 8 },
  lined: { borderTop: "1px solid #ffffff26" },
  text: { fontSize: f46, color: ink.onColour },
});
