/*
 * Takes the buyer's own price for one seller's quotation, sends it with `bargain` and leads on to
 * the cashier for the deposit that the service answers. The price lives in the state until
 * `submit` hands it to `suitableRequest`, which decides between a refusal, a notice and payment.
 * The caller's `callBack` has to run on each way that leaves a price behind, even if this screen
 * is gone by then.
 */
import { carIcons } from "@assets/buyItNow";
import { TitledPage } from "@components/bars/TitledPage";
import { TotalBar } from "@components/bars/TotalBar";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { type Amount, backTo, callGiven, HelperUtils, type Id } from "@globals";
import { isDone } from "@network/envelope";
import type { InquiryGoods, InquiryQuotation } from "@network/InquirySheet";
import { toastRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { bargain } from "../inquiryApi";
import { openInquiryCashier } from "../inquirySteps";
import { common, orDashes } from "../looks";

interface Params {
  /** The inquiry's number. */
  id: Id;
  /**
   * Tells which of the inquiry's quotations the price is for; it is sent along with the price.
   */
  merchantId: Id | undefined;
  /**
   * Read for display alone: the merchant's name and the first price.
   */
  data: InquiryQuotation;
  inquiryGoods: InquiryGoods | undefined;
  /** Only shown: the service says what is charged. */
  deposit: Amount;
  /** Runs when the cashier closes, paid or not. */
  callBack?: () => void;
}

/** The buyer answers a seller's first quotation with a price of his own. */
export default class SuitablePrice extends Screen<Params, { text: string }> {
  /**
   * Kept and sent as the text that was typed, with no conversion to a number in between.
   */
  override state = { text: "" };

  private leave = () => {
    HelperUtils.uploadAction(49);
    this.closeScene();
  };

  /**
   * The click is counted before the text is looked at. An empty text ends here without a request;
   * otherwise the promise is handed back, so that `STAY_BUSY` can reach the bar.
   */
  private submit = () => {
    HelperUtils.uploadAction(48);
    return this.state.text && this.suitableRequest(this.state.text);
  };

  private async suitableRequest(wantedPrice: string) {
    const { id: inquiryId, merchantId, callBack } = this.props;
    // Held in a variable because two readers wait for it: the `then` below, which looks after
    // `callBack`, and `answerHere`, which goes on with this screen. The `then` is attached first
    // and therefore runs first.
    const naming = bargain({ inquiryId, merchantId, wantedPrice });
    // Who has left, or can't be told, finds the price in the quotation, where its deposit can be paid.
    naming.then(({ notice }) => (notice || this.context?.isLeaving?.()) && callGiven(callBack));
    const answer = await this.answerHere(naming);
    if (!isDone(answer)) return toastRefusal(answer);
    // Goes back to the inquiry's detail; where `backTo` gives nothing truthy, only this screen is
    // closed.
    const leaveSent = () => backTo("FloorPriceOrderDetail") || this.closeScene();
    // That price may be another one than he has typed now: he sees it before he pays.
    if (answer.notice) {
      // `callBack` isn't called on this way out: the `then` above has already run it for an answer
      // with a notice, and a second call would repeat the caller's refresh.
      showToast(answer.notice);
      return leaveSent();
    }
    // Takes no notice of the `paid` argument that the cashier passes, as the price stands either
    // way. The caller is told before the screen goes.
    const ended = () => {
      callGiven(callBack);
      leaveSent();
    };
    // Renamed to what the cashier step expects. With a deposit of 0, `openInquiryCashier` opens no
    // cashier but runs `ended` at once and returns true, so the result is `STAY_BUSY` there too.
    const { subid: id, secInquiryPrice: deposit } = answer.data ?? {};
    return openInquiryCashier({ id, deposit }, ended) && STAY_BUSY;
  }

  override render() {
    const { data, inquiryGoods, deposit } = this.props;
    // One element shown in two rows, after the seller's price and after the buyer's entry.
    const bare = <Text style={common.small}>（裸车价）</Text>;
    return (
      <TitledPage title="填写心仪价" pressLeft={this.leave}>
        <Scroll dragClosesKeyboard>
          <Section title={inquiryGoods?.name} icon={carIcons.car} padded>
            <Text style={common.text}>
              指导价： <PriceText inline yuan={orDashes(inquiryGoods?.guidePrice)} sign={SPACED} />
            </Text>
          </Section>
          <Section>
            <InfoRow title="报价商家：">{data?.merchantName}</InfoRow>
            <InfoRow title="当前报价： ">
              <Text style={[rowText.entry, common.marked]}>
                {" "}
                <PriceText inline yuan={orDashes(data?.firstQuotationInfo?.price)} />
              </Text>
              {bare}
            </InfoRow>
            <InfoRow title="我的心仪价：¥">
              <TextField
                style={[rowText.entry, look.field]}
                label="我的心仪价"
                placeholder="请输入您的心仪价格"
                placeholderColor={rowText.hint.color}
                keyboard="number"
                maxLength={9}
                value={this.state.text}
                onChangeText={(text) => this.setState({ text })}
              />
              {bare}
            </InfoRow>
          </Section>
        </Scroll>
        <TotalBar asGiven label="诚意金：" total={deposit} text="去支付" onPress={this.submit} />
      </TitledPage>
    );
  }
}

const look = styles({ field: { flex: 1, minWidth: 0, alignSelf: "stretch" } });
