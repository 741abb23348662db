/*
 * Turns a flat set of optional price props into a list of signed lines, followed by a ruled total
 * that stands outside that list. Each line finds its amount and its label by building the prop
 * names from its `part`, so the table and the prop types have to agree. `TotalLine` is exported
 * for use with other sizes too.
 */
import { type Amount, centsOf, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { CommonStyle } from "./CommonStyle";
import { AmountLine, DetailLines, Yuan } from "./detailRows";

type Part = "base" | "express" | "discount" | "point" | "total";
type PriceSummaryProps = { [P in Part as `${P}Price`]?: Amount } & {
  [P in Part as `${P}PriceDesc`]?: string;
};

/**
 * Shown in this order. `as const` keeps each `part` a literal, without which the prop names built
 * from it wouldn't type-check.
 */
const LINES = [
  { part: "base", desc: "总价", sign: "" },
  { part: "express", desc: "运费", sign: "+" },
  { part: "discount", desc: "促销扣减", sign: "-" },
  { part: "point", desc: "积分抵扣", sign: "-" },
] as const;

/** The bill of an order. Its total is the service's, not the sum of the lines. */
export const PriceSummary = (props: PriceSummaryProps) => (
  <>
    <DetailLines>
      {LINES.map(({ part, desc, sign }) => {
        const amount = props[`${part}Price`];
        // A base price of 0 still gets its line; the others need more than 0 cents, so free
        // shipping leaves no "+ ¥" line.
        const isShown = part === "base" ? amount !== null : centsOf(amount) > 0;
        return (
          isShown && (
            <AmountLine key={part} label={props[`${part}PriceDesc`] ?? desc}>
              <Yuan amount={amount} sign={`${sign} ¥`} />
            </AmountLine>
          )
        );
      })}
    </DetailLines>
    <TotalLine label={props.totalPriceDesc} amount={props.totalPrice} size={50} height={130} />
  </>
);

interface TotalLineProps {
  label: string | undefined;
  amount: Amount;
  /** Design pixels, of the amount and of the line. */
  size: number;
  height: number;
}

export const TotalLine = ({ label, amount, size, height }: TotalLineProps) => (
  <Box style={[CommonStyle.row, look.total, { minHeight: scale(height) }]}>
    <Text style={look.text}>{label}</Text>
    <Yuan amount={amount} p={size} w="b" fcNum={0} />
  </Box>
);

const look = styles({
  text: { fontSize: scale(42), color: ink.main },
  total: { justifyContent: "space-between", borderTop: CommonStyle.hairline },
});
