/*
 * Shows fixed rows in separate sections: pick-up and payment, prices, then deductions. The figures
 * are plain text that nothing recalculates, so a change to one has to be carried over by hand to
 * those that depend on it, the total in FixedPriceSubmit included.
 */
import { carIcons } from "@assets/buyItNow";
import { earlyPictures } from "@assets/fixedpricecar";
import { Pill, PillText } from "@components/newCar/channel/marks";
import { PriceText } from "@components/prices/PriceText";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { RowArrow } from "@components/rows/RowArrow";
import { Section } from "@components/rows/Section";
import { f36, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/**
 * One element serves several rows, which is fine because React elements are immutable.
 */
const arrow = <RowArrow size={scale(50)} />;

/**
 * The amounts are strings that already hold their separators. They add up: 268,700 less the
 * deposit of 1000 leaves 267,700. A row without red passes undefined in its style list.
 */
const PRICES = [
  { title: "总价", amount: "268,700" },
  { title: "定金", amount: "1000", red: true },
  { title: "尾款", amount: "267,700", red: true },
];

/** The rows of the sample order. None of them takes a tap. */
export const FixedPriceSubmitOrder = () => (
  <>
    <Section>
      <InfoRow icon={carIcons.place} title="提车地址" end={arrow}>
        广州恒远汽车天河店
      </InfoRow>
      <InfoRow icon={earlyPictures.invoice} title="发票信息" end={arrow}>
        明细-个人
      </InfoRow>
      <InfoRow icon={earlyPictures.payment} title="购物方式">
        <Box style={look.lines}>
          <Text style={rowText.fact}>货款</Text>
          <Text style={look.small}>到店支付尾款提车，不提车可随时退</Text>
        </Box>
      </InfoRow>
    </Section>
    <Section>
      {PRICES.map(({ title, amount, red }) => (
        <InfoRow key={title} title={title}>
          <PriceText inline yuan={amount} sign="￥" containerStyle={[rowText.entry, red && look.red]} />
        </InfoRow>
      ))}
    </Section>
    <Section>
      <InfoRow title="优惠券" end={arrow}>
        <Text style={look.deduction}>已抵￥100.00</Text>
        <Pill style={look.badge}>
          <PillText>1张可用</PillText>
        </Pill>
      </InfoRow>
      <InfoRow title="积分" end={arrow}>
        <Text style={look.deduction}>已抵￥20.00</Text>
        <Text style={look.small}>当前积分:3000</Text>
      </InfoRow>
    </Section>
  </>
);

/**
 * The flex of 1 on the deduction takes the free width and so pushes the badge or the points to the
 * end of the row. In lines, the two texts stand one above the other, aligned to the right.
 */
const look = styles({
  lines: { flex: 1, paddingBlock: space.near, alignItems: "flex-end", gap: space.tight },
  small: { fontSize: f36, textAlign: "right", color: ink.note },
  red: { color: ink.red },
  deduction: { ...rowText.fact, flex: 1 },
  badge: { alignSelf: "center" },
});
