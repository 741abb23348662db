/*
 * Supplies `CardPurchase` with the deal for a sub card, bound to the first car on the user's
 * record. One answer fills the buyer, the car and the three parts of the plate. The plate on
 * record is kept aside, and when an order goes out with a different one, that is saved as well.
 * The car can't be changed here, as the deal doesn't set `changesCar`.
 */
import { SUB_CARD, type UserCarInfo } from "@components/yearcard/records";
import { givenText, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess } from "@network/envelope";
import { getRecord } from "@network/getRecord";
import { HttpClient } from "@network/HttpClient";
import { listOf } from "@network/read";
import { Component } from "react";
import { askForOfferList, type BoundCar, type Buyer, type CardDeal, HAS_CAR, HAS_PLATE } from "./CardDeal";
import { CardPurchase } from "./CardPurchase";
import { carFieldsOf } from "./cardOrder";
import { subCardPlate, WRONG_PLATE } from "./plates";

type CarOnRecord = NonNullable<UserCarInfo["carinfo"]>[number];

/**
 * Nests the record's flat fields; `carFieldsOf` flattens them again for the requests.
 */
const boundCarOf = (car: CarOnRecord): BoundCar => ({
  brand: { id: car.brandId, name: car.brandName, logo: car.logo },
  series: { id: car.carSeriesId, name: car.carSeriesName },
  model: { id: car.carModelId, name: car.carModelName },
});

/**
 * Gives an empty string rather than `undefined`, because `PlateRow` leaves out the letter's button
 * when the letter is `undefined`.
 */
const partOf = (text: string | undefined) => givenText(text) ?? "";

/** Sells a sub card for the user's car on record. */
export default class JoinSubCardPage extends Component {
  /**
   * The plate the server is known to hold: set from each buyer's answer and after a successful
   * save.
   */
  private recordedPlate: string | undefined;

  private readonly deal: CardDeal = {
    title: "购买超值小保养",
    cardName: "vu保养卡",
    noOffers: "您所购买的保养卡已下架！",
    colour: "#ff7800",
    activityType: 2,
    apCode: "MA-CKY-06",
    plateRule: subCardPlate,
    checks: [
      HAS_CAR,
      ["请选择保养卡", ({ offer }) => offer],
      HAS_PLATE,
      [WRONG_PLATE, ({ plate }) => subCardPlate.isValid(plate)],
    ],
    askForBuyer: () => this.askForBuyer(),
    // Without a series nothing is requested. The `null` still lets the submit reach the checks,
    // where `HAS_CAR` comes first.
    askForOffers: async (carSerialId) =>
      carSerialId ? askForOfferList(addressOf(ApiEndpoints.SUBCARDLIST, { carSerialId })) : null,
    // Here the sale price equals the price paid, such as 259 for both.
    ownFields: ({ price }) => ({ salePrice: price, type: SUB_CARD }),
    onOrder: (car, plateNumber) => this.savePlate(car, plateNumber),
    onUnpaid: () => openScene("MyCarOrderPage"),
  };

  private async askForBuyer(): Promise<Buyer> {
    const { customer, carinfo } = await getRecord<UserCarInfo>(ApiEndpoints.GETUSERCARINFO);
    // No car on record gives an empty `BoundCar` and empty plate parts, not a failure.
    const [car] = listOf(carinfo);
    this.recordedPlate = car?.plateNumber;
    return {
      ...customer,
      car: car ? boundCarOf(car) : {},
      plate: {
        province: partOf(car?.plateNumP),
        letter: partOf(car?.plateNumC),
        entry: partOf(car?.plateNum),
      },
    };
  }

  /** The order doesn't depend on it; a plate that wasn't saved goes along with the next one. */
  private async savePlate(car: BoundCar, plateNumber: string): Promise<void> {
    // For the orders 粤A8K62Q, 粤AD12345, 粤AD12345 with the first one on record, one save is sent,
    // at the second order.
    if (plateNumber === this.recordedPlate) return;
    const answer = await HttpClient.post(ApiEndpoints.SAVECARINFO, { plateNumber, ...carFieldsOf(car) });
    if (isSuccess(answer)) this.recordedPlate = plateNumber;
  }

  override render() {
    return <CardPurchase deal={this.deal} />;
  }
}
