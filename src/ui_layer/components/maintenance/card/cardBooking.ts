import type { ServiceStore } from "@app/services/city/ServiceStore";
import { learnTimeFrom } from "@app/services/times";
import type { CardAppointment } from "@components/yearcard/records";
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf, type SentList } from "@network/read";
import type { MaintenanceTemplate } from "../packages";
import type { BookingSlot } from "../slots";
import type { StoreCart } from "../storeCart";

/** The car that a card was bought for. */
export interface CardCar {
  /** Of the card's last booking; on the way to a new one, as the user has entered it. */
  mileage?: Id | undefined;
  carModelId?: Id | undefined;
  carModelName?: string | undefined;
  brandID?: Id;
  brandName?: string | undefined;
  brandImgUrl?: string | undefined;
  logoImgUrl?: string | undefined;
  /** The series. */
  carsId?: Id;
  carsName?: string | undefined;
  /** The plate as one text. */
  carLicence?: string | undefined;
}

export interface CardStore extends ServiceStore {
  mobile?: string;
  businessHours?: string;
}

/** What is about to be booked with a card, under the names of a cart. */
export interface CardBooking extends StoreCart {
  maintenanceTemplates?: MaintenanceTemplate[];
  car?: CardCar;
  merchant?: CardStore;
}

/** What a card covers, and where in a city. */
export interface CardOffer {
  cityName: string;
  carInfo: CardCar;
  maintenanceTemplates: MaintenanceTemplate[];
  merchants: CardStore[];
}

interface SentOffer {
  car?: CardCar;
  maintenanceTemplates?: SentList<MaintenanceTemplate>;
  merchants?: SentList<CardStore>;
}

export async function askCardOffer(annualcardId: Id, cityName: string): Promise<CardOffer> {
  const query = { cityName, start: 1, size: 50, annualcardId };
  const answer = await HttpClient.get<SentOffer | undefined>(
    addressOf(ApiEndpoints.CARDMAINTAINDETAIL, query),
  );
  // A city without stores is refused, with the car and the packages all the same.
  const sent: SentOffer = recordOf(answer.code === "merchant_has_no" ? Object(answer.data) : dataOf(answer));
  const { mileage, carModelId, carModelName, logoImgUrl, brandName, carsName, carLicence } = recordOf(
    sent.car,
  );
  return {
    cityName,
    carInfo: { mileage, carModelId, carModelName, brandImgUrl: logoImgUrl, brandName, carsName, carLicence },
    maintenanceTemplates: listOf(sent.maintenanceTemplates),
    merchants: listOf(sent.merchants),
  };
}

interface CardSlots {
  list?: SentList<BookingSlot>;
  dateTime?: string;
}

export const askCardSlots = ({ id = "" }: CardStore) =>
  learnTimeFrom(
    HttpClient.get<CardSlots | undefined>(addressOf(ApiEndpoints.CARDSELECTTIME, { merchantId: id })),
  );

/** What the user has booked with his cards, newest first. */
export const askForBookings = (start: number) =>
  HttpClient.get<SentList<CardAppointment>>(addressOf(ApiEndpoints.ORDER_MYCARD_LIST, { start, size: 10 }));

export const cardBookingOf = (
  { carInfo, maintenanceTemplates }: CardOffer,
  merchant: CardStore,
  mileage: string,
  { list }: CardSlots,
): CardBooking => ({
  bespeakInfo: { reserveSchedule: list },
  cartTmerchantList: [
    {
      merchantId: merchant.id ?? "",
      merchantName: merchant.name ?? "",
      merchantAddress: merchant.address ?? "",
    },
  ],
  car: { ...carInfo, mileage, logoImgUrl: carInfo.brandImgUrl },
  maintenanceTemplates,
  merchant,
});
