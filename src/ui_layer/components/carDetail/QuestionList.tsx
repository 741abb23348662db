/*
 * Draws a scrolling list of question-and-answer pairs under a coloured band. Each pair becomes one
 * white entry holding two `Line`s, the question marked Q in the theme colour and the answer marked
 * A in the normal text colour. The data stays with the caller, who may also pass a reference to
 * the scroll and refresh props that are spread onto it.
 */
import { deviceWidth, f36, f48, lightLine, m50, sc9, scale, textNormal, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { type RefreshControl, Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { Ref } from "react";

/**
 * `q` is also the React key of its entry, so one list must not hold the same question twice.
 */
export interface FaqEntry {
  q: string;
  a: string;
}

export interface QuestionListProps {
  questions: readonly FaqEntry[];
  refreshView?: RefreshControl | undefined;
  ref?: Ref<Scroll>;
}

/** Questions with their answers. */
export const QuestionList = ({ questions, refreshView, ref }: QuestionListProps) => (
  <Scroll ref={ref} {...refreshView}>
    <Box style={look.band} />
    {questions.map(({ q, a }) => (
      <Box key={q} style={look.entry}>
        <Line letter="Q" text={q} isQuestion />
        <Line letter="A" text={a} />
      </Box>
    ))}
  </Scroll>
);

/**
 * The colour is set on the whole line, while letter and text set none of their own. The question
 * styles stand second in their arrays, so they override the normal ones.
 */
const Line = ({
  letter,
  text,
  isQuestion = false,
}: {
  letter: string;
  text: string;
  isQuestion?: boolean;
}) => (
  <Box style={[look.line, isQuestion && look.question]}>
    <Box style={[look.badge, isQuestion && look.questionBadge]}>
      <Text style={look.letter}>{letter}</Text>
    </Box>
    <Text style={look.text}>{text}</Text>
  </Box>
);

/**
 * The badge's radius of `scale(30)` is half its side of `scale(60)`, which makes it a circle.
 */
const look = styles({
  band: { height: scale(40), backgroundColor: sc9 },
  entry: {
    padding: `${scale(44)}px ${m50}px`,
    gap: scale(28),
    backgroundColor: "#fff",
    borderBottom: `1px solid ${lightLine}`,
  },
  line: { flexDirection: "row", alignItems: "flex-start", gap: scale(24), color: textNormal },
  question: { color: themeColor },
  badge: {
    width: scale(60),
    height: scale(60),
    marginTop: scale(4),
    ...centred,
    border: `1px solid ${textNormal}`,
    borderRadius: scale(30),
  },
  questionBadge: { borderColor: themeColor },
  letter: { fontSize: f36, lineHeight: f36 },
  text: { maxWidth: deviceWidth * 0.8, fontSize: f48, lineHeight: scale(68) },
});
