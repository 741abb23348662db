import type { Id } from "@globals";

/** The part that an item of a maintenance uses. */
export interface MaintenancePart {
  partsId: Id;
  partsName?: string;
  /** Yuan. */
  partsPrice?: number;
  partsQuantity?: number;
  imageUrl?: string;
}
