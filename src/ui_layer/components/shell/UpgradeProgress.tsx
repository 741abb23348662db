import { f44, scale, textNormal, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

const WIDTH = scale(860);
/** The bar moves by ten units or more at a time, in percent. */
export const BAR_STEP = 1000 / WIDTH;

interface UpgradeProgressProps {
  /** Whole percent, as the text tells them. */
  percent: number;
  bar: number;
}

export function UpgradeProgress({ percent, bar }: UpgradeProgressProps) {
  return (
    <Box style={look.all}>
      <Box style={look.track}>
        <Box style={[look.fill, { width: `${bar}%` }]} />
      </Box>
      <Text style={look.text}>已下载{percent}%</Text>
    </Box>
  );
}

const look = styles({
  all: { alignItems: "center", gap: scale(36) },
  track: {
    width: WIDTH,
    height: scale(30),
    borderRadius: scale(15),
    background: "#e1e1e1",
    overflow: "hidden",
  },
  fill: { height: "100%", borderRadius: scale(15), background: themeColor, transition: "width .1s" },
  text: { fontSize: f44, color: textNormal },
});
