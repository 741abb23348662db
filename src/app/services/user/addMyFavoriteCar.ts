import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { toastRefusal } from "@network/refusals";
import type { NewCar } from "@store/actions/MyCarActions";
import type { MyCar } from "@store/slices/mycar";

/** Adds a picked model to the user's cars, as the default one. */
export const addMyCar = (model: NewCar) =>
  HttpClient.post<MyCar | undefined>(ApiEndpoints.NEW_MYCAR_INFO_ADD, {
    carModelId: model.id,
    carSerialId: model.carSerialId ?? "",
    displacement: model.engine ?? "",
    vin: model.vin ?? "",
    mileage: model.mileage ?? "",
    plateNumP: model.plateNumP ?? "",
    plateNum: model.plateNum ?? "",
    engineNumber: model.engineNumber ?? "",
    purchaseTime: model.purchaseTime ?? "",
    lastMaintenanceMileage: model.lastMaintenanceMileage ?? "",
    lastMaintenanceTime: model.lastMaintenanceTime ?? "",
    cityId: model.cityId ?? "",
    year: model.year ?? "",
    myDefault: true,
  });

/** Makes a model the user's default car, or tells why not. */
export async function addMyFavoriteCar(model: NewCar): Promise<void> {
  const answer = await addMyCar(model);
  if (!isDone(answer)) toastRefusal(answer);
}
