/*
 * Keeps the detail of one group-buy offer, with the variant chosen from it beside it. Changes to
 * the offer's record go through step, which logs the step and merges the changed fields into
 * detailDatum; choosing a variant replaces currentSku and leaves the record alone. A fetch has to
 * come before its outcome, since it is the fetch that raises refreshing and lowers outOfStore.
 */
import { LogInfo } from "@globals";
import { CARLIVE_GROUP_PURCHASE } from "../ActionTypes";
import type { GoodsSku } from "../GoodsDetail";
import type { GroupBuyActivity } from "./carLiveGroupPurchaseChannel";
import { type Sent, slice } from "./slice";

interface DetailState {
  detailDatum: {
    refreshing: boolean;
    /** The offer has no goods to buy. */
    outOfStore: boolean;
    detailData: GroupBuyActivity | null | undefined;
  };
  /** The variant being shown and bought. */
  currentSku: Partial<GoodsSku>;
}

const initial: DetailState = {
  detailDatum: { refreshing: true, outOfStore: false, detailData: null },
  currentSku: {},
};

const log = (step: string) => LogInfo("CarLiveGroupPurchase Reducer", step);

/** Changes the detail's record and logs the step. */
function step({ detailDatum }: DetailState, name: string, changes: Partial<DetailState["detailDatum"]>) {
  log(name);
  return { detailDatum: { ...detailDatum, ...changes } };
}

export const carLiveGroupPurchaseDetail = slice(initial, {
  // Only the two flags go back; detailData and currentSku stay as they are.
  [CARLIVE_GROUP_PURCHASE.DETAIL_RESET]: (state) =>
    step(state, "重置数据", { refreshing: true, outOfStore: false }),
  [CARLIVE_GROUP_PURCHASE.DETAIL_DATUM_FETCH]: (state) =>
    step(state, "开始获取数据", { refreshing: true, outOfStore: false }),
  // Doesn't touch outOfStore, relying on the fetch to have lowered it.
  [CARLIVE_GROUP_PURCHASE.DETAIL_DATUM_FETCH_SUCC]: (state, { response }: Sent<GroupBuyActivity>) =>
    step(state, "获取数据成功", { refreshing: false, detailData: response.data }),
  [CARLIVE_GROUP_PURCHASE.DETAIL_DATUM_FETCH_FAIL]: (state) =>
    step(state, "获取数据失败", { refreshing: false, outOfStore: true }),
  [CARLIVE_GROUP_PURCHASE.DETAIL_SET_CURRENT_SPEC]: (_, { payload }: { payload: GoodsSku }) => {
    log("设置当前选中对象");
    return { currentSku: payload };
  },
});
