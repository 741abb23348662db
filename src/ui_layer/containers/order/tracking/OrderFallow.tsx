/*
 * Shows an order's steps and its courier's traces as one timeline, below the waybill or order
 * number. `tracking` loads both parts, and `mergeTimeline` joins them into one list whose place 0
 * is drawn as the newest. Timeline then picks the marker, colours and text of each entry from its
 * place and from the fields it has.
 */
import { callPhone } from "@app/services/openAddress";
import { OrderIcons } from "@assets/order";
import { TitledPage } from "@components/bars/TitledPage";
import { CommonStyle } from "@components/order/CommonStyle";
import { CopyButton } from "@components/order/CopyButton";
import { DetailBlock, DetailLines, InfoLine } from "@components/order/detailRows";
import { Loaded } from "@components/states/Loaded";
import { givenId, type Id, ink, scale, strings } from "@globals";
import { listOf } from "@network/read";
import { toastFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Dot, TimelineRow } from "./TimelineRow";
import { courierPlaceOf, mergeTimeline, splitAtPhone, type TimelineEntry } from "./timeline";
import { fetchTracking, type LogisticsRecord, type Tracking } from "./trackingApi";

/** How an order got to where it stands, with the way of its parcel. */
export default class OrderFallow extends Screen<{ orderNum?: Id | undefined }> {
  /**
   * Taken once, when the screen is made; a later change of the prop is not followed.
   */
  private readonly orderNum = givenId(this.props.orderNum) ?? "";
  private readonly tracking = this.loads<Tracking>((preview) => fetchTracking(this.orderNum, preview), {
    // Half of it may be shown.
    tell: toastFailure,
  });

  override componentDidMount() {
    // The load is asked for only when the screen is idle.
    this.whenIdle(() => this.forUser(this.tracking));
  }

  override render() {
    return (
      <TitledPage title={strings("orderFallow")}>
        <Loaded from={this.tracking}>
          {({ steps, express }) => (
            <Scroll>
              <Head orderNum={this.orderNum} express={express} />
              <Timeline entries={mergeTimeline(steps, listOf(express?.tracesInfos))} />
            </Scroll>
          )}
        </Loaded>
      </TitledPage>
    );
  }
}

function Head({ orderNum, express }: { orderNum: Id; express: LogisticsRecord | null }) {
  // Either field is enough to count as shipped. With a company but no waybill number, `number` is
  // empty and only the company line is drawn; the order number does not step in.
  const isShipped = express?.logisticCode || express?.shipperName;
  // TypeScript knows that `express` is not null here through the constant `isShipped`, which works
  // only as long as `express` is never reassigned.
  const [label, number] = isShipped ? ["运单号：", express.logisticCode] : ["订单号：", orderNum];
  return (
    <DetailBlock>
      <DetailLines>
        {number && <InfoLine label={label} value={number} end={<CopyButton content={number} />} />}
        {express?.shipperName && <InfoLine label="物流公司：" value={express.shipperName} />}
      </DetailLines>
    </DetailBlock>
  );
}

const NEWEST = "#ff7800";
/**
 * Found by the exact text of `desc`. A step with any other text has no icon and gets a dot.
 */
const STEP_ICONS = new Map([
  ["提交订单", OrderIcons.created],
  ["支付成功", OrderIcons.paid],
  ["卖家发货", OrderIcons.shipped],
  ["运单号", OrderIcons.courier],
]);

function Timeline({ entries }: { entries: TimelineEntry[] }) {
  // Steps [s, 卖家发货, 支付成功, 提交订单] with traces [b, a] merge into [s, b, a, 卖家发货, 支付成功]. The shipping
  // step is then at 3 and this place is 2, that of a. Without such a step it is negative and
  // matches no entry.
  const courierPlace = courierPlaceOf(entries);
  // An entry with a `desc` is looked up by that alone; the courier's icon can go only to an entry
  // without one.
  const iconOf = ({ desc, acceptStation }: TimelineEntry, place: number) =>
    desc ? STEP_ICONS.get(desc) : place === courierPlace && acceptStation ? OrderIcons.courier : undefined;
  // An entry may be a step or a trace, so time and text each fall back from the step's field to
  // the trace's.
  return (
    <Box role="list" style={CommonStyle.blockBackground}>
      {entries.map((entry, place) => (
        <TimelineRow
          key={place}
          marker={<Marker icon={iconOf(entry, place)} isNewest={place === 0} />}
          isFirst={place === 0}
          isLast={place === entries.length - 1}
          colours={place === 0 ? [NEWEST, NEWEST] : [ink.main, "#999999"]}
          time={entry.time || entry.acceptTime}
        >
          {entry.desc || <WithPhoneLink text={entry.acceptStation ?? ""} />}
        </TimelineRow>
      ))}
    </Box>
  );
}

function Marker({ icon, isNewest }: { icon: string | undefined; isNewest: boolean }) {
  // An icon goes before a dot. The newest entry has its own colour either way, and its dot is
  // larger.
  if (icon) return <Icon source={icon} size={scale(60)} color={isNewest ? NEWEST : ink.note} />;
  return isNewest ? <Dot size={36} color={NEWEST} /> : <Dot size={22} />;
}

function WithPhoneLink({ text }: { text: string }) {
  // "电话13800138000。" gives the pieces "电话" and "。", and the number is drawn before each piece but
  // the first, which puts it back in its place. A text without a number is one piece and has no
  // link.
  const { phone, pieces } = splitAtPhone(text);
  return pieces.map((piece, place) => (
    <Text key={place}>
      {place > 0 && (
        <Text style={look.phone} onPress={() => callPhone(phone)}>
          {phone}
        </Text>
      )}
      {piece}
    </Text>
  ));
}

const look = styles({ phone: { color: "#4bbfee" } });
