/*
 * Draws the ways to buy as tabs and tells the parent which one was tapped. The mark is the menu's
 * own state: the prop sets it at the start, and a later change of the prop does not move it.
 */
import { type WayToBuy, waysToBuy } from "@components/newCar/salesModels";
import { f40, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";

interface SalesModelMenuProps {
  /** The entry that is marked at the start. */
  selecrSeverItemIndex: number | undefined;
  /** Hears a tap on the marked entry too. */
  onPress: (way: WayToBuy) => void;
}

/** The ways to buy, side by side. */
export function SalesModelMenu({ selecrSeverItemIndex, onPress }: SalesModelMenuProps) {
  // Holds the entry itself, not its place, so the tabs can compare by identity. Without an index
  // the place is -1, which finds nothing, and no tab is marked.
  const [marked, mark] = useState(waysToBuy[selecrSeverItemIndex ?? -1]);
  const press = (way: WayToBuy) => {
    mark(way);
    onPress(way);
  };
  return (
    <Box style={look.strip} role="tablist">
      {waysToBuy.map((way) => (
        <Touch
          key={way.code}
          role="tab"
          checked={way === marked}
          feedback="none"
          style={look.entry}
          onPress={() => press(way)}
        >
          <Icon source={way.icon} size={ICON} color={way === marked ? ink.red : ink.second} />
          <Text style={[look.label, way === marked && look.marked]}>{way.label}</Text>
        </Touch>
      ))}
    </Box>
  );
}

const ICON = scale(90);
/**
 * The unmarked label has a transparent border of the same width, so marking one recolours the line
 * without shifting the text.
 */
const look = styles({
  strip: { flexDirection: "row", borderBottom: `1px solid ${stroke.divider}` },
  entry: { flex: 1, paddingTop: space.near, alignItems: "center", gap: space.tight },
  label: {
    minWidth: ICON,
    paddingBottom: space.near,
    borderBottom: "1px solid transparent",
    fontSize: f40,
    textAlign: "center",
    color: ink.main,
  },
  marked: { color: ink.red, borderBottomColor: ground.red },
});
