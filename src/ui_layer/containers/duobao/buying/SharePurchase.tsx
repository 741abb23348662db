/*
 * Leads a buyer from choosing a number of shares through a bill to the purchase, with step in the
 * state as the record of where he is. The panel checks the number and fetches the balance, which
 * together become the bill; the sheet shows the bill and pays it after one more confirmation.
 * Requests take time, so the handlers look at step again when an answer arrives and drop it if the
 * user has moved on. The parent opens the flow through open() and hears of the outcome through
 * onBought and onRefresh.
 */
import { Accent } from "@components/basics/Accent";
import { MainButton } from "@components/buttons/MainButton";
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { InfoRow } from "@components/rows/InfoRow";
import { type Id, openScene, prepareScenes, settings, space } from "@globals";
import { type Failed, isDone, isLost, messageOf, type Refused } from "@network/envelope";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import type { LotteryStage } from "../lottery";
import { buyShares, getBalance } from "../lotteryApi";
import { BACKDROP, lotteryText } from "../parts";
import { CountPicker } from "./CountPicker";
import { costOf, maximumOf, objectionTo } from "./shareCount";

interface SharePurchaseProps {
  activityId: Id;
  stage: LotteryStage;
  startsOpen: boolean;
  onBought: () => void;
  onRefresh: () => void;
}

interface State {
  /**
   * Paying lasts from the last confirmation until the answer is dealt with; it blocks a second
   * order.
   */
  step: "closed" | "counting" | "confirming" | "paying";
  count: number;
  /** What the user is asked to confirm. */
  bill: { count: number; balance: number };
}

const FIRST_COUNT = 5;
const tell = (message: string, onPress?: () => void, title = "") =>
  showAlert({ title, message, buttons: [{ text: "确认", onPress }] });

/** Buying shares of a stage: a panel for their number, then a sheet to pay with coins. */
export class SharePurchase extends Screen<SharePurchaseProps, State> {
  /**
   * Has to stand before state, whose initial value reads it. With 3 shares left it is 3 rather
   * than 5. It is also what the count returns to when the user enters 0.
   */
  private countAtLoad = Math.min(FIRST_COUNT, maximumOf(this.props.stage));
  override state: State = { step: "closed", count: this.countAtLoad, bill: { count: 0, balance: 0 } };
  private readonly panel = createRef<BottomSheet>();
  private readonly sheet = createRef<BottomSheet>();

  override componentDidMount() {
    // The refs are set by the time a component has mounted, so the panel can be opened here.
    if (this.props.startsOpen) this.open();
    this.listen("userChanged", ({ formerLeft }) => formerLeft && this.close());
    this.until(prepareScenes("DuobaoPayResult"));
  }

  override componentDidUpdate({ stage }: SharePurchaseProps) {
    if (stage === this.props.stage) return;
    // Keeps the user's number through a refresh but lowers it to what is left: 10 becomes 3 when 3
    // remain. A bill already shown is not touched.
    this.countAtLoad = Math.min(this.state.count, maximumOf(this.props.stage));
    this.setCount(this.countAtLoad);
  }

  open = (): void => {
    // A running payment keeps its step, as pay() relies on it once the answer is there.
    if (this.state.step !== "paying") this.setState({ step: "counting" });
    this.panel.current?.open();
  };

  private close = () => {
    // Comes before the sheets close, so that sheetClosed no longer finds "confirming" and does not
    // bring the panel back.
    this.setState({ step: "closed" });
    this.panel.current?.close();
    this.sheet.current?.close();
  };

  /**
   * When the panel gives way to the bill the step is "confirming" already, so just a panel
   * dismissed while counting ends the flow.
   */
  private panelClosed = () => this.state.step === "counting" && this.setState({ step: "closed" });
  /**
   * Dismissing the bill leads back to the number, unless the payment has begun.
   */
  private sheetClosed = () => this.state.step === "confirming" && this.open();

  private setCount = (count: number) => this.setState({ count });

  private checkYJCoinAndConfirm = async () => {
    const { stage } = this.props;
    const { count } = this.state;
    const objection = objectionTo(count, stage);
    // Confirming the message corrects the number: 600 with 400 left becomes 400, and 0 becomes the
    // count at load. No balance is fetched for a number that is refused.
    if (objection) return tell(objection, () => this.setCount(count ? maximumOf(stage) : this.countAtLoad));
    const answer = await this.unlessReplaced(getBalance());
    // The panel may have been closed while the balance was on its way, and then no bill should
    // appear.
    if (!answer || this.state.step !== "counting") return undefined;
    if (!isDone(answer)) return this.offerRetry(answer);
    // The bill fixes the number at this moment, as state.count may still change with the stage. A
    // balance that is no number counts as 0.
    this.setState({ step: "confirming", bill: { count, balance: Number(answer.data) || 0 } });
    this.panel.current?.close();
    this.sheet.current?.open();
  };

  private offerRetry(answer: Refused | Failed): void {
    const hasFailed = isLost(answer);
    const message = messageOf(answer, hasFailed ? "网络异常，获取vu币信息失败" : "获取vu币信息失败");
    // A retry runs the whole check again, with the number and the stage as they are by then.
    const buttons = [{ text: "确认" }, { text: "重试", onPress: this.checkYJCoinAndConfirm }];
    if (message) showAlert({ title: hasFailed ? "网络异常" : "错误", message, buttons });
  }

  private get isPaying(): boolean {
    return this.state.step === "paying";
  }

  private get isCovered(): boolean {
    const { count, balance } = this.state.bill;
    // An exact match is enough: 10 coins pay for 10 shares at 1 coin.
    return balance >= costOf(this.props.stage, count);
  }

  private immediatelyJoin = () => {
    if (this.isCovered) {
      showAlert({ message: "确认支付？", buttons: [{ text: "取消" }, { text: "确认", onPress: this.pay }] });
      return;
    }
    this.close();
    tell(`抱歉，您的vu币余额不足，请到电脑版${settings.company.site}充值`, undefined, "支付失败");
  };

  private pay = async () => {
    const { step, bill } = this.state;
    // Lets one confirmation through; once the step is "paying" or "closed", a further tap does
    // nothing.
    if (step !== "confirming") return;
    this.setState({ step: "paying" });
    // Taken before the wait, so that stage still holds the count from before the purchase when the
    // result is worked out.
    const { activityId, stage, onBought, onRefresh } = this.props;
    const answer = await this.answerHere(buyShares(activityId, stage, bill.count));
    // Another user is there.
    if (this.state.step === "closed") return;
    const isPaySuccess = isDone(answer);
    // He had to sign in: the bill is still there.
    if (!isPaySuccess && !messageOf(answer)) return this.setState({ step: "confirming" });
    // onBought is for a success alone, while the refresh below follows a failure too.
    if (isPaySuccess) onBought();
    onRefresh();
    this.close();
    // The stage shows what he has.
    if (answer.notice) return tell(answer.notice);
    if (isPaySuccess) tell("购买成功");
    // On success answer.data is the new total, so the count from before is subtracted: 22 less 12
    // gives a buyCount of 10.
    openScene("DuobaoPayResult", {
      isPaySuccess,
      doRefresh: onRefresh,
      activityId: stage.id,
      stageId: stage.stageId,
      carData: stage,
      ...(isPaySuccess && { buyCount: answer.data - (Number(stage.myJoinCount) || 0) }),
    });
  };

  private recharge = () => {
    // Closes the bill first, so that the user does not come back to a balance from before the
    // recharge.
    this.close();
    openScene("MyRecharge", { paySuccessFun: this.props.onRefresh });
  };

  private getJoinView() {
    const { stage } = this.props;
    const title = (
      <Text style={[lotteryText.name, look.title]}>
        参与人次<Accent>({stage.cardinalNumber}vu币/人次)</Accent>
      </Text>
    );
    // Busy here as well, because open() can show the panel during a payment.
    const foot = (
      <MainButton pinned text="立即参与" busy={this.isPaying} onPress={this.checkYJCoinAndConfirm} />
    );
    return (
      <BottomSheet ref={this.panel} backdrop={BACKDROP} title={title} foot={foot} onClosed={this.panelClosed}>
        <CountPicker stage={stage} count={this.state.count} onCount={this.setCount} />
      </BottomSheet>
    );
  }

  private getBuyConfirm() {
    const { bill } = this.state;
    // The foot depends on the balance: payment when it covers the bill, otherwise the way to the
    // recharge.
    const foot = this.isCovered ? (
      <MainButton pinned text="确认支付" busy={this.isPaying} onPress={this.immediatelyJoin} />
    ) : (
      <MainButton pinned text="充值vu币" onPress={this.recharge} />
    );
    return (
      <BottomSheet ref={this.sheet} backdrop={BACKDROP} title="结算" foot={foot} onClosed={this.sheetClosed}>
        <InfoRow title="vu币余额">
          {this.isCovered ? <Coins figure={bill.balance} /> : <Coins figure="余额不足" unit="" />}
        </InfoRow>
        <InfoRow title="需支付">
          <Coins figure={costOf(this.props.stage, bill.count)} />
        </InfoRow>
      </BottomSheet>
    );
  }

  override render() {
    return (
      <>
        {this.getJoinView()}
        {this.getBuyConfirm()}
      </>
    );
  }
}

const Coins = ({ figure, unit = "vu币" }: { figure: number | string; unit?: string }) => (
  <Text style={lotteryText.plain}>
    <Accent>{figure}</Accent>
    {unit}
  </Text>
);

const look = styles({ title: { paddingLeft: space.edge } });
