import { lotteryPictures } from "@assets/duobao";
import { f40, f46, f48, givenText, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";
import type { StageSummary } from "./lottery";

/** A grey line, with a label before what it tells. */
export const Fact = ({ label, children }: { label?: string; children?: ReactNode }) => (
  <Text style={lotteryText.note}>
    {label}
    <Text style={look.value}>{children}</Text>
  </Text>
);

/** Two things at the ends of a line; on a narrow phone the second goes below. */
export const Ends = ({ children }: { children: ReactNode }) => <Box style={look.ends}>{children}</Box>;

export const Head = ({ imgUrl, size = scale(170) }: { imgUrl: string | undefined; size?: number }) => (
  <Picture
    source={givenText(imgUrl) || lotteryPictures.head}
    style={[look.head, { width: size, height: size }]}
  />
);

/** The name and the colours of a stage's car. */
export const CarLines = ({ activityExtraInfo: car }: Pick<StageSummary, "activityExtraInfo">) => (
  <>
    <Text lines={2} style={lotteryText.name}>
      {givenText(car?.carName)}
    </Text>
    <Box style={look.colours}>
      <Fact label="外观：">{givenText(car?.attrs?.exterior_color)}</Fact>
      <Fact label="内饰：">{givenText(car?.attrs?.interior_color)}</Fact>
    </Box>
  </>
);

export const lotteryText = styles({
  name: { fontSize: f48, fontWeight: "bold", color: ink.main },
  plain: { fontSize: f46, color: ink.main },
  note: { fontSize: f40, color: ink.note },
  onRed: { fontSize: f40, color: ink.onColour },
});

/** The ground of what a stage is played for: its countdown and its lucky number. */
export const FESTIVE = `linear-gradient(100deg, ${ground.red}, #b3121f)`;

export const BACKDROP = "rgba(0,0,0,.4)";

const look = styles({
  value: { color: ink.main },
  ends: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: space.near,
  },
  head: { borderRadius: "50%", background: ground.page },
  colours: { flexDirection: "row", flexWrap: "wrap", columnGap: space.block },
});
