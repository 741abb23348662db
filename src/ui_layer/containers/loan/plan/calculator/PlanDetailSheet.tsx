/*
 * Explains a plan line by line in a bottom sheet, each amount with a note on how it is reckoned,
 * and offers to apply for it. The page owns the sheet's reference and opens it from the pie.
 * Figures, notice and `onApply` come from the same plan, so the sheet follows the sliders' state
 * without holding any of its own.
 */
import { MainButton } from "@components/buttons/MainButton";
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { grouped } from "@components/prices/figures";
import { PriceText } from "@components/prices/PriceText";
import { InfoRow } from "@components/rows/InfoRow";
import { type Amount, amountOf, f40, ink, scale } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode, Ref } from "react";
import type { PlanFigures } from "../product";

interface PlanDetailSheetProps {
  sheet: Ref<BottomSheet>;
  figures: PlanFigures;
  /**
   * Carries its own percent sign: "40%" gives the note （车价x40%）.
   */
  scaleName: string | undefined;
  notice: ReactNode;
  /** Missing while there is nothing to apply for. */
  onApply: (() => void) | undefined;
}

/**
 * Decides whether a note is written at all, so that no line reads "undefined%". The `false` left
 * in its place is something React renders as nothing.
 */
const isKnown = (amount: Amount) => amountOf(amount) !== undefined;

/** How each figure of a plan comes about. */
export function PlanDetailSheet({ sheet, figures, scaleName, notice, onApply }: PlanDetailSheetProps) {
  const { downPayment, monthAmount, monthRate, costAmount, interest } = figures;
  // Undefined stays undefined through the `&&` below, so an unknown loan isn't rounded into NaN.
  // It is the one amount rounded here; the monthly payment keeps its cents, as in 8,186.09.
  const lent = amountOf(figures.loanAmount);
  const lines = [
    { label: "首付", note: scaleName && `（车价x${scaleName}）`, amount: downPayment },
    { label: "分期额度", note: "（车价-首付）", amount: lent && Math.round(lent), red: true },
    { label: "月供", note: isKnown(monthRate) && `(月费率${monthRate}%)`, amount: monthAmount, red: true },
    { label: "分期成本", note: isKnown(interest) && `(利息￥${interest})`, amount: costAmount },
  ];
  return (
    <BottomSheet
      ref={sheet}
      title="分期明细"
      style={look.sheet}
      foot={<MainButton pinned text="立即申请" disabled={!onApply} onPress={onApply} />}
    >
      {notice}
      {lines.map(({ label, note, amount, red }) => (
        <InfoRow key={label} title={label} style={look.line}>
          <Text style={look.note}>{note}</Text>
          <PriceText sign="￥" yuan={grouped(amount)} asGiven fcNum={red ? 0 : 1} />
        </InfoRow>
      ))}
    </BottomSheet>
  );
}

const look = styles({
  sheet: { minHeight: scale(930) },
  line: { gap: 4 },
  note: { flex: 1, fontSize: f40, color: ink.note },
});
