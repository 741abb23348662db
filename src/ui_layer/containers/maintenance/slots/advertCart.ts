/*
 * Turns an advert's record into a filled cart. It asks for the packages offered for the store and
 * car model, keeps those the advert names and puts them into the cart, in that order because the
 * cart's lines are made from the first answer. With no matching package, or no data for the cart,
 * it throws a `LoadFailure` with the text for the user.
 */
import { askPackages, cartLinesOf, putInCart } from "@components/maintenance/packages";
import type { StoreCart } from "@components/maintenance/storeCart";
import { currentCityName, givenText, type Id } from "@globals";
import { dataOf, listOf, recordOf } from "@network/read";
import { LoadFailure } from "@platform/Load";

interface AdvertCart {
  data: StoreCart;
  carModelId: Id;
  carlogo: string | undefined;
  carName: string | undefined;
}

/** Puts the packages that an advert names into the cart of its store. */
export async function cartOfAdvert(record: Readonly<Record<string, unknown>>): Promise<AdvertCart> {
  // Reads the field as a decimal number, "27846010" as 27846010; one without usable text becomes
  // NaN.
  const wholeNumber = (field: string) => Number.parseInt(givenText(record[field]) ?? "", 10);
  const [merchantId, carModelId] = [wholeNumber("merchantId"), wholeNumber("carModelId")];
  const { maintenanceTemplateIds } = record;
  const cityName = currentCityName || "广州市";
  const offer = recordOf(
    dataOf(await askPackages({ cityName, merchantId, carModelId, maintenanceTemplateIds })) ?? {},
  );

  // Ids are compared as strings, so 1 and "1" match. Anything but an array names no packages and
  // ends in the failure below.
  const wanted = Array.isArray(maintenanceTemplateIds) ? maintenanceTemplateIds.map(String) : [];
  const packages = listOf(offer.maintenanceRecommends).filter(({ maintenanceModelId }) =>
    wanted.includes(String(maintenanceModelId)),
  );
  if (packages.length === 0) throw new LoadFailure("请选择保养项");

  const data = dataOf(await putInCart(currentCityName, carModelId, cartLinesOf(packages, merchantId)));
  if (!data) throw new LoadFailure("返回数据为空");
  const store = listOf(offer.merchants).find(({ id }) => Number(id) === merchantId);
  // `image` may be one value or a list: wrapping and flattening yields the first picture either
  // way, and undefined without a store.
  const carlogo = givenText([store?.image].flat()[0]);
  return { data: recordOf(data), carModelId, carlogo, carName: store?.name };
}
