/*
 * Sends a card's booking so that a lost answer does not lead to a second one. SentOnce gets three
 * functions: one to read the list of bookings, one to post the new one, and one to find it by
 * comparing the list before and after. The body is put together by bookingOf from the page's draft
 * and the typed contact.
 */
import { addedTo, lostWithoutId, SentOnce } from "@app/services/SentOnce";
import { askForBookings, type CardCar, type CardStore } from "@components/maintenance/card/cardBooking";
import type { CardAppointment } from "@components/yearcard/records";
import { Cnf, givenList, type Id } from "@globals";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";

export interface CardAppointmentDraft {
  car?: CardCar | undefined;
  merchant?: CardStore | undefined;
  bespeakTime?: string;
  annualcardId?: Id | undefined;
}

export interface CardContact {
  userName: string;
  phoneNum: string;
}

const MAINTENANCE_BOOKING = 9;

/**
 * Lives as long as the module, so what it knows of a sending does not depend on one call or one
 * page.
 */
const bookings = new SentOnce<SentList<CardAppointment>, Id | undefined>();

const idOf = ({ annualcardAppointId }: CardAppointment) => annualcardAppointId;

/** Each booking takes one of the card's services. Answers its id. */
export function createBespeak(draft: CardAppointmentDraft, contact: CardContact) {
  const address = `${Cnf.API_DOMAIN}/transaction-mapp/settlement-mapi/createBespeak`;
  // Narrows a list to the chosen store, so a new booking at another store is not taken for this
  // one.
  const atStore = (booked: SentList<CardAppointment>) =>
    givenList(booked).filter(({ merchant }) => merchant?.name === draft.merchant?.name);
  // Keyed by the card, so sendings for different cards are kept apart.
  return bookings.send(draft.annualcardId ?? "", {
    look: () => askForBookings(1),
    request: () => lostWithoutId(HttpClient.post<Id>(address, bookingOf(draft, contact))),
    // If the store's list held ids 1 and 2 before and holds 1, 2 and 3 now, the answer is 3. With
    // nothing added it is undefined.
    taken: (now, before) => addedTo(atStore(before), atStore(now), idOf)?.annualcardAppointId,
  });
}

/**
 * A missing car or store is read as an empty object, so its fields become undefined instead of
 * throwing. The mileage alone falls back to 0, and the logo goes out twice, within imgs and beside
 * it.
 */
const bookingOf = (
  { car = {}, merchant = {}, bespeakTime, annualcardId }: CardAppointmentDraft,
  { userName, phoneNum }: CardContact,
) => ({
  maintainId: null,
  type: MAINTENANCE_BOOKING,
  extendInfo: null,
  prevMaintailMileage: car.mileage ?? 0,
  userCardId: annualcardId,
  customerName: userName,
  carModelId: car.carModelId,
  carModelName: car.carModelName,
  customerMobile: phoneNum,
  plateNumber: car.carLicence,
  carsSeriesId: car.carsId,
  carSeriesName: car.carsName,
  imgs: { brandLogoImage: car.logoImgUrl, plateNumberImage: null, mileageImage: null, carModelImage: null },
  brandId: car.brandID,
  brandName: car.brandName,
  appointTime: bespeakTime,
  merchantId: merchant.id,
  merchantName: merchant.name,
  merchantType: merchant.merchantType,
  merchantAddress: merchant.address,
  merchantMobile: merchant.mobile,
  logoImgUrl: car.logoImgUrl,
  businessHours: merchant.businessHours,
});
