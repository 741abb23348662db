import type { Id } from "@globals";
import { Cnf } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import type { ApiEnvelope } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";

/** The keys that a page knows its car by. */
export interface ParamTabCar {
  productId?: Id | undefined;
  goodsId?: Id | undefined;
  merchantId?: Id | undefined;
}

/** A car's technical data, in sections by their titles. */
export interface CarParamTable {
  params?: Record<string, CarParamSection>;
}

interface CarParamSection {
  iconUrl?: string;
  /** Values by the parameters' names. */
  data?: Record<string, string>;
}

/** A figure that stands out, and what belongs to it. */
export interface CarHighlight {
  weight?: string | number;
  unit?: string;
  carParamsConfigSubModels?: CarHighlightDetail[];
}

export interface CarHighlightDetail {
  paramsLogo?: string;
  paramsChiName?: string;
  /** Of engine data: the figure itself. */
  parentId?: string | number;
  unit?: string;
}

export interface CarHighlights {
  /** Airbags. */
  anquanqinang?: CarHighlight;
  /** Active safety. */
  zhudonganquan?: CarHighlight;
  /** Fuel consumption. */
  zongheyouhao?: CarHighlight;
  /** Performance. */
  donglixingneng?: CarHighlight;
  /** In the car. */
  cheneitiyan?: CarHighlight;
}

/** A car's parameters by the first key that is known; nothing is asked without one. */
export function getCarParams(
  car: ParamTabCar,
  carModelId: Id | undefined,
): Promise<ApiEnvelope<CarParamTable | undefined>> | undefined {
  const address = paramsAddress(car, carModelId);
  return address === undefined ? undefined : HttpClient.get(address);
}

function paramsAddress({ productId, goodsId = "", merchantId }: ParamTabCar, carModelId: Id | undefined) {
  // Unlike the endpoint table, this follows a developer's change of the server.
  const base = `${Cnf.API_DOMAIN}/ncar-main-mapp/car-mapi/goods/carparams`;
  if (carModelId) return addressOf(base, "carmodel", carModelId);
  if (productId) return addressOf(base, "productId", productId);
  if (merchantId) {
    return addressOf(ApiEndpoints.NEW_CAR_INFO_CONFIG, "goodsId", goodsId, "mid", merchantId);
  }
  return undefined;
}

/** A model's figures; an empty record when there are none. */
export async function getCarHighlights(carModelId: Id): Promise<CarHighlights> {
  const answer = await HttpClient.get<{ carParamDetails?: Record<string, CarHighlights> } | undefined>(
    addressOf(`${Cnf.API_DOMAIN}/ncar-flagship-mapp/carCompApi/getCarModel`, { carModelIds: carModelId }),
  );
  return dataOf(answer)?.carParamDetails?.[carModelId] ?? {};
}
