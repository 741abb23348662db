import type { Id } from "@globals";
import { LogInfo } from "@globals";
import { addressOf } from "@network/address";
import { CallbackHttpClient } from "@network/CallbackHttpClient";
import { HttpUrlConfig } from "@network/HttpUrlConfig";
import type { CarPkResult } from "@store/slices/carpkres";
import type { CarParamTable } from "./carParams";
import {
  carInfo,
  carParams,
  comparedCars,
  type Dealer,
  type FixedPriceCar,
  hotCar,
  nearDealers,
  type PriceCalculation,
  priceCalculation,
} from "./fixedPriceSamples";

type OnData<T> = (data: T) => void;
/** Hears the refusal's `data`, or what kept the request from being answered. */
type OnFailure = (reason: unknown) => void;

/** The older requests of the fixed-price screens. A build may answer them from samples. */
export const FixedPriceCarApi = {
  fixedPriceChannel(ok: OnData<FixedPriceCar>, fail: OnFailure): void {
    logSwitch();
    ask("/FixedBuyCarApi/fixedbuycar-mapi/car/hot", hotCar, ok, fail);
  },

  getCarInfo(goodsId: Id, skuId: Id, merchantId: Id, ok: OnData<FixedPriceCar>, fail: OnFailure): void {
    logSwitch();
    ask(addressOf(`${GOODS}/id`, goodsId, { skuId, mid: merchantId }), carInfo, ok, fail);
  },

  /** The service calculates one example, whatever the car. */
  getCarPriceCalc(_car: unknown, ok: OnData<PriceCalculation>, fail: OnFailure): void {
    ask(`${GOODS}/priceCalculator?displacement=2.4&seat=5&price=120000`, priceCalculation, ok, fail);
  },

  /** The dealers near one place, wherever the user is. */
  getNearCar(
    _goods: unknown,
    _city: unknown,
    _merchant: unknown,
    ok: OnData<Dealer[]>,
    fail: OnFailure,
  ): void {
    logSwitch();
    ask(`${GOODS}/buycarMerchant?cityId=2440&mid=123`, nearDealers, ok, fail);
  },

  getCarsComparedInfo(carModelIds: readonly Id[], ok: OnData<CarPkResult>, fail: OnFailure): void {
    logSwitch();
    const models = carModelIds.map((id) => `carModelId[]=${encodeURIComponent(id)}&`);
    ask(`${GOODS}/carmodels?${models.join("")}mid=0`, comparedCars, ok, fail);
  },

  getCarConfig(goodsId: Id, merchantId: Id, ok: OnData<CarParamTable>, fail: OnFailure): void {
    logSwitch();
    ask(addressOf(`${GOODS}/carparams/goodsId`, goodsId, "mid", merchantId), carParams, ok, fail);
  },

  getCityList: (): void => LogInfo("[getCityList]isReadLocalFile:", CallbackHttpClient.isReadLocalFile()),

  // The service has nothing to answer these with.
  getCarStyle(..._given: unknown[]): void {},
  getCarCommentScore(..._given: unknown[]): void {},
  getCarCommentList(..._given: unknown[]): void {},
  getCarCommentImgList(..._given: unknown[]): void {},
};

const GOODS = "/ncar-main-mapp/car-mapi/goods";

const logSwitch = () => LogInfo("HTTP_REQUEST_LOCAL_FILE:", HttpUrlConfig.HTTP_REQUEST_LOCAL_FILE);

function ask<T>(path: string, sample: T, ok: OnData<T>, fail: OnFailure): void {
  if (HttpUrlConfig.HTTP_REQUEST_LOCAL_FILE) ok(sample);
  else CallbackHttpClient.get(HttpUrlConfig.HTTP_URL_INDEX + path, ok, fail);
}
