/*
 * Draws two pieces of a loan form: the car with its down payment and monthly payment, and the line
 * for agreeing to the terms. Neither keeps any state, so the tick belongs to whoever renders it.
 */
import { TradeTermsRow } from "@components/booking/order/parts";
import { PriceText } from "@components/prices/PriceText";
import { amountOf, Cnf, f40, givenText, ink, openScene, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { LoanCarRow } from "../LoanCarRow";
import type { LoanApplyDraft } from "./LoanApplyDraft";

export function AppliedPlan({ carUrl, carPriStr, carStr, scalePrice, monthPrice }: LoanApplyDraft) {
  // Rounded to whole yuan when shown, 1234.5 giving 1235. The `&&` keeps a missing amount out of
  // `Math.round`, which would make it NaN.
  const monthly = amountOf(monthPrice);
  return (
    <LoanCarRow carInfo={{ carImage: carUrl, loadName: carPriStr, carName: carStr }}>
      <Box style={look.prices}>
        <Text style={look.words}>
          首付金额{" "}
          <PriceText sign="￥" yuan={givenText(scalePrice)} asGiven p={44} containerStyle={look.price} />
        </Text>
        <Text style={look.words}>
          月供{" "}
          <PriceText
            sign="￥"
            yuan={monthly && Math.round(monthly)}
            asGiven
            p={44}
            containerStyle={look.price}
          />
        </Text>
      </Box>
    </LoanCarRow>
  );
}

const name = "davo分期服务平台用户使用协议";
/**
 * Serves every rendering of the row. The address is put together inside `open`, so the domain is
 * read at the tap and not when the module loads.
 */
const AGREEMENT = {
  name,
  open: () =>
    void openScene("CommonWebView2", {
      sourceUrl: `${Cnf.SHARE_DOMAIN}/staticpage/finance_agree.html`,
      barTitle: name,
    }),
};

export const LoanAgreement = (tick: { checked: boolean; onChange: (checked: boolean) => void }) => (
  <TradeTermsRow words="我已阅读并同意" terms={AGREEMENT} {...tick} />
);

const look = styles({
  prices: { flexDirection: "row", flexWrap: "wrap", columnGap: space.block },
  price: { display: "inline" },
  words: { fontSize: f40, color: ink.second },
});
