/*
 * Draws one purchase of a stage as a row: the buyer's picture, then his number and ip, then the
 * shares he took and when.
 */
import { Accent } from "@components/basics/Accent";
import { scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { LotteryParticipation } from "../lottery";
import { Head, lotteryText } from "../parts";

/**
 * Sets the picture's size and, through it, the line's place: `left` is space.edge + HEAD / 2, the
 * middle of a picture that starts after the row's padding. With an edge of 12 and a HEAD of 40
 * that is 32.
 */
const HEAD = scale(120);

/** One purchase, on the time line that runs through all of them. */
export function LotteryParticipationRow({ rowData }: { rowData: LotteryParticipation }) {
  const { customerMobile, ip, ipCity, imgUrl, joinTime, number } = rowData;
  // Without a city the brackets hold the ip alone; with one, the city and a colon stand before it.
  return (
    <Box style={look.row}>
      <Box style={look.line} />
      <Box>
        <Head imgUrl={imgUrl} size={HEAD} />
      </Box>
      <Box style={look.texts}>
        <Text style={lotteryText.plain}>
          {customerMobile}{" "}
          <Text style={lotteryText.note}>
            {" "}
            ({ipCity && `${ipCity}：`}
            {ip})
          </Text>
        </Text>
        <Text style={lotteryText.plain}>
          参与了<Accent>{number}</Accent>人次 <Text style={lotteryText.note}>{joinTime}</Text>
        </Text>
      </Box>
    </Box>
  );
}

/**
 * The line covers the full height of its row, padding included, so it meets the lines of the rows
 * above and below. A margin between rows would break it.
 */
const look = styles({
  row: { padding: `${space.block}px ${space.edge}px`, ...inRow, gap: space.block },
  line: {
    position: "absolute",
    top: 0,
    bottom: 0,
    left: space.edge + HEAD / 2,
    width: 1,
    background: stroke.divider,
  },
  texts: { flex: 1, gap: space.tight },
});
