import type { AdPositionData } from "@app/services/adverts/adverts";
import type { HelpLaunchRequest } from "@components/actHelp/launchRequest";
import { currentCityName, givenText, type Id, isRecord } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import type { ApiEnvelope } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";
import type { CartAddItem } from "@store/actions/CartActions";
import type { HelpGoodsDetail, HelpShareInfo } from "@store/slices/actHelpDetail";
import type { CartData } from "@store/slices/buycar";

/** A row of the campaign's goods. Amounts are yuan. */
export interface HelpActivityGoods {
  applyId: Id;
  goodsSkus?: { goodsSkuName?: string; imgUrl?: string; merchantId?: Id }[];
  salesNum?: number;
  amount?: number;
  needHelpNum?: number;
  /** The price after help. */
  finalAmount?: number;
  stock?: number;
}

export interface HelpTask {
  taskId: Id;
  applyId: Id;
  merchantId?: Id;
  /** 1 going; 2, 5, 6 succeeded; 3, 7 ended. */
  status?: number | string;
  goodsSkuName?: string;
  goodsSkuImg?: string;
  finalAmount?: number;
  needHelpNum?: number;
  needHelpLeft?: number;
  /** Of the friends who have helped. */
  imageList?: (string | null)[];
  /** Milliseconds. */
  timeLeft?: number;
  orderId?: Id;
  orderType?: number;
  orderMallType?: Id;
}

export interface HelpFriendRecord {
  nickname?: string;
  imgUrl?: string;
  helpBargainTime?: number | string;
  helpTimeDes?: string;
  playResultRemark?: string;
  /** 1 going, 2 succeeded, 3 failed. */
  status?: number;
  statusDes?: string;
}

/** The user already has a going task for this offer. */
export const HAS_TASK = "AAACT25011";

const pageSize = 10;

/** Asked without a token. A refusal or failure arrives like any other answer. */
const askOpenly = <T>(address: string, query?: object): Promise<ApiEnvelope<T>> =>
  HttpClient.get<T>(address, query, undefined, false).catch((reason: unknown) => ({
    code: "-1",
    msg: isRecord(reason) ? givenText(reason.msg) : undefined,
  }));

export const getRule = () => askOpenly<unknown>(ApiEndpoints.ACT_HELP_GETRULE);

export const getAdverts = (apCode: string) =>
  askOpenly<AdPositionData | null>(ApiEndpoints.ACT_ADVER, {
    ...{ cityName: currentCityName, isCache: 2 },
    ...{ channel: "DODU_DIZ", apCode },
  });

export type OfferPage = { saleHelpActivityVoList?: SentList<HelpActivityGoods> };
export const getOffers = (pageNo: number) =>
  askOpenly<OfferPage>(ApiEndpoints.ACT_HELP_LIST, { pageNo, pageSize });

export type TaskPage = { helpGoodsList?: SentList<HelpTask> };
export const getTasks = (pageNo: number) =>
  HttpClient.post<TaskPage>(ApiEndpoints.ACT_GOODS_LIST, { pageNo, pageSize });

export type FriendPage = { helpInfoList?: SentList<HelpFriendRecord> };
export const getFriends = (taskId: Id, pageNo: number) =>
  HttpClient.post<FriendPage>(ApiEndpoints.ACT_GET_GOODSINFO, { pageNo, pageSize, taskId });

export const getOffer = (applyId: Id, merchantId: Id | undefined) =>
  HttpClient.get<HelpGoodsDetail>(ApiEndpoints.ACT_HELP_DETAIL, { applyId, merchantId });

export const validateHelp = (applyId: Id, goodsSkuId: Id | undefined) =>
  HttpClient.post(ApiEndpoints.ACT_VALIDATE_HELP, { applyId, goodsSkuId });

export const launchHelp = (request: HelpLaunchRequest) =>
  HttpClient.post(ApiEndpoints.ACT_HELP_GETHELP, request);

export const getShareInfo = (applyId: Id) =>
  HttpClient.post<HelpShareInfo | null>(ApiEndpoints.ACT_GET_SHAREINFO, { applyId });

/** Leaves a settlement at the usual price with the service. */
export const buyNow = (item: CartAddItem, shoppingType: number) =>
  HttpClient.post<CartData>(ApiEndpoints.CARLIVE_BUY_GOODS, {
    addItems: [item],
    shoppingType,
    cityName: currentCityName,
  });
