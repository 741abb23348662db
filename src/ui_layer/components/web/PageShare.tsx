import { demandSignIn } from "@app/services/account/demandSignIn";
import type { ShareObject } from "@app/services/ShareService";
import { ConfirmModal } from "@components/dialogs/ConfirmModal";
import { SharePopup, type SharePopupHandle, type SharePopupProps } from "@components/share/SharePopup";
import { HelperUtils, isAndroid, LogErr, LogInfo, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone, isLost } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { toastRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import { ActivityRulePop } from "./ActivityRulePop";

export interface PageShareProps extends Omit<SharePopupProps, "ref" | "shareObj"> {
  /** What is shared where nothing else is asked for. */
  card: ShareObject | undefined;
  /** Goes with cards without a picture of their own. */
  picture: string;
  /** Hands out the coupon that a share earns, and shows the rules. */
  givesCoupon?: boolean;
  /** The page may show something else now. */
  onCouponTaken?: () => void;
}

const SIGN_IN_DELAY_MS = 100;

/** The share popup of a web page, and the coupon that may wait behind it. */
export class PageShare extends Screen<PageShareProps> {
  private readonly popup = createRef<SharePopupHandle>();
  private readonly rules = createRef<ActivityRulePop>();
  private readonly result = createRef<ConfirmModal>();
  private hasCoupon = false;

  override componentDidMount() {
    this.listen("handleShare", () => this.later(SIGN_IN_DELAY_MS, this.explain));
    if (!this.props.givesCoupon) return;
    this.listen("shareStatus", ({ code }) => this.shared(code === "1"));
    for (const change of ["HAS_LOGIN_NOTIFY", "HAS_LOGOUT_NOTIFY"] as const) this.listen(change, this.hide);
  }

  /** Opens the popup, for another card than the page's own where one is given. */
  show = async (card = this.props.card, bottom = 0): Promise<void> => {
    const open = (couponTip: boolean) =>
      this.popup.current?.show(isAndroid ? 0 : bottom, couponTip, undefined, {
        ...card,
        thumbImage: card?.thumbImage || this.props.picture,
      });
    if (!this.props.needShareCoupon) return open(false);
    if (!HelperUtils.isLogin()) return open(true);
    this.result.current?.close();
    const answer = await this.latest("coupon", HttpClient.get(ApiEndpoints.SHARED_COUPON));
    LogInfo("SHARED_COUPON", answer);
    this.hasCoupon = isDone(answer) && Boolean(answer.data);
    open(this.hasCoupon);
  };

  private hide = () => this.popup.current?.hide();

  /** The button of the coupon tip, which may belong to a popup of another screen. */
  private explain = () => {
    if (this.context?.isShown() === false) return;
    if (demandSignIn()) this.rules.current?.show();
  };

  private shared(done: boolean) {
    this.hide();
    if (done && this.hasCoupon && this.props.needShareCoupon) this.takeShareCoupon();
  }

  private async takeShareCoupon() {
    this.hasCoupon = false;
    const answer = await this.latest("take", HttpClient.getOnce(ApiEndpoints.TAKE_SHARED_COUPON));
    if (isDone(answer) && answer.data) {
      this.result.current?.open((answer.msg || "分享好友成功\nvu已送你一张100元优惠券").trim());
    } else {
      LogErr("TAKE_SHARED_COUPON", answer);
      const none = "很抱歉，优惠券已被领完，下次再来吧！";
      if (isDone(answer)) showToast(none);
      else toastRefusal(answer, isLost(answer) ? undefined : none);
    }
    this.props.onCouponTaken?.();
  }

  override render() {
    const { card: _own, picture: _default, givesCoupon, onCouponTaken: _taken, ...popup } = this.props;
    return (
      <>
        <SharePopup ref={this.popup} {...popup} />
        {givesCoupon && popup.needShareCoupon && (
          <>
            <ActivityRulePop ref={this.rules} activityType={1} />
            <ConfirmModal
              ref={this.result}
              leftButtonText="查看优惠券"
              rightButtonText="立即使用"
              dismiss={() => openScene("CouponManager")}
              confirm={() => openScene("NSelfMainTainPage", {})}
            />
          </>
        )}
      </>
    );
  }
}
