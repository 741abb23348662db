import type { ServicedCar } from "@components/maintenance/car";
import type { Id } from "@globals";
import { plateOf } from "../buyer";
import type { ServiceUserInfoValues } from "./contact";

/** It names neither work nor coupons: the service orders what it holds for the shopping type. */
export interface ServiceOrderRequest {
  shoppingType: number;
  cityName: string;
  merchantId: Id;
  /** The booked time, as the user has read it. */
  bespeakInfo: string;
  customerInfo: ReturnType<typeof customerOf> & { carModelName?: string };
}

export const customerOf = (values: ServiceUserInfoValues) => ({
  mobile: values.phoneNum,
  customerName: values.contact,
  plateNumber: plateOf(values),
});

/** Who comes with which car. */
export function customerInfoOf(values: ServiceUserInfoValues, car: ServicedCar) {
  const { carModelId, carModelName = "", brandId, brandName, carSerialId, carSerialName } = car;
  return { ...customerOf(values), carModelId, carModelName, brandId, brandName, carSerialId, carSerialName };
}
