import { type Amount, givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf, type SentList } from "@network/read";

/** One way to have an item done. Prices are yuan. */
export interface MaintenanceOption {
  itemId: number;
  itemName?: string;
  /** What a choice is sent as. */
  partGroupId: number;
  partGroupName?: string;
  partGroupStandardPrice?: Amount;
  partGroupSellingPrice?: Amount;
  timeSellingPrice?: Amount;
  /** The items that come and go with it, joined by ",". */
  includeItemIds?: string;
  itemCheckedImg?: string;
  itemUncheckedImg?: string;
  /** Read on a list's first option: the item is due. */
  isRecommend?: boolean;
  isChecked?: boolean;
}

export type ItemList = readonly MaintenanceOption[];

export interface MaintenancePriceSummary {
  totalPrice: Amount;
  originalPrice: Amount;
  totalDiscountPrice: Amount;
  totalTimePrice: Amount;
  /** The platform's discount, and the coupon's. */
  discountPrice: Amount;
  favAmount: Amount;
}

/** What the service offers for a car, and what the choice costs. */
export interface ItemOffer {
  recommendItems: ItemList[];
  deepItems: ItemList[];
  selectItems: MaintenanceOption[];
  priceItems: MaintenancePriceSummary;
}

interface ItemsQuestion {
  merchantId: Id | null;
  carModelId: Id | undefined;
  mileage: Id | undefined;
  /** Null: the service chooses. */
  partGroupIds: number[] | null;
  cityName: string;
}

type SentItems = Partial<MaintenancePriceSummary> & { items?: SentList<SentList<MaintenanceOption>> };

/** The chosen option stands first, in sight, and so is the first that another one pulls in. */
function chosenFirst(list: ItemList): ItemList {
  const chosen = list.find(({ isChecked }) => isChecked);
  return chosen ? [chosen, ...list.filter((option) => option !== chosen)] : list;
}

export async function getMainTainItems(question: ItemsQuestion): Promise<ItemOffer> {
  const answer = await HttpClient.ask<SentItems | undefined>(ApiEndpoints.GETMAINTAIN_ITEMS, question);
  const data = recordOf(dataOf(answer) ?? {});
  const lists = (data.items ?? []).map((list) => listOf(list));
  const { totalPrice, originalPrice, totalDiscountPrice, totalTimePrice, discountPrice, favAmount } = data;
  return {
    recommendItems: lists.filter(([first]) => first?.isRecommend).map(chosenFirst),
    deepItems: lists.filter(([first]) => !first?.isRecommend).map(chosenFirst),
    selectItems: lists.flat().filter(({ isChecked }) => isChecked),
    priceItems: {
      totalPrice: totalPrice ?? 0,
      originalPrice: originalPrice ?? 0,
      favAmount: favAmount ?? 0,
      totalDiscountPrice: totalDiscountPrice ?? 0,
      totalTimePrice: totalTimePrice ?? 0,
      discountPrice: discountPrice ?? 0,
    },
  };
}

/** The selection once an option has been chosen or dropped, with the items that it includes. */
export function getSelectItems(
  { recommendItems, deepItems, selectItems }: Omit<ItemOffer, "priceItems">,
  option: MaintenanceOption,
  wanted: boolean,
): MaintenanceOption[] {
  const ids = (givenText(option.includeItemIds) ?? "").split(",").map((id) => Number.parseInt(id, 10));
  const isIncluded = ({ itemId }: MaintenanceOption) => ids.includes(Number(itemId));
  if (!wanted) return selectItems.filter((one) => one !== option && !isIncluded(one));

  const lists = [...recommendItems, ...deepItems];
  const rivals = lists.find((list) => list.includes(option)) ?? [];
  const kept = [...new Set([...selectItems, option])].filter(
    (one) => one === option || !rivals.includes(one),
  );
  return [
    ...kept,
    ...lists.flatMap((list) => list.find((one) => !kept.includes(one) && isIncluded(one)) ?? []),
  ];
}

export const partGroupIdsOf = (options: ItemList): number[] => options.map(({ partGroupId }) => partGroupId);
