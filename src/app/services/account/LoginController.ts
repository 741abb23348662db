import { Cnf, isRecord, LogInfo, openScene, shareIcon } from "@globals";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { maskPhone, maskSecrets } from "@network/secrets";
import { firstAdvert } from "../adverts/adverts";
import type { JumpRecord } from "../jumps/JumpRecord";
import { jumpTo } from "../jumps/PageJumpRegistry";
import type { ShareObject } from "../ShareService";

/** What follows a sign-in or a registration. */
export const JUMP_TYPE_Default = 0;
export const JUMP_TYPE_NEW_USER_GIFT = 1;

interface SignedInUser {
  mobile: string;
}

export const LoginController = {
  jumpAfterLoginSuccess(jumpType: unknown, user: SignedInUser): void {
    if (jumpType === JUMP_TYPE_NEW_USER_GIFT) getNewUserGiftJump(user);
  },

  /** The advert of a position on the account screens. Rejects when the service refuses. */
  getAd: (apCode = "MA-ZCY-01") => firstAdvert(apCode, { isCache: 2 }),
};

/** Who has just registered is led to a gift: a target of the app, or the address of a page. */
async function getNewUserGiftJump({ mobile }: SignedInUser): Promise<void> {
  LogInfo("LoginController::getNewUserGiftJump() user:", maskPhone(mobile));
  const answer = await HttpClient.get<{ jump?: JumpRecord } | string | undefined>(
    `${Cnf.API_DOMAIN}/customer-main-mapp/custcenter-mapi/isNewCustRegisterInMinutes`,
  );
  LogInfo("LoginController::getNewUserGiftJump() response:", maskSecrets(JSON.stringify(answer)));
  if (!isDone(answer)) return;
  const { data } = answer;
  if (isRecord(data) && data.jump?.pageId) jumpTo(data.jump);
  else if (typeof data === "string" && /^https?:\/\//i.test(data)) openGiftPage(data);
}

function openGiftPage(url: string): void {
  const share: ShareObject = {
    title: "送你davo618元礼包！保养、配件、车品全都有！",
    tagName: "davo",
    description: "新人好福利，爱车服务一站搞定！更有专属包邮好物，快来领取吧！",
    url,
    thumbImage: shareIcon,
  };
  const barTitle = "新人专享618元大礼包";
  openScene("CommonWebView", { sourceUrl: url, barTitle, canShare: true, needTitle: true, share });
}
