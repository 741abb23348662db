import type { BuyOptionsParams, BuyOptionsSelection } from "@components/buyOptions/BuyOptions";
import { type BuyType, buyTypeFixPriceFromWeb } from "@components/buyOptions/BuyType";
import type { ColorIndexes } from "@components/buyOptions/colors";
import { NO_CITY } from "@components/buyOptions/places";
import { givenId, type Id } from "@globals";

/** The offer that a web page names, and what to preselect. */
export interface WebRequest extends ColorIndexes {
  buytype: number;
  goodsId: Id;
  skuId: Id;
  merchantId: Id;
  /** Of a flash sale. */
  activityId: Id;
  applyId: Id;
  /** Of a group buy. */
  activityApplyId: Id;
  /** Of an inquiry. */
  productId: Id;
  selectPayIndex: number;
  currentCityId: number;
}

export type BuyOptionsWebParams = Partial<Record<keyof WebRequest, Id>>;

/** Pages write their numbers as texts too. */
export function requestOf(params: BuyOptionsWebParams): WebRequest {
  const id = (name: keyof WebRequest) => givenId(params[name]) ?? 0;
  const number = (name: keyof WebRequest, missing: number) => {
    const given = Number.parseInt(String(givenId(params[name])), 10);
    return Number.isNaN(given) ? missing : given;
  };
  return {
    buytype: number("buytype", buyTypeFixPriceFromWeb),
    goodsId: id("goodsId"),
    skuId: id("skuId"),
    merchantId: id("merchantId"),
    activityId: id("activityId"),
    applyId: id("applyId"),
    activityApplyId: id("activityApplyId"),
    productId: id("productId"),
    selectPayIndex: number("selectPayIndex", 1),
    exteriorColorIndex: number("exteriorColorIndex", 0),
    interiorsColorIndex: number("interiorsColorIndex", 0),
    currentCityId: number("currentCityId", NO_CITY),
  };
}

export type Choice = BuyOptionsSelection & ColorIndexes;
type Step = () => unknown;

/** An offer as the service has it. */
export interface WebOffer {
  options: BuyOptionsParams & { buytype: BuyType };
  /** What a submitted choice leads to, once all that this needs has been asked for. */
  stepAfter(choice: Choice): Step | Promise<Step>;
}
