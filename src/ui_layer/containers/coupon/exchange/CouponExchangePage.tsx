/*
 * Takes a coupon code and the characters of a captcha picture, and sends both to the service. An
 * entry that is missing is refused on the spot, without a request. A success shows the popup and
 * then closes the page; a refusal shows the reason, empties the form and loads another picture.
 * The popup and the captcha are driven through refs, the two fields through the screen's state.
 */
import { CaptchaImage } from "@components/account/CaptchaImage";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { f46, f50, ground, HelperUtils, ink, scale, space, stroke } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isDone, messageOf } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { events } from "@platform/events";
import { Screen } from "@platform/Screen";
import { STAY_BUSY } from "@platform/Sending";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField, type TextFieldProps } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import { CouponResultPopup, POPUP_MS } from "./CouponResultPopup";

/**
 * Serves as the first state, as the reset after a refusal and as the source of the Entries type,
 * so a new field needs adding only here.
 */
const EMPTY = { exchangeCode: "", verifyCode: "" };
type Entries = typeof EMPTY;
const COUPON_CAPTCHA = 2;

/**
 * The event goes out whatever the outcome, because a request can fail on its way back after the
 * service has already done the exchange.
 */
function redeem({ exchangeCode, verifyCode }: Entries) {
  const { devid } = HelperUtils.getDeviceInfo();
  const address = addressOf(ApiEndpoints.EXCHANGECOUPON, exchangeCode, { verifyCode, devid });
  return HttpClient.post(address).finally(() => events.emit("couponsChanged", undefined));
}

/** Turns a code into a coupon. */
export default class CouponExchangePage extends Screen<object, Entries> {
  override state = EMPTY;
  private readonly captcha = createRef<CaptchaImage>();
  private readonly popup = createRef<CouponResultPopup>();

  private changePicAct = () => this.captcha.current?.refresh();
  /**
   * Gives back undefined, unlike STAY_BUSY, so commitAct can return it to end an attempt that may
   * be repeated.
   */
  private refuse = (why: string) => this.popup.current?.show(false, why);

  private commitAct = async () => {
    if (!this.state.exchangeCode) return this.refuse("请输入您的兑换码！");
    if (!this.state.verifyCode) return this.refuse("请输入验证码！");
    const answer = await this.answer(redeem(this.state));
    if (isDone(answer)) {
      this.popup.current?.show(true, "兑换成功！");
      // The page closes after the same time that the popup stays open, so the user can read the
      // outcome first. Until then STAY_BUSY keeps the button from sending the used code again.
      this.later(POPUP_MS, this.closeScene);
      return STAY_BUSY;
    }
    const why = messageOf(answer, "请检查网络");
    // An empty message means that there is nothing to tell: the entries and the picture stay as
    // they are.
    if (!why) return undefined;
    // The typed characters belong to the old picture, so they go together with it. The exchange
    // code is emptied too and has to be entered again.
    this.setState(EMPTY);
    this.changePicAct();
    return this.refuse(why);
  };

  override render() {
    return (
      <TitledPage title="兑换优惠券" white>
        <Scroll contentStyle={look.form}>
          <Text style={look.label}>请输入您的兑换码</Text>
          <Box style={look.row}>
            <CodeField
              placeholder="兑换码"
              maxLength={20}
              autoFocus
              value={this.state.exchangeCode}
              onChangeText={(exchangeCode) => this.setState({ exchangeCode })}
            />
          </Box>
          <Text style={look.label}>请输入验证码：</Text>
          <Box style={look.row}>
            <CodeField
              placeholder="验证码"
              maxLength={4}
              value={this.state.verifyCode}
              onChangeText={(verifyCode) => this.setState({ verifyCode })}
            />
            <CaptchaImage ref={this.captcha} type={COUPON_CAPTCHA} />
            <Touch onPress={this.changePicAct}>
              <Text style={look.another}>换一张</Text>
            </Touch>
          </Box>
          <MainButton text="兑换" style={look.button} onPress={this.commitAct} />
        </Scroll>
        <CouponResultPopup ref={this.popup} />
      </TitledPage>
    );
  }
}

/** Codes are often printed in groups. */
const replaceNotEnglishOrNumber = (text: string) => text.replace(/[^A-Za-z0-9]/g, "");

/**
 * The filter drops all but letters and digits, so "AB12-34 CD" becomes "AB1234CD". The field's own
 * props come last and can replace these defaults.
 */
const CodeField = (field: TextFieldProps) => (
  <TextField keyboard="email" filter={replaceNotEnglishOrNumber} style={look.field} {...field} />
);

const look = styles({
  form: { padding: `${space.near}px ${scale(60)}px` },
  label: { margin: `${space.edge}px 0 ${space.near}px`, fontSize: f46, color: ink.main },
  row: { ...inRow, gap: space.block },
  field: {
    flex: 1,
    height: 46,
    paddingInline: space.block,
    border: `1px solid ${stroke.outline}`,
    borderRadius: 5,
    fontSize: f50,
    background: ground.inset,
  },
  another: { fontSize: f46, color: ink.link },
  button: { marginTop: scale(100), marginLeft: 0, marginRight: 0 },
});
