/*
 * Describes four lists of messages as data: the kind, the title, the page size, the row and what a
 * tap does. Each list scene picks one member and gives it to `MessageList`, so a difference
 * between lists belongs here and not in a scene. Promotions and notices follow the jump record in
 * a message's `url`, while the other two open a detail scene by id.
 */
import { readJumpRecord } from "@app/services/jumps/JumpRecord";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { MessageKind, type MessageRecord, REFUND_NOTICE } from "@app/services/message/messages";
import { codeOf, givenId, HelperUtils, openScene } from "@globals";
import type { ReactNode } from "react";
import { AnnouncementRow, NoticeRow, PromotionRow, TransactionRow } from "./rows";

/** How one list of messages differs from the others. */
export interface Member {
  kind: MessageKind;
  title: string;
  pageSize: number;
  Row: (message: MessageRecord) => ReactNode;
  open: (message: MessageRecord) => void;
  /** A long press offers to delete a message. */
  deletable?: true;
  /** Its opening makes the user centre load again. */
  tellsUserCentre?: true;
}

/**
 * A message without a `url` ignores the tap. One whose `url` gives no record, such as a lone "{",
 * gets the alert.
 */
function openTarget({ url }: MessageRecord): void {
  if (!url) return;
  const record = readJumpRecord(url);
  if (record) jumpTo(record);
  else HelperUtils.alert("数据错误");
}

/**
 * Other transaction messages stay where they are: type 1 with id 730001 opens the detail, type 2
 * with the same id does nothing. An id of "0" counts as no id.
 */
function openRefund({ params }: MessageRecord): void {
  const returnId = givenId(params?.id);
  if (codeOf(params?.type) !== REFUND_NOTICE || !returnId || returnId === "0") return;
  openScene("CarLifeGoodsCancelDetail", { returnId, serverType: codeOf(params?.orderType) || 0 });
}

/**
 * `as const` keeps the two flags at the type `true`; widened to `boolean`, they would not fit
 * `Member`.
 */
const personal = { pageSize: 10, open: openTarget, deletable: true, tellsUserCentre: true } as const;

export const members = {
  promotions: { ...personal, kind: MessageKind.promotion, title: "优惠促销", Row: PromotionRow },
  notices: { ...personal, kind: MessageKind.notice, title: "消息通知", Row: NoticeRow },
  announcements: {
    kind: MessageKind.announcement,
    title: "平台信息",
    pageSize: 10,
    Row: AnnouncementRow,
    open: ({ id }: MessageRecord): void => void openScene("PlatformInfoDetail", { articleid: id }),
  },
  transactions: {
    kind: MessageKind.transaction,
    title: "交易物流",
    pageSize: 5,
    Row: TransactionRow,
    open: openRefund,
  },
} satisfies Record<string, Member>;
