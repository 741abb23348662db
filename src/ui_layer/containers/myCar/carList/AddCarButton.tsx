import { carIcons } from "@assets/myCar";
import { globalstyles } from "@globals";
import { Icon } from "@platform/view/Icon";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export const AddCarButton = ({ onPress, style }: { onPress: () => void; style?: Style }) => (
  <Touch style={[look.button, style]} onPress={onPress}>
    <Icon source={carIcons.plus} size={20} color="#fff" />
    <Text style={look.text}>添加爱车</Text>
  </Touch>
);

const look = styles({
  button: {
    height: 44,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    background: globalstyles.themeColor,
  },
  text: { fontSize: 16, color: "#fff" },
});
