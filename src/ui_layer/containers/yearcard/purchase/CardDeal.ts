import type { Named, YearCardSku } from "@components/yearcard/records";
import type { Id } from "@globals";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, type SentList } from "@network/read";
import type { LoadFailure } from "@platform/Load";
import type { Plate, PlateRule } from "./plates";

/** The car that a card is bound to. */
export type BoundCar = { [Part in "brand" | "series" | "model"]?: Named | null | undefined };

export interface Buyer {
  imgUrl?: string | undefined;
  name?: string | undefined;
  phone?: string | undefined;
  car: BoundCar;
  plate: Plate;
}

/** What the user has chosen when he orders. */
export interface Choice {
  car: BoundCar;
  plate: Plate;
  offer: YearCardSku | undefined;
}

export type Check = readonly [message: string, holds: (choice: Choice) => unknown];

/** How buying one kind of card differs from buying the other. */
export interface CardDeal {
  title: string;
  /** The name of an offer without one. */
  cardName: string;
  noOffers: string;
  colour: string;
  /** Of its rules. */
  activityType: number;
  /** The advert position of its stores. */
  apCode: string;
  plateRule: PlateRule;
  /** In the order in which they are told. */
  checks: readonly Check[];
  /** Click codes. */
  statistics?: Record<"car" | "invoice" | "rules" | "chat" | "submit", number>;
  /** Another car can be picked. */
  changesCar?: boolean;
  askForBuyer: () => Promise<Buyer>;
  /** Null: there is no list for this car, not even an empty one. */
  askForOffers: (seriesId: Id | undefined) => Promise<YearCardSku[] | null>;
  ownFields: (offer: YearCardSku) => { salePrice: Id | undefined; type?: number };
  onNoBuyer?: (failure: LoadFailure) => void;
  /** An order is on its way. */
  onOrder?: (car: BoundCar, plateNumber: string) => void;
  /** The user has left the cashier without paying. */
  onUnpaid?: () => void;
}

export const HAS_CAR: Check = ["请选择车辆", ({ car }) => car.series?.id && car.model?.id];
export const HAS_PLATE: Check = ["请填写车牌号", ({ plate }) => plate.entry];

export async function askForOfferList(address: string): Promise<YearCardSku[] | null> {
  const list = dataOf(await HttpClient.get<SentList<YearCardSku>>(address));
  return list ? listOf(list) : null;
}
