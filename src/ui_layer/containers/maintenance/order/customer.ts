/*
 * Joins the form's values with the car's model, brand and series for an order; a missing model
 * name becomes "", and the car's fields replace any of the same name from `customerOf`.
 */
import type { ServiceUserInfoValues } from "@components/checkout/service/contact";
import { customerOf } from "@components/checkout/service/serviceOrder";
import type { ServicedCar } from "@components/maintenance/car";

/** Who comes with which car. */
export function customerInfoOf(values: ServiceUserInfoValues, car: ServicedCar) {
  const { carModelId, carModelName = "", brandId, brandName, carSerialId, carSerialName } = car;
  return { ...customerOf(values), carModelId, carModelName, brandId, brandName, carSerialId, carSerialName };
}
