/*
 * Frames one decision of the buyer: a title, a note naming the present choice, and the controls
 * passed as children. It keeps no state, so the caller must pass the new name after each change.
 */
import { f40, f48, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

/**
 * Leaving `chosen` out removes the note, whereas an empty string still draws its lead-in "已选择："
 * with no name after it.
 */
interface OptionProps {
  title: string;
  /** The name of what is chosen; empty while nothing is. */
  chosen?: string;
  children: ReactNode;
}

/** One thing that the buyer of a new car decides. */
export const Option = ({ title, chosen, children }: OptionProps) => (
  <Box style={look.option}>
    <Box style={look.head}>
      <Text style={look.title}>{title}</Text>
      {chosen !== undefined && (
        <Text lines={1} style={look.note}>
          已选择：<Text style={look.chosen}>{chosen}</Text>
        </Text>
      )}
    </Box>
    {children}
  </Box>
);

/**
 * The padding is one string of several lengths and so needs its units written out, unlike the
 * plain numbers.
 */
const look = styles({
  option: {
    padding: `${space.edge}px ${scale(60)}px ${space.near}px`,
    gap: space.tight,
    borderBottom: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  head: { flexDirection: "row", alignItems: "baseline", gap: scale(40) },
  title: { fontSize: f48, fontWeight: 600, color: ink.main },
  note: { flex: 1, fontSize: f40, color: ink.note },
  chosen: { color: ink.red },
});
