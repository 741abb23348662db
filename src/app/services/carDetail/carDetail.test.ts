import { currentCityName, setUser } from "@globals";
import { HttpUrlConfig } from "@network/HttpUrlConfig";
import { bend } from "@service/control";
import { refuse } from "@service/types";
import { watchRequests } from "@test/requests";
import { afterEach, expect, it, vi } from "vitest";
import { NewCarDetailViewMessage } from "../statistics/NewCarDetailViewMessage";
import { FixedPriceCarApi } from "./FixedPriceCarApi";

const ok = vi.fn();
const fail = vi.fn();
afterEach(() => {
  HttpUrlConfig.HTTP_REQUEST_LOCAL_FILE = false;
  vi.resetAllMocks();
});

it("tells of a viewed car what is known, and who looked at it from where", async () => {
  const sent = watchRequests();
  setUser({ token: "" });
  const message = { url: "BuyItNowPage", productId: 30101, productName: "驰岳X5", brandId: 0, brandName: "" };
  NewCarDetailViewMessage.action(message);
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  expect(Object.fromEntries(new URL(sent[0]?.url ?? "").searchParams)).toEqual({
    url: "BuyItNowPage",
    productId: "30101",
    productName: "驰岳X5",
    channel: "NCAR_ANDROID",
    flowType: "2",
    referer: "NCAR_ANDROID",
    cityName: currentCityName,
  });
});

const GOODS = "/ncar-main-mapp/car-mapi/goods";
it.each<[() => void, string]>([
  [() => FixedPriceCarApi.fixedPriceChannel(ok, fail), "/FixedBuyCarApi/fixedbuycar-mapi/car/hot"],
  [() => FixedPriceCarApi.getCarInfo("1&a", 2, 3, ok, fail), `${GOODS}/id/1%26a?skuId=2&mid=3`],
  [
    () => FixedPriceCarApi.getCarPriceCalc({}, ok, fail),
    `${GOODS}/priceCalculator?displacement=2.4&seat=5&price=120000`,
  ],
  [() => FixedPriceCarApi.getNearCar(1, 2, 3, ok, fail), `${GOODS}/buycarMerchant?cityId=2440&mid=123`],
  [
    () => FixedPriceCarApi.getCarsComparedInfo([7, 8], ok, fail),
    `${GOODS}/carmodels?carModelId[]=7&carModelId[]=8&mid=0`,
  ],
  [() => FixedPriceCarApi.getCarsComparedInfo([], ok, fail), `${GOODS}/carmodels?mid=0`],
  [() => FixedPriceCarApi.getCarConfig(1, 2, ok, fail), `${GOODS}/carparams/goodsId/1/mid/2`],
])("sends the older requests, or answers at once from samples: %s", async (ask, path) => {
  bend({ path: "/", data: {} });
  const sent = watchRequests();
  ask();
  await vi.waitFor(() => expect(ok).toHaveBeenCalledTimes(1));
  expect(sent.map(({ url }) => url)).toEqual([HttpUrlConfig.HTTP_URL_INDEX + path]);

  HttpUrlConfig.HTTP_REQUEST_LOCAL_FILE = true;
  ask();
  expect(ok).toHaveBeenCalledTimes(2);
  expect(ok.mock.lastCall?.[0]).toBeTypeOf("object");
  expect(sent).toHaveLength(1);
});

it("hands a refusal on", async () => {
  bend({ path: "priceCalculator", refuse: refuse("1", "", { reason: 1 }) });
  FixedPriceCarApi.getCarPriceCalc(undefined, ok, fail);
  await vi.waitFor(() => expect(fail.mock.calls).toEqual([[{ reason: 1 }]]));
  expect(ok).not.toHaveBeenCalled();
});
