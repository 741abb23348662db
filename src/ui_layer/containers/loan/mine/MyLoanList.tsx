/*
 * Lists the user's loans page by page, each as a card with its status, its car and a button. A tap
 * on the card's upper part opens the detail page that fits the loan's type, while the button goes
 * through the inherited `goToOrder`. The list reloads when the user returns, since a loan's status
 * can change on the scenes above.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { PagedList } from "@components/lists/PagedList";
import { BusyIndicator } from "@components/states/BusyIndicator";
import { f44, givenText, ground, HelperUtils, ink, openScene, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import { LoanCarRow } from "../LoanCarRow";
import { MarkedTitle } from "../MarkedTitle";
import {
  askForLoans,
  carLine,
  isBooked,
  isGeneric,
  type LoanOrder,
  planLine,
  type SentLoans,
  statusText,
} from "./LoanOrder";
import { LoanOrderButton } from "./LoanOrderButton";
import { LoanScreen } from "./LoanScreen";
import { jumpBookOrder } from "./wayToOrder";

/**
 * A loan with neither the generic type nor another one opens nothing. The second page gets
 * `jumpBookOrder` as a parameter and passes it back to `wayToOrder` when the user settles.
 */
function openDetail(loan: LoanOrder): void {
  if (isGeneric(loan)) openScene("MyLoanDetailPage", { id: loan.id });
  else if (loan.applyType) openScene("MyLoanDetailPageOld", { id: loan.id, jumpBookOrder });
}

/** The user's loan applications. */
export default class MyLoanList extends LoanScreen {
  /**
   * Held so that a return can reload the list from outside its own rendering.
   */
  private readonly list = createRef<PagedList<LoanOrder, SentLoans>>();

  /**
   * The ref is read at the moment of the return, not now. A user who has signed out meanwhile
   * causes no reload.
   */
  override componentDidMount() {
    this.onReturn(() => HelperUtils.isLogin() && this.list.current?.reload());
  }

  /**
   * An arrow field keeps `this` when the list calls it, and stays the same function from render to
   * render. The button lies outside the `Touch`, so settling a loan doesn't open its detail page
   * too.
   */
  private row = (loan: LoanOrder) => {
    const carImage = loan.merchantGoodsSkuVO?.url;
    return (
      <Box style={look.card}>
        <Touch feedback="underlay" onPress={() => openDetail(loan)}>
          <MarkedTitle title={`申请时间：${givenText(loan.createTime) ?? ""}`}>
            <Text style={look.status}>{statusText(loan)}</Text>
          </MarkedTitle>
          <LoanCarRow carInfo={{ carImage, loadName: planLine(loan, "("), carName: carLine(loan, "name") }} />
        </Touch>
        <LoanOrderButton
          haveReserveCar={isBooked(loan)}
          applyId={loan.id}
          bottomPress={() => this.goToOrder(loan)}
        />
      </Box>
    );
  };

  /**
   * `rows` takes the loans out of each page's answer, and `rowKey` relies on ids that differ
   * between loans. The spinner stands beside the list, not in a row, because one serves all the
   * buttons.
   */
  override render() {
    return (
      <TitledPage title="我的分期">
        <PagedList<LoanOrder, SentLoans>
          ref={this.list}
          load={askForLoans}
          rows={({ orders }) => orders}
          rowKey={({ id }) => id}
          row={this.row}
          empty="暂无分期记录"
          end={null}
          ofUser
          askAgain
        />
        <BusyIndicator ref={this.spinner} />
      </TitledPage>
    );
  }
}

const look = styles({
  card: { marginBottom: scale(40), background: ground.card },
  status: { fontSize: f44, color: ink.red },
});
