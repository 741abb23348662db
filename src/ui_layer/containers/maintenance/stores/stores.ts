/*
 * Asks the service for a page of stores and turns their hours into slots. Each answer passes
 * through learnTimeFrom before the caller gets it, so asking for stores also tells the app the
 * service's time.
 */
import type { ServiceStore } from "@app/services/city/ServiceStore";
import { learnTimeFrom } from "@app/services/times";
import type { BookingSlot } from "@components/maintenance/slots";
import { type Amount, givenList, givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";

/** Both as "09:00". */
export interface PerformHour {
  startTime: string;
  endTime: string;
}

export interface PerformStore extends ServiceStore {
  performHours?: SentList<PerformHour>;
  /** Above 0: recommended. */
  isRecommend?: number;
  /** What a coupon would take off. */
  recommendCoupon?: Amount;
}

export interface StorePage {
  /** The service's time. */
  dateTime?: string | number;
  /** No store does business today. */
  isNoBusinessMerchant?: boolean;
  /**
   * Can be absent, so it is read through givenList.
   */
  merchants?: SentList<PerformStore>;
}

interface StoresQuestion {
  partGroupIds: readonly number[];
  carModelId: Id | undefined;
  cityName: string;
  merchantId: Id | undefined;
  /** All other days share one list. */
  isToday: boolean;
}

/**
 * Pages hold ten stores. The question is sent along as it is, so its field names are those of the
 * request.
 */
export const askStores = (question: StoresQuestion, pageNumber: number) =>
  learnTimeFrom(
    HttpClient.ask<StorePage | undefined>(ApiEndpoints.NMain_MERCHANTLIST, {
      ...question,
      pageNumber,
      pageSize: 10,
    }),
  );

/**
 * Hours lacking a start or an end are dropped, as they would give half a slot; 09:00 and 10:00
 * become 09:00-10:00.
 */
export const slotsOf = ({ performHours }: PerformStore): BookingSlot[] =>
  givenList(performHours)
    .filter(({ startTime, endTime }) => givenText(startTime) && givenText(endTime))
    .map(({ startTime, endTime }) => `${startTime}-${endTime}`);
