/*
 * Loads the violation records of one order and draws a card for each that has a violation, with
 * its sums, its state and its facts. fetchViolations flattens the records, BreakRuleDetail keeps
 * the load and chooses between the cards and the empty notice, and Card turns the status into a
 * text and a colour. Absent sums and texts are shown as 0.
 */
import { icons } from "@assets/icons";
import { OrderIcons } from "@assets/order";
import { TitledPage } from "@components/bars/TitledPage";
import { CommonStyle } from "@components/order/CommonStyle";
import { DetailBlock, DetailLines } from "@components/order/detailRows";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { codeOf, givenId, type Id, ink, LogInfo, scale, space } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/**
 * The fields are optional, so whoever shows one must supply a fallback, as Card and Fact do.
 */
interface Violation {
  fine?: number;
  deductPoint?: number;
  totalAgencyFee?: number;
  violationTime?: string;
  violationAddress?: string;
  violationName?: string;
}

interface ViolationRecord {
  status?: number;
  violationList?: Violation[];
}

/**
 * The status belongs to the record and the rest to the violation; a card needs both, so they are
 * merged.
 */
type ViolationCase = Violation & Pick<ViolationRecord, "status">;

async function fetchViolations(orderNum: Id): Promise<ViolationCase[]> {
  const answer = await HttpClient.get<ViolationRecord[]>(addressOf(ApiEndpoints.VIOLATIONDETAIL, orderNum));
  LogInfo("==== 违章查缴详情", orderNum, answer.code);
  // flatMap lets a record yield no case, as an empty array adds nothing. Given one record with
  // status 10 and violations a and b, and another with status 8 and an empty list, the result is a
  // single case: a with status 10.
  return listOf(dataOf(answer)).flatMap(({ status, violationList }) => {
    const [first] = listOf(violationList);
    // The status comes after the spread, so the record's value wins over a field of that name in
    // the violation.
    return first ? { ...first, status } : [];
  });
}

/** The violations that an order pays for, and how far each has got. */
export default class BreakRuleDetail extends Screen<{ orderNum?: Id }> {
  /**
   * Without a usable order number the request still goes out, with 0 in the address, and the page
   * shows whatever comes of it.
   */
  private readonly cases = this.opensWith(() => fetchViolations(givenId(this.props.orderNum) ?? 0), {
    ofUser: true,
  });

  /**
   * Cards are keyed by their place, because a case carries no id. That fits a list without state
   * in its cards.
   */
  override render() {
    return (
      <TitledPage title="违章详情">
        <Loaded from={this.cases}>
          {(cases) => (
            <Scroll>
              {cases.map((one, place) => (
                <Card key={place} {...one} />
              ))}
              {cases.length === 0 && <EmptyListView contextText="暂无违章记录" />}
            </Scroll>
          )}
        </Loaded>
      </TitledPage>
    );
  }
}

/**
 * A status that is in none of these lists, such as 3 or 11, falls through to UNDER_WAY. The lists
 * don't overlap, so the order of the entries doesn't matter.
 */
const STATES = [
  { statuses: [0, 1, 2], text: "待付款", color: ink.red },
  { statuses: [10], text: "办理完成", color: ink.green },
  { statuses: [8, 12], text: "办理失败", color: ink.red },
];
const UNDER_WAY = { text: "办理中", color: ink.orange };

/**
 * The default status of -1 is in none of the lists of STATES, so it can't be mistaken for the 0
 * that means 待付款.
 */
function Card({ status = -1, fine, deductPoint, totalAgencyFee, ...violation }: ViolationCase) {
  // includes compares without converting, so a status of "10" would miss the number 10; codeOf is
  // therefore applied before the lookup.
  const { text, color } = STATES.find(({ statuses }) => statuses.includes(codeOf(status))) ?? UNDER_WAY;
  return (
    <DetailBlock>
      <Box style={CommonStyle.row}>
        <Box style={look.marker} />
        <Text
          style={look.sums}
        >{`罚款${fine ?? 0}元,扣${deductPoint ?? 0}分,服务费${totalAgencyFee ?? 0}元`}</Text>
        <Text style={[look.state, { color }]}>{text}</Text>
      </Box>
      <DetailLines>
        <Fact icon={icons.clock} text={violation.violationTime} />
        <Fact icon={OrderIcons.shoplocation} text={violation.violationAddress} />
        <Text style={look.name}>{violation.violationName ?? 0}</Text>
      </DetailLines>
    </DetailBlock>
  );
}

/**
 * The fallback is for null and undefined alone: a missing address reads 0, while an empty one
 * stays empty.
 */
const Fact = ({ icon, text }: { icon: string; text: string | undefined }) => (
  <Box style={look.fact}>
    <Icon source={icon} size={scale(50)} color={ink.note} />
    <Text style={look.factText}>{text ?? 0}</Text>
  </Box>
);

const look = styles({
  marker: { width: scale(10), height: scale(44), borderRadius: scale(5), background: ink.red },
  sums: { flex: 1, fontSize: scale(44), fontWeight: 600, color: ink.main },
  state: { fontSize: scale(42) },
  fact: { ...inRow, gap: space.near },
  factText: { flex: 1, fontSize: scale(42), color: ink.second },
  name: { fontSize: scale(42), lineHeight: "1.5em", color: ink.main },
});
