/*
 * Loads what the booking needs in a chain: the application gives the product, the product its
 * colours, the colours a SKU, and the SKU its deposit. The stores load on their own. The draft
 * getter joins whatever has arrived, and both render and submit read it, so the amount posted is
 * the one shown. Submitting needs every answer; a missing one is asked for again and the user has
 * to tap once more.
 */
import { OrderType } from "@app/services/order/OrderModel";
import { openCashier } from "@app/services/order/openCashier";
import { carIcons } from "@assets/buyItNow";
import { icons } from "@assets/icons";
import type { NewCarOrderDraft } from "@components/booking/draft";
import { BookingPage } from "@components/booking/order/BookingPage";
import { BookedCar, CarPrices } from "@components/booking/order/parts";
import { bookNewCarOrder, NO_STORE } from "@components/booking/order/submission";
import { type RegistrantFormValues, registrantFieldsOf } from "@components/booking/registrant/values";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { f40, givenId, givenList, givenText, type Id, ink, reducedBy, sameId, stroke } from "@globals";
import { isDone } from "@network/envelope";
import { alertRefusal } from "@network/refusals";
import { showAlert } from "@platform/overlay/alert";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { LoanAttrPop, tellNoStock } from "./LoanAttrPop";
import { type IndexPair, type LoanColorData, pairAt, pairOfModel, pairText } from "./loanColors";
import { askForApplication, askForColors, askForDeposit, askForLoanStores, LOAN_MERCHANT } from "./requests";

const CLICKS = { submit: 69, leave: 70 };

/** Turns an approved loan application into the booking of its car. */
export default class BookOrderForLoan extends Screen<{ applyId: Id }, { choosing: boolean }> {
  override state = { choosing: false };
  private readonly applyId = givenId(this.props.applyId) ?? "";
  /**
   * The SKU whose deposit is asked for and whose id is booked. It is kept outside the state, so
   * change it through choose, which also restarts the deposit. The indexes serve only to name the
   * colours.
   */
  private chosen: { goodsSkuId: Id; indexes: IndexPair | undefined } | undefined;

  private readonly application = this.opensWith(() => askForApplication(this.applyId), {
    ofUser: true,
    onData: ({ merchantGoodsSkuVO }) => {
      // The product must be set before the colours load, since their request reads it when it
      // starts.
      this.productId = merchantGoodsSkuVO?.productId;
      this.colors.load();
    },
    // A failure without a message passes silently. The alert waits until the screen is shown.
    onFailure: ({ message }) => message && this.whenShown(() => showAlert({ message: "错误" })),
  });
  private productId: Id | undefined;
  /**
   * Started by the application's answer and not on opening, because there is no product to ask for
   * until then.
   */
  private readonly colors = this.loads(() => askForColors(this.productId), {
    onData: (colors) => this.keepOrChoose(colors),
  });
  /**
   * Reads the chosen SKU when the request starts, so a new choice has to be stored first.
   */
  private readonly deposit = this.loads(() => askForDeposit(this.chosen?.goodsSkuId));
  private readonly stores = this.opensWith(askForLoanStores);

  /** The first car, unless the user has chosen another one that is still sold. */
  private keepOrChoose(colors: LoanColorData) {
    const models = givenList(colors.colorModels);
    // A repeated load, as after signing in again, finds the earlier SKU by its id; if it is gone,
    // the first model takes its place.
    const model = models.find(({ goodsSkuId }) => sameId(goodsSkuId, this.chosen?.goodsSkuId)) ?? models[0];
    // Cleared first so that an empty list leaves nothing chosen, which submit reports as no stock.
    this.chosen = undefined;
    if (model?.goodsSkuId !== undefined) this.choose(model.goodsSkuId, pairOfModel(colors, model));
  }

  private choose(goodsSkuId: Id, indexes: IndexPair | undefined) {
    this.chosen = { goodsSkuId, indexes };
    // A restart, not a plain load: the former SKU's deposit must not stand for the new one, even
    // if its answer comes late.
    this.deposit.restart();
  }

  /**
   * Without colours there is nothing to choose from, so the tap asks for them again and a later
   * tap opens the sheet.
   */
  private openColors = () => {
    if (this.colors.data) this.setState({ choosing: true });
    else this.colors.load();
  };

  /**
   * Built anew on each read and usable at any stage of loading: parts that have not arrived stay
   * undefined.
   */
  private get draft(): NewCarOrderDraft {
    const { merchantGoodsSkuVO: car, carPrice } = this.application.data ?? {};
    const indexes = this.chosen?.indexes;
    const { exterior, interior } = indexes ? pairAt(this.colors.data ?? {}, indexes) : {};
    // Without a chosen SKU, a deposit left from an earlier one is ignored.
    const deposit = this.chosen && this.deposit.data;
    return {
      name: givenText(car?.name),
      image: givenText(car?.url),
      selectCarColor: exterior?.displayName,
      selectCarPrColor: interior?.displayName,
      addressObj: this.stores.data?.[0],
      totalPrice: carPrice,
      orderPrice: deposit,
      endPrice: deposit === undefined ? undefined : reducedBy(carPrice, deposit),
    };
  }

  /**
   * The draft is read once at the start, so the amount posted and the fee at the cashier are the
   * same even if the deposit changes while the order is on its way.
   */
  private submit = async (registrant: RegistrantFormValues) => {
    const { orderPrice: amount, addressObj } = this.draft;
    const { application, colors, chosen, deposit, stores } = this;
    // Must come before the check for missing data: with no SKU there is no deposit either, and the
    // user would be told of a network error.
    if (!chosen && colors.data) return tellNoStock();
    // Only the first missing answer is asked for again. The application stands first because its
    // answer loads the colours, which in turn lead to the deposit.
    const missing = [application, colors, deposit, stores].find(({ data }) => data === undefined);
    missing?.load();
    // Stops even though a load has just begun, so nothing is posted with a price the user hasn't
    // seen.
    if (missing || !chosen || amount === undefined) return showToast("网络异常");
    const answer = await this.answerHere(
      bookNewCarOrder({
        merchantShopId: addressObj?.id ?? NO_STORE,
        merchantId: LOAN_MERCHANT,
        ...registrantFieldsOf(registrant),
        goodsSkuId: chosen.goodsSkuId,
        isLoan: true,
        loanModel: { loanApplyNum: this.applyId },
        amount,
        remark: "",
      }),
    );
    if (!isDone(answer)) return alertRefusal(answer);
    const order = { targetId: answer.data?.oid, fee: amount, type: String(OrderType.NEW_CAR_FIX_PRICE) };
    // If the cashier opens, the result is STAY_BUSY, so the same order can't be sent again
    // meanwhile; otherwise the falsy result is returned.
    return openCashier(order, { leave: this.closeScene }) && STAY_BUSY;
  };

  override render() {
    const { draft, chosen } = this;
    const { merchantGoodsSkuVO, reat, yeas } = this.application.data ?? {};
    // Both figures are needed for the sentence: 30 and 3 give "分期：首付30% 3年还清", while with either
    // one missing only "分期：" is shown. The same text goes into the contract.
    const isKnown = givenId(reat) !== undefined && givenId(yeas) !== undefined;
    const orderCarType = isKnown ? `分期：首付${reat}% ${yeas}年还清` : "分期：";
    return (
      <BookingPage
        clicks={CLICKS}
        isGenEContract
        carInfo={{ isGroup: false, orderData: draft, orderCarType, buyTpye: 1 }}
        total={draft.orderPrice}
        onSubmit={this.submit}
      >
        <Section title="车辆信息" icon={carIcons.car}>
          <BookedCar image={draft.image} name={draft.name}>
            {merchantGoodsSkuVO && (
              <ColorBox text={pairText(this.colors.data, chosen?.indexes)} onPress={this.openColors} />
            )}
          </BookedCar>
          <InfoRow title="提车地址">{givenText(draft.addressObj?.name)}</InfoRow>
          <InfoRow title="购车方式">{orderCarType}</InfoRow>
        </Section>
        <CarPrices total={draft.totalPrice} deposit={draft.orderPrice} balance={draft.endPrice} />
        {this.state.choosing && (
          <LoanAttrPop
            colorData={this.colors.data}
            merchantGoodsSkuVO={merchantGoodsSkuVO}
            selectSkuIndexArr={chosen?.indexes}
            onPress={(goodsSkuId, _text, indexes) => this.choose(goodsSkuId, indexes)}
            onClose={() => this.setState({ choosing: false })}
          />
        )}
      </BookingPage>
    );
  }
}

const ColorBox = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touch style={look.box} onPress={onPress}>
    <Text style={look.text}>{text}</Text>
    <Icon source={icons.down} size={14} color={ink.second} />
  </Touch>
);

/**
 * keep-all stops breaks inside Chinese words, so a long text wraps at the space between the
 * exterior and the interior colour.
 */
const look = styles({
  box: {
    maxWidth: "100%",
    padding: "4px 8px",
    ...inRow,
    gap: 4,
    border: `1px solid ${stroke.outline}`,
    borderRadius: 4,
  },
  text: { flexShrink: 1, fontSize: f40, color: ink.second, wordBreak: "keep-all" },
});
