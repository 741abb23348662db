/*
 * Lets the reader mark reasons for a dismissal and hands them over on confirmation. The marked
 * ones are kept in `chosen`, from which the count in the head, the button's wording and the look
 * of the chips all follow. Nothing is reported before the button is pressed, and with no chip
 * marked it reports `NO_REASON`, so the list handed over is never empty.
 */
import type { HiddenReason } from "@app/services/discover/ArticleApi";
import { ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";

const NO_REASON: HiddenReason = { hiddenId: 0, hiddenDesc: "不感兴趣" };
/**
 * Ids follow from the place: 重复、旧闻 gets 1 and 含有不良信息 gets 4, while 0 stays with `NO_REASON`. A
 * reason inserted before the end would shift the ids of those after it.
 */
const REASONS = ["重复、旧闻", "内容质量差", "来源有误", "含有不良信息"].map(
  (hiddenDesc, place): HiddenReason => ({ hiddenId: place + 1, hiddenDesc }),
);

interface ReasonsPanelProps {
  pointsDown: boolean;
  /** Hears the reasons in the order of their choice. */
  onConfirm: (reasons: readonly HiddenReason[]) => void;
}

/** Why an article is dismissed. */
export function ReasonsPanel({ pointsDown, onConfirm }: ReasonsPanelProps) {
  const [chosen, setChosen] = useState<readonly HiddenReason[]>([]);
  // Matching by identity works because `REASONS` is built once for the module. A reason taken out
  // and chosen again goes to the end: after 1 and 2, pressing 1 twice leaves 2, 1.
  const toggle = (reason: HiddenReason) =>
    setChosen(chosen.includes(reason) ? chosen.filter((one) => one !== reason) : [...chosen, reason]);
  const some = chosen.length > 0;
  return (
    <Box style={look.panel}>
      <Box style={[look.tip, pointsDown ? look.below : look.above]} />
      <Box style={look.head}>
        {some ? (
          <Text style={look.words}>
            已选择<Text style={look.red}>{chosen.length}</Text>个理由
          </Text>
        ) : (
          <Text style={look.words}>可选理由，精准屏蔽</Text>
        )}
        <Touch style={look.button} onPress={() => onConfirm(some ? chosen : [NO_REASON])}>
          <Text>{some ? "确定" : NO_REASON.hiddenDesc}</Text>
        </Touch>
      </Box>
      <Box style={look.chips}>
        {REASONS.map((reason) => (
          <Touch
            key={reason.hiddenId}
            role="checkbox"
            checked={chosen.includes(reason)}
            style={[look.chip, chosen.includes(reason) && look.chosen]}
            onPress={() => toggle(reason)}
          >
            <Text>{reason.hiddenDesc}</Text>
          </Touch>
        ))}
      </Box>
    </Box>
  );
}

const BUTTON = { ...centred, fontSize: scale(42) } as const;
/**
 * The tip is a square of 10 turned by 45 degrees and moved 5 past the panel's edge, so about half
 * of it stands out as a pointer in the panel's colour.
 */
const look = styles({
  panel: { position: "relative", padding: scale(46), gap: 12, borderRadius: 8, background: ground.card },
  tip: {
    position: "absolute",
    right: space.near + 3,
    width: 10,
    height: 10,
    transform: "rotate(45deg)",
    background: ground.card,
  },
  above: { top: -5 },
  below: { bottom: -5 },
  head: { ...inRow, justifyContent: "space-between" },
  words: { fontSize: scale(46), color: ink.main },
  red: { color: ink.red },
  button: {
    ...BUTTON,
    minWidth: 84,
    minHeight: 32,
    borderRadius: 16,
    color: ink.onColour,
    background: ground.red,
  },
  chips: { display: "grid", gridTemplateColumns: "1fr 1fr", gap: 10 },
  chip: {
    ...BUTTON,
    minHeight: 34,
    border: `1px solid ${stroke.outline}`,
    borderRadius: 4,
    color: ink.main,
  },
  chosen: { borderColor: ground.red, color: ink.red, background: ground.redTint },
});
