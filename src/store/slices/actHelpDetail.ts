import { isSuccess } from "@network/envelope";
import { ACT_HELP_DETAIL } from "../ActionTypes";
import type { GoodsDetail, GoodsSku } from "../GoodsDetail";
import { type Answered, slice } from "./slice";

/** Goods that friends can help the user to get for less. */
export interface HelpGoodsDetail {
  activity?: {
    /** 1 not started, 2 ended, 3 running. */
    status: number;
    name?: string;
    /** Milliseconds to the start, or to the end while running. */
    timeLeft?: number;
    salesNum?: number;
    /** The price after enough help. */
    finalAmount?: number;
    limitPerOrder?: number;
    activityFlow?: string;
    activityRuleDesc?: string;
  };
  merchantVo?: { type?: number };
  goodsDetailVo?: GoodsDetail;
}

/** The user's help task, to share with friends. */
export interface HelpShareInfo {
  taskId: number | string;
  goodsImgUrl: string;
  /** Helps still wanted. */
  helpSuccessNum: number;
  finalAmount: number;
  amount: number;
}

interface ActHelpDetailState {
  loading: boolean;
  data: HelpGoodsDetail;
  goodsSku: GoodsSku | null;
  /** The description as the service wrote it. */
  htmlData: string;
  goodsSelectNum: number;
  /** What the variant picker opens with. */
  attributeData: { isBuyNow: boolean; goodsData: HelpGoodsDetail };
  actShareData: Partial<HelpShareInfo>;
}

const initial: ActHelpDetailState = {
  loading: false,
  data: {},
  goodsSku: null,
  htmlData: "",
  goodsSelectNum: 1,
  attributeData: { isBuyNow: false, goodsData: {} },
  actShareData: {},
};

type State = ActHelpDetailState;
const stay = () => undefined;
/** Takes what a granted request brought; anything else changes nothing. */
const take =
  <T>(changes: (data: T) => Partial<State>) =>
  (_: State, { response }: Answered<T>) =>
    isSuccess(response) && response.data ? changes(response.data) : undefined;

export const actHelpDetail = slice(initial, {
  [ACT_HELP_DETAIL.GOODS_DETAIL_FETCH]: () => ({ loading: true, data: {}, goodsSku: null }),
  [ACT_HELP_DETAIL.GOODS_DETAIL_FETCH_SUCCESS]: take((data: HelpGoodsDetail) => ({
    loading: false,
    data,
    attributeData: { isBuyNow: false, goodsData: data },
  })),
  [ACT_HELP_DETAIL.GOODS_DETAIL_FETCH_FAILURE]: stay,
  [ACT_HELP_DETAIL.IMG_TEXT_DETAIL_FETCH]: stay,
  [ACT_HELP_DETAIL.IMG_TEXT_DETAIL_FETCH_SUCCESS]: take((htmlData: string) => ({ htmlData })),
  [ACT_HELP_DETAIL.IMG_TEXT_DETAIL_FETCH_FAILURE]: stay,
  [ACT_HELP_DETAIL.GOODS_SWITCH_SKU]: (_, { goodsSku }: Pick<State, "goodsSku">) => ({ goodsSku }),
  [ACT_HELP_DETAIL.GOODS_SELECT_NUM]: (_, { goodsSelectNum }: Pick<State, "goodsSelectNum">) => ({
    goodsSelectNum,
  }),
  [ACT_HELP_DETAIL.GOODS_SWITCH_ATTRIBUTE_DATA]: (_, { attributeData }: Pick<State, "attributeData">) => ({
    attributeData,
  }),
  [ACT_HELP_DETAIL.GOODS_ACT_SHARE_INFO_FETCH_SUCCESS]: take((actShareData: HelpShareInfo) => ({
    actShareData,
  })),
});
