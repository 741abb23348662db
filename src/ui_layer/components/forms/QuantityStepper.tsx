/*
 * Steps or types a quantity to buy and refuses what goes past 99 or the stock. An accepted count
 * goes through `take`, which asks the owner before showing it; a refused one never reaches the
 * owner. What is shown lies over the properties through `useFromProps`, so it lasts only until the
 * parent draws again. A mark kept beside the count tells the plus that its limit is reached.
 */
import { widgetPictures } from "@assets/widgets";
import { HelperUtils, scale, textNormal } from "@globals";
import { hairline } from "@platform/device";
import { showToast } from "@platform/overlay/toast";
import { Box } from "@platform/view/Box";
import { Picture, type PictureSource } from "@platform/view/Picture";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { useFromProps } from "./useFromProps";

const MOST = 99;
/** The boxes are small for a finger, and what lies beside them opens the goods. */
const SLOP = 7;
const CLICKS = { plus: 202, minus: 203 };
const TOASTS = {
  least: "施主，不能再减少了！",
  most: `施主，最大购买量为${MOST}！`,
  stock: "施主，购买量已超库存！",
};

export interface QuantityStepperProps {
  /**
   * 1 when left out. Text such as "2" is made a number, or plus would turn it into "21".
   */
  count?: number;
  /** The upper limit; without it, or at 0, there is none but 99. */
  stock?: number;
  /** The count has reached its limit. */
  addDisable?: boolean;
  editable?: boolean;
  countClickAble?: boolean;
  /** Hears each accepted count; a true answer keeps the shown one until the screen hands over another. */
  onChange?: (count: number) => unknown;
  /** A tap on the count, or its field being entered. */
  onPressCount?: (count: number) => void;
  addImage?: PictureSource;
  addNoImage?: PictureSource;
  reduImage?: PictureSource;
  reduNoImage?: PictureSource;
  containerStyle?: Style;
  clickItemStyle?: Style;
  countItemStyle?: Style;
  textCount?: Style;
  imageStyle?: Style;
}

interface Shown {
  /** Undefined while the field is empty. */
  count: number | undefined;
  full: boolean;
}

/** Minus, count and plus for a quantity to buy. */
export function QuantityStepper(props: QuantityStepperProps) {
  const { stock = 0, onChange, clickItemStyle, imageStyle } = props;
  const { addImage = widgetPictures.add, addNoImage = widgetPictures.addNo } = props;
  const { reduImage = widgetPictures.redu, reduNoImage = widgetPictures.reduNo } = props;
  const [shown, show] = useFromProps<QuantityStepperProps, Shown>(props, ({ count = 1, addDisable }) => ({
    count: Number(count),
    full: addDisable === true,
  }));
  const count = shown.count ?? 0;

  // The owner is asked first, as its answer decides which count is shown. If it draws again with
  // new properties, those win, because `show` ties its value to the record that was current
  // before.
  const take = (next: number, full: boolean) => {
    const kept = onChange?.(next);
    show({ count: kept ? shown.count : next, full });
  };

  const minus = () => {
    const next = count - 1;
    // An empty field or a typed 0 counts as 0, so it gives -1 here and is refused too.
    if (next < 1) {
      if (stock) showToast(TOASTS.least);
      return;
    }
    // With a stock of 5, going from 5 to 4 lifts the mark, while 7 to 6 keeps it. Without a stock
    // the comparison holds, so an `addDisable` stays in force.
    take(next, shown.full && next >= stock);
    HelperUtils.uploadAction(CLICKS.minus);
  };

  const plus = () => {
    const next = count + 1;
    const atStock = stock > 0 && next >= stock;
    // The step onto the stock is allowed unless the mark is already set: with a stock of 5, 4 to 5
    // passes, but not under `addDisable`. 5 to 6 is refused either way.
    const overStock = atStock && (shown.full || next > stock);
    if (next > MOST || overStock) {
      showToast(next > MOST ? TOASTS.most : TOASTS.stock);
      show({ ...shown, full: true });
      return;
    }
    take(next, shown.full || atStock);
    HelperUtils.uploadAction(CLICKS.plus);
  };

  const type = (text: string) => {
    if (text === "") {
      // An emptied field is shown but not reported, so the owner still has the last count.
      show({ ...shown, count: undefined });
      return;
    }
    const next = Number.parseInt(text, 10);
    // Stops -2 and also the NaN that "x" gives, which `next < 0` would let through. A typed 0
    // passes, though minus stops at 1.
    if (!(next >= 0)) return;
    // Past a limit nothing is stored, so the count stays as it was. Otherwise a stock sets the
    // mark afresh: of 5, typing 5 sets it and 4 lifts it.
    if (next > MOST) showToast(TOASTS.most);
    else if (stock && next > stock) showToast(TOASTS.stock);
    else take(next, stock ? next >= stock : shown.full);
  };

  // With a stock, the plus can still be tapped at its limit, to answer with a toast; without one,
  // the mark disables it.
  return (
    <Box style={[look.row, props.containerStyle]}>
      <Box style={[look.button, look.minus, clickItemStyle]}>
        <Touch
          style={look.touch}
          label="减少"
          hitSlop={SLOP}
          feedback={count > 1 ? "dim" : "none"}
          onPress={minus}
        >
          <Picture source={count > 1 ? reduImage : reduNoImage} style={[look.picture, imageStyle]} />
        </Touch>
      </Box>
      <Count {...props} shown={shown.count} onType={type} />
      <Box style={[look.button, look.plus, clickItemStyle]}>
        <Touch style={look.touch} label="增加" hitSlop={SLOP} disabled={shown.full && !stock} onPress={plus}>
          <Picture source={shown.full ? addNoImage : addImage} style={[look.picture, imageStyle]} />
        </Touch>
      </Box>
    </Box>
  );
}
/** @public */
export default QuantityStepper;

interface CountProps extends QuantityStepperProps {
  shown: number | undefined;
  onType: (text: string) => void;
}

function Count({ shown, onType, onPressCount, ...props }: CountProps) {
  const style = [look.middle, props.countItemStyle];
  // An empty field is reported as 0. Entering the field reports even without `countClickAble`.
  const report = () => onPressCount?.(shown ?? 0);
  const count = props.editable ? (
    <TextField
      value={String(shown ?? "")}
      onChangeText={onType}
      onFocus={report}
      maxLength={3}
      keyboard="number"
      label="数量"
      style={[look.field, props.textCount]}
    />
  ) : (
    <Text style={look.count}>{shown}</Text>
  );
  if (!props.countClickAble) return <Box style={style}>{count}</Box>;
  return (
    <Touch style={style} onPress={report}>
      {count}
    </Touch>
  );
}

const LINE = `${hairline}px solid #d3d3d3`;
const count = { fontSize: scale(50), color: textNormal };
/**
 * The middle has no side borders, since those of the buttons already close it off.
 */
const look = styles({
  row: { height: 30, flexDirection: "row" },
  button: { width: 30, border: LINE },
  minus: { borderTopLeftRadius: 4, borderBottomLeftRadius: 4 },
  plus: { borderTopRightRadius: 4, borderBottomRightRadius: 4 },
  touch: { flex: 1, ...centred },
  picture: { width: 15, height: 15 },
  middle: { width: 30, ...centred, borderTop: LINE, borderBottom: LINE },
  count,
  field: { ...count, width: 30, height: "100%", textAlign: "center" },
});
