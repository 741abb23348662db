/*
 * Draws the field for an SMS code and the button that requests one. A tap, or the mount when
 * getNum is set, runs onclickFun, which checks the number, sends the request and then either
 * starts the countdown or tells why the service refused. The countdown is worked out from sentAt,
 * which the module shares between rows, while the seconds on show are each row's own state. The
 * typed code itself belongs to the form and travels through _getValue.
 */
import { AccountApi, type SmsCodeKind } from "@app/services/account/AccountApi";
import { wrongPhone } from "@app/services/account/entryChecks";
import { accountPictures } from "@assets/account";
import { digitsIn } from "@components/forms/spellings";
import { borderColor, f36, globalstyles, HelperUtils, scale, themeColor } from "@globals";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import { clock } from "@platform/clock";
import { connectionType } from "@platform/connection";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import { AccountRow, type AccountRowProps, rowField } from "./AccountRow";
import { CODE_WAIT_SECONDS, codeButtonText, secondsToNextCode } from "./smsCode";

export interface CommonInputWithCounterProps extends AccountRowProps {
  text: string;
  phoneNum: string;
  phoneNumType: SmsCodeKind;
  /** The captcha as typed, which the service may ask for. */
  captcha: string;
  /** Asks for a code as soon as the row stands. */
  getNum?: boolean;
  /** The service wants a captcha. */
  showCode?: (() => void) | undefined;
  /** The captcha was wrong. */
  refreshCode?: (() => void) | undefined;
}

interface State {
  /** Seconds until another code may be asked for; missing before the first. */
  remaining?: number;
}

/** When the last code was sent. All rows of the app count from it. */
let sentAt = 0;

/**
 * A code that is missing here gets its text from unexpected().
 */
const refusals: Readonly<Record<string, string>> = {
  APCSM150001: "需要输入验证码",
  APCSM150002: "验证码输入错误",
  APCSM150004: "超过当日获取短信验证码最大数",
  APCSM150005: "短信验证码发送太频繁",
};

/** The code that comes by SMS, with the button that asks for it. */
export class CommonInputWithCounter extends Screen<CommonInputWithCounterProps, State> {
  override state: State = {};
  private readonly field = createRef<TextField>();
  private stopTicking: Stop | undefined;

  override componentDidMount() {
    // Takes the same path as a tap, so a wrong number is told here too and nothing is sent.
    if (this.props.getNum) this.onclickFun();
  }

  /**
   * Reads the props when it is called, not when the row is built. It must stand above onclickFun,
   * whose initializer uses it, because class fields are set in the order they are written.
   */
  private receiver = () => [this.props.phoneNum, this.props.captcha];

  onclickFun = this.onceFor(this.receiver, async () => {
    if (!HelperUtils.checkQuick("register_couter")) return;
    HelperUtils.uploadAction(123);
    // Both undefined, before the first code, and 0, after a wait, let the request through.
    if (this.state.remaining) return;
    const { phoneNum, phoneNumType, captcha } = this.props;
    const wrong = wrongPhone(phoneNum);
    if (wrong) return HelperUtils.alert(wrong);
    const answer = await this.unlessReplaced(AccountApi.sendSmsCode(phoneNum, phoneNumType, captcha));
    if (!answer) return;
    if (isSuccess(answer)) this.startCounting();
    else this.tellRefusal(answer);
  });

  /**
   * sentAt must be set before the ticks begin, since they measure from it. The button shows 60 at
   * once and the first tick comes a second later.
   */
  private startCounting() {
    sentAt = clock.now();
    this.setState({ remaining: CODE_WAIT_SECONDS });
    this.whenIdle(() => this.field.current?.focus());
    this.stopTicking = this.every(1000, this.tick);
  }

  /**
   * Measures afresh instead of taking one off: 25.4 s after sending, 25 whole seconds have passed
   * and 35 remain. At 0 the ticking ends, and the next code sent starts it anew.
   */
  private tick = () => {
    const remaining = secondsToNextCode(sentAt);
    this.setState({ remaining });
    if (remaining === 0) this.stopTicking?.();
  };

  /**
   * For the two captcha codes the form is called first, to show or renew its picture; the message
   * follows in either case.
   */
  private tellRefusal({ code }: ApiEnvelope) {
    if (code === "APCSM150001") this.props.showCode?.();
    if (code === "APCSM150002") this.props.refreshCode?.();
    HelperUtils.alert(refusals[code] ?? unexpected(code));
  }

  override render() {
    const { text, hideBottomBorder } = this.props;
    const { _getValue, _viewId, _placeholder = "请输入验证码" } = this.props;
    const counting = Boolean(this.state.remaining);
    return (
      <AccountRow icon={accountPictures.smsCode} hideBottomBorder={hideBottomBorder}>
        <TextField
          ref={this.field}
          value={text}
          onChangeText={(typed) => _getValue(typed, _viewId)}
          filter={digitsIn}
          maxLength={6}
          keyboard="number"
          autoComplete="one-time-code"
          placeholder={_placeholder}
          style={rowField}
        />
        <Touch style={[look.button, counting && look.waiting]} disabled={counting} onPress={this.onclickFun}>
          <Text lines={1} style={look.label}>
            {codeButtonText(this.state.remaining)}
          </Text>
        </Touch>
      </AccountRow>
    );
  }
}

function unexpected(code: string | number): string {
  // Without a connection the code is ignored, as the lost network is the more useful thing to
  // tell.
  if (connectionType() === "none") return "当前已断开网络，请检查网络连接";
  return code === "CBCSS12006" ? "获取短信太频繁" : "获取手机验证码失败";
}

const { fColorGray } = globalstyles;
const look = styles({
  button: {
    minWidth: scale(320),
    padding: "0 4px",
    height: scale(100),
    ...centred,
    border: `1px solid ${themeColor}`,
    borderRadius: scale(10),
  },
  waiting: { borderColor },
  label: { fontSize: f36, color: fColorGray },
});
