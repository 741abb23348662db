import { standInShare } from "@platform/native/MyShareSdk";
import { nativeModule } from "@platform/native/registry";
import type { SharePlatform } from "@platform/native/shell";

/** What a screen hands over to be shared: a link card, or the picture file at `imgPath`. */
export interface ShareObject {
  title?: string;
  description?: string;
  url?: string;
  /** Address of the card's picture. */
  thumbImage?: string;
  imgPath?: string;
  /** Title for WeChat Moments, where the kind of share asks for one of its own. */
  titleWechatTimeline?: string;
  /** Title for WeChat Moments of car-life goods. */
  moreDescription?: string;
  tagName?: string;
}

standInShare();

const shareTo =
  (platform: SharePlatform) =>
  ({ imgPath, url, title, description, thumbImage }: ShareObject): void => {
    const sdk = nativeModule("MyShareSdk");
    if (imgPath) sdk?.singleShareImg(imgPath, platform);
    else sdk?.singleShare(url, title, description, thumbImage, platform);
  };

/** Shares to one app each. The event "shareStatus" tells how it ended; it names no share. */
export const ShareService = {
  shareToWXFriend: shareTo("Wechat"),
  shareToWXTimeLine: shareTo("WechatMoments"),
  shareToQQFriend: shareTo("QQ"),
  shareToWeibo: shareTo("SinaWeibo"),
};
