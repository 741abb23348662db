import { PagedList } from "@components/lists/PagedList";
import { globalstyles, openFromOutside, scale } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { SessionStore } from "@network/SessionStore";
import { hairline } from "@platform/device";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { CoinHeader } from "./CoinHeader";
import { CoinRow, type CoinTransaction } from "./CoinRow";

interface CoinPage {
  data?: CoinTransaction[] | null;
}

const PAGE_SIZE = 20;
const loadPage = (pageNo: number) =>
  HttpClient.get<CoinPage>(ApiEndpoints.GET_YJCOIN_DETAIL, { pageNo, pageSize: PAGE_SIZE });

/** The user's coins, and where they came from and went. */
export default class YJCoinManager extends Screen<object, { balance: number }> {
  override state = { balance: 0 };

  override componentDidMount() {
    this.loadBalance();
    // Another user may sign in over this screen.
    this.listen("HAS_LOGIN_NOTIFY", () => this.setState({ balance: 0 }, this.loadBalance));
  }

  private loadBalance = async () => {
    const answer = await this.latest("balance", HttpClient.get<number | null>(ApiEndpoints.GET_YJCOIN_TOTAL));
    if (isDone(answer)) this.setState({ balance: answer.data ?? 0 });
  };

  private recharge = () => openFromOutside("MyRecharge", { paySuccessFun: this.loadBalance });

  override render() {
    return (
      <Box style={look.page}>
        <CoinHeader balance={this.state.balance} onRecharge={this.recharge} />
        <Text style={look.heading}>收支明细</Text>
        <PagedList<CoinTransaction, CoinPage>
          key={SessionStore.session()}
          load={loadPage}
          rows={({ data }) => data}
          rowKey={(_, index) => index}
          rowHeight={scale(200)}
          row={(transaction) => <CoinRow {...transaction} />}
          empty="暂无收支明细"
        />
      </Box>
    );
  }
}

const { f48, fc1, lightLine } = globalstyles;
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
