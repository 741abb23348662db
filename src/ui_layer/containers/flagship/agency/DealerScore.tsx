/*
 * Turns a score, made a number first if it is text, into whole stars by rounding and writes the
 * unrounded score beside them: 4.4 gives four stars and 4.4分, 4.5 gives five stars and 4.5分.
 */
import { Stars } from "@components/review/Stars";
import { f40, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** @public */
export const AgencyListStarReact = ({ score = 5, num }: { score?: number | string; num?: number }) => (
  <Stars score={Math.round(Number(score))} count={num} size={scale(45)} />
);

/** Whole stars, and beside them the score as it is. */
export const DealerScore = ({ score }: { score: number }) => (
  <Box style={look.line}>
    <AgencyListStarReact score={score} />
    <Text style={look.score}>{score}分</Text>
  </Box>
);

const look = styles({
  line: { ...inRow, gap: space.tight },
  score: { fontSize: f40, whiteSpace: "nowrap", color: ink.orange },
});
