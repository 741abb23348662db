/*
 * Shows the user's coin balance above the paged history and refreshes them after a recharge. The
 * two are loaded apart, but the first page of the history also brings a new balance. A recharge
 * reaches this screen in two ways: the callback handed to MyRecharge reads the balance alone,
 * while the event of a confirmed order reloads the list and, through its first page, the balance
 * too.
 */
import { PagedList } from "@components/lists/PagedList";
import { f48, fc1, givenId, lightLine, openScene, scale } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";
import { hairline } from "@platform/device";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { CoinHeader } from "./CoinHeader";
import { CoinRow, type CoinTransaction } from "./CoinRow";

interface CoinPage {
  data?: CoinTransaction[];
}

const PAGE_SIZE = 20;
const fetchPage = (pageNo: number) =>
  HttpClient.get<CoinPage>(ApiEndpoints.GET_YJCOIN_DETAIL, { pageNo, pageSize: PAGE_SIZE });

/**
 * An answer without data counts as 0 before givenId sees it. Where givenId gives nothing the
 * result is null, which the header shows as "--".
 */
const fetchBalance = async () =>
  givenId(dataOf(await HttpClient.get<number | undefined>(ApiEndpoints.GET_YJCOIN_TOTAL)) ?? 0) ?? null;

/** The user's coins, and where they came from and went. */
export default class YJCoinManager extends Screen {
  private readonly balance = this.opensWith(fetchBalance, { ofUser: true });
  private readonly trades = createRef<PagedList<CoinTransaction, CoinPage>>();

  /**
   * Only a payStatus of exactly true reloads. The ref is empty while no list is mounted, hence the
   * optional call.
   */
  override componentDidMount() {
    // It comes once more when the service has credited the coins only after he was back.
    this.listen(
      "YJ_ORDER_CONFIRM_CONPLETE",
      ({ payStatus }) => payStatus === true && this.trades.current?.reload(),
    );
  }

  /** The balance comes with the list. */
  private loadPage = (pageNo: number) => {
    // Page 1 is asked for at the start and at each reload. While the balance is still awaited no
    // second request for it goes out; later pages leave it alone.
    if (pageNo === 1 && !this.balance.awaited) this.balance.load();
    return fetchPage(pageNo);
  };

  /**
   * The opened page calls this back after a payment. If the balance is busy by then, no further
   * load is started.
   */
  private recharge = () =>
    openScene("MyRecharge", { paySuccessFun: () => this.balance.busy || this.balance.load() });

  /**
   * Transactions carry no id, so the rows are keyed by their index. That holds as long as a row
   * keeps no state of its own, as CoinRow does not.
   */
  override render() {
    return (
      <Box style={look.page}>
        <CoinHeader balance={this.balance.data ?? "--"} onRecharge={this.recharge} />
        <Text style={look.heading}>收支明细</Text>
        <PagedList<CoinTransaction, CoinPage>
          ref={this.trades}
          ofUser
          load={this.loadPage}
          rows={({ data }) => data}
          rowKey={(_, index) => index}
          rowHeight={scale(200)}
          row={(transaction) => <CoinRow {...transaction} />}
          askAgain
          empty="暂无收支明细"
        />
      </Box>
    );
  }
}

const look = styles({
  page: { flex: 1, background: "#fff" },
  heading: {
    padding: `0 ${scale(50)}px`,
    fontSize: f48,
    fontWeight: "bold",
    lineHeight: scale(170),
    color: fc1,
    borderBottom: `${hairline}px solid ${lightLine}`,
  },
});
