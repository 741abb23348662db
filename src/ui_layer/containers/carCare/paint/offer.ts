/*
 * Fetches what a spray paint booking needs for one car and one city, and turns the raw answer into
 * an offer the pages can use. takeCarPrintInfo sends the question, picks the car and the store out
 * of the answer, and returns them with the question itself. putPanelsInCart later reads the city,
 * the car and the items back from that same offer, so a cart can't mix two answers. The small
 * helpers build the car's title from its brand and model.
 */
import type { ServiceSku, ServiceStore } from "@app/services/city/ServiceStore";
import { beginSettlement } from "@app/services/order/HeldSettlement";
import { StoreShoppingType } from "@app/services/order/ShoppingType";
import type { StoreCart } from "@components/maintenance/storeCart";
import { givenText, type Id, sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { listOf, Refusal, type SentList } from "@network/read";
import { LoadFailure } from "@platform/Load";
import type { MyCar } from "@store/slices/mycar";
import { cartItemsOf } from "./panels";

export interface PaintColor {
  colorRgb?: string;
  colorName?: string;
}

interface SprayCar {
  /** Its model. */
  car?: { id?: Id; name?: string };
  carBrand?: { logo?: string; name?: string };
  carSerial?: { id?: Id; name?: string };
  colors?: SentList<PaintColor>;
  default?: boolean;
}

/**
 * The raw answer. Fields are optional because the service may leave them out; takeCarPrintInfo
 * passes its lists through listOf before using them.
 */
interface SprayIndex {
  myCars?: SentList<SprayCar>;
  sedanType?: unknown;
  merchantVos?: SentList<ServiceStore>;
  skus?: SentList<ServiceSku>;
}

export interface OfferQuestion {
  cityName: string;
  /** Without it the first store answers. */
  merchantId?: Id | undefined;
  /** Without it the user's default car is shown. */
  carModelId?: Id | undefined;
  /**
   * The items whose prices are asked for. An empty list adds no skuIds to the address.
   */
  skuIds: readonly Id[];
}

/** A car, the stores of a city with their totals, and what one of them sells. All of one answer. */
export type SprayOffer = Awaited<ReturnType<typeof takeCarPrintInfo>>;

/** The service has answered, and knows no car: asking again won't help. */
export class NoCar extends LoadFailure {
  constructor() {
    super("暂无此车辆钣喷信息");
  }
}

export async function takeCarPrintInfo(question: OfferQuestion, currentModelId: Id | undefined) {
  const { cityName, merchantId, carModelId, skuIds } = question;
  // Each sku id travels in a record of its own, because a single record could hold the key skuIds
  // only once. The ids 5 and 8 become { skuIds: 5 } and { skuIds: 8 }.
  const answer = await HttpClient.get<SprayIndex | undefined>(
    addressOf(
      ApiEndpoints.PRINT_DETAIL,
      "indexNew",
      { cityName, merchantId, carModelId: carModelId ?? currentModelId },
      ...skuIds.map((id) => ({ skuIds: id })),
    ),
  );
  if (!isSuccess(answer)) throw new Refusal(answer);
  const index = answer.data ?? {};
  const cars = listOf(index.myCars);
  // Without a wanted model the entry flagged as default is taken. The flag must be exactly true,
  // so a missing one doesn't count.
  const isWanted = (entry: SprayCar) =>
    carModelId === undefined ? entry.default === true : sameId(carModelId, entry.car?.id);
  // If several entries fit, the last one wins; if none fits, the first car of the list stands in.
  // Only an empty list leads to NoCar.
  const entry = cars.findLast(isWanted) ?? cars[0];
  if (!entry) throw new NoCar();
  const stores = listOf(index.merchantVos);
  // A wanted merchant that isn't among the stores leaves store undefined; it is not replaced by
  // the first one. The first store is taken only when no merchant was asked for, and is undefined
  // too when the list is empty.
  return {
    question,
    car: carOf(entry),
    logo: givenText(entry.carBrand?.logo) ?? "",
    colors: listOf(entry.colors),
    sedanType: index.sedanType,
    stores,
    store: merchantId === undefined ? stores[0] : stores.find(({ id }) => sameId(merchantId, id)),
    skus: listOf(index.skus),
  };
}

/**
 * Missing parts become empty strings, so readers need no checks for undefined. The satisfies
 * clause checks the fields against MyCar but keeps the narrower type for SprayOffer.
 */
const carOf = ({ car, carBrand, carSerial }: SprayCar) =>
  ({
    carModelId: car?.id ?? "",
    carModelName: givenText(car?.name) ?? "",
    brandName: givenText(carBrand?.name) ?? "",
    carSerialId: carSerial?.id ?? "",
    carSerialName: givenText(carSerial?.name) ?? "",
  }) satisfies Partial<MyCar>;

/** A name that begins with the one before it doesn't say that twice. */
export const nameFrom = (...names: string[]): string =>
  names.reduce((whole, name) => (name.startsWith(whole) ? name : whole + name), "");

/**
 * Brand "AB" with model "ABC" gives "ABC", while "AB" with "X1" gives "ABX1". An empty brand
 * leaves the model alone, and without an offer the title is empty.
 */
export const carTitleOf = (offer: SprayOffer | undefined): string =>
  offer ? nameFrom(offer.car.brandName, offer.car.carModelName) : "";

/** Answers the cart with the store's slots. */
export const putPanelsInCart = (offer: SprayOffer, merchantId: Id, chosen: readonly string[]) =>
  beginSettlement<StoreCart | undefined>({
    shoppingType: StoreShoppingType.SPRAY,
    cityName: offer.question.cityName,
    carModelId: offer.car.carModelId,
    addItems: cartItemsOf(chosen, offer.skus, merchantId),
  });
