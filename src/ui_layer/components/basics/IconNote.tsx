import { f40, ink } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

interface IconNoteProps {
  icon: string;
  /** What the icon stands for, where the text doesn't say it. */
  label?: string;
  text: string | undefined;
}

/** A small fact behind its icon. */
export const IconNote = ({ icon, label, text }: IconNoteProps) => (
  <Box style={look.line}>
    <Icon source={icon} label={label} size={15} color={ink.note} />
    <Text style={look.text}>{text}</Text>
  </Box>
);

const look = styles({
  line: { ...inRow, gap: 4 },
  text: { fontSize: f40, color: ink.second },
});
