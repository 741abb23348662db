import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import type { NewCar } from "@store/actions/MyCarActions";

/** Adds a picked model to the user's cars, as the default one. Answers whether the service took it. */
export async function addMyFavoriteCar(model: NewCar): Promise<boolean> {
  const answer = await HttpClient.post(ApiEndpoints.NEW_MYCAR_INFO_ADD, {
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
  return answer.success === true;
}
