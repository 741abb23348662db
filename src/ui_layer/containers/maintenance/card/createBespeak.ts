import type { CardCar, CardStore } from "@components/maintenance/card/cardBooking";
import { Cnf, type Id } from "@globals";
import { HttpClient } from "@network/HttpClient";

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

/** Answers the booking's id. */
export const createBespeak = (
  { car = {}, merchant = {}, bespeakTime, annualcardId }: CardAppointmentDraft,
  { userName, phoneNum }: CardContact,
) =>
  HttpClient.post<Id>(`${Cnf.API_DOMAIN}/transaction-mapp/settlement-mapi/createBespeak`, {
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
