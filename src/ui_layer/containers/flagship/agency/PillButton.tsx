/*
 * Draws a rounded button from two style tables, `look` for its shape and `tones` for its colours.
 */
import { f40, ground, ink, stroke } from "@globals";
import { Icon } from "@platform/view/Icon";
import { Spinner } from "@platform/view/Spinner";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface PillButtonProps {
  text: string;
  icon?: string;
  tone?: keyof typeof tones;
  /**
   * Adds the spinner and nothing else; to stop presses meanwhile, the caller passes `disabled` as
   * well.
   */
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** The small button at the end of a row. */
export const PillButton = ({ text, icon, tone = "red", busy, disabled, onPress }: PillButtonProps) => (
  <Touch style={[look.button, tones[tone]]} disabled={disabled} onPress={onPress}>
    {icon && <Icon source={icon} size={13} />}
    <Text style={look.text}>{text}</Text>
    {busy && <Spinner color={ink.onColour} style={look.spinner} />}
  </Touch>
);

/**
 * The keys are the values that `tone` may take, so a tone added here is accepted by the prop at
 * once. Tones set colours only, which keeps the button's size the same in each.
 */
const tones = styles({
  red: { borderColor: ground.red, color: ink.onColour, background: ground.red },
  outlined: { borderColor: ink.red, color: ink.red },
  grey: { borderColor: stroke.outline, color: ink.note, background: ground.inset },
});

/**
 * The text inherits its colour from the button, and that is how a tone reaches it. The radius of
 * 14 is half the least height of 28, so the ends are round.
 */
const look = styles({
  button: {
    minWidth: 62,
    minHeight: 28,
    padding: "0 8px",
    ...inRow,
    justifyContent: "center",
    gap: 2,
    borderWidth: 1,
    borderStyle: "solid",
    borderRadius: 14,
  },
  text: { fontSize: f40, whiteSpace: "nowrap", color: "inherit" },
  spinner: { width: 12, height: 12 },
});
