import { twoDigits } from "@app/services/times";
import { ground, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Fragment } from "react";
import type { CountdownParts } from "./countdownParts";

export interface TimeBoxesProps {
  /** Zeros without it. */
  left?: CountdownParts;
  /** The largest unit. Its box takes in what lies above it: a day and an hour are 25 hours. */
  from?: "days" | "hours" | "minutes";
  /** Colons between the boxes, or "天", "时", "分", "秒" after them; as on a clock, "天" and then colons. */
  marks?: "colons" | "words" | "clock";
  boxStyle?: Style;
  markStyle?: Style;
}

const WORDS = ["天", "时", "分", "秒"];

function figuresOf({ days, hours, minutes, seconds }: CountdownParts, from: TimeBoxesProps["from"]) {
  if (from === "days") return [days, hours, minutes, seconds];
  const allHours = days * 24 + hours;
  return from === "hours" ? [allHours, minutes, seconds] : [allHours * 60 + minutes, seconds];
}

/** The time left, a box for each unit: a face for `CountdownTimer`. */
export function TimeBoxes({ left = NONE, from = "hours", marks = "colons", ...own }: TimeBoxesProps) {
  const figures = figuresOf(left, from);
  const words = WORDS.slice(-figures.length);
  const mark = [look.mark, own.markStyle];
  return (
    <Box style={look.row}>
      {figures.map((figure, place) => (
        <Fragment key={words[place]}>
          {marks !== "words" && place > 0 && (
            <Text style={mark}>{marks === "clock" && words[place] === "时" ? "天" : ":"}</Text>
          )}
          <Text style={[look.box, own.boxStyle]}>{twoDigits(figure)}</Text>
          {marks === "words" && <Text style={mark}>{words[place]}</Text>}
        </Fragment>
      ))}
    </Box>
  );
}

const NONE: CountdownParts = { days: 0, hours: 0, minutes: 0, seconds: 0 };

const look = styles({
  row: { ...inRow, gap: scale(8) },
  box: {
    minWidth: scale(60),
    padding: `${scale(4)}px ${scale(6)}px`,
    borderRadius: scale(10),
    background: ground.dark,
    fontSize: scale(38),
    fontWeight: "bold",
    fontVariantNumeric: "tabular-nums",
    textAlign: "center",
    color: ink.onColour,
  },
  mark: { fontSize: scale(36), color: ink.second },
});
