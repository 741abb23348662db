import type { JumpRecord } from "@app/services/jumps/JumpRecord";
import { askChannel } from "@components/newCar/channel/askChannel";
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { listOf, type SentList } from "@network/read";

/** An advert, a car series or a brand. */
export interface InquiryChannelItem {
  imgUrl?: string;
  linkObj?: JumpRecord;
  carSerialName?: string;
  /** How many people ask for its floor price now. */
  joinNumber?: number;
  /** The guide price, in units of ten thousand yuan. */
  priceStr?: string;
  version?: string;
  brandImgUrl?: string;
  name?: string;
}

interface Condition {
  id: Id;
  value: string;
}

interface InquiryChannelFloor {
  index?: number;
  items?: SentList<InquiryChannelItem>;
  searchPrice?: SentList<Condition>;
  searchLevel?: SentList<Condition>;
}
export type InquiryFloors = SentList<InquiryChannelFloor>;

export interface InquirySections {
  topAdvert?: InquiryChannelItem | undefined;
  /** The first is the hot card. */
  hot?: InquiryChannelItem[];
  middleAdvert?: InquiryChannelItem | undefined;
  brands?: InquiryChannelItem[];
  conditions?: { searchPrice: Condition[]; searchLevel: Condition[] };
  series?: InquiryChannelItem[];
}

/** What a floor fills, by its index. */
const SECTIONS: Readonly<Record<number, (floor: InquiryChannelFloor) => InquirySections>> = {
  1: ({ items }) => ({ topAdvert: listOf(items)[0] }),
  2: ({ items }) => ({ hot: listOf(items) }),
  3: ({ items }) => ({ middleAdvert: listOf(items)[0] }),
  // The brands stand between two markers.
  4: ({ items }) => ({ brands: listOf(items).slice(1, -1) }),
  5: (floor) => ({
    conditions: { searchPrice: listOf(floor.searchPrice), searchLevel: listOf(floor.searchLevel) },
  }),
  6: ({ items }) => ({ series: listOf(items) }),
};

/** The sections that the floors don't name stay as they were. */
export const withFloors = (before: InquirySections, floors: InquiryFloors): InquirySections =>
  Object.assign({}, before, ...listOf(floors).map((floor) => SECTIONS[Number(floor.index)]?.(floor)));

export async function askForFloors(): Promise<ApiEnvelope<InquiryFloors>> {
  const answer = await askChannel<{ floors?: InquiryFloors }>(ApiEndpoints.FLOORPRICE_CHANNEL_NEW);
  return isDone(answer) ? { ...answer, data: answer.data?.floors ?? [] } : answer;
}
