import { clock } from "../clock";
import { events } from "../events";
import { askOutcome, type Outcome } from "./askOutcome";
import { standIn } from "./registry";

/** The apps that a card can be shared to, by the module's own names. */
const APPS = { Wechat: "微信好友", WechatMoments: "微信朋友圈", QQ: "QQ", SinaWeibo: "微博" } as const;
export type SharePlatform = keyof typeof APPS;

type Field = string | undefined;

/** Opens the other app; "shareStatus" tells how the share ended. */
export interface MyShareSdk {
  singleShare(url: Field, title: Field, description: Field, picture: Field, platform: SharePlatform): void;
  singleShareImg(path: string, platform: SharePlatform): void;
}

/** "1": shared; "0": cancelled by the user; "-1": failed. */
export interface ShareStatusEvent {
  code: string;
}

declare module "./registry" {
  interface NativeModules {
    MyShareSdk: MyShareSdk;
  }
}
declare module "../events" {
  interface EventPayloads {
    shareStatus: ShareStatusEvent;
  }
}

const CODES: Record<Outcome, string> = { done: "1", cancelled: "0", failed: "-1" };

/** Callers take silence for a share, so a question left open must end before they give up waiting. */
const ANSWER_MS = 19_000;

/** A page can't open the other apps. */
export function standInShare(): void {
  const share = async (platform: SharePlatform, what: Field) => {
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
