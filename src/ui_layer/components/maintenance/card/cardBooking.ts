import type { ServiceStore } from "@app/services/city/ServiceStore";
import type { Id } from "@globals";
import type { MaintenanceTemplate } from "../packages";
import type { StoreCart } from "../storeCart";

/** The car that a card was bought for. */
export interface CardCar {
  /** Of the card's last booking; on the way to a new one, as the user has entered it. */
  mileage?: Id | undefined;
  carModelId?: Id | undefined;
  carModelName?: string | undefined;
  brandID?: Id;
  brandName?: string | undefined;
  brandImgUrl?: string | undefined;
  logoImgUrl?: string | undefined;
  /** The series. */
  carsId?: Id;
  carsName?: string | undefined;
  /** The plate as one text. */
  carLicence?: string | undefined;
}

export interface CardStore extends ServiceStore {
  mobile?: string | null;
  businessHours?: string | null;
}

/** What is about to be booked with a card, under the names of a cart. */
export interface CardBooking extends StoreCart {
  maintenanceTemplates?: MaintenanceTemplate[];
  car?: CardCar;
  merchant?: CardStore;
  /** "2026-03-18 09:30:00" */
  serverTime?: string | undefined;
}
