/*
 * Draws the SMS-code form and takes a press through local checks to a sign-in. The press is
 * counted by its number, its entries are checked, and the request goes to trySignIn, which waits
 * on the desk and then finishes or alerts. After a success the jump follows on a timer. The count
 * and the SMS service's wish for a captcha together decide whether the form has a captcha row.
 */
import { AccountApi } from "@app/services/account/AccountApi";
import { wrongCaptcha, wrongPhone, wrongSmsCode } from "@app/services/account/entryChecks";
import { JUMP_TYPE_Default, LoginController } from "@app/services/account/LoginController";
import { isOffline } from "@app/services/account/networkFlag";
import { openAgreement } from "@app/services/account/openSitePage";
import { AccountForm } from "@components/account/AccountForm";
import type { Entries } from "@components/account/entries";
import { f36, HelperUtils, ink, openScene, scale } from "@globals";
import { clock } from "@platform/clock";
import { Screen } from "@platform/Screen";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { FREE_PRESSES, type SignInTabProps } from "./SignInDesk";
import { SignInLinks, SignInTab } from "./SignInTab";
import { trySignIn } from "./trySignIn";

interface QuickTabProps extends SignInTabProps {
  jumpType?: number | undefined;
}

interface State {
  /** Presses in a row with one number. */
  count1: number;
  /** The SMS service wants a captcha. */
  needCode: boolean;
}

const JUMP_MS = 1000;

/** Signs in by SMS code; a number without an account gets one. */
export class QuickTab extends Screen<QuickTabProps, State> {
  override state = { count1: 1, needCode: false };

  private _quickBtnPress = async ({ mobile, code, phonecode }: Entries) => {
    if (!HelperUtils.checkQuick()) return;
    if (isOffline()) return HelperUtils.alert("您已断开网络连接");
    HelperUtils.uploadAction(125);
    // The local count serves the checks below, because setState doesn't change this.state at once.
    // Presses with one number count 1, 2, 3, 4, and the fourth is the first above FREE_PRESSES.
    // Another number in between, even on the other tab, brings the count back to 1.
    const count1 = this.props.repeats(mobile) ? this.state.count1 + 1 : 1;
    this.setState({ count1 });
    const captchaDue = count1 > FREE_PRESSES || this.state.needCode;
    // The first complaint wins: phone, then SMS code, then captcha. Where no captcha is due the
    // chain ends in false, which counts as no complaint.
    const wrong = wrongPhone(mobile) ?? wrongSmsCode(phonecode) ?? (captchaDue && wrongCaptcha(code));
    if (wrong) return HelperUtils.alert(wrong);
    const { desk, jumpType = JUMP_TYPE_Default } = this.props;
    // On true the desk has already asked for the screen to close, so the jump waits on the clock.
    // For a user who has left before the answer this await never ends, and no jump follows.
    if (!(await trySignIn(desk, mobile, AccountApi.quickLogin(mobile, phonecode)))) return;
    clock.after(JUMP_MS, () => LoginController.jumpAfterLoginSuccess(jumpType, { mobile }));
  };

  private register = () => {
    HelperUtils.uploadAction(124);
    openScene("UserRegisterPhone", { jumpType: this.props.jumpType });
  };

  private readAgreement = () => {
    HelperUtils.uploadAction(126);
    openAgreement();
  };

  override render() {
    const { desk, shared, onReport } = this.props;
    const { count1, needCode } = this.state;
    return (
      <SignInTab desk={desk}>
        <AccountForm
          rows={{
            mobile: {},
            code: (count1 > FREE_PRESSES || needCode) && {},
            phonecode: {
              phoneNumType: "verification",
              showCode: () => this.setState({ needCode: true }),
            },
          }}
          shared={shared}
          onReport={onReport}
          enabled={({ mobile, code, phonecode }) =>
            mobile !== "" && phonecode !== "" && (count1 <= FREE_PRESSES || code !== "")
          }
          submitText="登 录"
          onSubmit={this._quickBtnPress}
          coversWhileBusy
        >
          <SignInLinks links={[{ text: "立即注册", onPress: this.register }]} />
        </AccountForm>
        <Text style={look.reminder}>
          温馨提示: 未注册davo账号的手机号，登录时将自动注册davo账号，且代表您已同意
          <Text style={look.link} onPress={this.readAgreement}>
            《davo注册协议》
          </Text>
        </Text>
      </SignInTab>
    );
  }
}

const look = styles({
  reminder: {
    padding: `${scale(50)}px ${scale(60)}px 0`,
    fontSize: f36,
    lineHeight: scale(60),
    color: ink.note,
  },
  link: { color: ink.link },
});
