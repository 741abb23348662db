/*
 * Shows a floating picture from an advert position and opens the advert's target when tapped.
 * press looks for a stored WeChat identity first; without one it starts a WeChat login, whose
 * result goes to verify. That finds the bound user or has a mobile number bound, finishes the
 * sign-in and then calls open. Both ways end in open, which decides what the target page is told.
 */
import { AccountApi } from "@app/services/account/AccountApi";
import { finishSignIn } from "@app/services/account/finishSignIn";
import { type SocialAuthResult, SocialLogin } from "@app/services/account/SocialLogin";
import { getAds } from "@app/services/adverts/adverts";
import { readJumpRecord } from "@app/services/jumps/JumpRecord";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { isTrustedPage } from "@app/services/web/isTrustedPage";
import { givenText, HelperUtils, isRecord, openScene, scale } from "@globals";
import { isSuccess } from "@network/envelope";
import { type LoginResult, SessionStore } from "@network/SessionStore";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

const POSITION = "MA-FDR-02";

/**
 * Values are unknown because a stored record may hold anything; open passes each through
 * givenText.
 */
type Identity = Partial<Record<keyof SocialAuthResult, unknown>>;

/** Floats over the columns, and leads to questions and answers, which know the reader by WeChat. */
export class QuestionEntry extends Screen {
  private readonly advert = this.opensWith(async () => (await getAds([POSITION]))[POSITION]?.items?.[0]);

  private press = async () => {
    const stored = await this.latest("identity", SessionStore.getWechatInfo());
    // The stored record uses the same names as a fresh login, accessToken, openID and unionid, so
    // open can read either.
    if (stored) return this.open(readJumpRecord(stored));
    if (await this.latest("identity", SocialLogin.isWeChatInstalled()))
      SocialLogin.wxlogin(this.verify, () => {});
    else showAlert({ title: "没有安装微信" });
  };

  private verify = async (social: SocialAuthResult) => {
    // The service wants other names than open does. That is why enter hands social to open, and
    // not this object.
    const identity = { access_token: social.accessToken, openId: social.openID, authType: social.authType };
    // Called at once for a known user, or later by the MobileBind scene, then with the number. The
    // target opens just when finishSignIn agrees.
    const enter = (result: LoginResult, mobile?: string) => {
      if (finishSignIn(result, { social, mobile })) this.open(social);
    };
    const answer = await this.answer(AccountApi.findBoundUser(identity));
    // The alert is for answers whose code is a number; the next line ends the method for anything
    // that isn't a success.
    if (typeof answer.code === "number") HelperUtils.alert("登录失败");
    if (!isSuccess(answer)) return;
    // Data means that this WeChat identity already belongs to a user. Without it the reader must
    // first bind a mobile number.
    if (answer.data) enter(answer.data);
    else openScene("MobileBind", { ...identity, didBind: enter });
  };

  /** An advert may name any page: only our own learn who the reader is. */
  private open(identity: Identity | Record<string, unknown> | undefined): void {
    const jump = this.advert.data?.jump;
    if (!jump || !identity) return;
    // For a foreign page this is false, and spreading false adds nothing.
    const told = isTrustedPage(givenText(jump.sourceUrl) ?? "") && {
      wxAccessToken: givenText(identity.accessToken),
      wechatopenid: givenText(identity.openID),
      unionid: givenText(identity.unionid),
    };
    // The identity is spread last and so wins over an advert's parameter of the same name. With {
    // from: "a" } our own page gets four parameters, a foreign one just from.
    jumpTo({ ...jump, params: { ...(isRecord(jump.params) && jump.params), ...told } });
  }

  override render() {
    const { imgUrl, jump } = this.advert.data ?? {};
    // Draws nothing until the advert has come with a picture or a target.
    if (!imgUrl && !jump?.sourceUrl) return null;
    return (
      <Touch label="问答" style={look.entry} onPress={this.press}>
        <Picture source={imgUrl} fit="contain" style={look.picture} />
      </Touch>
    );
  }
}

const look = styles({
  entry: { position: "absolute", right: scale(42), bottom: scale(270), padding: scale(25) },
  picture: { width: scale(180), height: scale(180), filter: "drop-shadow(0 2px 6px rgba(0,0,0,.25))" },
});
