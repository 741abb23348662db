import { codeOf } from "@globals";
import type { SecKillActivity } from "./flashSale";

/** The phases of a sale. The service sends 1 to 6; only a sale's page knows of `SaleStartedEnd`, sold out. */
export const SecKillSaleStatus = {
  BookNotStarted: 1,
  BookStarted: 2,
  BookEnd: 3,
  SalNotStarted: 4,
  SaleStarted: 5,
  SaleEnd: 6,
  SaleStartedEnd: 7,
} as const;

interface SaleState {
  /** What the button says on the sale's page, and on its card. */
  page: string;
  card: string;
  caption?: string;
  until?: "subscribeStartTime" | "subscribeEndTime" | "activityStartTime" | "activityEndTime";
}

const { BookNotStarted, BookStarted, BookEnd, SalNotStarted, SaleStarted, SaleEnd, SaleStartedEnd } =
  SecKillSaleStatus;

const STATES: Readonly<Record<number, SaleState>> = {
  [BookNotStarted]: {
    page: "预约未开始",
    card: "预约未开始",
    caption: "距预约开始",
    until: "subscribeStartTime",
  },
  [BookStarted]: { page: "马上预约", card: "马上预约", caption: "距预约结束", until: "subscribeEndTime" },
  [BookEnd]: { page: "预约已结束", card: "即将开抢", caption: "距开抢开始", until: "activityStartTime" },
  [SalNotStarted]: { page: "即将开抢", card: "即将开抢", caption: "距开抢开始", until: "activityStartTime" },
  [SaleStarted]: { page: "立即抢购", card: "立即抢购 >", caption: "距抢购结束", until: "activityEndTime" },
  [SaleEnd]: { page: "抢购已结束", card: "抢购已结束", caption: "该抢购已结束" },
  [SaleStartedEnd]: { page: "已售罄", card: "" },
};

export const stateOf = (status: number | undefined): SaleState =>
  STATES[codeOf(status)] ?? { page: "立即预约", card: "" };

/** The button of a page or a card. Each has its own idea of `soldOut`. */
export function buttonOf(
  where: "page" | "card",
  { status: sent, subscribeStatus }: SecKillActivity,
  soldOut: boolean,
): { text: string; enabled: boolean } {
  const status = Number(sent);
  if (status === BookStarted && codeOf(subscribeStatus)) return { text: "已预约", enabled: false };
  if (status === SaleStarted && soldOut) return { text: "已售罄", enabled: false };
  return { text: stateOf(status)[where], enabled: status === BookStarted || status === SaleStarted };
}
