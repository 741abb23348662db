/*
 * Defines what the pick-up form is given and what it sends, and sends it through one SentOnce
 * under the auction's id. Three functions work together there: `look` fetches the user's own
 * auctions, `taken` finds this auction's order id among them, and `request` posts the form.
 */
import { lostWithoutId, SentOnce } from "@app/services/SentOnce";
import type { NewCarOrderDraft } from "@components/booking/draft";
import type { ContractModel } from "@components/booking/registrant/values";
import { givenId, givenList, type Id, sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import type { AuctionCarInfo } from "../auction";
import { askForOwnAuctions, type OwnAuctions } from "../requests";

export type Deal = Pick<
  NewCarOrderDraft,
  "totalPrice" | "orderPrice" | "endPrice" | "isGenEContract" | "from"
>;

export interface PickUpParams {
  carInfo?: AuctionCarInfo;
  orderData?: Deal;
  /** The seller. */
  merchantId?: Id | undefined;
  merchantName?: string | undefined;
  auctionId?: Id | undefined;
  /** 1 in full, 2 on a loan. */
  selectIndex?: 1 | 2;
}

export interface AuctionPickupSubmit {
  receiverName: string;
  contactMobile: string;
  /**
   * Undefined if no city is known; the form doesn't insist on one.
   */
  cityId: number | undefined;
  auctionId: Id;
  isLoan: boolean;
  /** The store that hands the car over. */
  performMerchantId: Id;
  contractModel: ContractModel;
}

/**
 * Held by the module and not by a screen, so a form that is closed and opened again meets the same
 * record of what was sent.
 */
const pickUps = new SentOnce<OwnAuctions, Id | null>();

/** Answers the id of the winner's order. */
export const submitPickUp = (pickUp: AuctionPickupSubmit) =>
  pickUps.send(pickUp.auctionId, {
    look: () => askForOwnAuctions({ pageNumber: 1, pageSize: 20 }),
    // Only who has no order yet is asked.
    before: null,
    request: () => lostWithoutId(HttpClient.post<Id | null>(ApiEndpoints.BID_SUBMIT, pickUp)),
    // Compares ids through `sameId`, and copes with a null answer, a missing list and an auction
    // that isn't in it: each of these ends as no order id.
    taken: (own) =>
      givenId(givenList(own?.deposits).find(({ auctionId }) => sameId(auctionId, pickUp.auctionId))?.orderId),
  });
