/*
 * Wins a place in the sale with a code read from a picture. The code goes out with the sale's ids,
 * and the answer leads one of four ways: the place is won, the form gives way to a final tip, a
 * new picture is fetched for another try, or the window closes with a toast. All of the form's
 * state belongs to a single opening, because the window keys the form by `opening`.
 */
import { icons } from "@assets/icons";
import { MainButton } from "@components/buttons/MainButton";
import { f40, f44, ink, scale, space } from "@globals";
import { toastRefusal } from "@network/refusals";
import { clock } from "@platform/clock";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { SaleApi, SaleCode, type SaleIds, TRY_AGAIN } from "../requests";
import { Above, FailureTip, Pop, popLook } from "./Pop";

interface FormProps extends SaleIds {
  /** The place is won. */
  callFun: () => void;
  /** The cars are sold out. */
  changeBtnStatus: () => void;
  onDismiss: () => void;
}

/** Asks for the picture code that wins a place. It may be wanted while the options cover the sale's page. */
export const SecKillQualificationPop = ({
  opening,
  ...props
}: FormProps & {
  /** Missing while it is closed. Each opening asks anew. */
  opening: number | undefined;
}) => (
  <Above>
    <Pop show={opening !== undefined} onDismiss={props.onDismiss}>
      <CodeForm key={opening} {...props} />
    </Pop>
  </Above>
);

/**
 * Serves both the field's limit and the check before sending: a code of 3 characters gets a toast
 * and no request.
 */
const CODE_LENGTH = 4;
/**
 * Refusals after which the user may try again. The form stays, with this text under a new picture.
 */
const RETYPE: Readonly<Record<string, string>> = {
  [SaleCode.VERIFYERROR]: "＊验证码错误，请重新输入",
  [SaleCode.VERIFYDISABLE]: "＊验证码失效，请重新输入",
};
/**
 * Refusals that end the attempt: their text replaces the form.
 */
const TOO_LATE: Readonly<Record<string, string>> = {
  [SaleCode.SELLOUT]: "商品已售罄",
  [SaleCode.DONTGETQUA]: "未抢到购买资格",
};

interface State {
  verifyCode: string;
  /** Makes the picture's address a new one. */
  time: number;
  msgTip: string;
  /**
   * Once it is set, the tip stays for the rest of this opening, as nothing here empties it again.
   */
  tipStr: string;
}

class CodeForm extends Screen<FormProps, State> {
  override state: State = { verifyCode: "", time: clock.now(), msgTip: "", tipStr: "" };

  /**
   * The new `time` is always greater than the last, even for two presses in one millisecond: with
   * `time` and the clock both at 1000 it becomes 1001. An unchanged address would leave the old
   * picture standing. The typed code belongs to the old picture, so it goes too.
   */
  private newPicture = (msgTip = "") =>
    this.setState(({ time }) => ({ time: Math.max(clock.now(), time + 1), verifyCode: "", msgTip }));

  private getQualification = this.once(async () => {
    const { verifyCode } = this.state;
    if (!verifyCode) return showToast("验证码不能为空");
    if (verifyCode.length !== CODE_LENGTH) return showToast("请填写正确的验证码");
    const answer = await this.answer(SaleApi.winPlace(this.props, verifyCode));
    // Only a literal true counts as won; every other answer goes through the refusals below, whose
    // order matters.
    if (answer.data === true) return this.props.callFun();
    // Being sold out takes two steps: the page is told here, and the tip is set below from
    // `TOO_LATE`. This must come before that return.
    if (answer.code === SaleCode.SELLOUT) this.props.changeBtnStatus();
    const tipStr = TOO_LATE[answer.code];
    if (tipStr) return this.setState({ tipStr });
    if (RETYPE[answer.code]) return this.newPicture(RETYPE[answer.code]);
    // Reached only by codes in neither table. The window goes first, then the toast gives the
    // reason.
    this.props.onDismiss();
    return toastRefusal(answer, TRY_AGAIN);
  });

  override render() {
    const { onDismiss } = this.props;
    const { verifyCode, time, msgTip, tipStr } = this.state;
    if (tipStr) return <FailureTip text={tipStr} onLeave={onDismiss} />;
    return (
      <Box style={[popLook.body, look.body]}>
        <Touch style={look.close} label="关闭" onPress={onDismiss}>
          <Icon source={icons.close} size={20} color={ink.note} />
        </Touch>
        <Text style={look.why}>为确保您的抢购权益，请填写图形验证码。</Text>
        <Box style={popLook.row}>
          <TextField
            value={verifyCode}
            onChangeText={(typed) => this.setState({ verifyCode: typed })}
            onSubmit={() => this.getQualification()}
            maxLength={CODE_LENGTH}
            placeholder="请输入图形验证码"
            autoFocus
            style={popLook.field}
          />
          <Touch label="图形验证码，点击刷新" keepFocus onPress={() => this.newPicture()}>
            <Picture source={SaleApi.captchaAddress(this.props, time)} fit="contain" style={look.code} />
          </Touch>
        </Box>
        <Box role="status">
          <Text style={look.message}>{msgTip}</Text>
        </Box>
        <MainButton text="确定" keepFocus style={popLook.button} onPress={this.getQualification} />
      </Box>
    );
  }
}

/**
 * The top padding of 44 leaves room for the close button, which is out of the flow: an icon of 20
 * with 12 of padding on both sides.
 */
const look = styles({
  body: { paddingTop: 44, gap: space.near },
  close: { position: "absolute", top: 0, right: 0, padding: 12 },
  why: { marginBottom: space.tight, fontSize: f44, color: ink.main },
  code: { width: scale(300), height: 44, borderRadius: 6, background: "#f3f4f6" },
  message: { minHeight: 18, fontSize: f40, color: ink.red },
});
