import type { ApiEnvelope } from "@network/envelope";
import { updateMyCar } from "@store/actions/MyCarActions";
import type { CallApiAction } from "@store/callApiMiddleware";
import type { MyCar } from "@store/slices/mycar";

/** Saves a car and tells how that went: the store keeps quiet about a refusal. */
export const saveCar = (
  car: Parameters<typeof updateMyCar>[0],
  hear: (answer: ApiEnvelope) => void,
): CallApiAction<MyCar> => ({
  ...updateMyCar(car),
  afterCallAPISucc: (_, answer) => {
    hear(answer);
    return false;
  },
});
