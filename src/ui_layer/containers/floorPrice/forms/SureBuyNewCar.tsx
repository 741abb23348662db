/*
 * Confirms a purchase at a seller's quotation: it loads the summary, shows car and prices between
 * the owner's entries and the terms, and submits the order. The form's checks have to pass before
 * `buy` runs, and `buy` then picks the way out by the answer: cashier, order list, or staying
 * here. The bar stands inside `Loaded`, because `buy` needs the loaded summary and there is
 * nothing to submit without it.
 */
import { OrderType } from "@app/services/order/OrderModel";
import { openCashier } from "@app/services/order/openCashier";
import { unsureIfLost } from "@app/services/SentOnce";
import { carIcons } from "@assets/buyItNow";
import { inquiryPictures } from "@assets/floorprice";
import { TitledPage } from "@components/bars/TitledPage";
import { TotalBar } from "@components/bars/TotalBar";
import { BookedCar, NOT_AGREED } from "@components/booking/order/parts";
import { type Check, filled } from "@components/forms/checks";
import { Form } from "@components/forms/Form";
import { PriceText } from "@components/prices/PriceText";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { Loaded } from "@components/states/Loaded";
import { givenId, type Id, openScene, settings } from "@globals";
import { isDone, isInDoubt } from "@network/envelope";
import type { InquiryPurchaseSummary } from "@network/InquirySheet";
import { toastRefusal } from "@network/refusals";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Box } from "@platform/view/Box";
import { Text } from "@platform/view/Text";
import { askForPurchase, buyAtQuotation } from "../inquiryApi";
import { attributesOf, common, grouped, orDashes } from "../looks";
import { NO_OWNER, type Owner, OwnerPage } from "./OwnerPage";

/**
 * Name and phone must be filled in although they stay on this screen; the consent must be ticked.
 */
const checks: Check<Owner>[] = [
  { field: "userName", test: filled, message: "请输入用户名字" },
  { field: "userPhone", test: filled, message: "请输入联系方式" },
  { field: "agreed", test: Boolean, message: NOT_AGREED },
];

interface Params {
  /** The id of the quotation, not of its inquiry. */
  inquirySheetId?: Id | undefined;
}

/** The buyer takes a seller's quotation. The order gets its owner from the inquiry: the entries aren't sent. */
export default class SureBuyNewCar extends Screen<Params> {
  /**
   * Falls back to the quotation from the settings where no usable id was passed. It is declared
   * ahead of `summary`, whose loader reads it, since class fields are set from top to bottom.
   */
  private readonly id = givenId(this.props.inquirySheetId) || settings.floorPrice.quotation;
  private readonly summary = this.opensWith(() => askForPurchase(this.id), { ofUser: true });
  /**
   * Starts from the shared `NO_OWNER`: empty texts and a ticked consent.
   */
  private readonly form = new Form(this, { start: NO_OWNER, checks });

  /**
   * Buys the quotation that the summary names; `this.id`, with which the summary was asked for,
   * steps in when that field is `undefined`.
   */
  private async buy({ quotationId = this.id }: InquiryPurchaseSummary) {
    const answer = await this.answerHere(buyAtQuotation(quotationId));
    // Taken from the answer itself and renamed to what the cashier's order calls them. They are
    // used only once the answer is known to be done.
    const { payFlag, orderId: targetId, orderPrice: fee } = answer;
    // After a plain refusal the result is `false` and the form stays open for another try. An
    // answer in doubt closes the screen after the toast, because a second submit from here might
    // buy twice.
    if (!isDone(answer)) {
      toastRefusal(unsureIfLost(answer));
      // The inquiry shows whether he has bought.
      return isInDoubt(answer) && this.closeScene();
    }
    // Something is still to be paid: the cashier takes over and closes this screen through
    // `leave`. `STAY_BUSY` is returned only if the cashier did open.
    if (payFlag) {
      const order = { targetId, fee, type: String(OrderType.NEW_CAR_FIX_PRICE) };
      return openCashier(order, { leave: this.closeScene }) && STAY_BUSY;
    }
    // Nothing to pay. This screen is closed before the order list opens, so that the finished
    // confirmation isn't left beneath it.
    this.closeScene();
    openScene("MyCarOrderPage", { index: 0 });
    return STAY_BUSY;
  }

  override render() {
    return (
      <TitledPage title="确认订单">
        <Loaded from={this.summary}>
          {(summary) => (
            <>
              <OwnerPage form={this.form} clearable>
                <CarSection {...summary} />
                <Prices {...summary} />
              </OwnerPage>
              <TotalBar
                asGiven
                label="实付款："
                total={summary.orderPrice}
                text="提交订单"
                onPress={() => this.form.submit(() => this.buy(summary))}
                busy={this.form.busy}
              />
            </>
          )}
        </Loaded>
      </TitledPage>
    );
  }
}

/**
 * Each attribute's name serves as its React key, so the names within one `style` have to differ.
 */
const CarSection = ({ imgUrl, productName, style, merchantName, loanName }: InquiryPurchaseSummary) => (
  <Section title="车辆信息" icon={carIcons.car}>
    <BookedCar image={imgUrl} standIn={inquiryPictures.car} name={productName}>
      <Box>
        {attributesOf(style).map(([name, value]) => (
          <Text key={name} style={common.small}>{`${name}   ${value}  `}</Text>
        ))}
      </Box>
    </BookedCar>
    <InfoRow title="提车信息">{merchantName}</InfoRow>
    <InfoRow title="购车方式">{loanName}</InfoRow>
  </Section>
);

/**
 * All four amounts come from the summary. The final payment isn't worked out here from the others,
 * so a change to one row never alters another.
 */
const Prices = ({ price, inquiryPrice, orderPrice, finalPayment }: InquiryPurchaseSummary) => (
  <Section>
    <InfoRow title="总价">
      <PriceText inline yuan={grouped(price)} containerStyle={[rowText.entry, common.marked]} />
    </InfoRow>
    <InfoRow title="已支付询价金">
      <PriceText inline yuan={orDashes(inquiryPrice)} containerStyle={rowText.fact} />
    </InfoRow>
    <InfoRow title="定金">
      <PriceText inline yuan={orDashes(orderPrice)} containerStyle={rowText.fact} />
    </InfoRow>
    <InfoRow title="尾款">
      <PriceText inline yuan={orDashes(finalPayment)} containerStyle={rowText.fact} />
    </InfoRow>
  </Section>
);
