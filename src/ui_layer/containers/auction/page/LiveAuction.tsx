/*
 * Runs the page of a loaded auction: it keeps price, bids and the user's offer current, and sends
 * his bids. A lot with a new detail object resets the state in getDerivedStateFromProps, after
 * which componentDidUpdate calls `begin` to ask and poll afresh. While the auction runs, one poll
 * refreshes the detail and the bids, and another moves the offer until the user takes it over.
 * Their answers pass through `polled`, which drops the outdated ones. A bid that was taken, or a
 * countdown that has run out, goes back to the parent through `reload` and returns as a new lot.
 */
import { AuctionStatus } from "@app/services/newCar/saleStates";
import { refreshAuctions } from "@app/services/order/auctionWays";
import { CarPageFrame } from "@components/carDetail/page/CarPageFrame";
import { givenList, HelperUtils, openScene } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import type { AuctionBidInfo, AuctionCaller } from "../auction";
import { AuctionFoot } from "./AuctionFoot";
import { AuctionHead } from "./AuctionHead";
import { AuctionNotice } from "./AuctionNotice";
import { BidBox } from "./BidBox";
import { BidRecord } from "./BidRecord";
import { shareObjOf } from "./handOvers";
import {
  askForBidInfo,
  askForDescription,
  askForHighestPrice,
  askForLatestBids,
  type LatestBids,
  sendBid,
} from "./live";
import type { Lot } from "./lot";
import { firstOffer, lowered, type Offer, offerOver, raised, renewed, stepOf } from "./offer";
import { TimeStrip } from "./TimeStrip";

/**
 * Five seconds between polls here, and between the page's retries after a failed load.
 */
export const POLL_MS = 5000;
const AUCTION_PROCESS = 4;

interface LiveAuctionProps {
  lot: Lot;
  from: AuctionCaller;
  reload: () => Promise<void>;
}

interface State {
  /** The answer that the next three began with. */
  detail: Lot["detail"];
  /**
   * Starts as the loaded detail; polled answers are merged over it, so a field that an answer
   * leaves out keeps its last value.
   */
  info: AuctionBidInfo;
  offer: Offer;
  /** The countdown has run out, and the service has not yet said what follows. */
  timeIsUp: boolean;
  /**
   * `startOf` leaves out bids and description, and React merges what it returns, so after a reload
   * the old ones stay on screen until new ones come.
   */
  bids?: LatestBids | undefined;
  productDesc?: string | undefined;
}

const startOf = (lot: Lot, offer: Offer): State => ({
  detail: lot.detail,
  info: lot.detail,
  offer,
  timeIsUp: false,
});

/** A loaded auction: it follows price and bids while they change, and sends the user's own. */
export class LiveAuction extends Screen<LiveAuctionProps, State> {
  /**
   * The identity of the detail marks a new load, since askForLot builds a new object each time. A
   * lot changed only in deposit or outcome keeps its detail, and so leaves offer and info alone.
   */
  static getDerivedStateFromProps = ({ lot }: LiveAuctionProps, { detail, offer }: State): State | null =>
    lot.detail === detail ? null : startOf(lot, renewed(offer, lot));

  override state = startOf(this.props.lot, firstOffer(this.props.lot));
  /**
   * The running polls by name. `polled` also compares the Stop itself, to see whether a poll was
   * stopped or replaced while its question was out.
   */
  private readonly polls = new Map<string, Stop>();
  /**
   * One counter serves all names; turns are compared only within a name, so gaps between them do
   * no harm.
   */
  private asked = 0;
  /** The newest question of each name that has been answered. */
  private readonly newest = new Map<string, number>();
  /**
   * Kept from the moment of sending, so that leaving the page before the answer still leads to
   * refreshAuctions.
   */
  private lastBid: ReturnType<typeof sendBid> | undefined;

  override componentDidMount() {
    this.begin();
    // An amount chosen by a user who has left must not stay marked as the choice of the next one.
    this.listen("userChanged", ({ formerLeft }) => formerLeft && this.giveBack());
    // Not before he leaves: until then others may outbid him.
    this.until(() => this.lastBid?.then(refreshAuctions));
  }

  override componentDidUpdate(before: LiveAuctionProps) {
    if (before.lot.detail !== this.props.lot.detail) this.begin();
  }

  private begin(): void {
    // Stopping first also outdates answers still on their way to the old polls.
    this.stopPolls("detail", "price");
    this.getDescription();
    this.getBidList();
    // Description and bids are wanted in any status, but only a running auction changes often
    // enough to poll.
    if (this.state.detail.status !== AuctionStatus.Starting) return;
    this.polls.set("detail", this.whileShown(POLL_MS, this.refreshData));
    // An amount the user has chosen survives a reload, so its price poll must not start again.
    if (!this.state.offer.isHis) this.polls.set("price", this.whileShown(POLL_MS, this.getHighestPrice));
  }

  private stopPolls(...names: ("detail" | "price")[]): void {
    for (const name of names) {
      this.polls.get(name)?.();
      // Without the deletion, `polled` would still find the same Stop and accept an answer that
      // came after the poll was stopped.
      this.polls.delete(name);
    }
  }

  /**
   * An answer may take longer than the next poll. It counts unless a newer one has come before it, or its
   * poll has been stopped meanwhile. Where a user is wanted, all polls rest until the lot is loaded for him.
   */
  private async polled<T>(name: "detail" | "price" | "bids", question: Promise<T | undefined>) {
    // Remembered before the wait, for comparison afterwards. "bids" has no poll of its own, so
    // both sides are undefined and only its turn counts.
    const poll = this.polls.get(name);
    this.asked += 1;
    const turn = this.asked;
    const answer = await this.answer(question.catch(() => this.stopPolls("detail", "price")));
    // If questions 7 and 9 are out and 9 is answered first, 7 is dropped; if 7 comes first, both
    // count in order.
    const isLate = turn < (this.newest.get(name) ?? 0) || poll !== this.polls.get(name);
    // An empty answer is not entered as the newest, so a failed question does not outdate an older
    // one that may still succeed.
    if (answer === undefined || isLate) return undefined;
    this.newest.set(name, turn);
    return answer;
  }

  private async getDescription(): Promise<void> {
    const asked = askForDescription(this.state.detail.productId).catch(() => undefined);
    const productDesc = await this.latest("description", asked);
    if (productDesc) this.setState({ productDesc });
  }

  private async getBidList(): Promise<void> {
    const bids = await this.polled("bids", askForLatestBids(this.props.lot.item.id));
    if (bids) this.setState({ bids });
  }

  private refreshData = async () => {
    // The bids ride along with the detail poll, without holding up its question.
    this.getBidList();
    const info = await this.polled("detail", askForBidInfo(this.props.lot.item.id));
    if (info) this.setState((state) => ({ info: { ...state.info, ...info } }));
  };

  private getHighestPrice = async () => {
    const highest = await this.polled("price", askForHighestPrice(this.props.lot.item.id));
    // The highest price moves the offer only once at least one bid row is known.
    if (highest === undefined || !this.state.bids?.rows.length) return;
    const offer = offerOver(highest, this.props.lot);
    // An unchanged floor needs no new state, which spares a redraw at each poll.
    if (offer.floor !== this.state.offer.floor) this.setState({ offer });
  };

  /** From the first touch the amount is the user's: neither a poll nor a load moves it. */
  private choose(change: (offer: Offer, lot: Lot) => Offer | string): void {
    // This comes first so that a price answer still on its way cannot overwrite the choice.
    this.stopPolls("price");
    const { offer } = this.state;
    const changed = change(offer, this.props.lot);
    const isRefused = typeof changed === "string";
    if (isRefused) showToast(changed);
    // A refused change leaves the amount as it was, but still marks it as the user's.
    this.setState({ offer: { ...(isRefused ? offer : changed), isHis: true } });
  }

  /** The next load brings the least that can be bid. */
  private giveBack(): void {
    // Only the mark is cleared; the amount stays, and the price poll waits for the next `begin`.
    this.setState(({ offer }) => ({ offer: { ...offer, isHis: false } }));
  }

  private postPrice = this.once(async (amount: number) => {
    if (!HelperUtils.checkQuick()) return;
    this.lastBid = sendBid(this.props.lot.item.id, amount);
    const { taken, message } = await this.answer(this.lastBid);
    showToast(message);
    if (!taken) return;
    // The user may have moved on while the bid was out: if he sent 51000 and now shows 52000, the
    // 52000 remains his choice. This has to precede the reload, which hands the offer to
    // `renewed`.
    if (this.state.offer.amount === amount) this.giveBack();
    // The box shows the same amount until the load has come.
    await this.props.reload();
  });

  private lookoutOrder = async () => {
    const { item, outcome } = this.props.lot;
    const asked = askForBidInfo(item.id, outcome?.customerId).catch(() => undefined);
    // A failed or empty answer falls back to the info already held, which may name the order.
    const info = await this.unlessReplaced(asked.then((info = this.state.info) => info));
    if (!info) return;
    this.setState({ info });
    const orderNum = info.auctionOrderModel?.orderId;
    if (orderNum) openScene("CarOrderDetail", { orderNum });
    else HelperUtils.alert("订单正在生成，请重试...");
  };

  private countedDown = () => {
    // Only a running auction ends here. When the countdown to the start runs out this stays false,
    // and the reload brings the running lot; `startOf` clears the flag with each new detail.
    this.setState({ timeIsUp: this.state.detail.status === AuctionStatus.Starting });
    this.props.reload();
  };

  private get foot() {
    const { lot, from } = this.props;
    const { offer, timeIsUp } = this.state;
    return (
      <>
        <TimeStrip lot={lot} onEnd={this.countedDown} />
        <AuctionFoot lot={lot} from={from} timeIsUp={timeIsUp} onViewOrder={this.lookoutOrder}>
          <BidBox
            offer={offer}
            step={stepOf(lot)}
            onLower={() => this.choose(lowered)}
            onRaise={() => this.choose(raised)}
            onBid={this.postPrice}
          />
        </AuctionFoot>
      </>
    );
  }

  override render() {
    const { lot } = this.props;
    const { detail, info, bids, productDesc } = this.state;
    return (
      <CarPageFrame
        title={lot.item.brandName ?? ""}
        share={{ type: "auction", shareObj: shareObjOf(lot) }}
        upHint="继续拖动，查看车辆信息"
        tabs={{
          info: {
            buyType: AUCTION_PROCESS,
            notice: <AuctionNotice />,
            descImgList: givenList(detail.descImgList),
            htmlData: productDesc,
          },
          config: { car: { productId: detail.productId ?? "" } },
          questions: { isAuction: true },
        }}
        foot={this.foot}
      >
        <AuctionHead lot={lot} info={info} />
        <BidRecord lot={lot} bids={bids} />
      </CarPageFrame>
    );
  }
}
