/*
 * Checks the SMS code for the number from the first step and passes both on to the third. The
 * number is shown but can't be edited, so the code is checked against the same number that the
 * first step accepted.
 */
import { AccountApi } from "@app/services/account/AccountApi";
import { wrongSmsCode } from "@app/services/account/entryChecks";
import { AccountForm } from "@components/account/AccountForm";
import { AccountPage } from "@components/account/AccountPage";
import type { Entries } from "@components/account/entries";
import { HelperUtils, openScene } from "@globals";
import { isSuccess } from "@network/envelope";
import { Screen } from "@platform/Screen";
import { countStep } from "./countStep";

interface ForgetPasswordStep2Params {
  /** What the first step has accepted. */
  mobilePhone: string;
  /**
   * The captcha from the first step. It goes into the form's start values, though no row shows it.
   */
  code: string;
  fromController?: string | undefined;
}

/**
 * Texts for the codes that have one of their own; any other refusal gets the general text in
 * `next`.
 */
const refusals: Readonly<Record<string, string>> = {
  CBCSS12005: "短信验证码已失效,请重新获取",
  CBCSS12006: "验证码错误,请重新输入",
};

/** The second step: the code that was sent to the number, as soon as the step opens. */
export default class ForgetPasswordStep2 extends Screen<ForgetPasswordStep2Params> {
  private next = async ({ phonecode }: Entries) => {
    const { mobilePhone, fromController } = this.props;
    countStep(151, fromController);
    // The button already works from two characters on, so the entry is checked here before a
    // request is spent on it.
    const wrong = wrongSmsCode(phonecode);
    if (wrong) return HelperUtils.alert(wrong);
    const answer = await this.answer(AccountApi.checkSmsCode(mobilePhone, phonecode));
    if (!isSuccess(answer)) return HelperUtils.alert(refusals[answer.code] ?? "账号或验证码错误");
    // The SMS code travels on because the last step sends it again, together with the new
    // password.
    openScene("ForgetPasswordStep3", { mobile: mobilePhone, verificationCode: phonecode, fromController });
  };

  override render() {
    const { mobilePhone, code } = this.props;
    return (
      <AccountPage title="找回密码">
        <AccountForm
          rows={{
            mobile: { editable: false },
            phonecode: { _placeholder: "请输入手机验证码", phoneNumType: "getpassword", getNum: true },
          }}
          start={{ mobile: mobilePhone, code }}
          enabled={({ phonecode }) => phonecode.length >= 2}
          submitText="下一步"
          onSubmit={this.next}
        />
      </AccountPage>
    );
  }
}
