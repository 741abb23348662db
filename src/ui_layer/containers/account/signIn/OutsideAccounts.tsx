/*
 * Turns what a vendor's login hands back into a session, or into a request to bind a phone number.
 * A string proof is read on the spot, while an object is first looked up with the service through
 * the desk. Both paths lead to desk.finish; when that has nothing to sign in with, MobileBind
 * opens, and its result comes back to the same desk.finish.
 */
import { AccountApi, type OutsideIdentity } from "@app/services/account/AccountApi";
import { KapoSignOn } from "@app/services/account/KapoSignOn";
import type { SocialAuthResult, Vendor } from "@app/services/account/SocialLogin";
import { LoginByThirdparty } from "@components/account/LoginByThirdparty";
import { HelperUtils, LogInfo, openScene } from "@globals";
import { isSuccess } from "@network/envelope";
import { Screen } from "@platform/Screen";
import type { SignInDesk } from "./SignInDesk";

/** Signs in with the account of another service. Who is new here first binds a phone number to it. */
export class OutsideAccounts extends Screen<{ desk: SignInDesk }> {
  private loginWithVenderName = (vendor: Vendor, proof: SocialAuthResult | string) => {
    LogInfo(vendor === "morvi" ? "卡坡已登录成功===" : "您已登录成功===", vendor);
    if (typeof proof === "string") this.kapoVerifyVender(proof);
    else this.verifyVender(proof, vendor);
  };

  private async verifyVender(social: SocialAuthResult, vendor: Vendor) {
    const { desk } = this.props;
    // A login that comes in while the desk still waits is dropped, so two lookups don't run side
    // by side.
    if (desk.isAsking()) return;
    const { accessToken: access_token, openID: openId, authType } = social;
    const identity = { access_token, openId, authType };
    const answer = await desk.ask(AccountApi.findBoundUser(identity));
    if (typeof answer.code === "number") HelperUtils.alert("登录失败");
    else if (isSuccess(answer) && !desk.finish(answer.data, { social })) this.bind(identity, vendor, social);
  }

  private kapoVerifyVender(address: string) {
    const { result, identity } = KapoSignOn.read(address);
    if (!this.props.desk.finish(result)) this.bind(identity, "morvi");
  }

  private bind(identity: OutsideIdentity | undefined, boundTo: Vendor, social?: SocialAuthResult) {
    // Without an openId there is nothing to tie a number to. This also catches an undefined
    // identity, which the signature allows.
    if (!identity?.openId) return HelperUtils.alert("登录失败");
    const { desk } = this.props;
    openScene("MobileBind", {
      ...identity,
      didBind: (result, mobile) => desk.finish(result, { social, boundTo, mobile }),
    });
  }

  override render() {
    return <LoginByThirdparty finishCallback={this.loginWithVenderName} />;
  }
}
