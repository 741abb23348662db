import { type RefundDetail, ServiceType } from "@app/services/order/RefundModel";
import { OrderIcons } from "@assets/order";
import { PhotoStrip } from "@components/pictures/PhotoStrip";
import { PriceText } from "@components/prices/PriceText";
import { Section } from "@components/rows/Section";
import { ink, scale, space, stroke, yuanText } from "@globals";
import { Box } from "@platform/view/Box";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { type ReactNode, useRef } from "react";
import { GoodsLine, lineText } from "../GoodsLine";
import { linesOf } from "./refundRules";
import { VoucherImageViewer } from "./VoucherImageViewer";

type Of = { refund: RefundDetail };

export const RefundGoods = ({ refund }: Of) => (
  <Section icon={OrderIcons.shipped} title="商品信息">
    {linesOf(refund).map((line, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: lines have no id
      <GoodsLine key={place} {...line}>
        <Box style={look.priceLine}>
          <Text style={look.value}>¥ {yuanText(line.price)}</Text>
          <Text style={lineText.note}>x{line.quantity}</Text>
        </Box>
      </GoodsLine>
    ))}
  </Section>
);

const serviceText = ({ serviceType }: RefundDetail) =>
  serviceType ? (serviceType === ServiceType.RETURN_GOODS ? "退货退款" : "仅退款") : "";

const particularsOf = (refund: RefundDetail) => ({
  "店铺名称：": refund.merchantName,
  "退货订单号：": refund.returnCode,
  "是否收到货：": refund.isGetGoods ? "是" : "否",
  "服务类型：": serviceText(refund),
  "退款原因：": refund.returnReason,
  "发货方式：": refund.deliveryWay,
  "物流公司：": refund.companyName,
  "运单号：": refund.expressNumber,
  "退款说明：": refund.refundDes,
});

export function RefundParticulars({ refund }: Of) {
  const images = refund.imgUrls?.split(",").filter(Boolean) ?? [];
  return (
    <Section icon={OrderIcons.created} title="退款单详情">
      <Box style={look.facts}>
        {Object.entries(particularsOf(refund)).map(
          ([label, value]) =>
            value && (
              <Box key={label} style={look.fact}>
                <Text style={[look.label, look.column]}>{label}</Text>
                <Text style={look.value}>{value}</Text>
              </Box>
            ),
        )}
      </Box>
      {images.length > 0 && <Vouchers images={images} />}
    </Section>
  );
}

function Vouchers({ images }: { images: string[] }) {
  const viewer = useRef<VoucherImageViewer>(null);
  return (
    <>
      <Text style={[look.label, look.vouchers]}>凭证图片：</Text>
      <PhotoStrip uris={images} tap={{ verb: "查看", onPress: (place) => viewer.current?.open(place) }} />
      <VoucherImageViewer ref={viewer} images={images} />
    </>
  );
}

export const RefundAmounts = ({ refund }: Of) => (
  <Section>
    <Box style={look.facts}>
      <AmountLine label="商品总价">¥ {yuanText(refund.goodsTotalAmount)}</AmountLine>
      <AmountLine label="优惠扣减">- ¥ {yuanText(refund.privilege)}</AmountLine>
      <AmountLine label="实际应退" style={look.sum}>
        <PriceText pri={yuanText(refund.amount)} notShowUnit small p={58} w="b" />
      </AmountLine>
    </Box>
  </Section>
);

const AmountLine = ({ label, style, children }: { label: string; style?: Style; children: ReactNode }) => (
  <Box style={[look.fact, style]}>
    <Text style={look.label}>{label}</Text>
    <Text style={[look.value, look.amount]}>{children}</Text>
  </Box>
);

const writing = { fontSize: scale(44), lineHeight: "1.5" };
const look = styles({
  priceLine: { marginTop: "auto", flexDirection: "row", alignItems: "baseline" },
  facts: { padding: `${scale(40)}px ${space.edge}px`, gap: space.near },
  fact: { flexDirection: "row", alignItems: "baseline" },
  label: { ...writing, color: ink.second },
  column: { width: "6.5em" },
  value: { ...writing, flex: 1, color: ink.main, overflowWrap: "anywhere" },
  amount: { textAlign: "right" },
  vouchers: { marginTop: -space.tight, paddingLeft: space.edge },
  sum: { paddingTop: space.block, borderTop: `1px solid ${stroke.divider}` },
});
