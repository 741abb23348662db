/*
 * Gives the upper rows of the paint page: the car with its change button, the unfolded car
 * drawing, and the switch for painting the whole car. They hold no state, so what they show comes
 * in through props and a press goes out through a callback. The drawing is made of two layers, the
 * diagrams below and a row of press areas above them.
 */
import { sprayIcons } from "@assets/carSprayPrint";
import { checkoutIcons } from "@assets/checkout";
import { InfoRow } from "@components/rows/InfoRow";
import { f40, f48, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { Switch } from "@platform/view/Switch";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { PanelDiagram, viewsOf } from "../diagrams/PanelDiagram";

/**
 * An empty logo or name counts as missing, just like undefined. The car data in offer.ts relies on
 * this, since it uses empty strings for what the service didn't send.
 */
interface CarRowProps {
  logo: string | undefined;
  name: string;
  onChange: () => void;
}

/**
 * The tests are for truthiness and not for undefined: a logo of "" gives the car icon, and a name
 * of "" gives the prompt to choose a car.
 */
export const CarRow = ({ logo, name, onChange }: CarRowProps) => (
  <Box style={look.car}>
    {logo ? (
      <Picture source={logo} fit="contain" style={look.logo} />
    ) : (
      <Icon source={checkoutIcons.car} size={scale(90)} color={ink.note} />
    )}
    <Text lines={2} style={look.carName}>
      {name || "请更换钣金喷漆车辆"}
    </Text>
    <Touch style={look.change} onPress={onChange}>
      <Icon source={sprayIcons.change} size={14} color={ink.red} />
      <Text style={look.changeText}>换车</Text>
    </Touch>
  </Box>
);

/**
 * The page handed to onPress is the position of the pressed view in viewsOf(bodyType), counted
 * from 0, so the receiver has to use the same order of views.
 */
interface DiagramStripProps {
  bodyType: unknown;
  chosen: readonly string[];
  onPress: (page: number) => void;
}

/** The unfolded car. Each third of it leads to its view in the picker. */
export function DiagramStrip({ bodyType, chosen, onPress }: DiagramStripProps) {
  // One list feeds both the diagrams and the press areas, which keeps the second area over the
  // second diagram. The view names serve as keys and must differ within a body type.
  const views = viewsOf(bodyType);
  return (
    <Box style={look.strip}>
      {views.map(({ name, layout }) => (
        <PanelDiagram key={name} layout={layout} Scacle={0.7} showStrArr={chosen} />
      ))}
      <Box style={look.thirds}>
        {views.map(({ name }, page) => (
          <Touch key={name} style={look.third} label={name} onPress={() => onPress(page)} />
        ))}
      </Box>
    </Box>
  );
}

/**
 * The switch shows the value of on and nothing else, so the caller has to pass the new value back
 * after onChange.
 */
export const WholeCarRow = ({ on, onChange }: { on: boolean; onChange: (on: boolean) => void }) => (
  <InfoRow
    title="全车翻新更优惠 "
    end={<Switch value={on} color={ground.red} label="全车翻新" onChange={onChange} />}
  />
);

/**
 * The strip is positioned relative so that thirds, with inset 0, covers exactly its area, padding
 * included. With flex 1 the press areas share that width equally, whatever the widths of the
 * diagrams.
 */
const look = styles({
  car: { padding: `${scale(36)}px ${space.edge}px`, ...inRow, gap: space.block, background: ground.card },
  logo: { width: scale(120), height: scale(120) },
  carName: { flex: 1, fontSize: f48, fontWeight: 600, color: ink.main },
  change: {
    padding: "5px 10px",
    ...inRow,
    gap: 3,
    borderRadius: 20,
    background: ground.redTint,
  },
  changeText: { fontSize: f40, color: ink.red },
  strip: {
    position: "relative",
    padding: `${space.block}px ${space.edge}px`,
    ...inRow,
    justifyContent: "space-between",
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  thirds: { position: "absolute", inset: 0, flexDirection: "row" },
  third: { flex: 1 },
});
