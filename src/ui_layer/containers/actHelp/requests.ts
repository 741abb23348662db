/*
 * Holds the requests of the help campaign and the shapes of their answers. Rule, adverts and
 * offers go through `askOpenly`, which turns a rejection into an envelope, so their callers read a
 * failure from the answer. The other requests go to HttpClient directly. The lists are asked by
 * page number with a common page size, and `pagesOf` can wrap such a request to follow the
 * service's own numbering.
 */
import type { AdPositionData } from "@app/services/adverts/adverts";
import type { HelpLaunchRequest } from "@components/actHelp/launchRequest";
import { currentCityName, givenText, type Id, isRecord } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";
import type { HelpGoodsDetail, HelpShareInfo } from "@store/slices/actHelpDetail";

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
  imageList?: (string | undefined)[];
  /** Milliseconds. */
  timeLeft?: number;
  orderId?: Id;
  orderType?: number;
  orderMallType?: Id;
}

export interface HelpFriendRecord {
  nickname?: string;
  imgUrl?: string;
  helpTimeDes?: string;
  playResultRemark?: string;
  /** 1 going, 2 succeeded, 3 failed. */
  status?: number;
  statusDes?: string;
}

/** The user already has a going task for this offer. */
export const HAS_TASK = "AAACT25011";

/**
 * Sent with offers, tasks and friends alike, so a change here alters all three lists.
 */
const pageSize = 10;

/** Asked without a token. A refusal or failure arrives like any other answer. */
const askOpenly = <T>(address: string, query?: object): Promise<ApiEnvelope<T>> =>
  HttpClient.get<T>(address, query, undefined, false).catch((reason: unknown) => ({
    code: "-1",
    msg: isRecord(reason) ? givenText(reason.msg) : undefined,
  }));

export const getRule = () => askOpenly<unknown>(ApiEndpoints.ACT_HELP_GETRULE);

export const getAdverts = (apCode: string) =>
  askOpenly<AdPositionData | undefined>(ApiEndpoints.ACT_ADVER, {
    cityName: currentCityName,
    isCache: 2,
    channel: "DODU_DIZ",
    apCode,
  });

/**
 * The page number that the service reports back, which `pagesOf` reads; each level may be absent.
 */
type Paged = { paginator?: { page?: number } };

/** The pages of one list. The next is the one after the number that the service gave to the last. */
export function pagesOf<Page extends Paged>(ask: (pageNo: number) => Promise<ApiEnvelope<Page>>) {
  // How far the service's numbering runs ahead of the caller's. It belongs to one `pagesOf`
  // result, so two lists must not share one.
  let ahead = 0;
  return async (page: number) => {
    // Page 1 starts afresh, whatever the offset. If page 2 was answered as number 3, `ahead` is 1,
    // and page 3 is asked as 4.
    const pageNo = page === 1 ? 1 : page + ahead;
    const answer = await ask(pageNo);
    // A refused answer leaves the offset alone, so asking the same page again sends the same
    // number. Where the service's number is absent, zero or not numeric, the number just asked for
    // stands in.
    if (isSuccess(answer)) ahead = (Number(answer.data?.paginator?.page) || pageNo) - page;
    return answer;
  };
}

export type OfferPage = Paged & { saleHelpActivityVoList?: SentList<HelpActivityGoods> };
export const getOffers = (pageNo: number) =>
  askOpenly<OfferPage>(ApiEndpoints.ACT_HELP_LIST, { pageNo, pageSize });

export type TaskPage = Paged & { helpGoodsList?: SentList<HelpTask> };
export const getTasks = (pageNo: number) =>
  HttpClient.ask<TaskPage>(ApiEndpoints.ACT_GOODS_LIST, { pageNo, pageSize });

/**
 * Has no paginator, unlike the offer and task pages, so the type promises no number from the
 * service.
 */
export type FriendPage = { helpInfoList?: SentList<HelpFriendRecord> };
export const getFriends = (taskId: Id, pageNo: number) =>
  HttpClient.ask<FriendPage>(ApiEndpoints.ACT_GET_GOODSINFO, { pageNo, pageSize, taskId });

export const getOffer = (applyId: Id, merchantId: Id | undefined) =>
  HttpClient.get<HelpGoodsDetail>(ApiEndpoints.ACT_HELP_DETAIL, { applyId, merchantId });

export const validateHelp = (applyId: Id, goodsSkuId: Id | undefined) =>
  HttpClient.post(ApiEndpoints.ACT_VALIDATE_HELP, { applyId, goodsSkuId });

export const launchHelp = (request: HelpLaunchRequest) =>
  HttpClient.post(ApiEndpoints.ACT_HELP_GETHELP, request);

export const getShareInfo = (applyId: Id) =>
  HttpClient.post<HelpShareInfo | undefined>(ApiEndpoints.ACT_GET_SHAREINFO, { applyId });
