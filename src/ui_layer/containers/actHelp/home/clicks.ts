import type { HelpActivityGoods, HelpTask } from "../requests";

// The pages only report taps; their container decides what each does.

export type GoodsClick = "CLICK_ZERO_GET" | "CLICK_VIEW_ORDER_DETAIL";
export type TaskClick =
  "CLICK_GET_AGAIN" | "CLICK_SHARE_AGAIN" | "CLICK_VIEW_ORDER_DETAIL" | "CLICK_VIEW_HELP_DETAIL";

export type GoodsReport = [kind: GoodsClick, row: HelpActivityGoods] | [kind: "CLICK_SHOW_RULE"];
export type TaskReport = [kind: TaskClick, task: HelpTask] | [kind: "CLICK_SHOW_RULE"];
