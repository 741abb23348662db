import { isRecord, settings } from "@globals";
import { addressOf } from "@network/address";
import { type ShareObject, ShareService } from "../ShareService";
import { sharedAddress } from "./pageAddress";
import type { PageAction } from "./WebPageHost";

export const articlePicture = settings.pictureHost + settings.webPages.articlePicture;

const FIELDS = ["title", "tagName", "description", "url", "thumbImage", "titleWechatTimeline"] as const;

/** The card that a page or a jump describes. */
export const cardOf = (record: unknown): ShareObject | undefined =>
  isRecord(record)
    ? Object.fromEntries(
        FIELDS.flatMap((name) => (typeof record[name] === "string" ? [[name, record[name]]] : [])),
      )
    : undefined;

/** What the share button of a page hands on: the card that the page was opened with, or the page itself. */
export function cardOfPage(page: string, record: unknown): ShareObject {
  const card = cardOf(record);
  return { ...card, url: card?.url || sharedAddress(page) };
}

/** Shares a page's card without asking for a target. */
export const shareAtOnce =
  (target: "shareToWXFriend" | "shareToWXTimeLine"): PageAction =>
  ({ shareObj }) => {
    const card = cardOf(shareObj);
    if (!card) return;
    const link = card.url && {
      url: addressOf(card.url, { channelId: "WEIXIN_open" }),
      thumbImage: card.thumbImage || articlePicture,
    };
    ShareService[target]({ ...card, ...link });
  };
