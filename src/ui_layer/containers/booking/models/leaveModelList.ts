import type { CarModel } from "@components/myCar/carPicker";
import { backMany, openScene } from "@globals";
import { router } from "@platform/router/Router";

/** These callers stand right below the brand list. */
const BELOW_THE_PICKER = ["webapp", "CarLiveHome", "HomePage"];

/** Ends the flow that led to a model, in the way of whoever began it. */
export function leaveModelList(changeType = "", model: CarModel): void {
  if (changeType === "SelfMaintainPage-home") {
    openScene("NSelfMainTainPage", { car: asOwnCar(model) });
    return;
  }
  const goal = changeType === "UserCenter" ? "MyCarList" : changeType;
  // A caller that is no scene is taken to stand below the picker too.
  if (BELOW_THE_PICKER.includes(changeType) || !router.popTo(goal)) backMany(2);
}

/** The maintenance pages know a model by the fields of a user's car. */
const asOwnCar = (model: CarModel & { mileage?: number | string }) => ({
  ...model,
  displacement: model.displacement?.toString(),
  brandImgUrl: model.imageUrl,
  carModelId: model.id,
  carModelName: model.name,
  mileage: model.mileage || 0,
});
