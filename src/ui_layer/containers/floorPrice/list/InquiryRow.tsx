/*
 * Draws one inquiry as a card: a status line, the car with its attributes, and a foot with the
 * deposit and at most one button. The upper part runs `onOpen`, while the button gets its text and
 * action from `nextStepOf`. The button stands outside the pressable part, so paying doesn't open
 * the detail as well.
 */
import { inquiryPictures } from "@assets/floorprice";
import { BookedCar } from "@components/booking/order/parts";
import { OrderOperationButton } from "@components/order/OrderOperationBar";
import { PriceText } from "@components/prices/PriceText";
import { ground, scale, space, stroke } from "@globals";
import { type InquirySheet, InquiryStatus } from "@network/InquirySheet";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { nextStepOf } from "../inquirySteps";
import { attributesOf, common, orDashes } from "../looks";

/**
 * Not each status has to have an entry; the row falls back to a general sentence. Object keys are
 * strings, so a status of 1 and one of "1" find the same text.
 */
const STATUS_TEXTS: Partial<Record<number, string>> = {
  [InquiryStatus.UNPAID]: "支付成功后，商家将为您报价",
  [InquiryStatus.WAITING]: " 正在等待商家报价",
  [InquiryStatus.BOUGHT]: " 购车成功，点击下方按钮进入购车订单页面",
  [InquiryStatus.CANCELLED]: " 订单已取消",
};

export function InquiryRow({ inquiry, onOpen }: { inquiry: InquirySheet; onOpen: () => void }) {
  // This deposit is only displayed; the pay button hands the first sub-inquiry, with its own
  // deposit, to the cashier.
  const { status, statusName, deposit, inquiryGoods: car } = inquiry;
  // 41 is counted for paying, 42 for opening the order. Without a step, as for a cancelled
  // inquiry, no button is drawn.
  const step = nextStepOf(inquiry, { pay: 41, order: 42 });
  return (
    <Box style={look.card}>
      <Touch feedback="underlay" onPress={onOpen}>
        <Text lines={1} style={[common.small, look.head]}>
          <Text style={common.marked}>【{statusName}】</Text>
          {STATUS_TEXTS[status] ?? "支付成功后，商家会为你报价"}
        </Text>
        <BookedCar image={car?.imgUrl} standIn={inquiryPictures.car} imgType="i240" name={car?.name}>
          <Box style={look.attributes}>
            {attributesOf(car?.style).map(([name, value]) => (
              <Text key={name} style={common.small}>
                {name}：{value}
              </Text>
            ))}
          </Box>
        </BookedCar>
      </Touch>
      <Box style={look.foot}>
        <Text style={[common.text, look.deposit]}>
          询价金：
          <PriceText inline yuan={orDashes(deposit)} containerStyle={common.marked} />
        </Text>
        {step && <OrderOperationButton desc={step.text} needHighlight onButtonPress={step.onPress} />}
      </Box>
    </Box>
  );
}

const LINE = `1px solid ${stroke.divider}`;
/**
 * The foot keeps at least 48 in height: if `scale(170)` came to 40, 48 would hold, and if it came
 * to 60, 60 would.
 */
const look = styles({
  card: { marginTop: space.block, background: ground.card },
  head: { padding: `${scale(36)}px ${space.block}px`, borderBottom: LINE },
  attributes: { alignSelf: "stretch", flexDirection: "row", flexWrap: "wrap", columnGap: space.edge },
  foot: { minHeight: Math.max(48, scale(170)), ...inRow, justifyContent: "flex-end", borderTop: LINE },
  deposit: { marginRight: space.edge },
});
