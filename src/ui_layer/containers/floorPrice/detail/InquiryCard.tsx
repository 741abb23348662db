import { inquiryIcons } from "@assets/floorprice";
import { BookedCar } from "@components/booking/order/parts";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { givenText, openScene, space, stroke } from "@globals";
import type { InquirySheet } from "@network/InquirySheet";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { common, orDashes } from "../looks";

/** What was asked, and by whom. */
export function InquiryCard({ inquiry }: { inquiry: InquirySheet }) {
  const { id, statusName, inquiryGoods: car } = inquiry;
  const facts = {
    提车城市: inquiry.cityName,
    购车方式: inquiry.buyingOptions,
    车主姓名: inquiry.linkman,
    联系方式: inquiry.mobilePhone,
  };
  return (
    <Section
      title={`询价单号: ${givenText(id) ?? ""}`}
      icon={inquiryIcons.sheet}
      end={<Text style={[common.text, common.marked]}>{statusName}</Text>}
    >
      <Touch onPress={() => openScene("FloorPriceDetailPage", { productId: car?.productId })}>
        <BookedCar image={car?.imgUrl} name={car?.name}>
          <Box>
            <Text style={common.small}>外观颜色 : {car?.style?.外观颜色}</Text>
            <Text style={common.small}>内饰颜色 : {car?.style?.内饰颜色}</Text>
            <Text style={common.small}>
              厂商指导价：
              <PriceText inline yuan={orDashes(car?.guidePrice)} sign={SPACED} />
            </Text>
          </Box>
        </BookedCar>
      </Touch>
      {Object.entries(facts).map(([title, fact]) => (
        <InfoRow key={title} title={title}>
          {givenText(fact)}
        </InfoRow>
      ))}
      <InfoRow title="询价金 ">
        <Text style={[common.small, look.refundable]}>（随时可退）</Text>
        <PriceText
          inline
          yuan={orDashes(inquiry.deposit)}
          sign={SPACED}
          containerStyle={[common.text, common.marked]}
        />
      </InfoRow>
      <Text style={[common.small, look.time]}>提交时间: {inquiry.createTimeStr}</Text>
    </Section>
  );
}

const look = styles({
  refundable: { flex: 1, marginLeft: -space.edge },
  time: {
    padding: `${space.block}px ${space.edge}px`,
    borderTop: `1px solid ${stroke.divider}`,
    textAlign: "right",
  },
});
