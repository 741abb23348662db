/*
 * Holds the sections of a refund's detail below its header: the goods, the particulars with their
 * photos, and the amounts. Each takes the whole refund and draws from it without loading or
 * changing anything. The goods go through linesOf, the particulars through a table of labels and
 * values, and the photos open in a viewer that belongs to the particulars.
 */
import { type RefundDetail, ServiceType } from "@app/services/order/RefundModel";
import { OrderIcons } from "@assets/order";
import { AmountLine, InfoLine, Yuan } from "@components/order/detailRows";
import { TotalLine } from "@components/order/PriceSummary";
import { PhotoStrip } from "@components/pictures/PhotoStrip";
import { Section } from "@components/rows/Section";
import { codeOf, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { useRef } from "react";
import { GoodsLine, lineText } from "../GoodsLine";
import { linesOf } from "./refundRules";
import { VoucherImageViewer } from "./VoucherImageViewer";

type Of = { refund: RefundDetail };

export const RefundGoods = ({ refund }: Of) => (
  <Section icon={OrderIcons.shipped} title="商品信息">
    {linesOf(refund).map((line, place) => (
      <GoodsLine key={place} {...line}>
        <Box style={look.priceLine}>
          <Yuan amount={line.price} />
          <Text style={lineText.note}>x{line.quantity}</Text>
        </Box>
      </GoodsLine>
    ))}
  </Section>
);

/**
 * Without a service type the text is empty, and RefundParticulars then leaves the row out. Any
 * type other than RETURN_GOODS reads 仅退款.
 */
const serviceText = ({ serviceType }: RefundDetail) =>
  serviceType ? (codeOf(serviceType) === ServiceType.RETURN_GOODS ? "退货退款" : "仅退款") : "";

/**
 * The order of the keys is the order of the rows, and each key is both label and React key. 是否收到货
 * has a text in either case, so its row stays even when isGetGoods is missing, and then reads 否.
 */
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
  // The photos come as one text with commas between them: "a.jpg,,b.jpg" gives two, and a missing
  // or empty text gives none, which leaves out the caption and the viewer as well.
  const images = refund.imgUrls?.split(",").filter(Boolean) ?? [];
  return (
    <Section icon={OrderIcons.created} title="退款单详情">
      <Box style={look.facts}>
        {Object.entries(particularsOf(refund)).map(
          ([label, value]) =>
            value && <InfoLine key={label} label={label} labelStyle={look.column} value={value} />,
        )}
      </Box>
      {images.length > 0 && <Vouchers images={images} />}
    </Section>
  );
}

function Vouchers({ images }: { images: string[] }) {
  // Strip and viewer get the same list, so the place that was tapped is the page to open.
  const viewer = useRef<VoucherImageViewer>(null);
  return (
    <>
      <Text style={look.vouchers}>凭证图片：</Text>
      <PhotoStrip uris={images} tap={{ verb: "查看", onPress: (place) => viewer.current?.open(place) }} />
      <VoucherImageViewer ref={viewer} images={images} />
    </>
  );
}

/**
 * The three amounts are shown as the refund carries them. Nothing is added up here, so they agree
 * only as far as the service's figures do.
 */
export const RefundAmounts = ({ refund }: Of) => (
  <Section>
    <Box style={look.facts}>
      <AmountLine label="商品总价">
        <Yuan amount={refund.goodsTotalAmount} />
      </AmountLine>
      <AmountLine label="优惠扣减">
        <Yuan amount={refund.privilege} sign="- ¥" />
      </AmountLine>
    </Box>
    <TotalLine label="实际应退" amount={refund.amount} size={58} height={150} />
  </Section>
);

const look = styles({
  priceLine: {
    marginTop: "auto",
    flexDirection: "row",
    alignItems: "baseline",
    justifyContent: "space-between",
  },
  facts: { padding: `${scale(40)}px ${space.edge}px`, gap: scale(26) },
  column: { width: "6.5em" },
  vouchers: { marginTop: -space.tight, paddingLeft: space.edge, fontSize: scale(42), color: ink.second },
});
