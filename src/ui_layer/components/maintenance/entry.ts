import { carLifeCityInfo } from "@app/services/city/cities";
import { givenText, type Id } from "@globals";
import type { PickedCar, ServicedCar } from "./car";

export const CarChange = { ADDED: 1, PICKED: 2, MILEAGE: 3 } as const;

/** What has become of the car on a later page. A guest picks a model. */
export type CarReport =
  | [car: ServicedCar, kind: typeof CarChange.ADDED]
  | [car: PickedCar, kind: typeof CarChange.PICKED]
  | [mileage: string, kind: typeof CarChange.MILEAGE];

/** What the item selection and the maintenance centre are opened with. */
export interface MaintenanceEntryParams {
  car?: ServicedCar | undefined;
  cityName?: string | undefined;
  /** The one store that is to do the work. */
  merchantId?: Id | undefined;
  title?: string | undefined;
  /** The scene that the car pickers return to. */
  from?: string | undefined;
  /** Where the list of cars returns to instead: 1 the maintenance centre, 2 the item selection. */
  jumpType?: Id | undefined;
  beforMainteCallback?: ((...report: CarReport) => void) | undefined;
  /** A dealer's page has fixed the city. */
  fromAgencyDetail?: boolean | undefined;
}

/** The city that a maintenance page starts in. */
export const cityToStartIn = (given?: unknown): string =>
  givenText(given) || carLifeCityInfo?.name || "广州市";
