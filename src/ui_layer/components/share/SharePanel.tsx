/*
 * Offers two layouts over the same list of share targets, and reports a press to the caller
 * through onTarget without sharing anything itself. One shows the targets as cells in a row, the
 * other shows the WeChat ones as full lines with a hint above the panel.
 */
import { deviceHeight, f46, f50, fc1, sc11, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { ShareIcon } from "./ShareIcon";
import { type ShareTarget, shareTargets } from "./shareTargets";

interface PanelProps {
  onTarget: (target: ShareTarget) => void;
}

/** Every target, side by side. */
export function SharePanel({ onTarget }: PanelProps) {
  return (
    <Box style={look.cells}>
      {shareTargets.map((target) => (
        <Touch key={target.key} style={look.cell} onPress={() => onTarget(target)}>
          <ShareIcon target={target} size={scale(166)} />
          <Text style={look.label}>{target.label}</Text>
        </Touch>
      ))}
    </Box>
  );
}

/** The two targets of WeChat in lines of their own, under a hint in the middle of the free screen. */
export function WechatPanel({ onTarget, hint }: PanelProps & { hint: string }) {
  // A target counts as WeChat's by having a fullLabel; for the others the test gives false, which
  // React doesn't draw.
  return (
    <>
      <Box style={look.hint}>
        <Text style={look.hintText}>{hint}</Text>
      </Box>
      {shareTargets.map(
        (target) =>
          "fullLabel" in target && (
            <Touch key={target.key} style={look.line} onPress={() => onTarget(target)}>
              <ShareIcon target={target} size={scale(100)} />
              <Text style={look.label}>{target.fullLabel}</Text>
            </Touch>
          ),
      )}
    </>
  );
}

/**
 * Shared by the line's height and the hint's, which must agree. The hint starts at the panel's top
 * edge and fills the screen above it: the device height less two lines of 170 and the 160 of the
 * popup's cancel button, 500 in scaled units. Another WeChat line would need the 2 raised. The
 * hint ignores pointer events, so taps there reach what lies behind it.
 */
const LINE = scale(170);
const look = styles({
  cells: { flexDirection: "row", height: scale(330) },
  cell: { width: "25%", ...centred, gap: scale(24) },
  line: {
    flexDirection: "row",
    height: LINE,
    paddingLeft: scale(440),
    alignItems: "center",
    gap: scale(30),
    borderTop: `1px solid ${sc11}`,
  },
  label: { fontSize: f46, color: fc1 },
  hint: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: "100%",
    height: deviceHeight - 2 * LINE - scale(160),
    padding: "0 24px",
    ...centred,
    pointerEvents: "none",
  },
  hintText: { fontSize: f50, color: "#fff", textAlign: "center" },
});
