/*
 * Draws the two blocks of a loan's detail page: how far the application has come, and what it
 * costs. Both work from the loan alone, except that the progress takes its times from the log once
 * that is there. The small timeline is built from `Step`, whose dot and line are placed by the two
 * constants above the styles.
 */
import { PriceText } from "@components/prices/PriceText";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import {
  amountOf,
  codeOf,
  costOf,
  f40,
  f44,
  f46,
  givenText,
  ground,
  ink,
  scale,
  space,
  stroke,
} from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import {
  downPaymentText,
  isBooked,
  type LoanLogEntry,
  type LoanOrder,
  LoanStatus,
  statusText,
} from "./LoanOrder";

/** Once the log has come, it alone tells the times. */
export function LoanProgress({ loan, log }: { loan: LoanOrder; log: LoanLogEntry[] | undefined }) {
  // The last match counts: with the statuses 1, 5, 5 the booked step shows the time of the third
  // entry. Without a log, or without a matching entry, the time is undefined.
  const timeOf = (step: number) => log?.findLast(({ status }) => codeOf(status) === step)?.createTimeStr;
  // A booked loan gets a second step and the line that leads to it. That step's time stays empty
  // until the log has come, because the loan itself is asked only for its creation time.
  const booked = isBooked(loan);
  return (
    <Section
      title={`分期单号：${givenText(loan.id)}`}
      end={<Text style={look.status}>{statusText(loan)}</Text>}
      padded
    >
      <Step
        first
        goesOn={booked}
        text="您的申请已提交成功"
        time={log ? timeOf(LoanStatus.SUBMITTED) : loan.createTime}
      />
      {booked && <Step text="已订车" time={timeOf(LoanStatus.BOOKED)} />}
    </Section>
  );
}

interface StepProps {
  text: string;
  time: string | undefined;
  first?: boolean;
  /** A line leads down to the next step. */
  goesOn?: boolean;
}

/**
 * The line comes before the dot in the tree, so the dot is painted over it.
 */
const Step = ({ text, time, first, goesOn }: StepProps) => (
  <Box style={[look.step, goesOn && look.goesOn]}>
    {goesOn && <Box style={look.line} />}
    <Box style={[look.dot, first && look.largeDot]} />
    <Box>
      <Text style={[look.time, first && look.red]}>{givenText(time)}</Text>
      <Text style={[look.words, first && look.red]}>{text}</Text>
    </Box>
  </Box>
);

/**
 * An amount that can't be read is shown as 0, so the rows stay in place for an incomplete loan.
 */
export function LoanFigures({ loan }: { loan: LoanOrder }) {
  // The term comes in years and the payment by the month: 3 years make 36 months. A term that
  // can't be read counts as 0 months.
  const months = (amountOf(loan.yeas) ?? 0) * 12;
  return (
    <>
      <Section title="分期购车明细" end={<Text style={look.note}>（仅供参考）</Text>}>
        <InfoRow title={`首付（${downPaymentText(loan)}）`}>
          <PriceText sign="￥" yuan={amountOf(loan.scalePrice) ?? 0} asGiven p={60} />
        </InfoRow>
        <InfoRow title="分期总额">
          <PriceText sign="￥" yuan={costOf(loan.monthPrice, months)} fcNum={1} />
        </InfoRow>
        <InfoRow title="月供">
          <PriceText sign="￥" yuan={amountOf(loan.monthPrice) ?? 0} asGiven fcNum={1} />
        </InfoRow>
      </Section>
      <Section>
        <InfoRow title="申请时间">{givenText(loan.createTime)}</InfoRow>
      </Section>
    </>
  );
}

/**
 * The dot is drawn one wider than this, so that it has a middle for the line: 13 wide, its centre
 * is at 6.5, and the line runs from 6 to 7. Scaling keeps the centre, so the small dot fits the
 * line too.
 */
const DOT = 12;
/**
 * With 20 the dot gets a top margin of 4 and its centre lies at 10.5, just below the line's start
 * at 10. It is also the least height of the time, which keeps its room while it is empty.
 */
const LINE_HEIGHT = 20;
const look = styles({
  status: { fontSize: f46, color: ink.red },
  note: { fontSize: f40, color: ink.note },
  step: { flexDirection: "row", gap: scale(36) },
  goesOn: { paddingBottom: space.edge },
  line: {
    position: "absolute",
    left: DOT / 2,
    top: LINE_HEIGHT / 2,
    width: 1,
    height: "100%",
    background: stroke.outline,
  },
  dot: {
    width: DOT + 1,
    height: DOT + 1,
    marginTop: (LINE_HEIGHT - DOT) / 2,
    borderRadius: "50%",
    background: ink.note,
    transform: "scale(.55)",
  },
  largeDot: { background: ground.red, transform: "scale(1)" },
  time: { minHeight: LINE_HEIGHT, fontSize: f40, lineHeight: LINE_HEIGHT, color: ink.note },
  words: { fontSize: f44, color: ink.note },
  red: { color: ink.red },
});
