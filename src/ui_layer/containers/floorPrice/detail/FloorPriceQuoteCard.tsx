import { carIcons } from "@assets/buyItNow";
import { ButtonBar, OrderOperationButton } from "@components/order/OrderOperationBar";
import { PriceText } from "@components/prices/PriceText";
import { Section } from "@components/rows/Section";
import { backTo, HelperUtils, openScene, scale, space } from "@globals";
import type { InquiryQuotation, InquirySheet } from "@network/InquirySheet";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { openInquiryCashier } from "../inquirySteps";
import { common, grouped } from "../looks";
import { formOf, type QuoteButton } from "./quoteForms";
import { TaxBar } from "./TaxBar";

interface QuoteCardProps {
  data: InquiryQuotation;
  orderData: InquirySheet;
  /** The car was bought at this quotation. */
  isCommit: boolean;
  /** Loads the inquiry again. */
  refresh: () => void;
}

const ACTIONS: Record<QuoteButton, (card: QuoteCardProps) => void> = {
  去砍价({ data, orderData: { id, secInquiryPrice: deposit, inquiryGoods }, refresh: callBack }) {
    HelperUtils.uploadAction(46);
    openScene("SuitablePrice", { deposit, id, data, inquiryGoods, merchantId: data.merchantId, callBack });
  },
  去支付({ orderData, refresh }) {
    HelperUtils.uploadAction(50);
    const wish = orderData.subInquirys?.[1];
    if (!wish) return;
    openInquiryCashier(wish, (paid) => {
      backTo("FloorPriceOrderDetail");
      if (paid !== false) refresh();
    });
  },
  购车({ data, refresh }) {
    HelperUtils.uploadAction(47);
    openScene("SureBuyNewCar", { inquirySheetId: data.id, onRouterBackAction: refresh });
  },
};

/** One seller's quotation, and what the buyer can do with it. */
export function FloorPriceQuoteCard(card: QuoteCardProps) {
  const form = formOf(card.data, card.isCommit);
  if (!form) return null;
  const { status, above, price, unit, below, figures, buttons } = form;
  return (
    <Section
      title={card.data.merchantName}
      icon={carIcons.dealer}
      end={status && <Text style={[common.small, common.marked]}>{status}</Text>}
    >
      <Box style={look.block}>
        {above && <Text style={common.text}>{above}</Text>}
        <Text style={common.small}>
          <PriceText inline yuan={grouped(price)} containerStyle={common.marked} figureStyle={look.price} />
          {unit}
        </Text>
        <Text style={common.small}>{below}</Text>
      </Box>
      <TaxBar figures={figures} />
      <Box style={look.block}>
        <Text style={common.small}>库存：{figures.stockStatus}</Text>
        <Text style={common.small}>报价有效期至：{figures.availaTimeStr}</Text>
        <Text style={common.small}>补充说明：{figures.remark}</Text>
      </Box>
      {buttons.length > 0 && (
        <ButtonBar>
          {buttons.map((text) => (
            <OrderOperationButton
              key={text}
              desc={text}
              needHighlight={text === "购车"}
              onButtonPress={() => ACTIONS[text](card)}
            />
          ))}
        </ButtonBar>
      )}
    </Section>
  );
}

const look = styles({
  block: { padding: `${space.block}px ${space.edge}px`, gap: 2 },
  price: { fontSize: scale(84), lineHeight: "1.2" },
});
