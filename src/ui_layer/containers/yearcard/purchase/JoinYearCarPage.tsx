/*
 * Supplies `CardPurchase` with the deal for a year card. The buyer comes from the customer's
 * record, though a car passed with `isBuyAgain` takes the place of the recorded one. The page's
 * parameters are read when the deal's questions are put, and activity and code go along with the
 * one for the offers. A refusal of the buyer ends in an alert whose button closes the page.
 */
import type { CardCustInfo, CustomerCar } from "@components/yearcard/records";
import { givenId, givenText, ground, type Id, isRecord } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { messageOf } from "@network/envelope";
import { getRecord } from "@network/getRecord";
import { Refusal } from "@network/read";
import type { LoadFailure } from "@platform/Load";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { askForOfferList, type Buyer, type CardDeal, HAS_CAR, HAS_PLATE } from "./CardDeal";
import { CardPurchase } from "./CardPurchase";
import { yearCardPlate } from "./plates";

interface JoinYearCarPageParams {
  /** Both go along with the question for the offers. */
  activityId?: Id;
  code?: string;
  /** With `isBuyAgain`, in place of the customer's own. */
  car?: CustomerCar;
  isBuyAgain?: boolean;
}

async function askForBuyer({ car: given, isBuyAgain }: JoinYearCarPageParams): Promise<Buyer> {
  const { customer, car: own } = await getRecord<CardCustInfo>(ApiEndpoints.CARDCUSTINFO);
  // The given car needs both the flag and a real record; otherwise the customer's own is used.
  // With neither, the parts stay undefined.
  const car: CustomerCar = (isBuyAgain && isRecord(given) ? given : own) ?? {};
  // There is no `letter`, so the plate's letter is typed as part of the entry: "A" and "12345"
  // join to "A12345", and missing parts join to nothing. An unknown province starts as 粤.
  return {
    ...customer,
    phone: customer?.mobile,
    car: { brand: car.carBrand, series: car.carSerial, model: car.car },
    plate: { province: givenText(car.plateNumP) || "粤", entry: [car.plateNumC, car.plateNum].join("") },
  };
}

/** Sells a year card. */
export default class JoinYearCarPage extends Screen<JoinYearCarPageParams> {
  /**
   * The order of the checks is the order of the messages: a missing car is told before a missing
   * or wrong plate, and the card comes last.
   */
  private readonly deal: CardDeal = {
    title: "加入vu年卡",
    cardName: "vu年卡",
    noOffers: "预约车型暂不支持年卡，请选择其他车型",
    colour: ground.red,
    activityType: 0,
    apCode: "MA-ZCM-01",
    plateRule: yearCardPlate,
    checks: [
      HAS_CAR,
      HAS_PLATE,
      ["请填写正确的车牌号", ({ plate }) => yearCardPlate.isValid(plate)],
      ["请选择年卡", ({ offer }) => offer],
    ],
    statistics: { car: 258, invoice: 259, rules: 260, chat: 261, submit: 262 },
    changesCar: true,
    askForBuyer: () => askForBuyer(this.props),
    askForOffers: (carSerialId) => {
      const activityId = givenId(this.props.activityId) || undefined;
      const code = givenText(this.props.code) ?? "";
      return askForOfferList(addressOf(ApiEndpoints.CARLIST, { carSerialId, activityId, code }));
    },
    // The sale price sent is the nominal value, not the price paid: 1584 beside an amount of 899,
    // for instance.
    ownFields: ({ nominalValue }) => ({ salePrice: nominalValue }),
    onNoBuyer: (failure) => this.leaveIfRefused(failure),
  };

  /** Without any answer the page stays, to be loaded again. */
  private leaveIfRefused(failure: LoadFailure): void {
    // Goes on just for a refusal whose code isn't a number, such as "9999" as text. In the other
    // cases nothing is told here and the page remains open.
    if (!(failure instanceof Refusal) || typeof failure.answer.code === "number") return;
    const message = messageOf(failure.answer, "加载出错...");
    // The page closes on the button, not at once, so the message can be read. A refusal with an
    // empty text shows the fallback.
    if (message) showAlert({ title: "提示", message, buttons: [{ text: "确定", onPress: this.closeScene }] });
  }

  override render() {
    return <CardPurchase deal={this.deal} />;
  }
}
