/*
 * Maps each kind of message to its look and to the action that opens it. A row finds its entry by
 * the type text of its summary and calls `open` with its inputs. The usual scene gets these whole,
 * as `parms`; support, comments and transactions go their own ways.
 */
import { ChatService } from "@app/services/ChatService";
import { MessageKind, type MessageKindSummary } from "@app/services/message/messages";
import { messageIcons } from "@assets/message";
import { openScene } from "@globals";

/** What a row of the centre shows, and hands to its kind's screen. */
export interface KindInputs {
  rowData: MessageKindSummary;
  /** Loads the centre again. */
  callBack: () => void;
  type: string;
  number: number;
  date: string;
  content: string;
  jump: true;
}

/**
 * Both the inputs and each of their fields may be absent, so a screen has to work without a
 * `callBack` or a summary.
 */
export interface KindParams {
  parms?: Partial<KindInputs> | undefined;
}

interface Kind {
  title: string;
  icon: string;
  colour: string;
  open: (parms: KindInputs) => void;
  /** The latest text is cut to so many characters. */
  longest?: number;
}

/**
 * `Record` demands an entry for each `MessageKind`, so a new kind fails to compile until it is
 * described here.
 */
const KINDS: Record<MessageKind, Kind> = {
  [MessageKind.promotion]: {
    title: "优惠促销",
    icon: messageIcons.offer,
    colour: "#f32e37",
    open: (parms) => openScene("PromotionalInformation", { parms }),
  },
  [MessageKind.notice]: {
    title: "消息通知",
    icon: messageIcons.notice,
    colour: "#ff7800",
    open: (parms) => openScene("SystemInformation", { parms }),
  },
  [MessageKind.announcement]: {
    title: "平台公告",
    icon: messageIcons.announcement,
    colour: "#5d6c9c",
    open: (parms) => openScene("PlatformInformation", { parms }),
  },
  [MessageKind.logistics]: {
    title: "物流信息",
    icon: messageIcons.parcel,
    colour: "#2f9fd3",
    open: (parms) => openScene("LogisticsInformation", { parms }),
  },
  [MessageKind.coupon]: {
    title: "优惠券",
    icon: messageIcons.coupon,
    colour: "#f0608a",
    open: (parms) => openScene("Coupon", { parms }),
  },
  [MessageKind.merchant]: {
    title: "商家信息",
    icon: messageIcons.shop,
    colour: "#c98a2b",
    open: (parms) => openScene("BusinessInformation", { parms }),
  },
  [MessageKind.support]: {
    title: "vu客服",
    icon: messageIcons.support,
    colour: "#8a6be0",
    // Opens a chat and leaves the inputs unused, so nothing here can call `callBack` to load the
    // centre again.
    open: () => ChatService.openChatWithGoodId("", "", "", "", false),
  },
  [MessageKind.comment]: {
    title: "文章评论",
    icon: messageIcons.note,
    colour: "#2fb67c",
    // The comments screen takes the summary itself and not `parms`, because it asks for replies by
    // the id in `rowData`.
    open: ({ rowData }) => openScene("CommentListInfo", { rowData }),
    longest: 18,
  },
  [MessageKind.transaction]: {
    title: "交易物流",
    icon: messageIcons.note,
    colour: "#2f9fd3",
    open: () => openScene("TransactionLogistics"),
  },
};

/**
 * Object keys are strings, so the lookup works by text. Unlike a plain object, a `Map` finds
 * nothing for inherited names such as "constructor".
 */
const byType = new Map(Object.entries(KINDS));

export const kindOf = (type: string): Kind | undefined => byType.get(type);
