/*
 * Holds the cars picked for comparison, at most MOST_COMPARED of them. CARPK_FETCH puts the given
 * selection in place, and CARPK_SUCC then appends the models that the service remembers and the
 * list lacks. Added cars go to the front instead, so the two ways lose different cars at the
 * limit.
 */
import { sameId } from "@globals";
import { ActionTypes } from "../ActionTypes";
import { type Sent, slice } from "./slice";

export type CarModelId = number | string;

/** One car of the comparison list. */
export interface CarPkEntry {
  /** The car model. */
  id: CarModelId;
  name: string;
  brandImgUrl: string;
  brandName: string;
  checked: boolean;
}

/** A compared model as the service remembers it. */
interface ComparedModel {
  carModelId: CarModelId;
  carModelName: string;
}

interface CarPkState {
  loading: boolean;
  data: readonly CarPkEntry[];
}

/** @public */
export const MOST_COMPARED = 10;
const initial: CarPkState = { loading: false, data: [] };

/** Ids come as numbers and as texts, depending on the service. */
export const holds = (list: readonly CarPkEntry[], id: CarModelId) => list.some((car) => sameId(car.id, id));

const entryOf = ({ carModelId, carModelName }: ComparedModel): CarPkEntry => ({
  checked: false,
  id: carModelId,
  name: carModelName,
  brandImgUrl: "",
  brandName: "",
});

/** The cars that the user compares, the newest first. */
export const carpk = slice(initial, {
  [ActionTypes.CARPK_FETCH]: (_, { selectCar }: { selectCar: readonly CarPkEntry[] }) => ({
    loading: true,
    data: selectCar,
  }),
  [ActionTypes.CARPK_SUCC]: (
    { data },
    { response, ofFormerUser }: Sent<ComparedModel[]> & { ofFormerUser?: true },
  ) => {
    // An answer counts only if its first model has an id. One for a former user counts as empty,
    // yet still goes on to end loading.
    const sent =
      !ofFormerUser && Array.isArray(response.data) && response.data[0]?.carModelId ? response.data : [];
    const further = sent.filter((model) => model?.carModelId && !holds(data, model.carModelId)).map(entryOf);
    // Cuts from the end, so held cars win: with 8 held and 4 further ones, the last 2 of the
    // answer are dropped.
    return { loading: false, data: [...data, ...further].slice(0, MOST_COMPARED) };
  },
  [ActionTypes.CARPK_FAIURE]: () => ({ loading: false }),
  [ActionTypes.CARPK_ADD]: ({ data }, { carData }: { carData?: readonly CarPkEntry[] }) => {
    if (!carData?.[0]) return undefined;
    // A car added again moves to the front, as its old entry is filtered out here. If the first
    // added car has no id, nothing held is kept.
    const others = carData[0].id ? data.filter((car) => !holds(carData, car.id)) : [];
    // With 10 held and one new car, the last held one drops out.
    return { loading: false, data: [...carData, ...others].slice(0, MOST_COMPARED) };
  },
  [ActionTypes.CARPK_DEL]: ({ data }, { ids }: { ids: readonly CarModelId[]; isDelAll?: boolean }) => ({
    data: data.filter((car) => !ids.includes(car.id)),
  }),
  // The slice carpkres answers this action too, cutting the car's column from the result, so one
  // dispatch changes both.
  [ActionTypes.CARPK_RES_DEL]: ({ data }, { id }: { id: CarModelId }) => ({
    data: data.filter((car) => !sameId(car.id, id)),
  }),
  /** Without an id: all of them. */
  [ActionTypes.CARPK_SELECT]: (
    { data },
    { id, select }: { id?: CarModelId | undefined; select: boolean },
  ) => ({
    data: data.map((car) => ((id ?? car.id) === car.id ? { ...car, checked: select } : car)),
  }),
});
