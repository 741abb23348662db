// The car of the model page, with all that belongs to it in one city. It comes and goes as a whole.

import { placeholderPicture } from "@app/services/goods/pictures";
import type { CarColor } from "@components/carDetail/CarColorChips";
import type { AppearanceSize } from "@components/carDetail/OuterSize";
import { type Amount, Cnf, type Id, isRecord } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import { getRecord } from "@network/getRecord";
import { HttpClient } from "@network/HttpClient";
import { dataOf, recordOf, type SentList, textsOf } from "@network/read";
import type { Named } from "../catalogue";
import { askForPictures } from "../pictures/seriesPictures";
import type { ProductLoanOffer } from "./LoanOfferStrip";
import type { ProductSaleActivities } from "./SaleActivityStrip";

/** What the services tell of a product and of a model alike. Amounts are yuan. */
interface CarRecord {
  /**
   * parentId is what askForSales sends as the brand.
   */
  carBrand?: Named & { parentId?: Id; logo?: string };
  carModel?: Named & { officialPriceAmount?: Amount; carSerialId?: Id };
  images?: SentList<string>;
  exteriorColor?: readonly CarColor[];
  appearanceSize?: AppearanceSize;
  /**
   * Counts the pictures of the series, not those in `images`.
   */
  carSerialGoupPictrueCount?: number;
}

/**
 * hasProduct and productId make askForCar go on to the product.
 */
interface CarModelDetail extends CarRecord {
  hasProduct?: boolean;
  productId?: Id;
}

interface Product extends CarRecord {
  name?: string;
  carSerial?: Named;
  guidePrice?: Amount;
  merchantId?: Id;
  /** HTML. */
  productDescription?: string;
  myFreeInquiryChance?: number;
  firstInquiryPrice?: Amount;
}

/** A model that is sold is shown as its product. */
export type CarKey = { carModelId: Id; spuId?: undefined } | { spuId: Id; carModelId?: undefined };

/**
 * `key` can differ from the one that was asked for: a model that has a product comes back with the
 * product's spuId and no carModelId.
 */
export interface ShownCar {
  key: CarKey;
  cityId: Id;
  carInfos: Product;
  /** Never none. */
  pictures: string[];
  /**
   * Independent of the length of `pictures`, which can hold just the placeholder while this is 0.
   */
  pictureCount: number;
  /**
   * Undefined for a model without a product, and where the service's answer was no success or held
   * no record.
   */
  otherTypeInfos?: ProductSaleActivities | undefined;
  loadDataInfos?: ProductLoanOffer | undefined;
}

/** A part that the page can do without. */
const optional = <T extends object>(answer: ApiEnvelope<T | undefined>): T | undefined =>
  isSuccess(answer) && isRecord(answer.data) ? answer.data : undefined;

/**
 * Puts the placeholder in for an empty list, which keeps the promise that `pictures` makes.
 */
function picturesOf({ images }: CarRecord): string[] {
  const given = textsOf(images);
  return given.length > 0 ? given : [placeholderPicture];
}

/**
 * Needs the product's brand, so it can't be asked before the product is there; without a parent
 * brand it sends 0. An unsuccessful answer becomes undefined, but a rejected request still
 * rejects.
 */
export const askForSales = (spuId: Id, cityId: Id, { carBrand }: Product) =>
  HttpClient.get<ProductSaleActivities | undefined>(
    addressOf(ApiEndpoints.CXCX, spuId, { cityId, brandId: carBrand?.parentId ?? 0 }),
  ).then(optional);

async function askForProduct(spuId: Id, cityId: Id): Promise<ShownCar> {
  const product = HttpClient.get<Product | undefined>(
    addressOf(ApiEndpoints.PRODUCT, spuId, "all", { cityId }),
  );
  // Needs only the spuId, so it starts beside the product request instead of after it.
  const loan = HttpClient.get<ProductLoanOffer | undefined>(
    addressOf(ApiEndpoints.GETPRODUCTLOAN, { productId: spuId }),
  );
  const carInfos = recordOf(dataOf(await product));
  // Sales and pictures need the brand and series from the product. They run together with the loan
  // already under way; a rejection of one of the three fails the whole car.
  const [otherTypeInfos, pictureSet, loadDataInfos] = await Promise.all([
    askForSales(spuId, cityId, carInfos),
    askForPictures(carInfos.carSerial?.id ?? 0).then(optional),
    loan.then(optional),
  ]);
  // A count of 0 also falls back to the picture set: 0 with a set of 12 gives 12.
  const pictureCount = carInfos.carSerialGoupPictrueCount || pictureSet?.size || 0;
  const pictures = picturesOf(carInfos);
  return { key: { spuId }, cityId, carInfos, pictures, pictureCount, otherTypeInfos, loadDataInfos };
}

/**
 * A spuId leads straight to the product. A carModelId first loads the model, and then the product
 * if the model has one; otherwise the model's own record is shown.
 */
export async function askForCar(key: CarKey, cityId: Id): Promise<ShownCar> {
  // Compares with undefined, so an id of 0 still counts as a model.
  if (key.carModelId === undefined) return askForProduct(key.spuId, cityId);
  const address = addressOf(
    `${Cnf.API_DOMAIN}/ncar-main-mapp/flagship-mapi/carModel/`,
    key.carModelId,
    "all",
  );
  const model = await getRecord<CarModelDetail>(address);
  if (model.hasProduct === true) return askForProduct(model.productId ?? 0, cityId);
  const { name, officialPriceAmount, carSerialId } = model.carModel ?? {};
  // Reshapes the model into a product, so that the page reads both alike. An official price of
  // 150000 and a carSerialId of 301 become guidePrice 150000 and carSerial { id: 301 }. The
  // model's id is the one asked for, not the one in the answer.
  const carInfos = {
    ...model,
    carModel: { id: key.carModelId, name, officialPriceAmount },
    carSerial: { id: carSerialId },
    guidePrice: officialPriceAmount,
  };
  const pictureCount = model.carSerialGoupPictrueCount ?? 0;
  return { key, cityId, carInfos, pictures: picturesOf(model), pictureCount };
}
