/*
 * Collects the answers for a refund application and sends them. The form object holds every entry
 * except the photos, which stay in the voucher uploader until submission. All questions share one
 * sheet: a tapped row builds a question, `open` shows it, and its `backText` writes the answer
 * into the form. On submission the checks run first, then the photos are uploaded, and only then
 * does the application go out with their addresses.
 */
import { askReasons } from "@app/services/order/OrderApi";
import { GoodsState } from "@app/services/order/RefundModel";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { Form } from "@components/forms/Form";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { callGiven, openScene, prepareScenes, space } from "@globals";
import { isDone, messageOf } from "@network/envelope";
import { dataOf, listOf } from "@network/read";
import { showAlert } from "@platform/overlay/alert";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { isSecondTap } from "@platform/view/doubleTap";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { DescriptionInput } from "../DescriptionInput";
import { addRefund } from "../refundApi";
import {
  type AppliedLine,
  asksGoodsState,
  asksServiceType,
  type Entries,
  firstEntries,
  type RefundApplyParams,
  refundableAmount,
  requestOf,
} from "./application";
import { AmountRow, CountedLine, Notice, ServiceLine } from "./formParts";
import { RefundChoiceSheet, type RefundQuestion } from "./RefundChoiceSheet";
import { VoucherUploader } from "./VoucherUploader";

/** An answer's code is its place, counted from 1. */
const QUESTIONS = {
  goodsState: { title: "货物状态", hint: "请选择货物状态", answers: ["未收到货", "已收到货"] },
  serviceType: { title: "服务类型", hint: "请选择服务类型", answers: ["退货退款", "仅退款"] },
};
/**
 * Serves as the row's hint, the sheet's title and the message of the failed check, so the three
 * always agree.
 */
const ASK_REASON = "请选择退款原因";

/** The application for a refund of some lines of an order, or of a whole service. */
export default class CarLifeGoodsApplyRefund extends Screen<RefundApplyParams> {
  private readonly sheet = createRef<RefundChoiceSheet>();
  private readonly vouchers = createRef<VoucherUploader>();
  private readonly reasons = this.opensWith(() => askReasons("life_refund_reason").then(dataOf).then(listOf));
  /**
   * The checks use the same conditions as `render`. A question that isn't on the screen therefore
   * can't hold up the submission.
   */
  private readonly form = new Form(this, {
    start: firstEntries(this.props),
    checks: [
      {
        field: "goodsState",
        test: Boolean,
        message: QUESTIONS.goodsState.hint,
        when: () => asksGoodsState(this.props),
      },
      {
        field: "serviceType",
        test: Boolean,
        message: QUESTIONS.serviceType.hint,
        // This one needs the current entries too, as the answer about the goods can bring the
        // question up or take it away.
        when: (entries) => asksServiceType(this.props, entries),
      },
      { field: "reason", test: Boolean, message: ASK_REASON },
    ],
  });

  /**
   * Gets the next scene ready while the user is still filling in the form.
   */
  override componentDidMount() {
    this.until(prepareScenes("CarLifeGoodsCancelDetail"));
  }

  /**
   * Finds the line by identity, so `changed` must be the very object the form holds now; an older
   * copy would match nothing. The other lines keep their objects.
   */
  private calculateClick(changed: AppliedLine, applyCount: number): void {
    const lines = this.form.values.lines.map((line) => (line === changed ? { ...line, applyCount } : line));
    this.form.set("lines", lines);
  }

  /** Only the question that was tapped last. */
  private async open(question: RefundQuestion | Promise<RefundQuestion>): Promise<void> {
    // A question that is ready at once is wrapped in a promise too. It then counts as the newer
    // tap and displaces reasons that are still loading.
    const asked = await this.unlessReplaced(Promise.resolve(question));
    if (asked) this.sheet.current?.open(asked);
  }

  /**
   * Codes count from 1 and rows from 0. An answer of 2 ticks row 1; an unanswered 0 would give -1
   * and is raised to row 0. As a row is always ticked, closing the sheet gives an answer as well.
   */
  private ask = (field: keyof typeof QUESTIONS) =>
    this.open({
      orderTitle: QUESTIONS[field].hint,
      dataSource: QUESTIONS[field].answers,
      ticked: Math.max(0, this.form.values[field] - 1),
      backText: (position) => {
        this.form.set(field, position + 1);
        // Goods that haven't arrived can't be sent back, and the service question leaves the
        // screen. An earlier choice must go with it, or it would still be sent; with 0,
        // `requestOf` falls back to a refund only.
        if (this.form.values.goodsState === GoodsState.NOT_RECEIVED) this.form.set("serviceType", 0);
      },
    });

  /**
   * The second tap of a double one is dropped, since it would start another load of the reasons.
   */
  private askReason = () => isSecondTap() || this.open(this.reasonQuestion());

  private async reasonQuestion(): Promise<RefundQuestion> {
    // Reasons already held are used again. After a failed or empty load each new tap tries once
    // more.
    if (!this.reasons.data?.length) await this.reasons.load();
    // Read only after the wait, because the load changes both fields.
    const { data: reasons = [], failure } = this.reasons;
    const { reason } = this.form.values;
    if (failure?.message) showToast(failure.message);
    // With no reasons the list is empty, and the sheet doesn't open for an empty list; the toast
    // above is then all the user sees.
    return {
      orderTitle: ASK_REASON,
      dataSource: reasons.map(({ value }) => value),
      ticked: reason ? reasons.indexOf(reason) : 0,
      // Keeps the whole reason: the row shows its `value`, the request sends its `key`.
      backText: (position) => this.form.set("reason", reasons[position]),
    };
  }

  /**
   * No row is ticked, so closing this sheet chooses nothing and opens neither album nor camera.
   */
  private askPhotoSource = () =>
    this.open({
      orderTitle: "请选择打开方式",
      dataSource: ["相册", "相机"],
      backText: (position) =>
        this.vouchers.current?.[position === 0 ? "selectPhotoTapped" : "selectCamera"](),
    });

  private send = async (entries: Entries) => {
    const { orderData, fromOrderDetail, backBlock, backSuccessFunc } = this.props;
    const vouchers = await this.vouchers.current?.fetchUploadImg();
    // Undefined means that an upload failed. An empty array is truthy, so an application without
    // photos goes on.
    if (!vouchers) return;
    const goods = entries.lines.map(({ item }) => item.skuName);
    // The names of the goods go along as a separate argument; they aren't part of the request.
    const sending = addRefund(requestOf(this.props, entries, vouchers), goods);
    // The order must hear of it also when the user hasn't waited.
    sending.then((answer) => isDone(answer) && callGiven(backSuccessFunc));
    const answer = await this.answerHere(sending);
    if (isDone(answer)) {
      // A `notice` comes first, then a message that isn't empty, then the fixed text.
      showToast(answer.notice ?? (answer.msg || "提交成功！"));
      const params = { returnId: answer.data, serverType: orderData.type, fromOrderDetail, backBlock };
      openScene("CarLifeGoodsCancelDetail", params);
      return;
    }
    const message = messageOf(answer, "提交失败，请新提交！");
    if (message) showAlert({ title: "提示", message });
  };

  private renderClickComfirm = () => this.form.submit(this.send);

  /**
   * A service shows as a single line without counters, for it is refunded whole. Other goods get
   * one counter per line.
   */
  private goods() {
    const { orderData, isSevers } = this.props;
    if (isSevers) return <ServiceLine order={orderData} />;
    return (
      <>
        {this.form.values.lines.map((line) => (
          <CountedLine key={line.item.id} line={line} onCount={(count) => this.calculateClick(line, count)} />
        ))}
        {orderData.hasGift && <Notice text="该商品有赠品，如退货需一并寄回" />}
      </>
    );
  }

  /**
   * An unanswered question looks up index -1, which yields undefined, so the row has no content of
   * its own.
   */
  private question(field: keyof typeof QUESTIONS) {
    const { title, hint, answers } = QUESTIONS[field];
    return (
      <InfoRow title={title} hint={hint} onPress={() => this.ask(field)}>
        {answers[this.form.values[field] - 1]}
      </InfoRow>
    );
  }

  override render() {
    // The amount isn't stored. It is worked out from the entries at each render, so a changed
    // count or service type shows at once.
    const { values, busy } = this.form;
    return (
      <TitledPage title={this.props.showTitle}>
        <Scroll dragClosesKeyboard contentStyle={[look.content, busy && look.sent]}>
          <Section>{this.goods()}</Section>
          <Section>
            {asksGoodsState(this.props) && this.question("goodsState")}
            {asksServiceType(this.props, values) && this.question("serviceType")}
            <InfoRow title="退款原因" hint={ASK_REASON} onPress={this.askReason}>
              {values.reason?.value}
            </InfoRow>
          </Section>
          <Section>
            <AmountRow
              label="可退金额："
              amount={refundableAmount(this.props, values)}
              note="（已扣除优惠券抵扣和促销优惠金额）"
            />
            <Notice text="退款时优惠券不退回；订单若涉及赠品，退款时请一并退回。" />
          </Section>
          <Section title="退款说明：">
            <DescriptionInput
              placeholder="选填，最多可输入200字"
              onChangeText={(text) => this.form.set("returnDesc", text)}
            />
          </Section>
          <VoucherUploader ref={this.vouchers} onPress={this.askPhotoSource} />
        </Scroll>
        <MainButton pinned text="提交申请" onPress={this.renderClickComfirm} />
        <RefundChoiceSheet ref={this.sheet} />
      </TitledPage>
    );
  }
}

const look = styles({
  content: { paddingBottom: space.edge },
  /** What is on its way is what the screen shows. */
  sent: { pointerEvents: "none" },
});
