import { type Amount, f36, f48, fc1, fc2, fc3, fc4, fontSizeScaler, ink, sc1, scale } from "@globals";
import { type Style, type StyleRecord, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component } from "react";
import { inWan, inYuan, unchanged, withAllDecimals } from "./figures";

/** The amount is one of `yuan`, `wan` and `pri`. */
export interface PriceTextProps {
  /** "¥12.50", "-¥5.00"; "--" while there is none. */
  yuan?: Amount;
  /** In units of ten thousand: "¥12.58万"; "--" while there is none. */
  wan?: Amount;
  /** Writes `yuan` or `wan` as it stands, without filling or rounding its decimals. */
  asGiven?: boolean;
  /** "¥ 12.50万", with all its decimals; zero while there is none. */
  pri?: Amount;
  /** `pri` is plain yuan, not units of ten thousand. */
  notShowUnit?: boolean;
  /** In place of "¥": the wide "￥", or `SPACED`. */
  sign?: string | undefined;
  /** The label before the price. */
  text?: string;
  /** Design font size of the amount. */
  p?: number;
  /** Colour codes of the label and of the sign with the amount: 0 red (the amount), 1 to 4 dark to pale. */
  fc?: number;
  fcNum?: number;
  /** Weight codes ("b", "t") of the amount and, in the small variant, of its decimals. */
  w?: string;
  w2?: string;
  /** Decimals in smaller type. */
  small?: boolean;
  /** Strikes the price through. */
  line?: boolean;
  /** Keeps the type of `containerStyle`, or of the text around it, and writes the amount as it stands. */
  inline?: boolean;
  /** Sets the figures of an inline price off from its sign and unit. */
  figureStyle?: Style;
  containerStyle?: Style;
}

/** The sign with a blank after it: "¥ 268.00". */
export const SPACED = "¥ ";

interface State {
  /** Set once the holder has given an amount, which then stands in place of `pri`. */
  given: boolean;
  amount: Amount;
}

// Any other code leaves the piece in the colour of the whole line.
const AMOUNT_COLOURS = [sc1, fc1, fc2, fc3, fc4];
const PLAIN_COLOURS = [ink.red, ink.main, ink.second, ink.note];
const LABEL_COLOURS = [fc1, fc1, fc2, fc3, fc4, sc1];
const weight = (code?: string): StyleRecord["fontWeight"] =>
  code === "b" ? "bold" : code === "t" ? 100 : "normal";

/** Every price of the app, on one line: label, sign, amount, unit. */
export class PriceText extends Component<PriceTextProps, State> {
  override state: State = { given: false, amount: 0 };

  setPrice = (amount: Amount): void => this.setState({ given: true, amount });

  private get plain(): boolean {
    return "yuan" in this.props || "wan" in this.props;
  }

  private get figures(): string | undefined {
    const { yuan, wan, asGiven, inline, pri, small } = this.props;
    if (this.plain) return asGiven || inline ? unchanged(yuan ?? wan) : (inYuan(yuan) ?? inWan(wan));
    const { given, amount } = this.state;
    const value = given ? amount : pri;
    const zero = !small && (given ? Number(value) < 0 : Number(value) === 0);
    return withAllDecimals(zero ? 0 : value);
  }

  private price(size: number) {
    const { plain, figures } = this;
    const { sign = "¥", w, w2, small, line, notShowUnit, fcNum = plain && line ? 2 : 0 } = this.props;
    const color = (plain ? PLAIN_COLOURS : AMOUNT_COLOURS)[fcNum] ?? "inherit";
    if (figures === undefined) return <Text style={{ color }}>--</Text>;

    const minus = plain && figures.startsWith("-") ? "-" : "";
    const [whole, decimals] = figures.slice(minus.length).split(/(?=\.)/);
    const pen = { color, textDecoration: line ? "line-through" : undefined };
    const amount = { ...pen, fontSize: size, fontWeight: weight(w) };
    const cents = { fontSize: size - scale(10) * fontSizeScaler, fontWeight: weight(w2 || w) };
    const unit = plain ? "wan" in this.props : !notShowUnit;
    return (
      <>
        <Text style={[Styles.currencySymbol, pen]}>{minus + sign}</Text>
        {!plain && " "}
        <Text style={amount}>{whole}</Text>
        {decimals && <Text style={small ? { ...amount, ...cents } : amount}>{decimals}</Text>}
        {unit && <Text style={[Styles.currencySymbol, plain && pen]}>万</Text>}
      </>
    );
  }

  private inlinePrice() {
    const { figures } = this;
    const { sign = "¥", figureStyle } = this.props;
    if (!figures) return "--";
    const unit = "wan" in this.props ? "万" : "";
    if (!figureStyle) return sign + figures + unit;
    return (
      <>
        {sign}
        <Text style={figureStyle}>{figures}</Text>
        {unit}
      </>
    );
  }

  override render() {
    const { text, p, fc = 0, inline, containerStyle } = this.props;
    if (inline) return <Text style={containerStyle}>{this.inlinePrice()}</Text>;
    const size = (p ? scale(p) : f48) * fontSizeScaler;
    return (
      <Text style={[containerStyle, this.plain && { fontSize: size }]} lines={1}>
        {text && (
          <Text style={[Styles.priceContainer, { color: LABEL_COLOURS[fc] ?? "inherit" }]}>{text}：</Text>
        )}
        {this.price(size)}
      </Text>
    );
  }
}

/** @public */
export const Styles = styles({
  priceContainer: { fontSize: f36, color: fc1 },
  currencySymbol: { fontSize: f36 * fontSizeScaler, color: sc1 },
  priceNumber: { fontSize: f48, color: sc1 },
});
