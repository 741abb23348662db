/*
 * Draws a light icon on a half-transparent dark disc, which keeps it visible on bright and dark
 * pictures alike. The pressed area of 44 by 48 is larger than the disc of 30.
 */
import { ink } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

interface FloatingButtonProps {
  /**
   * Not drawn; it goes to the touch area as its label.
   */
  label: string;
  icon: string;
  onPress: () => void;
}

/** A button that can be seen over any picture. */
export const FloatingButton = ({ label, icon, onPress }: FloatingButtonProps) => (
  <Touch label={label} style={look.area} onPress={onPress}>
    <Box style={look.disc}>
      <Icon source={icon} size={19} color={ink.onColour} />
    </Box>
  </Touch>
);

const look = styles({
  area: { ...centred, width: 44, height: 48, pointerEvents: "auto" },
  disc: { ...centred, width: 30, height: 30, borderRadius: 15, background: "rgba(0,0,0,.45)" },
});
