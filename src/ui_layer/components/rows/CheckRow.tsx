/*
 * One row of a single choice list, with its text, an optional extra and a tick. It holds no state:
 * `checked` comes from the holder, which has to move the tick itself after `onPress`.
 */
import { icons } from "@assets/icons";
import { f46, ink, lightLine, scale } from "@globals";
import { Icon } from "@platform/view/Icon";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface CheckRowProps {
  item: string;
  /** Stands at the right end, such as a price. */
  children?: ReactNode;
  checked: boolean;
  /**
   * Passed on for a ticked row too, so the holder may be told the choice it already has.
   */
  onPress: () => void;
  itemStyle?: Style;
  itemTextStyle?: Style;
}

/** One choice of a list, ticked when it is the chosen one. */
export const CheckRow = ({ item, children, checked, onPress, itemStyle, itemTextStyle }: CheckRowProps) => (
  <Touch style={[look.row, itemStyle]} feedback="underlay" role="radio" checked={checked} onPress={onPress}>
    <Text lines={1} style={[look.text, itemTextStyle, checked && look.checked]}>
      {item}
    </Text>
    {children}
    {checked && <Icon source={icons.check} size={scale(60)} color={ink.red} />}
  </Touch>
);

/**
 * The scaled height shrinks with the screen, but the row stays at least 44 high for a finger.
 */
const look = styles({
  row: {
    height: Math.max(44, scale(170)),
    margin: `0 ${scale(50)}px`,
    ...inRow,
    gap: scale(20),
    borderBottom: `1px solid ${lightLine}`,
  },
  text: { flex: 1, fontSize: f46, color: ink.main },
  checked: { color: ink.red },
});
