/*
 * Holds the blocks from which the booking detail is built, each taking the whole `ShownBooking`
 * and picking its own fields. A service order has been reshaped into the same fields beforehand,
 * so most of the blocks need not know which of the two they show. Where it matters, the presence
 * of `order` decides. The blocks only display and open other scenes, the chat or the phone;
 * confirming, cancelling and deleting lie with the screen.
 */
import { cardPictures } from "@assets/mycard";
import { OrderIcons } from "@assets/order";
import { CommonStyle } from "@components/order/CommonStyle";
import { ContactCallRow, callStore, openChatOn } from "@components/order/contactButtons";
import {
  AmountLine,
  ArrowRow,
  DetailBlock,
  DetailLines,
  InfoLine,
  SectionTitleCell,
  Yuan,
} from "@components/order/detailRows";
import { OrderOperationButton } from "@components/order/OrderOperationBar";
import { StoreContactCell } from "@components/order/StoreContactCell";
import { HelperUtils, type Id, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";
import { StatusText } from "./BookingRow";
import { type ShownBooking, statusTextOf } from "./bookings";

/**
 * A service order is named by its id and carries the status name sent with it. A booking is named
 * by its `code`, as in 预约单号：YY26530002, and its status number is turned into text here. The
 * default for `code` keeps the word "undefined" out of the title.
 */
export function NumberBlock({ id, code = "", status, order }: ShownBooking & { id: Id }) {
  return (
    <DetailBlock>
      <SectionTitleCell
        title={order ? `订单号：${id}` : `预约单号：${code}`}
        rightButton={<StatusText text={order ? order.statusName : statusTextOf(status)} />}
      />
      {order && <ArrowRow icon={OrderIcons.progress} status="感谢您使用davo，欢迎您再次光临！" />}
    </DetailBlock>
  );
}

/**
 * The screen draws this for refused bookings only. Booking again opens `MaintainCenter` with the
 * card of the refused booking, so the user need not pick the card anew.
 */
export function RefusalBlock({ actionDecription, userCardId = "" }: ShownBooking) {
  const bookAgain = () => openScene("MaintainCenter", { annualcardId: userCardId });
  return (
    <DetailBlock>
      <Box style={[CommonStyle.row, look.endsInButton]}>
        <Text style={look.heading}>审核详情</Text>
        <OrderOperationButton desc="重新下单" needHighlight onButtonPress={bookAgain} />
      </Box>
      <DetailLines>
        <Text style={look.reason}>{actionDecription}</Text>
      </DetailLines>
    </DetailBlock>
  );
}

/**
 * Fixed content, not read from the booking. The count shown comes from the length, so two entries
 * read 已选2项 and a third would change it without further edits. The names also serve as React keys
 * and must stay distinct.
 */
const ITEMS = [
  ["更换机油（原厂合成机油）", cardPictures.oil],
  ["更换机油滤芯（原厂机油滤芯）", cardPictures.oilFilter],
] as const;

/**
 * Brand and model stand on separate lines in the markup, but JSX drops such line breaks, so 大众 and
 * 朗逸 would read 大众朗逸 with no space between.
 */
export const ServiceBlock = ({ appointTime, brandName, carModelName, plateNumber }: ShownBooking) => (
  <DetailBlock>
    <SectionTitleCell title="服务" icon={OrderIcons.jiyou} />
    <DetailLines>
      <Fact label="预约时间">{appointTime}</Fact>
      <Fact label="预约车型">
        {brandName}
        {carModelName}
      </Fact>
      <Fact label="车牌号">{plateNumber}</Fact>
    </DetailLines>
    <DetailLines>
      <Fact label="年卡保养套餐">
        已选<Text style={look.stressed}>{ITEMS.length}</Text>项
      </Fact>
      {ITEMS.map(([name, picture]) => (
        <Box key={name} style={look.item}>
          <Picture source={picture} style={look.picture} />
          <Text style={look.fact}>{name}</Text>
        </Box>
      ))}
      <Fact label="工时费">免工时费</Fact>
    </DetailLines>
  </DetailBlock>
);

/**
 * Keeps a value to two lines and aligned to the right, so that a long car model cannot push the
 * rows apart without limit.
 */
const Fact = ({ label, children }: { label: string; children: ReactNode }) => (
  <AmountLine label={label}>
    <Text lines={2} style={[look.fact, look.atEnd]}>
      {children}
    </Text>
  </AmountLine>
);

/**
 * For a service order these fields come from elsewhere than for a booking: `askForServiceOrder`
 * takes the store's id and name from the order's merchant, its phone and address from the
 * reservation, and the goods id from the order's first item. An order without items has no goods
 * id to give to the chat.
 */
export function StoreBlock(booking: ShownBooking) {
  const { merchantName, merchantMobile, merchantAddress, merchantId, maintainGoodsSkuId } = booking;
  // Chat and call report different action numbers, 280 and 281, before they act, so the press is
  // counted whatever comes of it.
  const chat = () => {
    HelperUtils.uploadAction(280);
    openChatOn({ goodsSkuId: maintainGoodsSkuId, mid: merchantId, price: "" });
  };
  const call = () => {
    HelperUtils.uploadAction(281);
    callStore(merchantMobile);
  };
  return (
    <DetailBlock>
      <StoreContactCell contacts={merchantName} phoneNum={merchantMobile} address={merchantAddress} />
      <ContactCallRow buttonTitle="联系卖家" onItemPress={chat} onCallPhone={call} />
    </DetailBlock>
  );
}

/** The card has paid for it. */
export const PriceBlock = ({ order }: ShownBooking) => (
  <DetailBlock>
    <DetailLines>
      <AmountLine label="总价">
        <Yuan amount={0} />
      </AmountLine>
      <AmountLine label="实付款">
        <Yuan amount={0} p={50} fcNum={0} />
      </AmountLine>
      {order && <InfoLine label="下单时间：" value={order.createTime} />}
    </DetailLines>
  </DetailBlock>
);

/**
 * Initialised after the components that use it. That works because they read it only while
 * rendering, when the module has been evaluated; drawing one of them during evaluation would
 * throw.
 */
const look = styles({
  endsInButton: { paddingRight: scale(20) },
  heading: { flex: 1, fontSize: scale(42), fontWeight: 600, color: ink.main },
  reason: { fontSize: scale(42), lineHeight: "1.5em", color: ink.second },
  fact: { flex: 1, fontSize: scale(42), color: ink.main },
  atEnd: { textAlign: "right" },
  stressed: { margin: "0 2px", color: ink.red },
  item: { ...inRow, gap: space.block },
  picture: { width: scale(130), height: scale(130), borderRadius: scale(16) },
});
