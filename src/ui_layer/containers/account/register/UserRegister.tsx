/*
 * Registers a user by phone number and SMS code, and asks for a captcha as well once the button
 * has been pressed several times. The count of presses is the only state: it decides both which
 * rows are drawn and what `register` checks before it hands the fields to the store's action.
 */
import { has4to6 } from "@app/services/account/entryChecks";
import { AccountForm } from "@components/account/AccountForm";
import { AccountPage } from "@components/account/AccountPage";
import type { Entries } from "@components/account/entries";
import { HelperUtils } from "@globals";
import { Screen } from "@platform/Screen";
import { fetchRegisterUser } from "@store/actions/fetchRegisterUser";
import { type BoundTo, bindStore } from "@store/bindStore";

/**
 * The first three presses go without a captcha; the row appears after the third, and the fourth
 * needs it.
 */
const PRESSES_WITHOUT_CAPTCHA = 3;
const bind = bindStore([], { fetchRegisterUser });

/** The older registration, on one page and without a password. Only jump records lead here. */
class UserRegister extends Screen<BoundTo<typeof bind>, { presses: number }> {
  override state = { presses: 0 };

  private get needsCaptcha(): boolean {
    return this.state.presses >= PRESSES_WITHOUT_CAPTCHA;
  }

  private register = ({ mobile, code, phonecode }: Entries) => {
    // Read before the count goes up, so a press is judged by the rows that the user saw. On the
    // third press `presses` is still 2 and no captcha is asked for.
    const { needsCaptcha } = this;
    // Counts each press that gets here, also one with a bad number or code. The updater form keeps
    // quick presses from overwriting each other's count.
    this.setState(({ presses }) => ({ presses: presses + 1 }));
    if (!HelperUtils.isPhoneValidate(mobile)) return HelperUtils.alert("请输入正确的手机号码");
    if (!has4to6(phonecode)) return HelperUtils.alert("请输入4-6位手机验证码");
    if (needsCaptcha && !has4to6(code)) return HelperUtils.alert("请输入4-6位图片验证码");
    // `captcha` is sent along on the early presses too, when its row isn't drawn.
    const fields = { mobile, cityId: 86, captcha: code, channelId: 31, smsCode: phonecode };
    return this.props.fetchRegisterUser(fields);
  };

  override render() {
    const { needsCaptcha } = this;
    return (
      <AccountPage title="用户注册">
        <AccountForm
          rows={{
            mobile: { autoFocus: true },
            code: needsCaptcha && { _phoneNum: "" },
            phonecode: { phoneNumType: "register" },
            agreement: { touchXieyi: () => HelperUtils.alert("缺乏协议连接") },
          }}
          enabled={({ mobile, code, phonecode, agreement }) =>
            mobile !== "" && phonecode !== "" && (needsCaptcha ? code : agreement) !== ""
          }
          submitText="完 成 注 册"
          onSubmit={this.register}
        />
      </AccountPage>
    );
  }
}

/**
 * Binding supplies the `fetchRegisterUser` prop that `register` calls, so the bare class stays
 * private.
 */
export default bind(UserRegister);
