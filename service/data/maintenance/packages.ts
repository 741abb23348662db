// A work as the carts and the cards know it: a package of its part and its labour.
import type { MaintenanceRecommend } from "@components/maintenance/packages";
import type { MaintenancePart } from "@components/serviceStore/maintenancePart";
import type { Store } from "../serviceStores/serviceStores";
import { type Choice, labourAt, labourIdOf, pictureOfWork, usualChoices, type Work } from "./maintenance";

/**
 * The id is that of the choice, not of the work: the second part of work 1 is 102. `choicesNamed`
 * finds the part again by it.
 */
export const partOf = ({ id, name, price, work }: Choice): MaintenancePart => ({
  partsId: id,
  partsName: name,
  partsPrice: price,
  partsQuantity: 1,
  imageUrl: pictureOfWork(work),
});

/**
 * Holds just the work's first part, and not the work that it `includes`. Without a store the
 * labour is at list price; the discount for several works is left to `billOf`.
 */
export const packageOf = (work: Work, store?: Store): MaintenanceRecommend => ({
  maintenanceModelId: work.id,
  maintenanceModelName: `更换${work.name}`,
  normalImageUrl: pictureOfWork(work),
  selectedImageUrl: pictureOfWork(work),
  timeCostId: labourIdOf(work),
  timeCost: labourAt(store, work),
  maintenanceItems: usualChoices([work]).map((choice) => ({
    id: work.id,
    name: work.name,
    maintenancePart: partOf(choice),
  })),
});
