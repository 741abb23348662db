import { icons } from "@assets/icons";
import { globalstyles } from "@globals";
import { Icon } from "@platform/view/Icon";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export interface CheckRowProps {
  item: string;
  checked: boolean;
  onPress: () => void;
  itemStyle?: Style;
  itemTextStyle?: Style;
}

/** A choice in a step of the car picker. */
export const CheckRow = ({ item, checked, onPress, itemStyle, itemTextStyle }: CheckRowProps) => (
  <Touch style={[look.row, itemStyle]} feedback="underlay" role="radio" checked={checked} onPress={onPress}>
    <Text lines={1} style={[look.text, itemTextStyle, checked && look.checked]}>
      {item}
    </Text>
    {checked && <Icon source={icons.check} size={exchange(60)} color={themeColor} />}
  </Touch>
);

const { exchange, f46, textNormal, themeColor, lightLine } = globalstyles;
const look = styles({
  row: {
    height: exchange(170),
    margin: `0 ${exchange(50)}px`,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: exchange(20),
    borderBottom: `1px solid ${lightLine}`,
  },
  text: { fontSize: f46, color: textNormal },
  checked: { color: themeColor },
});
