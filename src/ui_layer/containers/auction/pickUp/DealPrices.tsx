/*
 * Lists total, deposit and balance of a deal as they were handed in. Nothing is added up or
 * compared here, so the caller must pass three figures that agree.
 */
import { PriceLines } from "@components/prices/PriceLines";
import { SPACED } from "@components/prices/PriceText";
import { Section } from "@components/rows/Section";
import type { Deal } from "./pickUp";

export const DealPrices = ({ totalPrice, orderPrice, endPrice }: Deal) => (
  <Section>
    <PriceLines
      sign={SPACED}
      asGiven
      lines={[
        { label: "总价：", amount: totalPrice },
        { label: "定金：", amount: orderPrice },
        { label: "尾款：", note: "(已付保证金将转为定金)", amount: endPrice },
      ]}
    />
  </Section>
);
