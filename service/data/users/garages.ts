/*
 * Turns a model id and the user's entries into a full car record, and keeps a list of such cars
 * for each user. The demo user starts with two cars, the first being the default; others start
 * with none.
 */
import type { MyCar } from "@store/slices/mycar";
import { ofEachUser, type User } from "../../state";
import { carModelById } from "../carSales/cars";

type Fields = Readonly<Record<string, unknown>>;
/**
 * null and undefined become empty text, but 0 stays as "0" and 12600 becomes "12600".
 */
const text = (value: unknown): string => String(value ?? "");

/** A car as the service keeps it: what its model says, and what the user has entered. */
export function carOf(id: number, modelId: unknown, fields: Fields): MyCar {
  // An unknown model still gives a car: its names and brand are empty, and the series id falls
  // back to the one entered. Displacement and year go the other way: an entry wins, and an empty
  // one gives way to the model's.
  const model = carModelById(modelId);
  return {
    id,
    carModelId: Number(modelId),
    carModelName: model?.name ?? "",
    carSerialId: model?.carSerialId ?? text(fields.carSerialId),
    carSerialName: model?.carSerialName ?? "",
    brandId: model?.brandId ?? "",
    brandName: model?.brandName ?? "",
    brandImgUrl: model?.brandImgUrl ?? "",
    displacement: text(fields.displacement || model?.engine),
    year: text(fields.year || model?.year),
    purchaseTime: text(fields.purchaseTime),
    mileage: text(fields.mileage),
    plateNumP: text(fields.plateNumP),
    plateNumC: text(fields.plateNumC),
    plateNum: text(fields.plateNum),
    engineNumber: text(fields.engineNumber),
    vin: text(fields.vin),
    lastMaintenanceMileage: text(fields.lastMaintenanceMileage),
    lastMaintenanceTime: text(fields.lastMaintenanceTime),
    cityId: text(fields.cityId),
    myDefault: fields.myDefault === true,
  };
}

/** The cars of each user. */
export const garages = ofEachUser<MyCar[]>(
  () => [
    carOf(701, 30102, {
      purchaseTime: "2025-03-18",
      mileage: 12600,
      plateNumP: "粤",
      plateNumC: "A",
      plateNum: "8K62Q",
      lastMaintenanceMileage: 10000,
      lastMaintenanceTime: "2025-09-06",
      myDefault: true,
    }),
    carOf(702, 30204, {
      purchaseTime: "2024-06-02",
      mileage: 28400,
      plateNumP: "粤",
      plateNumC: "A",
      plateNum: "3F57D",
    }),
  ],
  () => [],
);
export const carsOf = (user: User): readonly MyCar[] => garages.get(user);
/**
 * Undefined when no car is marked; carOf marks one only if myDefault is exactly true.
 */
export const defaultCarOf = (user: User): MyCar | undefined =>
  garages.get(user).find(({ myDefault }) => myDefault);
