/*
 * Runs one window with three faces: the subscription form, a tip that only subscribers may take
 * part, and a message of success. Props choose the face, while the typed values and the countdown
 * live in state. Submitting checks the values, signs a guest in with the number and the code, and
 * only then hands the values to `onPressEvent`. The owner does the subscribing and brings on the
 * next face through its props.
 */
import { AccountApi } from "@app/services/account/AccountApi";
import { finishSignIn } from "@app/services/account/finishSignIn";
import { signInRefusal } from "@app/services/account/signInRefusal";
import { seckillPictures } from "@assets/seckill";
import { CODE_WAIT_SECONDS, codeButtonText, secondsToNextCode } from "@components/account/smsCode";
import { DialogButtons } from "@components/dialogs/DialogButtons";
import { digitsIn, MOBILE } from "@components/forms/spellings";
import { f36, f44, HelperUtils, ink, space } from "@globals";
import { isSuccess } from "@network/envelope";
import { clock } from "@platform/clock";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { SaleApi } from "../requests";
import { FailureTip, Pop, popLook } from "./Pop";

export interface Subscriber {
  phoneNum: string;
  /**
   * Empty for a user who was signed in before submitting. For a guest it is the code with which
   * the form has just signed him in.
   */
  verifyCode: string;
  name: string;
}

interface SecKillOrderPopProps {
  showOrderPop: boolean;
  orderSuccess: boolean;
  isShowTips: boolean;
  /** The sale asks for the buyer's name. */
  isSubScribe: boolean;
  /** A number that is known can't be changed. */
  phoneNum: string;
  name?: string;
  desc?: string;
  dismissOrderPop: () => void;
  onPressEvent: (values: Subscriber) => unknown;
}

interface State extends Subscriber {
  /** Seconds until another code may be asked for; undefined before the first. */
  time: number | undefined;
}

const DESC =
  "抢购商品预约后方能购买。请务必填写真实手机号码和姓名（提交后不予修改），提车上牌人信息必须与预约信息相同。davo保留对活动的最终解释权利";

/** The form of a subscription, which signs a guest in on the way, and the tips that follow it. */
export class SecKillOrderPop extends Screen<SecKillOrderPopProps, State> {
  /**
   * The props only give the first values here. A later `phoneNum` is taken over in
   * `componentDidUpdate`; a later `name` is not.
   */
  override state: State = {
    phoneNum: this.props.phoneNum,
    verifyCode: "",
    name: this.props.name ?? "",
    time: undefined,
  };
  private stopCounting: Stop | undefined;

  override componentDidMount() {
    // A sign-in counts as made here only if it isn't marked `elsewhere` and the scene isn't known
    // to be hidden; a missing context counts as shown. Otherwise, once the former user has left,
    // his number, code and name are wiped.
    this.listen("userChanged", ({ signedIn, formerLeft, elsewhere }) => {
      // Who signs in by this form has filled it in himself.
      const signedInHere = signedIn && !elsewhere && this.context?.isShown() !== false;
      if (formerLeft && !signedInHere) this.setState({ phoneNum: "", verifyCode: "", name: "" });
    });
  }

  override componentDidUpdate(before: SecKillOrderPopProps) {
    const { phoneNum, orderSuccess } = this.props;
    // The comparison with the former props is needed: setting state here without it would update
    // without end. A new number from the owner replaces whatever was typed.
    if (phoneNum !== before.phoneNum) this.setState({ phoneNum });
    // Acts only on the step from false to true, so later renders of the success tip don't reset
    // the state again. The form behind the tip is left with the owner's number and no code or
    // name.
    if (orderSuccess && !before.orderSuccess) this.setState({ phoneNum, verifyCode: "", name: "" });
  }

  /**
   * The number is checked before anything is sent. The countdown starts only after a successful
   * answer, so a failure leaves the button ready for another try.
   */
  private askForCode = this.once(async () => {
    const { phoneNum } = this.state;
    if (!HelperUtils.isPhoneValidate(phoneNum)) return HelperUtils.alert("请输入正确的手机号码");
    const answer = await this.answer(SaleApi.sendSmsCode(phoneNum));
    if (isSuccess(answer)) this.startCounting();
    else HelperUtils.alert(answer.code === "CBCSS12006" ? "获取短信太频繁" : "获取手机验证码失败");
  });

  /**
   * Each tick works out the rest from `sentAt` instead of taking one off the last value, so ticks
   * that come late or are dropped don't lengthen the wait. At 0 the timer stops itself, and `time`
   * stays 0.
   */
  private startCounting() {
    const sentAt = clock.now();
    this.setState({ time: CODE_WAIT_SECONDS });
    this.stopCounting = this.every(1000, () => {
      const time = secondsToNextCode(sentAt);
      this.setState({ time });
      if (time === 0) this.stopCounting?.();
    });
  }

  /**
   * Ends the countdown as well, so the form can ask for a code at once when it is opened again.
   * The typed values stay in state.
   */
  private cancel = () => {
    this.stopCounting?.();
    this.setState({ time: undefined });
    this.props.dismissOrderPop();
  };

  /**
   * Returns the first complaint in the order of the fields, or undefined when all is well. The
   * code is wanted from guests only, the name only when the sale asks for it. A name of \"\" is
   * reported as missing, one of two blanks as wrong.
   */
  private whatIsWrong({ phoneNum, verifyCode, name }: Subscriber): string | undefined {
    if (!phoneNum) return "手机号不能为空";
    if (!HelperUtils.isPhoneValidate(phoneNum)) return "请填写正确的手机号码";
    if (!HelperUtils.isLogin() && !verifyCode) return "请填写验证码";
    if (!this.props.isSubScribe || name.trim()) return undefined;
    return name ? "请填写正确的姓名" : "请填写姓名";
  }

  private submit = this.once(async () => {
    const { phoneNum, name } = this.state;
    // Read once, before the sign-in below changes what `isLogin` answers; the later steps must
    // still treat the user as the guest he was.
    const isGuest = !HelperUtils.isLogin();
    const values = { phoneNum, name, verifyCode: isGuest ? this.state.verifyCode : "" };
    const wrong = this.whatIsWrong(values);
    if (wrong) return HelperUtils.alert(wrong);
    if (isGuest) {
      const answer = await this.answer(AccountApi.quickLogin(phoneNum, values.verifyCode));
      // A successful answer isn't enough: `finishSignIn` has to accept its data too. If either
      // fails, the method ends here and nothing is handed to the owner.
      if (!isSuccess(answer) || !finishSignIn(answer.data, { mobile: phoneNum }))
        return HelperUtils.alert(signInRefusal(answer.code));
      // Whether the user is signed in is not part of the state, so the form must be told to draw
      // again to drop the code row.
      this.forceUpdate();
    }
    // The props are read after the wait. If the window was closed during the sign-in, the user
    // stays signed in but no subscription follows.
    return this.props.showOrderPop && this.props.onPressEvent(values);
  });

  private form() {
    // A known number locks its field and moves the focus on: to the code for a guest, to the name
    // for a signed-in user if the sale asks for one. Without a known number the phone field has
    // the focus.
    const { isSubScribe, desc = DESC, phoneNum: known } = this.props;
    const { phoneNum, verifyCode, name, time } = this.state;
    const isGuest = !HelperUtils.isLogin();
    return (
      <>
        <Box style={popLook.body}>
          <Text style={popLook.title}>填写预约信息</Text>
          <Text style={popLook.note}>开售前会通过短信等方式及时通知您</Text>
          <Box style={popLook.row}>
            <TextField
              {...MOBILE}
              value={phoneNum}
              onChangeText={(typed) => this.setState({ phoneNum: typed })}
              style={popLook.field}
              placeholder="手机号码"
              editable={!known}
              autoFocus={!known}
            />
          </Box>
          {isGuest && (
            <Box style={popLook.row}>
              <TextField
                filter={digitsIn}
                keyboard="number"
                value={verifyCode}
                onChangeText={(typed) => this.setState({ verifyCode: typed })}
                maxLength={6}
                placeholder="验证码"
                autoComplete="one-time-code"
                autoFocus={!!known}
                style={popLook.field}
              />
              <CodeButton time={time} onPress={this.askForCode} />
            </Box>
          )}
          {isSubScribe && (
            <>
              <Box style={popLook.row}>
                <TextField
                  value={name}
                  onChangeText={(typed) => this.setState({ name: typed })}
                  maxLength={20}
                  placeholder="姓名"
                  autoFocus={!!known && !isGuest}
                  style={popLook.field}
                />
              </Box>
              <Text style={look.desc}>{desc}</Text>
            </>
          )}
        </Box>
        <DialogButtons
          left={{ text: "取消", onPress: this.cancel }}
          right={{ text: "立即预约", onPress: this.submit, textStyle: popLook.red }}
        />
      </>
    );
  }

  override render() {
    const { showOrderPop, orderSuccess, isShowTips, dismissOrderPop } = this.props;
    // `isShowTips` wins over `orderSuccess`. With neither set this is false, and the form is
    // drawn.
    const tip = isShowTips ? (
      <FailureTip text="活动仅限预约用户参加" onLeave={dismissOrderPop} />
    ) : (
      orderSuccess && <SuccessTip onPress={dismissOrderPop} />
    );
    // The form, which holds typed values, passes the narrower `byBackKey`; a tip has nothing to
    // lose and passes true.
    return (
      <Pop show={showOrderPop} closable={tip ? true : "byBackKey"} onDismiss={dismissOrderPop}>
        {tip || this.form()}
      </Pop>
    );
  }
}

/**
 * Both undefined (no code asked for yet) and 0 (the wait is over) leave the button enabled and
 * red; any other number disables it.
 */
function CodeButton({ time, onPress }: { time: number | undefined; onPress: () => void }) {
  return (
    <Touch style={look.codeButton} disabled={!!time} keepFocus onPress={onPress}>
      <Text style={[look.codeText, !time && popLook.red]}>{codeButtonText(time)}</Text>
    </Touch>
  );
}

/**
 * The whole tip is one touch area, so a press anywhere on it dismisses the window.
 */
const SuccessTip = ({ onPress }: { onPress: () => void }) => (
  <Touch style={popLook.body} feedback="none" onPress={onPress}>
    <Picture source={seckillPictures.subscribed} fit="contain" style={popLook.picture} />
    <Text style={[popLook.title, popLook.red]}>恭喜你预约成功</Text>
    <Text style={popLook.note}>请留意活动开始时间</Text>
  </Touch>
);

/**
 * Digits of equal width keep the code button from changing its size as the seconds run down.
 */
const look = styles({
  codeButton: { minHeight: 44, padding: `0 ${space.tight}px`, justifyContent: "center" },
  codeText: { fontSize: f44, fontVariantNumeric: "tabular-nums", whiteSpace: "nowrap", color: ink.note },
  desc: { fontSize: f36, lineHeight: "1.6", color: ink.note },
});
