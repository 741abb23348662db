import {
  NewCarDetailViewMessage,
  type NewCarViewMessage,
} from "@app/services/statistics/NewCarDetailViewMessage";
import { BrowseHistoryStore, type Visit } from "@app/services/user/BrowseHistoryStore";
import type { NewCarProduct } from "@components/buyOptions/NewCarProduct";
import { isRecord } from "@globals";

/** A car of which a page can be made. */
export type NamedCar = NewCarProduct & Required<Pick<NewCarProduct, "carBrand" | "carSerial" | "carModel">>;

export const hasNames = <P extends NewCarProduct>(product: P): product is P & NamedCar =>
  [product.carBrand, product.carSerial, product.carModel].every(isRecord);

export const seriesNameOf = ({ carBrand, carSerial, name }: NamedCar, otherwise: string): string =>
  carBrand.name && carSerial.name ? `${carBrand.name} ${carSerial.name}` : name || otherwise;

/** The car's part of a `NewCarViewMessage`. */
export const viewedCarOf = ({ productId, name, carSerial, carModel, carBrand }: NamedCar) => ({
  productId,
  productName: name,
  carSerialId: carSerial.id,
  carSerialName: carSerial.name,
  modelId: carModel.id,
  modelName: carModel.name,
  brandId: carBrand.id,
  brandName: carBrand.name,
});

/** Tells the statistics and the history. Answers how many visits that holds now. */
export async function noteCarVisit(message: NewCarViewMessage, visit: Visit): Promise<number> {
  NewCarDetailViewMessage.action(message);
  await BrowseHistoryStore.saveHistory("NEWCAR", visit);
  return BrowseHistoryStore.getAllBrowseCount();
}
