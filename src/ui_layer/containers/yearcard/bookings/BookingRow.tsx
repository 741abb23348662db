/*
 * Draws one booking of the list: its store and status, a fixed service description, the booked
 * time and at most one button. The status decides the button: a waiting booking can be cancelled,
 * an approved one can show its service code, and the others have none. The row changes nothing
 * itself but hands each press to a callback from its parent. `StatusText` is shared with the
 * detail's number block, so both show a status in the same look.
 */
import { OrderIcons, servicePictures } from "@assets/order";
import { CommonStyle } from "@components/order/CommonStyle";
import { SectionTitleCell } from "@components/order/detailRows";
import { ButtonBar, OrderOperationButton } from "@components/order/OrderOperationBar";
import { BookingStatus, type CardAppointment } from "@components/yearcard/records";
import { codeOf, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { statusTextOf } from "./bookings";

interface BookingRowProps {
  booking: CardAppointment;
  onOpen: () => void;
  onCancel: () => void;
  onShowCode: () => void;
}

/**
 * The two button bars exclude each other, since one status cannot equal both constants. A booking
 * without a status still gets a label, because `statusTextOf` falls back to the waiting text 待审核.
 */
export const BookingRow = ({ booking, onOpen, onCancel, onShowCode }: BookingRowProps) => (
  <Touch style={look.row} onPress={onOpen}>
    <SectionTitleCell
      icon={OrderIcons.shop}
      title={booking.merchant?.name}
      rightButton={<StatusText text={statusTextOf(booking.status)} />}
    />
    <Box style={[CommonStyle.row, look.body]}>
      <Picture source={servicePictures.od_6} style={look.picture} />
      <Box style={look.words}>
        <Text style={look.title}>更换原厂机油、原产机油滤芯</Text>
        <Text style={look.time}>服务时间： {booking.bespeakTime}</Text>
      </Box>
    </Box>
    {codeOf(booking.status) === BookingStatus.WAITING && (
      <ButtonBar>
        <OrderOperationButton desc="取消预约" onButtonPress={onCancel} />
      </ButtonBar>
    )}
    {codeOf(booking.status) === BookingStatus.APPROVED && (
      <ButtonBar>
        <OrderOperationButton desc="查看服务二维码" needHighlight onButtonPress={onShowCode} />
      </ButtonBar>
    )}
  </Touch>
);

/**
 * Takes undefined as well, because `statusTextOf` finds no text for a status outside its table;
 * the label is then empty.
 */
export const StatusText = ({ text }: { text: string | undefined }) => <Text style={look.status}>{text}</Text>;

/**
 * `isolation: "isolate"` gives each row its own stacking context, so layers inside one row cannot
 * rise above parts of its neighbours.
 */
const look = styles({
  row: { marginTop: space.block, isolation: "isolate", background: ground.card },
  body: { padding: `${scale(36)}px ${space.edge}px`, gap: scale(36) },
  picture: { width: scale(200), height: scale(200), borderRadius: scale(16) },
  words: { flex: 1, gap: space.near },
  title: { fontSize: scale(46), color: ink.main },
  time: { fontSize: scale(40), color: ink.second },
  status: { fontSize: scale(42), color: ink.red },
});
