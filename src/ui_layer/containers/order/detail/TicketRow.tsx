/*
 * Shows the pick-up code of an order's admission ticket and opens the ticket's page. The order's
 * status decides first whether a ticket is worth asking for, and the same test guards both the
 * request and the drawing. Mounting or receiving another order record starts a load, whose answer
 * is merged with the ticket already held.
 */
import type { OrderDetail, OrderTicket } from "@app/services/order/OrderDetail";
import { CommonStyle } from "@components/order/CommonStyle";
import { DetailBlock } from "@components/order/detailRows";
import { Coming } from "@components/states/Coming";
import { codeOf, globalstyles, ink, openScene, scale } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";
import type { Load } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { firstLineOf, type OfOrder } from "./sections";

/** Not paid yet, or closed. */
const WITHOUT_TICKET = [1, 2, 201, 202, 203];
/**
 * A missing or zero status counts as no ticket. The status goes through codeOf first because
 * includes converts nothing when it compares.
 */
const mayHaveTicket = ({ status }: OrderDetail) => !!status && !WITHOUT_TICKET.includes(codeOf(status));

const ARROW = `${globalstyles.imageURLPath}/source/static/uiImg/icon/iconArrowRight.png`;

/**
 * The request names the order and the goods of its first line only; other lines play no part.
 */
const askForTicket = (order: OrderDetail) =>
  HttpClient.get<OrderTicket | undefined>(
    addressOf(ApiEndpoints.ORDER_DETAIL_TICKET, order.id ?? "", {
      goodsSkuId: firstLineOf(order)?.skuId ?? "",
    }),
  );

interface TicketRowProps extends OfOrder {
  /** A section of its own. */
  alone?: boolean;
}

/** The admission ticket that comes with some goods. Asked for with each load of the order; once found it stays. */
export class TicketRow extends Screen<TicketRowProps> {
  /**
   * An answer without hasTicket leaves the earlier ticket in place, or null if there was none. The
   * callback reads this.ticket, which is set by the time a load runs.
   */
  private readonly ticket: Load<OrderTicket | null> = this.loads(async () => {
    const asked = dataOf(await askForTicket(this.props.order));
    return asked?.hasTicket ? asked : (this.ticket.data ?? null);
  });

  override componentDidMount() {
    this.ask();
  }

  override componentDidUpdate(before: TicketRowProps) {
    // Compared by identity, so a new record of the same order asks again while a mere redraw does
    // not.
    if (before.order !== this.props.order) this.ask();
  }

  private ask() {
    if (mayHaveTicket(this.props.order)) this.ticket.load();
  }

  override render() {
    if (!mayHaveTicket(this.props.order)) return null;
    // The placeholder can stand only while no ticket is held; once the wait ends without one,
    // nothing is drawn.
    if (!this.ticket.data) return this.ticket.awaited && <Coming />;
    const { ticket = "", invitationUrl = "" } = this.ticket.data;
    // The code travels as an encoded query value: A&b is sent as ticket=A%26b.
    const open = () =>
      openScene("YJWebPage", { sourceUrl: addressOf(invitationUrl, { ticket }), barTitle: "门票详情" });
    const row = (
      <Touch style={[CommonStyle.row, look.row]} feedback="underlay" onPress={open}>
        <Text style={look.name}>
          取票码{"   "}
          <Text style={look.code}>{ticket}</Text>
        </Text>
        <Text style={look.way}>查看二维码</Text>
        <Picture source={ARROW} fit="contain" style={look.arrow} />
      </Touch>
    );
    // Without alone the bare row is returned, to sit inside a block that the parent draws.
    return this.props.alone ? <DetailBlock>{row}</DetailBlock> : row;
  }
}

const look = styles({
  row: { borderTop: CommonStyle.hairline },
  name: { flex: 1, fontSize: scale(44), color: ink.main },
  code: { fontWeight: 600, color: ink.red },
  way: { fontSize: scale(40), color: ink.second },
  arrow: { width: scale(50), height: scale(50), margin: `0 ${scale(-14)}px` },
});
