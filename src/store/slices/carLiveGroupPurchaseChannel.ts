import { CARLIVE_GROUP_PURCHASE } from "../ActionTypes";
import type { GoodsDetail } from "../GoodsDetail";
import { type Answered, slice } from "./slice";

/** A car-life group-buy offer: a row of the channel, or its whole detail. */
export interface GroupBuyActivity {
  id: number;
  activityId: number;
  merchantId: number;
  /** 0 and 1 not started, 2 running, 3 ended. */
  status: number;
  /** How many members a group needs. */
  groupNumber?: number;
  promotion?: string;
  applySkuIds?: {
    goodsSkuId: number;
    goodsSpuId: number;
    merchantId: number;
    goodsImg?: string;
    goodsName: string;
    activityPrice: number;
    singlePrice: number;
  }[];
  /** Milliseconds from the answer until the offer starts, and until it ends. */
  activityStartTime?: number;
  activityEndTime?: number;
  activityImg?: string[];
  merchantType?: number;
  goodsDetailVo?: GoodsDetail;
}

interface ChannelState {
  listData: {
    refreshing: boolean;
    list: readonly GroupBuyActivity[];
    /** The last page held; 0 when the list has to be loaded anew. */
    pageNumber: number;
    canLoadMore: boolean;
  };
}

const initial: ChannelState = {
  listData: { refreshing: false, list: [], pageNumber: 0, canLoadMore: true },
};

const put = ({ listData }: ChannelState, changes: Partial<ChannelState["listData"]>) => ({
  listData: { ...listData, ...changes },
});

type Page = Answered<GroupBuyActivity[] | undefined> & { page: number };
const arrive =
  (isRefresh: boolean) =>
  (state: ChannelState, { response, page }: Page) => {
    const { list, pageNumber, canLoadMore } = state.listData;
    const { data } = response;
    const held = isRefresh ? 0 : pageNumber;
    // A refresh has begun the list anew meanwhile.
    if (page !== held + 1) return undefined;
    if (!Array.isArray(data)) {
      return put(state, { refreshing: false, pageNumber: held, canLoadMore: isRefresh || canLoadMore });
    }
    if (data.length === 0) {
      return put(state, {
        refreshing: false,
        list: held ? list : [],
        pageNumber: held || 1,
        canLoadMore: false,
      });
    }
    const rows = held === 0 ? data : [...list, ...data];
    return put(state, { refreshing: false, list: rows, pageNumber: held + 1, canLoadMore: true });
  };

export const carLiveGroupPurchaseChannel = slice(initial, {
  [CARLIVE_GROUP_PURCHASE.CHANNEL_DATUM_FETCH]: (state) => put(state, { refreshing: true }),
  [CARLIVE_GROUP_PURCHASE.CHANNEL_DATUM_FETCH_SUCC]: arrive(false),
  [CARLIVE_GROUP_PURCHASE.CHANNEL_DATUM_FETCH_REFRESH_SUCC]: arrive(true),
  [CARLIVE_GROUP_PURCHASE.CHANNEL_DATUM_FETCH_FAIL]: (state) => put(state, { refreshing: false }),
});
