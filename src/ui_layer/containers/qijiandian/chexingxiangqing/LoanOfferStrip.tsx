import { wanText } from "@components/prices/wan";
import { type Amount, amountOf, scale } from "@globals";
import { styles } from "@platform/view/styles";
import { OfferRow } from "./OfferRow";

/** Amounts are yuan. */
export interface ProductLoanOffer {
  price?: Amount;
  /** The number of monthly payments. */
  period?: Amount;
  downPayment?: Amount;
  /** The monthly payment. */
  oncePayment?: Amount;
}

/** Nothing for an offer that lacks one of its figures. */
export function LoanOfferStrip({ onPressLoan, ...offer }: ProductLoanOffer & { onPressLoan: () => void }) {
  const [down, monthly, period] = [offer.downPayment, offer.oncePayment, offer.period].map(amountOf);
  if (down === undefined || monthly === undefined || period === undefined) return null;
  return (
    <OfferRow label="分期推荐" style={look.strip} onPress={onPressLoan}>
      {`享首付${wanText(down)}万，月供${monthly.toFixed(0)}*${period}期`}
    </OfferRow>
  );
}

const look = styles({ strip: { minHeight: scale(180) } });
