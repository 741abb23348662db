/*
 * Fetches the plan of a car from the service and holds the pure steps that work on the chosen
 * packages. An answer is split into the car, the due packages, the deep ones and the stores. The
 * steps then match packages by id, sum the ticked ones, lay another store's prices over them or
 * swap one part. They return new lists and leave the given ones unchanged.
 */
import type { ServiceStore } from "@app/services/city/ServiceStore";
import { readKept } from "@app/services/keptValues";
import { type MaintenanceItem, type MaintenanceRecommend, partsOf } from "@components/maintenance/packages";
import type { MaintenancePart } from "@components/serviceStore/maintenancePart";
import { codeOf, givenText, type Id, sumOf } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf, type SentList } from "@network/read";

/**
 * Every field may be missing, so each is read with a fallback before it reaches the page.
 */
interface IndexCar {
  default?: boolean;
  car?: { id?: Id; name?: string };
  mileage?: Id;
  purchaseTime?: string;
  carBrand?: { logo?: string };
  carSerial?: { id?: Id };
}

interface SentIndex {
  myCars?: SentList<IndexCar>;
  maintenanceTemplates?: SentList<MaintenanceRecommend>;
  merchants?: SentList<ServiceStore>;
}

/** A package of the detail list. Only a ticked one counts. */
export type ChosenPackage = MaintenanceRecommend & { select: boolean };

/**
 * `||` also catches a name that is empty, not just one that is missing.
 */
export async function getLocalCityName(): Promise<string> {
  const city = await readKept<{ name?: string } | null>("CurrentCity");
  return givenText(city?.name) || "广州市";
}

/** Every page brings the car and the packages again, and ten more stores. */
export async function takeWashShopDetail(cityName: string, start: number, pickedCarId?: Id) {
  // `start` counts pages, not stores: 1, then 2, then 3. The picked car's id travels under the key
  // `merchantId`.
  const query = { cityName, start, size: 10, merchantId: pickedCarId };
  const answer = await HttpClient.get<SentIndex | undefined>(addressOf(ApiEndpoints.SEVER_SELFWASH, query));
  const { myCars, maintenanceTemplates, merchants } = recordOf(dataOf(answer) ?? {});
  // Without a default car the facts come from an empty record: no id, and "" for mileage and date.
  const own = listOf(myCars).find((one) => one.default) ?? {};
  // Split below by `recommend`: 1 is due, 0 is deep. A due package without items is left out of
  // both groups.
  const packages = listOf(maintenanceTemplates);
  return {
    cityName,
    myCarDetail: {
      id: own.car?.id,
      carName: givenText(own.car?.name),
      logo: own.carBrand?.logo,
      carSerialId: own.carSerial?.id,
      mileage: givenText(own.mileage) ?? "",
      purchaseTime: givenText(own.purchaseTime) ?? "",
    },
    recommendArr: packages.filter(
      (one) => Number(one.recommend) === 1 && listOf(one.maintenanceItems).length > 0,
    ),
    addRecommendArr: packages.filter(({ recommend }) => codeOf(recommend) === 0),
    stores: listOf(merchants),
  };
}
export type Plan = Awaited<ReturnType<typeof takeWashShopDetail>>;

/**
 * Goes by id because pricing and ticking replace the objects.
 */
export const isSamePackage = (one: MaintenanceRecommend, other: MaintenanceRecommend): boolean =>
  one.maintenanceModelId === other.maintenanceModelId;

/** A part's price is that of all its pieces. */
export const needDrawPriceNum = (chosen: readonly ChosenPackage[]): number =>
  sumOf(
    chosen
      .filter(({ select }) => select)
      .flatMap((one) => [one.timeCost, ...partsOf(one).map(({ partsPrice }) => partsPrice)]),
  );

/** What was chosen, with another store's parts and labour. */
export const pricedAs = (chosen: readonly ChosenPackage[], offered: readonly MaintenanceRecommend[]) =>
  chosen.map((one): ChosenPackage => {
    // A package that the store does not offer keeps its former parts and labour. One that it
    // offers takes the store's items whole, so a part swapped in by `withPart` gives way to them.
    const {
      maintenanceItems,
      timeCost = 0,
      timeCostId,
    } = offered.find((other) => isSamePackage(one, other)) ?? one;
    // Only these three fields are replaced; the tick and the name stay those of the choice.
    return { ...one, maintenanceItems, timeCost, timeCostId };
  });

/**
 * Puts the part into the one item that is the same object as `item`; the others pass through as
 * they are. If no item matches, for instance because the list was priced anew since, nothing is
 * replaced.
 */
export const withPart = (chosen: readonly ChosenPackage[], item: MaintenanceItem, part: MaintenancePart) =>
  chosen.map((one) => ({
    ...one,
    maintenanceItems: listOf(one.maintenanceItems).map((own) =>
      own === item ? { ...own, maintenancePart: part } : own,
    ),
  }));
