/*
 * Sends an outside identity together with a phone number and its SMS code, and passes the sign-in
 * that comes back to `didBind`. The entries and the listener are checked before the request, and
 * the answer for success and a token after it. Any failure shows an alert and leaves the screen
 * open for another try.
 */
import { AccountApi } from "@app/services/account/AccountApi";
import { wrongPhone, wrongSmsCode } from "@app/services/account/entryChecks";
import { AccountForm } from "@components/account/AccountForm";
import { AccountPage } from "@components/account/AccountPage";
import type { Entries } from "@components/account/entries";
import { HelperUtils, scale } from "@globals";
import { isSuccess } from "@network/envelope";
import type { LoginResult } from "@network/SessionStore";
import { Screen } from "@platform/Screen";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

interface MobileBindParams {
  /** The identity at WeChat, Alipay or KAPO. */
  access_token?: string;
  openId?: string;
  /**
   * Left out or empty, it is sent as "1".
   */
  authType?: string;
  /** Hears the new sign-in, and its number, once this screen has closed. */
  didBind?: (result: LoginResult, mobile: string) => void;
}

/**
 * Refusals with words of their own; any other code, numeric ones included, falls back to 绑定失败.
 */
const refusals: Readonly<Record<string, string>> = {
  AACUS24103: "验证码错误",
  AASNS20000: "该手机号码已绑定其他账号",
};

/** Ties a phone number to an outside identity that no user has yet. */
export default class MobileBind extends Screen<MobileBindParams, { postLoading: boolean }> {
  override state = { postLoading: false };

  private bind = async ({ mobile, phonecode }: Entries) => {
    const { access_token = "", openId = "", authType, didBind } = this.props;
    const wrong = wrongPhone(mobile) ?? wrongSmsCode(phonecode);
    if (wrong) return HelperUtils.alert(wrong);
    // Without a listener the new sign-in would reach nobody, so the press ends before anything is
    // bound.
    if (typeof didBind !== "function") return HelperUtils.alert("绑定失败");
    this.setState({ postLoading: true });
    const identity = { access_token, openId, authType: authType || "1" };
    const answer = await this.answer(AccountApi.bindPhone(identity, mobile, phonecode));
    // Reset before the answer is looked at, so the page is usable again after a refusal as well.
    this.setState({ postLoading: false });
    if (!isSuccess(answer)) return HelperUtils.alert(refusals[answer.code] ?? "绑定失败");
    // A success without a token can't sign anybody in, so it counts as a failure with its own
    // words.
    if (!answer.data?.token) return HelperUtils.alert("绑定出错");
    // The screen closes before `didBind` runs, so whatever the listener opens or closes isn't
    // mixed up with this scene. `didBind` was taken from the props before the request, so it is
    // still at hand.
    this.closeScene();
    HelperUtils.alert("绑定成功");
    didBind(answer.data, mobile);
  };

  override render() {
    return (
      <AccountPage title="手机绑定" busy={this.state.postLoading}>
        <AccountForm
          rows={{ mobile: { autoFocus: true }, phonecode: { phoneNumType: "verification" } }}
          enabled={({ mobile, phonecode }) => mobile !== "" && phonecode !== ""}
          submitText="完成"
          onSubmit={this.bind}
          coversWhileBusy
        >
          <Text style={look.reminder}>请绑定您的手机号，我们将不会透露给经销商销售顾问！</Text>
        </AccountForm>
      </AccountPage>
    );
  }
}

const look = styles({
  reminder: {
    marginTop: 20,
    padding: `0 ${scale(40)}px`,
    fontSize: 12,
    textAlign: "center",
    color: "#b4b4b4",
  },
});
