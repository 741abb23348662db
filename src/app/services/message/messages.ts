import type { Id } from "@globals";
import type { Article, ArticleComment } from "../discover/articles";

export const MessageKind = {
  promotion: 0,
  notice: 1,
  announcement: 2,
  logistics: 3,
  coupon: 4,
  merchant: 5,
  support: 6,
  comment: 7,
  transaction: 8,
} as const;
export type MessageKind = (typeof MessageKind)[keyof typeof MessageKind];

/** One kind, with its latest message. */
export interface MessageKindSummary {
  /** A `MessageKind`, as a number or a text. */
  type?: Id;
  unreadNum?: number;
  createTime?: string;
  context?: string;
  id?: Id;
}

/** `params.type` of a message about a refund. */
export const REFUND_NOTICE = 1;

export interface MessageRecord {
  /** Of an announcement: that of its article too. */
  id?: Id;
  title?: string;
  context?: string;
  createTime?: string;
  img?: string;
  /** A `JumpRecord` as JSON. */
  url?: string;
  params?: { type?: Id; id?: Id; orderType?: Id };
}

/** What someone has answered to a comment of the user. */
export interface CommentHistoryItem extends ArticleComment {
  headlinesVo?: Article;
}
