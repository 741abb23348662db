/*
 * Loads the lot of one auction and draws it through Loaded, with LiveAuction for the sale itself
 * and AuctionResultPopup for its end. A loaded lot goes through onData, which shows a deposit
 * failure as an alert or lets tellOutcome decide whether the popup opens. The listened changes,
 * the retry timer and LiveAuction's `reload` share the same load, so their answers take that same
 * path.
 */
import { Loaded } from "@components/states/Loaded";
import { givenId, ground, type Id } from "@globals";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { AuctionCaller } from "../auction";
import { AuctionResultPopup } from "./AuctionResultPopup";
import { gotoSubmitOrder } from "./handOvers";
import { LiveAuction, POLL_MS } from "./LiveAuction";
import { askForLot, countOnlooker, type Deposit, isFirstLook, type Lot, mayClaim, NO_DEPOSIT } from "./lot";

export interface AuctionDetailParams {
  activityId?: Id | undefined;
  /** Taken where there is no `activityId`. */
  auctionId?: Id;
  from?: AuctionCaller;
}

/** The page of one auction: it loads the lot, and tells those who took part how it has ended. */
export default class AuctionNewCarDetail extends Screen<AuctionDetailParams, { showResult: boolean }> {
  override state = { showResult: false };
  /**
   * With neither id given this is empty, and componentDidMount then counts no onlooker.
   */
  private readonly activityId = givenId(this.props.activityId) || givenId(this.props.auctionId) || "";
  private readonly from = this.props.from === "MyAuction" ? this.props.from : "AuctionNewCarDetail";
  private stopRetry: Stop | undefined;

  private readonly lot = this.opensWith(
    () => {
      // Any new load ends the running retry timer, so the two do not ask side by side; if this
      // load fails too, onFailure may start the timer again.
      this.stopRetry?.();
      return askForLot(this.activityId);
    },
    {
      onData: (lot) => {
        this.tellFailure(lot.deposit);
        this.tellOutcome(lot);
      },
      onFailure: ({ needsUser }) => needsUser || this.retry(),
    },
  );

  override componentDidMount() {
    for (const change of ["GO_TO_BID", "HAS_LOGIN_NOTIFY"] as const) this.listen(change, this.lot.load);
    this.listen("userChanged", this.forgetUser);
    if (this.activityId) countOnlooker(this.activityId);
  }

  /** The countdown rests until a load succeeds: without one, a winner would never learn of it. */
  private retry(): void {
    if (this.lot.data) this.stopRetry = this.whileShown(POLL_MS, this.lot.load);
  }

  private forgetUser = () => {
    this.canclePopWindow();
    // The detail object stays the same one, so LiveAuction does not take this for a new load and
    // keeps its offer and polls.
    this.lot.change((lot) => ({ ...lot, deposit: NO_DEPOSIT, outcome: undefined }));
  };

  private tellFailure({ failure: message }: Deposit): void {
    const buttons = [{ text: "确定", onPress: this.closeScene }];
    if (message) this.whenShown(() => showAlert({ title: "提示", message, buttons }));
  }

  private async tellOutcome(lot: Lot): Promise<void> {
    const { outcome, item, deposit } = lot;
    // After a deposit failure the state is merely that of NO_DEPOSIT, so mayClaim could not tell
    // whether an order has been paid.
    if (!outcome || deposit.failure) return;
    const isNews = await this.answer(isFirstLook(outcome, item.id));
    // A loser is told at the first look; a winner only while he can still claim, so not once his
    // deposit state is PayOrder.
    if (isNews && (!outcome.won || mayClaim(lot))) this.setState({ showResult: true });
  }

  private canclePopWindow = () => this.setState({ showResult: false });

  private claim(lot: Lot): void {
    this.canclePopWindow();
    gotoSubmitOrder(lot, this.from);
  }

  override render() {
    return (
      <Box style={look.page}>
        <Loaded from={this.lot} title={this.lot.failure ? "竞拍" : "正在加载"}>
          {(lot) => (
            <>
              <LiveAuction lot={lot} from={this.from} reload={this.lot.load} />
              <AuctionResultPopup
                show={this.state.showResult}
                winPrice={lot.detail.winPrice}
                success={lot.outcome?.won === true}
                callBackFun={() => this.claim(lot)}
                cancle={this.canclePopWindow}
              />
            </>
          )}
        </Loaded>
      </Box>
    );
  }
}

const look = styles({ page: { flex: 1, background: ground.page } });
