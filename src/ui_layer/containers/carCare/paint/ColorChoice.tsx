/*
 * Lets the user pick one paint colour from a grid of swatches under a row that names the current
 * one. The parent owns the picked index and the open state; a tap only reports the index, and the
 * mark moves when the parent passes it back as `chosen`. Picking doesn't fold the grid by itself.
 */
import { sprayIcons } from "@assets/carSprayPrint";
import { icons } from "@assets/icons";
import { Fold } from "@components/basics/Fold";
import { InfoRow } from "@components/rows/InfoRow";
import { f36, givenText, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Arrow } from "./ChosenPanels";
import type { PaintColor } from "./offer";

interface ColorChoiceProps {
  colors: readonly PaintColor[];
  /**
   * A position in `colors`, not an id. When the list is replaced, the same number points at
   * another colour, so the parent has to reset it.
   */
  chosen: number;
  open: boolean;
  onToggle: () => void;
  onPick: (index: number) => void;
}

/**
 * Undefined is accepted because `colors[chosen]` finds nothing in an empty list or past its end;
 * the row then ends after "已选择:".
 */
export const colorNameOf = (color: PaintColor | undefined): string => givenText(color?.colorName) ?? "";

/** The row that names the paint, and the swatches that fold out of it. */
export const ColorChoice = ({ colors, chosen, open, onToggle, onPick }: ColorChoiceProps) => (
  <>
    <InfoRow icon={sprayIcons.colour} title="选择喷漆颜色" end={<Arrow up={open} />} onPress={onToggle}>
      {`已选择:${colorNameOf(colors[chosen])}`}
    </InfoRow>
    <Fold open={open}>
      <Box style={look.grid}>
        {colors.map((color, index) => (
          <Touch
            key={index}
            style={look.cell}
            role="radio"
            checked={index === chosen}
            onPress={() => onPick(index)}
          >
            <Box style={[look.swatch, { backgroundColor: givenText(color.colorRgb) }]}>
              {index === chosen && <Icon source={icons.done} size={15} color={ink.red} style={look.mark} />}
            </Box>
            <Text lines={1} style={[look.name, index === chosen && look.chosen]}>
              {colorNameOf(color)}
            </Text>
          </Touch>
        ))}
      </Box>
    </Fold>
  </>
);

/**
 * Four equal columns. A cell is at least 44 high even on a narrow screen: if `scale(170)` comes to
 * 40, 44 is used. The mark hangs over the swatch's lower right edge, which works because the
 * swatch is positioned `relative`.
 */
const look = styles({
  grid: { display: "grid", gridTemplateColumns: "repeat(4, 1fr)", background: ground.inset },
  cell: { minHeight: Math.max(44, scale(170)), padding: space.near, alignItems: "center", gap: space.tight },
  swatch: {
    position: "relative",
    width: 28,
    height: 28,
    border: `1px solid ${stroke.outline}`,
    borderRadius: "50%",
  },
  mark: { position: "absolute", right: -5, bottom: -3, borderRadius: "50%", background: ground.card },
  name: { fontSize: f36, color: ink.second },
  chosen: { color: ink.red },
});
