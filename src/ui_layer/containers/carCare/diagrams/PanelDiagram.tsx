import { type Layout, layouts, type Slot } from "@assets/carSprayPrint/layouts";
import { appWindow } from "@platform/device";
import { Drawing, ShapeCheckBox, Strokes } from "@platform/view/Drawing";
import { xInApp } from "@platform/view/measure";
import { styles } from "@platform/view/styles";
import { Fragment } from "react";

interface PanelDiagramProps {
  layout: Layout;
  Scacle?: number;
  /** The codes of the chosen panels. */
  showStrArr?: readonly string[];
  /** Hears what a tap asks for, and where in the window it was. Without it the diagram only shows. */
  touchBack?: (selected: boolean, code: string, x: number, y: number) => void;
  /** What a screen reader calls a panel. */
  nameOf?: (code: string) => string;
}

/** A diagram follows the window's height, not its width. */
const UNIT = appWindow.height / 736;
const PAINT = { plain: "#d5d9df", selected: "#f32e37" };

/** The unfolded car: left side, top, right side. Only the text "3" is a sedan. */
export const viewsOf = (bodyType: unknown): readonly { name: string; layout: Layout }[] => [
  { name: "车身左侧", layout: bodyType === "3" ? layouts.sedanLeft : layouts.suvLeft },
  { name: "车身顶部", layout: layouts.top },
  { name: "车身右侧", layout: bodyType === "3" ? layouts.sedanRight : layouts.suvRight },
];

/** One view of a car, its chosen panels in fresh paint. It keeps no choice of its own. */
export function PanelDiagram({ layout, Scacle = 1, showStrArr = [], touchBack, nameOf }: PanelDiagramProps) {
  const { width, height, behind = [], slots } = layout;
  const drawSlot = ({ code, left, top, d, hit = d, over = [], fixed }: Slot) => {
    const chosen = code !== null && showStrArr.includes(code);
    const paint = d ? [{ d, fill: chosen ? PAINT.selected : PAINT.plain }] : [];
    return (
      <Fragment key={code ?? ""}>
        <Strokes of={[...paint, ...over]} left={left} top={top} />
        {touchBack && code && hit && !fixed && (
          <ShapeCheckBox
            d={hit}
            left={left}
            top={top}
            label={nameOf?.(code) ?? code}
            checked={chosen}
            onPress={(x, y) => touchBack(!chosen, code, xInApp(x), y)}
          />
        )}
      </Fragment>
    );
  };
  return (
    <Drawing width={width} height={height} style={[look.diagram, { width: width * UNIT * Scacle }]}>
      <Strokes of={behind} />
      {slots.map(drawSlot)}
    </Drawing>
  );
}

/** Where there is less room than its scale asks for, it shrinks as a whole. */
const look = styles({ diagram: { flexShrink: 1, minWidth: 0, minHeight: 0, maxHeight: "100%" } });
