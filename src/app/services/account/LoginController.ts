import { Cnf, isRecord, LogInfo, openScene, shareIcon } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { maskSecrets } from "@network/secrets";
import { type AdItem, type AdPositionData, advertQuery } from "../adverts/AdvertisementService";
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
  async getAd(apCode = "MA-ZCY-01"): Promise<AdItem | undefined> {
    const query = advertQuery(apCode, 2);
    const answer = await HttpClient.request<AdPositionData | null>(ApiEndpoints.GET_AD_DATA, "get", query);
    return answer.data?.[apCode]?.items?.[0];
  },
};

/** Who has just registered is led to a gift: a target of the app, or the address of a page. */
async function getNewUserGiftJump({ mobile }: SignedInUser): Promise<void> {
  LogInfo("LoginController::getNewUserGiftJump() user:", `${mobile.slice(0, 3)}****${mobile.slice(-4)}`);
  const answer = await HttpClient.get<{ jump?: JumpRecord } | string | null>(
    `${Cnf.API_DOMAIN}/customer-main-mapp/custcenter-mapi/isNewCustRegisterInMinutes`,
  );
  LogInfo("LoginController::getNewUserGiftJump() response:", maskSecrets(JSON.stringify(answer)));
  if (!answer.success) return;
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
