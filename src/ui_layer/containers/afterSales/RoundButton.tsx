import { ink } from "@globals";
import { Icon } from "@platform/view/Icon";
import { centred, type Style, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

interface RoundButtonProps {
  icon: string;
  label: string;
  style?: Style;
  onPress: () => void;
}

/** A white icon on a grey disc, which can be seen over any picture. */
export const RoundButton = ({ icon, label, style, onPress }: RoundButtonProps) => (
  <Touch style={[look.disc, style]} label={label} hitSlop={4} onPress={onPress}>
    <Icon source={icon} size={22} color={ink.onColour} />
  </Touch>
);

const look = styles({
  disc: {
    width: 36,
    height: 36,
    ...centred,
    borderRadius: "50%",
    background: "rgba(70,70,70,.7)",
  },
});
