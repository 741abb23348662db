/*
 * Collects a prize winner's name and phone in a bottom sheet and sends them as a claim for one
 * order. The parent calls open with the order's id; confirm checks the fields and asks the user to
 * look them over, and after a yes receive sends the claim. The place chosen by the parent decides
 * the button, the messages and which answers count as stored. onClaimed is called after a stored
 * claim alone.
 */
import { MainButton } from "@components/buttons/MainButton";
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { type Check, isMobile, notBlank } from "@components/forms/checks";
import { Form } from "@components/forms/Form";
import { FormRows, type TextRow } from "@components/forms/FormRows";
import { MOBILE } from "@components/forms/spellings";
import { HelperUtils, type Id, ink, space } from "@globals";
import { type ApiEnvelope, isDone, isSuccess, wordless } from "@network/envelope";
import { alertRefusal } from "@network/refusals";
import { Screen } from "@platform/Screen";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { claimPrize, type Receiver } from "./lotteryApi";
import { BACKDROP, lotteryText } from "./parts";

interface Manner {
  button: string;
  /**
   * The two places judge an answer by different tests, isDone and isSuccess, so the same answer
   * needn't count as stored in both.
   */
  isStored: (answer: ApiEnvelope) => boolean;
  stored: string;
  failed: string;
}

const CHECKS: Check<Receiver>[] = [
  { field: "receiverName", test: notBlank, message: "填写的内容不能空" },
  { field: "receiverPhone", test: notBlank, message: "填写的内容不能空" },
  { field: "receiverPhone", test: isMobile, message: "请输入正确的手机号码" },
];

/** How the form differs on a stage's page and in the user's records. */
const MANNERS = {
  stage: {
    button: "提交",
    isStored: isDone,
    stored: "提交成功",
    failed: "系统错误，请重试",
  },
  records: {
    button: "去领奖",
    isStored: isSuccess,
    stored: "已提交信息",
    failed: "提交失败",
  },
} satisfies Record<string, Manner>;

/**
 * Both the form's start and what it returns to when a user leaves.
 */
const EMPTY: Receiver = { receiverName: "", receiverPhone: "" };

interface PrizeFormProps {
  place: keyof typeof MANNERS;
  onClaimed: () => void;
}

/** Where a winner leaves his contact. What he has typed is there again when it opens the next time. */
export class PrizeForm extends Screen<PrizeFormProps> {
  /**
   * Read once at construction, so a place that changes later has no effect.
   */
  private readonly manner: Manner = MANNERS[this.props.place];
  private readonly form = new Form(this, { start: EMPTY, checks: CHECKS });
  private readonly sheet = createRef<BottomSheet>();
  /**
   * MOBILE is spread first, so that the field, label and hint given here replace any it brings.
   */
  private readonly rows: TextRow<keyof Receiver>[] = [
    { field: "receiverName", label: "姓名", hint: "请输入您的姓名", maxLength: 20 },
    { ...MOBILE, field: "receiverPhone", label: "联系方式", hint: "请输入您的联系方式" },
  ];
  /**
   * Set by open and read by receive, since the form itself holds just what the user types.
   */
  private orderId: Id | undefined;

  override componentDidMount() {
    this.listen("userChanged", ({ formerLeft }) => {
      // When a user leaves, his name and phone must not greet the next one. Signing in with nobody
      // before keeps what has been typed.
      if (!formerLeft) return;
      this.sheet.current?.close();
      this.form.setAll(EMPTY);
    });
  }

  /** Not while a claim is under way: its answer decides whether there is still something to claim. */
  open = (orderId: Id | undefined): void => {
    if (this.form.busy) return;
    this.orderId = orderId;
    this.sheet.current?.open();
  };

  private confirm = () => {
    // With a field that fails its check the question isn't asked.
    if (!this.form.passes()) return;
    HelperUtils.confirmToLeaveFreeButton({
      message: "请核对您的个人信息是否准确",
      cancleText: "否",
      sureText: "是",
      // Sending hangs on this button: any other way out of the dialog leaves the sheet open with
      // the fields as typed.
      sureAction: () => this.form.submit(this.receive),
    });
  };

  private receive = async (receiver: Receiver) => {
    // Closed before the request, so the sheet is gone while the answer is awaited. The fields
    // aren't cleared, and after a refusal the user can open it again and finds his entries.
    this.sheet.current?.close();
    const { isStored, stored, failed } = this.manner;
    // The id still belongs to this claim, as open changes nothing while the form is busy.
    const answer = await this.answer(claimPrize(receiver, this.orderId));
    // A refusal ends here without onClaimed, so the parent isn't told of a claim that failed. The
    // manner's text goes along as the message for a failure.
    if (!isStored(answer)) return alertRefusal(wordless(answer), failed);
    // A notice from the service takes precedence over the manner's own text.
    HelperUtils.alert(answer.notice ?? stored);
    this.props.onClaimed();
  };

  override render() {
    return (
      <BottomSheet
        ref={this.sheet}
        backdrop={BACKDROP}
        title={
          <Text style={[lotteryText.plain, look.plea]}>请填写您的联系方式，以便工作人员联系您领取奖品。</Text>
        }
        foot={<MainButton pinned text={this.manner.button} onPress={this.confirm} />}
      >
        <FormRows form={this.form} rows={this.rows} />
      </BottomSheet>
    );
  }
}

const look = styles({
  plea: { padding: `${space.block}px 0 ${space.block}px ${space.edge}px`, color: ink.red },
});
