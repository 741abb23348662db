import { type ShareObject, ShareService } from "@app/services/ShareService";
import aperture from "@tabler/icons/outline/aperture.svg?raw";
import brandQq from "@tabler/icons/outline/brand-qq.svg?raw";
import brandWechat from "@tabler/icons/outline/brand-wechat.svg?raw";
import brandWeibo from "@tabler/icons/outline/brand-weibo.svg?raw";

/** The apps that a share can go to, in the order of the buttons and of their click codes. */
export const shareTargets = [
  {
    key: "SHARE_WECHAT_FRIEND",
    name: "wechat_friend",
    share: ShareService.shareToWXFriend,
    label: "微信",
    fullLabel: "微信好友",
    icon: brandWechat,
    color: "#07c160",
  },
  {
    key: "SHARE_WECHAT_TIME_LINE",
    name: "wechat_timeline",
    share: ShareService.shareToWXTimeLine,
    label: "朋友圈",
    fullLabel: "微信朋友圈",
    icon: aperture,
    color: "#22a6a0",
  },
  {
    key: "SHARE_QQ",
    name: "qq",
    share: ShareService.shareToQQFriend,
    label: "QQ",
    icon: brandQq,
    color: "#3d9cf0",
  },
  {
    key: "SHARE_WEIBO",
    name: "weibo",
    share: ShareService.shareToWeibo,
    label: "微博",
    icon: brandWeibo,
    color: "#f0583c",
  },
] as const;

export type ShareTarget = (typeof shareTargets)[number];

const withOwnTitle = (card: ShareObject): ShareObject | undefined =>
  card.titleWechatTimeline ? { ...card, title: card.titleWechatTimeline } : undefined;

/** What WeChat Moments gets of the kinds of share that have a card of their own there. */
const momentsCards = new Map<string | undefined, (card: ShareObject) => ShareObject | undefined>([
  ["groupBuy", withOwnTitle],
  ["agency", withOwnTitle],
  ["yunjuQA", withOwnTitle],
  ["carLiveGroupPurchase", withOwnTitle],
  ["carlifeGoods", ({ moreDescription, url, thumbImage }) => ({ title: moreDescription, url, thumbImage })],
  [
    "fixedPrice",
    ({ title, description, url, thumbImage }) => ({
      title: [title, description].filter(Boolean).join(" "),
      url,
      thumbImage,
    }),
  ],
]);

/** What a target gets of a card, by the kind of share. */
export function cardFor({ key }: ShareTarget, type: string | undefined, card: ShareObject): ShareObject {
  if (key === "SHARE_WEIBO") return weiboCard(type, card);
  const own = key === "SHARE_WECHAT_TIME_LINE" && momentsCards.get(type)?.(card);
  return own || addChannel(card, key === "SHARE_QQ" ? "QQ_open" : "WEIXIN_open");
}

/** The channel stays on the card itself: the next share of it adds its own behind. */
function addChannel(card: ShareObject, channel: string): ShareObject {
  if (card.url) card.url += `${card.url.includes("?") ? "&" : "?"}channelId=${channel}`;
  return card;
}

function weiboCard(type: string | undefined, card: ShareObject): ShareObject {
  // Weibo takes the text behind an address for a part of it unless a blank ends the address.
  const copy = card.url ? { ...card, url: `${card.url} ` } : { ...card };
  if (type !== "carLiveGroupPurchase") return copy;
  return { ...copy, title: card.description, description: card.title };
}

const firstClickCodes = new Map<string | undefined, number>([
  ["floorPrice", 22],
  ["seckill", 55],
  ["groupBuy", 75],
]);

/** The statistics code of a press, for the kinds of share that are counted. */
export function clickCode(target: ShareTarget, type: string | undefined): number | undefined {
  const first = firstClickCodes.get(type);
  return first && first + shareTargets.indexOf(target);
}
