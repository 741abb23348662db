import type { ShareObject } from "@app/services/ShareService";
import { useFromProps } from "@components/forms/useFromProps";
import { f50, fc2, HelperUtils, LogInfo, sc11, scale } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import { CouponTip } from "./CouponTip";
import { SharePanel, WechatPanel } from "./SharePanel";
import { ShareWatch } from "./ShareWatch";
import { cardFor, clickCode, type ShareTarget } from "./shareTargets";

export interface SharePopupProps {
  shareObj?: ShareObject | undefined;
  /** Open from the start. */
  showShare?: boolean;
  /** The kind of share, which decides what each target gets and whether presses are counted. */
  type?: string | undefined;
  onlyWechatAndWechatTimeline?: boolean;
  /** The line above the WeChat targets; a blank shows none. */
  shareHint?: string | undefined;
  needShareCoupon?: boolean;
  /** How a started share ended. */
  onShared?: ((done: true, success: boolean, target: string) => void) | undefined;
  /** Called whenever the popup hides. */
  hideFun?: (() => void) | undefined;
  ref?: Ref<SharePopupHandle>;
}

export interface SharePopupHandle {
  /**
   * Opens the popup so far above the bottom, with the coupon tip or not, for another card. Strict:
   * only the target app's own word counts as shared, neither silence nor leaving the screen.
   */
  show: (
    bottom?: number,
    couponTip?: boolean,
    unused?: unknown,
    shareObj?: ShareObject,
    strict?: boolean,
  ) => void;
  hide: () => void;
}

/** The panel of targets behind a screen's share button. */
export function SharePopup(props: SharePopupProps) {
  const { type, onlyWechatAndWechatTimeline, shareHint, needShareCoupon, hideFun, ref } = props;
  const latest = useRef(props);
  latest.current = props;
  const box = useRef<ModalBox>(null);
  const shownCard = useRef<ShareObject>(undefined);
  const [card, setCard] = useFromProps(props, ({ shareObj }) => shareObj ?? shownCard.current);
  const [opened, setOpened] = useState({ bottom: 0, couponTip: false, strict: false });
  const [watch] = useState(
    () => new ShareWatch((success, target) => latest.current.onShared?.(true, success, target)),
  );

  useEffect(() => {
    if (latest.current.showShare) box.current?.open();
    return watch.giveUp;
  }, [watch]);

  const hide = () => box.current?.close();
  const show: SharePopupHandle["show"] = (bottom = 0, couponTip = false, _, shareObj, strict = false) => {
    LogInfo("show====SharePopup", bottom, couponTip, shareObj);
    if (shareObj) {
      shownCard.current = shareObj;
      setCard(shareObj);
    }
    setOpened({ bottom, couponTip, strict });
    box.current?.open();
  };
  useImperativeHandle(ref, () => ({ show, hide }));

  const _onPressShare = (target: ShareTarget) => {
    watch.target = target.name;
    hide();
    if (!card) {
      HelperUtils.alert("分享失败");
      LogInfo("SharePopup", "no share object");
      return;
    }
    watch.startShareListener(opened.strict);
    const code = clickCode(target, type);
    if (code) HelperUtils.uploadAction(code);
    target.share(cardFor(target, type, card));
  };

  const bottom = onlyWechatAndWechatTimeline ? 0 : opened.bottom;
  return (
    <ModalBox
      ref={box}
      place="bottom"
      style={[look.panel, bottom > 0 && { marginBottom: bottom }]}
      onClosing={hideFun}
    >
      {onlyWechatAndWechatTimeline ? (
        <WechatPanel hint={shareHint || "快邀请好友砍价吧"} onTarget={_onPressShare} />
      ) : (
        <>
          {opened.couponTip && needShareCoupon && <CouponTip />}
          <SharePanel onTarget={_onPressShare} />
        </>
      )}
      <Touch style={look.cancel} onPress={hide}>
        <Text style={look.cancelText}>取消</Text>
      </Touch>
    </ModalBox>
  );
}

const look = styles({
  panel: { width: "100%", backgroundColor: "#fff" },
  cancel: { height: scale(160), ...centred, borderTop: `1px solid ${sc11}` },
  cancelText: { fontSize: f50, color: fc2 },
});
