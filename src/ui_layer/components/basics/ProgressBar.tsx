import { ground, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { type Style, styles } from "@platform/view/styles";

interface ProgressBarProps {
  done: number | undefined;
  total: number | undefined;
  /** Of the track, which is as wide as its place and 20 design pixels high. */
  style?: Style;
  fillStyle?: Style;
}

/** How much is sold or joined. The first of many still shows. */
export function ProgressBar({ done = 0, total = 0, style, fillStyle }: ProgressBarProps) {
  const share = total > 0 ? Math.min(1, done / total) : 0;
  return (
    <Box style={[look.track, style]}>
      {share > 0 && <Box style={[look.fill, fillStyle, { width: `${share * 100}%` }]} />}
    </Box>
  );
}

const look = styles({
  track: { height: scale(20), borderRadius: 99, background: "#ffe1dc", overflow: "hidden" },
  fill: {
    height: "100%",
    minWidth: 5,
    borderRadius: 99,
    background: `linear-gradient(90deg, #ff7a70, ${ground.red})`,
  },
});
