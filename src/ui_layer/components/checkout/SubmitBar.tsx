import { TotalBar } from "@components/bars/TotalBar";
import { type Amount, reducedBy } from "@globals";

interface SubmitBarProps {
  total: Amount;
  sign?: string;
  busy: boolean;
  onSubmit: () => void;
}

/** The foot of a checkout. */
export const SubmitBar = ({ total, sign, busy, onSubmit }: SubmitBarProps) => (
  <TotalBar
    label="应付金额："
    total={reducedBy(total)}
    sign={sign}
    text={busy ? "请求中" : "提交订单"}
    busy={busy}
    onPress={onSubmit}
  />
);
