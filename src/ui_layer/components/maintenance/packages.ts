import type { ServiceStore } from "@app/services/city/ServiceStore";
import { beginSettlement } from "@app/services/order/HeldSettlement";
import { MaintainLine } from "@app/services/order/OrderModel";
import { StoreShoppingType } from "@app/services/order/ShoppingType";
import type { MaintenancePart } from "@components/serviceStore/maintenancePart";
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { listOf, type SentList } from "@network/read";
import type { CartAddItem } from "@store/actions/CartActions";
import type { StoreCart } from "./storeCart";

export interface MaintenanceItem {
  id?: Id;
  name?: string;
  maintenancePart?: MaintenancePart;
}

/** A package of parts and labour, as a card covers it. */
export interface MaintenanceTemplate {
  maintenanceModelId: Id;
  maintenanceModelName?: string;
  selectedImageUrl?: string;
  maintenanceItems?: SentList<MaintenanceItem>;
}

/** A package as it is sold. */
export interface MaintenanceRecommend extends MaintenanceTemplate {
  /** 1: due for the car; 0: a deep package. */
  recommend?: number;
  normalImageUrl?: string;
  /** The labour as a cart names it, and its price in yuan. */
  timeCostId: Id;
  timeCost?: number;
}

export const partsOf = ({ maintenanceItems }: MaintenanceTemplate): MaintenancePart[] =>
  listOf(maintenanceItems).flatMap(({ maintenancePart }) => maintenancePart ?? []);

interface PackagesQuestion {
  cityName: string;
  merchantId: Id | null;
  carModelId?: Id;
  carSeriesId?: Id | undefined;
  maintenanceTemplateIds: unknown;
}

interface PackagesAtStore {
  maintenanceRecommends?: SentList<MaintenanceRecommend>;
  merchants?: SentList<ServiceStore>;
}

/** The stores for these packages, and the parts and labour of one of them. */
export const askPackages = (question: PackagesQuestion) =>
  HttpClient.ask<PackagesAtStore | undefined>(ApiEndpoints.SEVER_SEL_SHOP, {
    ...question,
    start: 1,
    size: 100,
  });

export const cartLinesOf = (packages: readonly MaintenanceRecommend[], merchantId: Id): CartAddItem[] =>
  packages.flatMap((one) => [
    ...partsOf(one).map(({ partsId, partsQuantity }) => ({
      itemType: String(MaintainLine.GOODS),
      skuId: partsId,
      merchantId,
      quantity: partsQuantity ?? 1,
    })),
    { itemType: String(MaintainLine.LABOUR), skuId: one.timeCostId, merchantId, quantity: 1 },
  ]);

export const putInCart = (cityName: string, carModelId: Id | undefined, addItems: CartAddItem[]) =>
  beginSettlement<StoreCart | undefined>({
    cityName,
    shoppingType: StoreShoppingType.MAINTENANCE,
    carModelId,
    addItems,
  });
