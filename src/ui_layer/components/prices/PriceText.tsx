import { fontSizeScaler, globalstyles } from "@globals";
import { type Style, type StyleRecord, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component } from "react";

type Amount = number | string | null | undefined;

export interface PriceTextProps {
  pri?: Amount;
  /** The label before the price. */
  text?: string;
  /** Design font size of the amount. */
  p?: number;
  /** Colour codes of the label and of the sign with the amount. */
  fc?: number;
  fcNum?: number;
  /** Weight codes ("b", "t") of the amount and, in the small variant, of its decimals. */
  w?: string;
  w2?: string;
  /** Decimals in smaller type. */
  small?: boolean;
  /** Plain yuan, not units of ten thousand. */
  notShowUnit?: boolean;
  /** Strikes the price through. */
  line?: boolean;
  containerStyle?: Style;
}

interface State {
  /** Set once the holder has given an amount, which then stands in place of `pri`. */
  given: boolean;
  amount: Amount;
}

const { exchange, f36, f48, fc1, fc2, fc3, fc4, sc1 } = globalstyles;
// Any other code leaves the piece in the colour of the whole line.
const AMOUNT_COLOURS = [sc1, fc1, fc2, fc3, fc4];
const LABEL_COLOURS = [fc1, fc1, fc2, fc3, fc4, sc1];
const weight = (code?: string): StyleRecord["fontWeight"] =>
  code === "b" ? "bold" : code === "t" ? 100 : "normal";

/** A price on one line: label, "¥", the amount with all its decimals, unit. */
export class PriceText extends Component<PriceTextProps, State> {
  override state: State = { given: false, amount: 0 };

  setPrice = (amount: Amount): void => this.setState({ given: true, amount });

  /** The whole part, and the point with at least two decimals. */
  private get parts(): [whole: string, decimals: string] {
    const { given, amount } = this.state;
    const value = given ? amount : this.props.pri;
    const large = !this.props.small;
    const zero = !value || (large && (given ? Number(value) < 0 : Number(value) === 0));
    const [whole = "", decimals = ""] = zero ? ["0"] : String(value).split(".");
    return [whole, `.${decimals.padEnd(2, "0")}`];
  }

  override render() {
    const { text, p, fc = 0, fcNum = 0, w, w2, small, notShowUnit, line, containerStyle } = this.props;
    const [whole, decimals] = this.parts;
    const size = (p ? exchange(p) : f48) * fontSizeScaler;
    const price = {
      color: AMOUNT_COLOURS[fcNum] ?? "inherit",
      textDecoration: line ? "line-through" : undefined,
    };
    const amount = { ...price, fontSize: size, fontWeight: weight(w) };
    const cents = { fontSize: size - exchange(10) * fontSizeScaler, fontWeight: weight(w2 || w) };
    return (
      <Text style={containerStyle} lines={1}>
        {text && (
          <Text style={[Styles.priceContainer, { color: LABEL_COLOURS[fc] ?? "inherit" }]}>{text}：</Text>
        )}
        <Text style={[Styles.currencySymbol, price]}>¥</Text> <Text style={amount}>{whole}</Text>
        <Text style={small ? { ...amount, ...cents } : amount}>{decimals}</Text>
        {!notShowUnit && <Text style={Styles.currencySymbol}>万</Text>}
      </Text>
    );
  }
}

export const Styles = styles({
  priceContainer: { fontSize: f36, color: fc1 },
  currencySymbol: { fontSize: f36 * fontSizeScaler, color: sc1 },
  priceNumber: { fontSize: f48, color: sc1 },
});
