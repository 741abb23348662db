import { clock } from "../clock";
import { events } from "../events";
import { askOutcome, type Outcome } from "./askOutcome";
import { standIn } from "./registry";
import type { SharePlatform } from "./shell";

/** The apps that a card can be shared to, by the module's own names. */
const APPS: Record<SharePlatform, string> = {
  Wechat: "微信好友",
  WechatMoments: "微信朋友圈",
  QQ: "QQ",
  SinaWeibo: "微博",
};

const CODES: Record<Outcome, string> = { done: "1", cancelled: "0", failed: "-1" };

/** Callers take silence for a share, so a question left open must end before they give up waiting. */
const ANSWER_MS = 19_000;

/** A page can't open the other apps. */
export function standInShare(): void {
  const share = async (platform: SharePlatform, what: string | undefined) => {
    const outcome = await Promise.race([
      askOutcome(`分享到${APPS[platform]}`, what),
      clock.wait(ANSWER_MS).then((): Outcome => "cancelled"),
    ]);
    events.emit("shareStatus", { code: CODES[outcome] });
  };
  standIn("MyShareSdk", {
    singleShare: (_url, title, _description, _picture, platform) => share(platform, title),
    singleShareImg: (_path, platform) => share(platform, "图片"),
  });
}
