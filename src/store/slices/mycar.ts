import { sameId } from "@globals";
import { isSuccess } from "@network/envelope";
import { ActionTypes } from "../ActionTypes";
import { type Answered, slice } from "./slice";

/** One of the user's cars. */
export interface MyCar {
  id: number | string;
  carModelId: number | string;
  carModelName: string;
  carSerialId: number | string;
  carSerialName: string;
  brandId?: number | string;
  brandName: string;
  brandImgUrl: string;
  /** The engine's displacement as the car picker names it. */
  displacement: string;
  /** The model year. */
  year: string;
  /** On the road since. */
  purchaseTime: string;
  /** Kilometres driven. */
  mileage: number | string;
  /** The plate: the province's character, its letter, and the rest. */
  plateNumP: string;
  plateNumC: string;
  plateNum: string;
  engineNumber: string;
  vin: string;
  lastMaintenanceMileage: string;
  lastMaintenanceTime: string;
  cityId: number | string;
  myDefault: boolean;
}

interface MyCarState {
  loading: boolean;
  /** False until the service has answered: only then no car means that he has none. */
  known: boolean;
  data: Partial<MyCar>;
}

const initial: MyCarState = { loading: false, known: false, data: {} };
const clear = () => initial;

/** The user's current car. */
export const mycar = slice(initial, {
  [ActionTypes.CHANGE_MYCAR]: (_, { carInfo }: { carInfo?: Partial<MyCar> | undefined }) => ({
    known: true,
    data: carInfo ?? {},
  }),
  [ActionTypes.ADD_MYCAR_FETCH]: () => ({ loading: true }),
  /** A saved car that isn't the current one stays out of here, unless it became the default by it. */
  [ActionTypes.ADD_MYCAR_SUCC]: (
    { known, data: current },
    { response, myDefault }: Answered<Partial<MyCar> | undefined> & { myDefault?: boolean },
  ) => {
    if (!isSuccess(response)) return { loading: false };
    const saved = response.data ?? {};
    const isCurrent = current.id === undefined ? known : sameId(saved.id, current.id);
    const takesOver = isCurrent || myDefault || saved.myDefault;
    return takesOver ? { loading: false, known: true, data: saved } : { loading: false };
  },
  [ActionTypes.ADD_MYCAR_FAIURE]: clear,
  [ActionTypes.ADD_MYCAR_CLEAR]: clear,
});
