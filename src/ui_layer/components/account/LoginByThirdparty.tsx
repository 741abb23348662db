/*
 * Offers sign-in through outside accounts. A tap leads to touchButton, which asks the vendor
 * through the matching entry of ask and passes the proof to finishCallback; what happens with the
 * proof is the owner's affair. The entries turn callback-style sign-ins into promises, so one path
 * serves them all. The WeChat button joins the row after its app has been found on the phone.
 */
import { KapoSignOn } from "@app/services/account/KapoSignOn";
import { SocialAuthApi } from "@app/services/account/SocialAuthApi";
import { type SocialAuthResult, SocialLogin, type Vendor } from "@app/services/account/SocialLogin";
import { accountPictures } from "@assets/account";
import { f36, fc3, HelperUtils, LogErr, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface LoginByThirdpartyProps {
  /** Hears who the user is there; of KAPO, the address that its page ended on. */
  finishCallback: (vendor: Vendor, proof: SocialAuthResult | string) => void;
}

/** How each service is asked; the user may refuse it there. */
const ask: Record<Vendor, (signed: string) => Promise<SocialAuthResult | string>> = {
  // Ignores the signed text, which is empty for this vendor. A refusal rejects the promise and so
  // ends in touchButton's catch.
  wechat: () => new Promise((done, fail) => SocialLogin.wxlogin(done, fail)),
  // kapoLogin is given no failure callback, so a sign-in that it never reports leaves this promise
  // pending, with nothing logged.
  morvi: () => new Promise((done) => KapoSignOn.kapoLogin(done)),
  alipay: (signed) => new Promise((done, fail) => SocialLogin.alipayLogin(done, fail, signed)),
};

/**
 * The order here is the order on screen. The code is what is uploaded when the button is tapped.
 */
const buttons: readonly { vendor: Vendor; label: string; picture: string; colour: string; code: number }[] = [
  { vendor: "wechat", label: "微信", picture: accountPictures.wechat, colour: "#07c160", code: 127 },
  { vendor: "morvi", label: "卡坡", picture: accountPictures.kapo, colour: "#ff7800", code: 130 },
  { vendor: "alipay", label: "支付宝", picture: accountPictures.alipay, colour: "#1677ff", code: 129 },
];

/** The row of outside accounts that one can sign in with. */
export class LoginByThirdparty extends Screen<LoginByThirdpartyProps, { isInstallWX: boolean }> {
  /**
   * False until the check has answered, so the WeChat button is not offered too early.
   */
  override state = { isInstallWX: false };

  override async componentDidMount() {
    const isInstallWX = await this.latest("WeChat", SocialLogin.isWeChatInstalled());
    if (isInstallWX) this.setState({ isInstallWX });
  }

  /**
   * The signed text has to be there before Alipay is asked; the other vendors go straight on with
   * an empty one. A failure at either step, or an error thrown by finishCallback, is logged and
   * the user gets no message from here.
   */
  touchButton = async (vendor: Vendor) => {
    try {
      // Alipay must not come up for who has left, or twice for who was impatient.
      const signed = vendor === "alipay" ? await this.latest("signed", SocialAuthApi.getAlipayInfo()) : "";
      const proof = await this.latest("proof", ask[vendor](signed));
      this.props.finishCallback(vendor, proof);
    } catch {
      LogErr("您登录失败===", vendor);
    }
  };

  override render() {
    const shown = buttons.filter(({ vendor }) => vendor !== "wechat" || this.state.isInstallWX);
    return (
      <Box style={look.row}>
        {shown.map(({ vendor, label, picture, colour, code }) => (
          <Touch
            key={vendor}
            style={look.button}
            hitSlop={8}
            onPress={() => {
              // The buttons share one key, so the check is for the row as a whole and not for a
              // single vendor. A tap that it turns down is neither uploaded nor acted on.
              if (!HelperUtils.checkQuick("thirdparty")) return;
              HelperUtils.uploadAction(code);
              this.touchButton(vendor);
            }}
          >
            <Box style={[look.circle, { backgroundColor: colour }]}>
              <Icon source={picture} size={scale(60)} color="#ffffff" />
            </Box>
            <Text style={look.label}>{label}</Text>
          </Touch>
        ))}
      </Box>
    );
  }
}

const SIZE = scale(120);
const look = styles({
  row: { flexDirection: "row", gap: scale(120), justifyContent: "center" },
  button: { alignItems: "center", gap: scale(24) },
  circle: { width: SIZE, height: SIZE, ...centred, borderRadius: SIZE / 2 },
  // biome-ignore lint/plugin: this pale grey is a part of its design
  label: { fontSize: f36, color: fc3 },
});
