/*
 * Leads the user from a tapped offer to a running help task. start checks the offer, fetches its
 * goods if the caller has none and opens the variants; serviceCallback takes the choice to the
 * information sheet, and infoCallBack sends the launch after a second check. A success ends in the
 * invitation, and so does either check when it finds that the user already has a task. The fields
 * source and launch carry the data from one sheet to the next, so each is set before its sheet
 * opens. Until then answers pass through unlessReplaced, where a newer request displaces the older
 * one.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { AttributePop, type AttributePopProps } from "@components/actHelp/AttributePop";
import type { HelpConfirmInfo } from "@components/actHelp/confirmInfo";
import { type HelpGoods, type HelpSkuChoice, helpGoodsIn } from "@components/actHelp/helpGoods";
import type { InfoConfirmPop } from "@components/actHelp/InfoConfirmPop";
import { type Launch, launchRequestOf } from "@components/actHelp/launchRequest";
import { SpinnerOverlay } from "@components/states/SpinnerOverlay";
import { HelperUtils, type Id, isRecord, LogErr, LogInfo } from "@globals";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import { Screen } from "@platform/Screen";
import { Sending } from "@platform/Sending";
import type { HelpShareInfo } from "@store/slices/actHelpDetail";
import { createRef } from "react";
import { tellTasksChanged } from "../common";
import { getOffer, getShareInfo, HAS_TASK, launchHelp, validateHelp } from "../requests";
import { taskShare } from "../shares";
import { countEvent } from "../statistics";
import { HelpInviteModal } from "./HelpInviteModal";
import { InfoSheet } from "./InfoSheet";
import type { LaunchStep, Manner } from "./manners";

/** The offer that is tapped. A list knows only its ids; its page has the goods, and a SKU on show. */
interface LaunchSource {
  applyId: Id;
  merchantId: Id | undefined;
  /**
   * Given by a caller that already holds the goods; start then goes without the request for the
   * offer.
   */
  goods?: HelpGoods;
  skuId?: Id;
}
type WithGoods = LaunchSource & { goods: HelpGoods };

interface HelpLaunchProps extends Pick<AttributePopProps, "getCount" | "skuDataCallback"> {
  /**
   * Holds what differs between the places of use: the events to count, the choice of the merchant
   * id and the way a failure is told.
   */
  manner: Manner;
  /** Gets what was chosen for a plain purchase. */
  onBuy?: (choice: HelpSkuChoice, goods: HelpGoods) => Promise<void>;
}

interface State {
  displayData?: HelpShareInfo;
}

export const LOG = "TEST##ActHelpMainScroll";

/** The road to a help task: check, variant, information, second check, launch, invitation. */
export class HelpLaunch extends Screen<HelpLaunchProps, State> {
  override state: State = {};
  private readonly skuSheet = createRef<AttributePop>();
  private readonly infoSheet = createRef<InfoConfirmPop>();
  private readonly invitation = createRef<HelpInviteModal>();
  /** What each sheet was opened for. */
  private source: WithGoods | undefined;
  private launch: Launch | undefined;
  /**
   * Runs the purchase or the launch, and its busy flag shows the spinner.
   */
  private readonly sending = new Sending(this);

  /**
   * The order of the guards matters: a tap refused by checkQuick is not counted, while one that
   * then meets the demand to sign in is.
   */
  async start(source: LaunchSource): Promise<void> {
    const { onTap } = this.props.manner;
    if (!HelperUtils.checkQuick()) return;
    if (onTap) countEvent(onTap);
    if (!demandSignIn()) return;
    const { applyId, skuId } = source;
    // Empty when a later request or dropAnswers has taken its place; the road then ends without a
    // message.
    const check = await this.unlessReplaced(validateHelp(applyId, skuId));
    if (!check || !this.mayLaunch(applyId, check)) return;
    const goods = source.goods ?? (await this.fetchGoods(source));
    if (goods) this.choose({ ...source, goods }, false);
  }

  /** Opens the variants without any check. */
  choose(source: WithGoods, isBuyNow: boolean): void {
    // Drops what is still awaited, so that no earlier answer opens something over the sheet.
    this.dropAnswers();
    this.source = source;
    this.skuSheet.current?.open({ goodsData: source.goods, isBuyNow, skuId: source.skuId });
    if (!isBuyNow) countEvent("skuSheet");
  }

  /** Invites friends to the user's task for this offer. */
  async fetchShareInfo(applyId: Id): Promise<void> {
    const answer = await this.unlessReplaced(getShareInfo(applyId));
    if (!answer) return;
    // A success whose data is no record counts as a failure, as the invitation would have nothing
    // to show.
    if (isSuccess(answer) && isRecord(answer.data)) {
      this.setState({ displayData: answer.data });
      countEvent("invitation");
      this.invitation.current?.open();
    } else {
      this.fail("share", answer);
      tellTasksChanged();
    }
  }

  /** The user has turned to something else: what he has tapped before opens nothing any more. */
  dropAnswers = (): void => void this.unlessReplaced(Promise.resolve());

  private fail(step: LaunchStep, answer: ApiEnvelope): void {
    LogErr(LOG, step, answer.code);
    // A success without its data must not be told in its own words.
    this.props.manner.tell(step, isSuccess(answer) ? { code: answer.code } : answer);
  }

  /**
   * Does more than answer: on false the case has been dealt with, either by the invitation to the
   * existing task or by a message, so callers simply return.
   */
  private mayLaunch(applyId: Id, check: ApiEnvelope): boolean {
    if (check.code === HAS_TASK) this.fetchShareInfo(applyId);
    else if (!isSuccess(check)) this.fail("check", check);
    return isSuccess(check);
  }

  /**
   * Null has two meanings that callers need not tell apart: the request was replaced, which stays
   * silent, or no goods could be read, which has already been told.
   */
  private async fetchGoods({ applyId, merchantId }: LaunchSource): Promise<HelpGoods | null> {
    const answer = await this.unlessReplaced(getOffer(applyId, merchantId));
    if (!answer) return null;
    const goods = isSuccess(answer) ? helpGoodsIn(answer.data) : null;
    if (!goods) this.fail("check", answer);
    return goods;
  }

  private serviceCallback = (choice: HelpSkuChoice): void => {
    if (!this.source) return;
    const { applyId, goods, merchantId } = this.source;
    const { manner } = this.props;
    // A plain purchase leaves the road here: it needs no information sheet, and this.launch stays
    // as it was.
    if (choice.isBuyNow) {
      this.sending.run(() => this.props.onBuy?.(choice, goods));
      return;
    }
    // The merchant may depend on the chosen variant, so the manner decides between the source's id
    // and the SKU data.
    this.launch = { applyId, goods, choice, merchantId: manner.merchantOf(merchantId, choice.skuData) };
    countEvent("infoSheet");
    this.infoSheet.current?.open(choice);
  };

  private infoCallBack = (info: HelpConfirmInfo) => {
    // Held in a constant, so the request keeps its own launch even if another choice replaces the
    // field meanwhile.
    const { launch } = this;
    if (launch) this.sending.run(() => this.send(launch, info));
  };

  private async send(launch: Launch, info: HelpConfirmInfo): Promise<void> {
    const { onConfirmed } = this.props.manner;
    if (onConfirmed) countEvent(onConfirmed);
    const request = launchRequestOf(launch, info);
    const { applyId, goodsSkuId } = request;
    LogInfo(LOG, "launch", { applyId, goodsSkuId });
    // The first check may have run without a SKU, since a list knows none; this one names the
    // variant that was chosen.
    if (!this.mayLaunch(applyId, await this.answer(validateHelp(applyId, goodsSkuId)))) return;
    // The list must hear of the task even when this screen has been left.
    const answer = await this.answer(launchHelp(request).finally(tellTasksChanged));
    if (isSuccess(answer)) this.fetchShareInfo(applyId);
    else this.fail("launch", answer);
  }

  override render() {
    const { getCount, skuDataCallback } = this.props;
    const { displayData } = this.state;
    return (
      <>
        <AttributePop
          ref={this.skuSheet}
          getCount={getCount}
          skuDataCallback={skuDataCallback}
          serviceCallback={this.serviceCallback}
        />
        <InfoSheet sheetRef={this.infoSheet} infoCallBack={this.infoCallBack} />
        <HelpInviteModal
          ref={this.invitation}
          displayData={displayData}
          shareObject={taskShare(displayData?.taskId)}
          onClick={countEvent}
          onClosed={tellTasksChanged}
        />
        <SpinnerOverlay visible={this.sending.busy} />
      </>
    );
  }
}
