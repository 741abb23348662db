import { AccountApi } from "@app/services/account/AccountApi";
import { isPassword, PASSWORD_RULE } from "@app/services/account/entryChecks";
import { fetchCustomerId } from "@app/services/account/fetchCustomerId";
import { LoginController } from "@app/services/account/LoginController";
import { makeAccount } from "@app/services/account/makeAccount";
import { signInRefusal } from "@app/services/account/signInRefusal";
import { AccountForm } from "@components/account/AccountForm";
import { AccountPage, FormNote } from "@components/account/AccountPage";
import type { Entries } from "@components/account/entries";
import { AnalyticsAgent, backMany, backTo, HelperUtils } from "@globals";
import { isSuccess } from "@network/envelope";
import { type LoginResult, SessionStore } from "@network/SessionStore";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import { Screen } from "@platform/Screen";

declare module "@platform/events" {
  interface EventPayloads {
    /** A registration has ended, and the new user is signed in. */
    HAS_REGIST_NOTIFY: { regist: true };
  }
}

interface UserRegisterPasswordParams {
  mobile: string;
  jumpType: number;
}

const STEPS = 3;
const AFTERWARDS_MS = 1000;

/** The last step: a password. It makes the account and signs the new user in. */
export default class UserRegisterPassword extends Screen<UserRegisterPasswordParams> {
  private register = async ({ password }: Entries) => {
    if (!HelperUtils.checkQuick()) return;
    HelperUtils.uploadAction(136);
    const { mobile } = this.props;
    if (!isPassword(password)) return HelperUtils.alert(PASSWORD_RULE);
    const made = await this.answer(makeAccount(mobile, password));
    // Only a sign-in can tell whether an earlier try has made the account.
    const answer = await this.answer(AccountApi.firstLogin(mobile, password));
    if (isSuccess(answer) && answer.data?.token) this.finish(answer.data);
    else if (!made) HelperUtils.alert("注册失败");
    else HelperUtils.alert(typeof answer.code === "string" ? signInRefusal(answer.code) : "网络异常");
  };

  private finish(result: LoginResult) {
    const { mobile, jumpType } = this.props;
    // Who came by a link has no sign-in screen to go back to. A former user's scenes below close only then.
    if (!backTo("UserLogin")) backMany(STEPS);
    SessionStore.saveLoginInfo(result, { mobile });
    events.emit("HAS_REGIST_NOTIFY", { regist: true });
    events.emit("HAS_LOGIN_NOTIFY", {});
    countNewUser();
    clock.after(AFTERWARDS_MS, () => LoginController.jumpAfterLoginSuccess(jumpType, { mobile }));
  }

  override render() {
    return (
      <AccountPage title="用户注册" step={3}>
        <FormNote>注: 密码为6-16位大小写字母或数字</FormNote>
        <AccountForm
          rows={{ password: { _placeholder: "请设置密码", hideBottomBorder: true, isNew: true } }}
          enabled={({ password }) => password.length >= 6 && password.length <= 16}
          submitText="注册成功并登陆"
          onSubmit={this.register}
        />
      </AccountPage>
    );
  }
}

async function countNewUser(): Promise<void> {
  const id = await fetchCustomerId();
  if (!id) return;
  AnalyticsAgent.onNewUserRegister(id);
  clock.after(AFTERWARDS_MS, () => AnalyticsAgent.onProfileSignIn(id));
}
