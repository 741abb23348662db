/*
 * Lets the user pick or type an amount of coins, creates an order for it and hands that order to
 * the cashier. The amount in the state also records where it came from: a number is a preset, a
 * string is the user's own entry. The screen stays open beneath the cashier and closes when the
 * payment is reported as done, or when its outcome is unknown. Closing runs doRefresh in either
 * case, while paySuccessFun is kept for a payment that went through.
 */
import { CashierType } from "@app/services/order/CashierOrder";
import { earlierRecharge } from "@app/services/order/lastRecharge";
import { openCashier } from "@app/services/order/openCashier";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { callGiven, ground, HelperUtils, ink, prepareScenes, scale, space, stroke } from "@globals";
import { isSuccess, messageOf } from "@network/envelope";
import { events } from "@platform/events";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import { orderCoins } from "../lotteryApi";
import { lotteryText } from "../parts";

interface MyRechargeParams {
  paySuccessFun?: () => void;
  /** Called when the screen closes, whatever the outcome. */
  doRefresh?: () => void;
}

const PRESETS = [10, 100, 200, 500, 1000];
const OTHER = "其他数量";

/**
 * Drops white space, then takes a whole number without leading zeros, or an empty text so that the
 * field can be cleared. "5 0" becomes "50", while "0", "012" and "12a" give false and leave the
 * field as it was.
 */
function ownAmount(typed: string): string | false {
  const text = typed.replace(/\s/g, "");
  return /^(\+?[1-9]\d*)?$/.test(text) && text;
}

/** Buys coins at the cashier, one for a yuan. The amount is a preset's number, or the text that was typed. */
export default class MyRecharge extends Screen<MyRechargeParams, { amount: number | string }> {
  /**
   * The comparison with the presets is strict, so a typed "100" does not light the tile for 100.
   */
  override state: { amount: number | string } = { amount: 10 };
  private readonly field = createRef<TextField>();

  override componentDidMount() {
    this.until(prepareScenes("ConfirmPay"));
    this.until(() => callGiven(this.props.doRefresh));
    // He may have paid, and another tap would buy as many again.
    this.listen("YJ_ORDER_CONFIRM_CONPLETE", ({ payStatus }) => payStatus === "unknown" && this.closeScene());
  }

  private choose(amount: number): void {
    // Takes the focus off the field, which shows its caption again once the amount is a number.
    this.field.current?.blur();
    this.setState({ amount });
  }

  /**
   * Starts an own entry empty when a preset was chosen. When text is there already, null leaves
   * the state alone, so coming back to the field keeps what was typed.
   */
  private enterOwn = () =>
    this.setState(({ amount }) => (typeof amount === "number" ? { amount: "" } : null));

  /**
   * A second tap while an order is under way creates no second one.
   */
  private pay = this.once(async () => {
    const { amount } = this.state;
    // An emptied field counts as 0 here, so it is refused before anything is ordered.
    if (Number(amount) < 1) return HelperUtils.alert("请输入充值数量");
    const answer = await this.unlessReplaced(orderCoins(amount));
    if (!answer) return undefined;
    // A refusal and a success without data both end up with neither value, and so reach the
    // messages below.
    const { payRequestId: targetId, payUrl: payJsonUrl } = (isSuccess(answer) && answer.data) || {};
    if (targetId && payJsonUrl) {
      const type = CashierType.COIN_RECHARGE;
      // earlierRecharge is passed on without waiting for it, so a slow history does not hold up
      // the cashier.
      const order = { targetId, fee: amount, type, payJsonUrl, earlierRecharge: earlierRecharge(amount) };
      return openCashier(order, { onPaid: this.paid });
    }
    // A success that lacks the id or the address has no message of its own to show, hence the
    // general one.
    const message = isSuccess(answer) ? "数据异常，请稍后重试" : messageOf(answer);
    if (message) HelperUtils.alert(message);
  });

  /**
   * The event and the callback belong to a completed payment; doRefresh is not called here because
   * closing the screen does that.
   */
  private paid = () => {
    this.closeScene();
    events.emit("YJ_YJB", {});
    callGiven(this.props.paySuccessFun);
  };

  override render() {
    const { amount } = this.state;
    const isOwn = typeof amount === "string";
    return (
      <TitledPage title="vu币充值">
        <Scroll contentStyle={look.content} dragClosesKeyboard>
          <Text style={lotteryText.name}>请选择vu币充值数量</Text>
          <Box style={look.tiles}>
            {PRESETS.map((preset) => (
              <Touch
                key={preset}
                role="radio"
                checked={preset === amount}
                style={[look.tile, preset === amount && look.chosen]}
                onPress={() => this.choose(preset)}
              >
                <Text style={look.figure}>{preset}vu币</Text>
              </Touch>
            ))}
            <TextField
              ref={this.field}
              label={OTHER}
              keyboard="number"
              maxLength={8}
              value={isOwn ? amount : OTHER}
              filter={ownAmount}
              onFocus={this.enterOwn}
              onChangeText={(typed) => this.setState({ amount: typed })}
              style={[look.tile, look.figure, isOwn && look.entered]}
            />
          </Box>
          <Text style={[lotteryText.plain, look.due]}>
            {"需支付  "}
            <Text style={look.sum}>{Number(amount)}</Text>元（1vu币=1元）
          </Text>
        </Scroll>
        <MainButton pinned text="立即支付" onPress={this.pay} />
      </TitledPage>
    );
  }
}

/**
 * In due, pre-wrap keeps the two spaces before the sum, which would otherwise collapse into one.
 */
const look = styles({
  content: { padding: space.edge, gap: space.edge },
  tiles: { display: "grid", gridTemplateColumns: "repeat(3, minmax(0, 1fr))", gap: space.block },
  tile: {
    height: scale(200),
    ...centred,
    border: `1px solid ${stroke.outline}`,
    borderRadius: scale(24),
    color: ink.second,
    background: ground.card,
  },
  chosen: { borderColor: ground.orange, color: ink.onColour, background: ground.orange },
  entered: { borderColor: ground.orange, color: ink.orange },
  figure: { fontSize: scale(52), fontWeight: "bold", textAlign: "center" },
  due: { whiteSpace: "pre-wrap" },
  sum: { fontSize: scale(72), fontWeight: "bold", color: ink.red },
});
