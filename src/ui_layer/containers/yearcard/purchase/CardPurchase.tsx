/*
 * Sells one card through a `CardDeal`, which supplies the texts, questions, checks and extra order
 * fields that differ between cards. Control runs in a chain: the buyer's answer gives the car, the
 * car decides which offers are asked for, and the first offer becomes the pick. Price, selection
 * and order all derive from that pick, so they change together. On submit the plate is taken from
 * `PlateRow`, the deal's checks run in their order, and then the order goes out and the cashier
 * opens. A new car has to pass through `bindTo`, or the offers would still belong to the old one.
 */
import { ChatService } from "@app/services/ChatService";
import type { CashierOrder } from "@app/services/order/CashierOrder";
import { OrderType } from "@app/services/order/OrderModel";
import { openCashier } from "@app/services/order/openCashier";
import { type InvoiceInfo, NO_INVOICE_TEXT } from "@components/address/InvoiceInfo";
import { OrderFrame } from "@components/checkout/OrderFrame";
import type { CarModel } from "@components/myCar/carPicker";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { Loaded } from "@components/states/Loaded";
import { ActivityRulePop } from "@components/web/ActivityRulePop";
import type { YearCardSku } from "@components/yearcard/records";
import { HelperUtils, ink, openScene, prepareScenes, scale, space } from "@globals";
import { isSuccess, messageOf } from "@network/envelope";
import { Screen } from "@platform/Screen";
import { Sending } from "@platform/Sending";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { pageLook } from "../pageLook";
import { BuyerBlock, CarRow } from "./BuyerBlock";
import type { BoundCar, Buyer, CardDeal } from "./CardDeal";
import { sendCardOrder } from "./cardOrder";
import { OfferRow } from "./OfferRow";
import { PlateRow } from "./PlateRow";
import { PurchaseBar } from "./PurchaseBar";

interface State {
  picked?: YearCardSku | undefined;
  invoice?: InvoiceInfo | undefined;
}

/** The page that sells a card for one car and one plate. */
export class CardPurchase extends Screen<{ deal: CardDeal }, State> {
  override state: State = {};
  /** Not in the state: it changes in one step with the offers. */
  private car: BoundCar = {};
  /**
   * Its `busy` feeds the frame in `render`, and the order runs inside its `run`.
   */
  private readonly sending = new Sending(this);
  private readonly plateRow = createRef<PlateRow>();
  private readonly rules = createRef<ActivityRulePop>();

  private readonly buyer = this.opensWith(() => this.props.deal.askForBuyer(), {
    ofUser: true,
    // `this.buyer.data` still holds the previous answer here. It is absent at a first answer, so
    // the car gets bound; otherwise the offers are loaded again just when there are none, which
    // includes the `null` of a deal that had no series to ask with.
    onData: ({ car }) => {
      // The same user is back: the car, the card and the invoice stay as he has chosen them.
      if (this.buyer.data) return void (this.offers.data ?? this.offers.load());
      this.setState({ invoice: undefined });
      this.bindTo(car);
    },
    // The deal decides what a failure means: one that brings no `onNoBuyer` leaves the page as it
    // is.
    onFailure: (failure) => this.props.deal.onNoBuyer?.(failure),
  });
  /**
   * The car is read when the question is put, not when the field is made. An id of 0 or an empty
   * one goes out as `undefined`, which means no series.
   */
  private readonly offers = this.loads(() => this.props.deal.askForOffers(this.car.series?.id || undefined), {
    // The cheapest way to a valid pick is the first row; `null` and an empty list leave nothing
    // picked.
    onData: (offers) => this.setState({ picked: offers?.[0] }),
  });

  override componentDidMount() {
    this.until(prepareScenes("ConfirmPay"));
    // He may have paid, and another order would be a second card.
    this.listen("YJ_ORDER_CONFIRM_CONPLETE", ({ payStatus }) => payStatus === "unknown" && this.closeScene());
  }

  /**
   * The car must be set before the restart, because the question for the offers reads `this.car`.
   * As the car is no state, it is the restart that brings the new one onto the screen.
   */
  private bindTo(car: BoundCar): void {
    this.car = car;
    this.offers.restart();
  }

  /** A pick counts only while its list is shown. */
  private get offer(): YearCardSku | undefined {
    // Compared by identity, not by id: a pick from an earlier list isn't found in a newly loaded
    // one and so can't be ordered by mistake.
    return this.buyer.data && this.offers.data?.find((offer) => offer === this.state.picked);
  }

  /**
   * With a pick it is the pick's own price, such as 699. A loaded list without a pick gives "0",
   * and while there is no list the empty value passes through, which the bar shows as "--".
   */
  private get price() {
    return this.offer ? this.offer.price : this.offers.data && "0";
  }

  /**
   * A deal without `statistics` counts nothing. With the year card's table, the tap "submit"
   * uploads 262.
   */
  private count(tap: keyof NonNullable<CardDeal["statistics"]>): void {
    const { statistics } = this.props.deal;
    if (statistics) HelperUtils.uploadAction(statistics[tap]);
  }

  private changeCar = () => {
    this.count("car");
    // The picker's brand and series come from `extendCarData` and may be missing; the offers are
    // then asked for without a series.
    const callback = ({ id, name, extendCarData }: CarModel) =>
      this.bindTo({ brand: extendCarData?.carBrand, series: extendCarData?.serialData, model: { id, name } });
    openScene("YearCardBrands", { callback });
  };

  private chooseInvoice = () => {
    this.count("invoice");
    // The chosen invoice is kept in the state and handed over again at the next visit, so he goes
    // on from his last choice.
    const callback = (invoice: InvoiceInfo) => this.setState({ invoice });
    openScene("InvoiceSetPage", { isYearCard: true, invoiceInfo: this.state.invoice ?? {}, callback });
  };

  private showRules = () => {
    this.count("rules");
    this.rules.current?.show();
  };

  private chat = () => {
    this.count("chat");
    ChatService.openChatWithGoodId(this.offers.data?.[0]?.goodsSkuId, "", "", this.price ?? "");
  };

  /**
   * The steps depend on their order. The plate is taken first, which also leaves the field, and
   * there is none until the buyer is drawn. Offers that are `undefined` haven't arrived, so the
   * tap does nothing; `null` goes on, so that a check can tell him that the car is missing.
   */
  private commit = () => {
    const { deal } = this.props;
    const { car, offer } = this;
    const plate = this.plateRow.current?.hand();
    if (!HelperUtils.checkQuick() || !plate || this.offers.data === undefined) return;
    this.count("submit");
    // Finds the first check that doesn't hold, so the deal's order decides which message he sees.
    // If all hold, the empty array leaves `lacking` undefined.
    const [lacking] = deal.checks.find(([, holds]) => !holds({ car, plate, offer })) ?? [];
    if (lacking) return HelperUtils.alert(lacking);
    if (offer) this.sending.run(() => this.order(offer, deal.plateRule.numberOf(plate)));
  };

  /** He had left the cashier before, and may be about to order again. */
  private paidLate(order: CashierOrder): void {
    // Waits until this page is on top again, so the result doesn't cover whatever he is looking
    // at. The page closes before the result opens; going back from there can't lead to a second
    // order.
    this.whenShown(() => {
      this.closeScene();
      openScene("PayResult", { order });
    });
  }

  /**
   * `onOrder` isn't awaited: what the deal does there neither delays nor stops the order. The car
   * is read once, so both calls get the same one.
   */
  private async order(offer: YearCardSku, plateNumber: string): Promise<void> {
    const { deal } = this.props;
    const { car } = this;
    deal.onOrder?.(car, plateNumber);
    const answer = await this.answerHere(
      sendCardOrder(deal, { offer, car, plateNumber, invoice: this.state.invoice }),
    );
    if (isSuccess(answer)) {
      const order = {
        targetId: answer.data?.oid ?? "",
        fee: offer.price,
        type: OrderType.CAR_LIFE_YEAR_CARD,
      };
      // The same `order` object goes to the cashier and, if the payment comes late, to the result
      // page.
      openCashier(order, { clickbackFun: deal.onUnpaid, onPaid: () => this.paidLate(order) });
      return;
    }
    // After a refusal the page stays with its pick, car and plate, ready for another try.
    const message = messageOf(answer, "提交失败");
    if (message) HelperUtils.alert(message);
  }

  /**
   * `null` draws nothing, since no list was asked for, while an empty list shows the deal's
   * `noOffers`. Pressing the selected row again takes the pick back, and the price falls to "0".
   */
  private renderOffers = (offers: YearCardSku[] | null) => {
    const { deal } = this.props;
    if (!offers?.length) return offers && <Text style={look.none}>{deal.noOffers}</Text>;
    return (
      <>
        {offers.map((offer) => (
          <OfferRow
            key={offer.id}
            offer={offer}
            deal={deal}
            selected={offer === this.offer}
            onPress={() => this.setState({ picked: offer === this.offer ? undefined : offer })}
          />
        ))}
        <Section>
          <InfoRow title="支持门店" onPress={() => openScene("JoinYearCarStore", { apCode: deal.apCode })}>
            <Text style={look.hint}>看看您的城市有哪些店？</Text>
          </InfoRow>
          <InfoRow title="发票信息" onPress={this.chooseInvoice}>
            {this.state.invoice?.invoiceInfo || NO_INVOICE_TEXT}
          </InfoRow>
        </Section>
      </>
    );
  };

  /**
   * `start` gives the plate its first value; from then on `PlateRow` keeps its own, so a buyer
   * loaded again doesn't overwrite what was typed.
   */
  private renderBuyer = (buyer: Buyer) => (
    <Scroll contentStyle={look.content} dragClosesKeyboard>
      <BuyerBlock buyer={buyer}>
        <CarRow car={this.car} onChange={this.props.deal.changesCar ? this.changeCar : undefined} />
        <PlateRow ref={this.plateRow} start={buyer.plate} rule={this.props.deal.plateRule} />
      </BuyerBlock>
      <Loaded from={this.offers}>{this.renderOffers}</Loaded>
    </Scroll>
  );

  /**
   * The bar stands outside both `Loaded` blocks, so rules and chat can be reached while the buyer
   * or the offers are loading or have failed.
   */
  override render() {
    const { title, activityType } = this.props.deal;
    return (
      <OrderFrame title={title} sending={this.sending.busy}>
        <Box style={pageLook.grey}>
          <Loaded from={this.buyer}>{this.renderBuyer}</Loaded>
        </Box>
        <PurchaseBar price={this.price} onRules={this.showRules} onChat={this.chat} onSubmit={this.commit} />
        <ActivityRulePop ref={this.rules} activityType={activityType} />
      </OrderFrame>
    );
  }
}

const look = styles({
  content: { flexGrow: 1, paddingBottom: space.edge },
  none: {
    padding: `${scale(160)}px ${space.edge}px`,
    fontSize: scale(46),
    textAlign: "center",
    color: ink.note,
  },
  hint: { fontSize: scale(42), color: ink.red },
});
