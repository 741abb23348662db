// The bids and deposits of each auction. Other bidders bid as its time runs, and answer a user's bid.
import { MINUTE, now } from "../../clock";
import { inTurn } from "../../lists";
import { remembered, type User } from "../../state";
import { prolong, type Sale, saleById } from "../carSales/offersOnSale";

export interface Bid {
  bidder: Pick<User, "id" | "mobile">;
  amount: number;
  at: number;
}

/** A user's registration. It begins when the cashier is opened for his deposit. */
export interface Entry {
  id: number;
  sale: Pick<Sale, "activityId">;
  userId: User["id"];
  linkman: string;
  mobile: string;
  at: number;
  paid: boolean;
  /** Until when he may name his store, where that is longer than usual. */
  claimUntil?: number;
  orderId?: string;
}

interface Ledger {
  /** The leading one first. */
  bids: Bid[];
  /** How many of the other bidders' own turns have passed. */
  turns: number;
  /** When they answer the last bid of a user. */
  answerAt: number | undefined;
  visits: number;
}

const LATE_MS = 2 * MINUTE;
const EXTENSION_MS = 5 * MINUTE;
const CLAIM_MS = 30 * MINUTE;
const ANSWER_MS = 4000;
const RIVALS = ["13922810457", "18620093316", "15813372908", "13602745581", "17702016642"].map(
  (mobile, place) => ({ id: String(20_001 + place), mobile }),
);

const ledgers = remembered((): Record<number, Ledger> => ({}));
const register = remembered((): { entries: Entry[] } => ({ entries: [] }));

export const itemIdOf = ({ activityId }: Entry["sale"]): number => activityId * 10 + 1;

/** About a hundredth of the guide price. */
export const stepOf = ({ model }: Sale): number => Math.max(1, Math.round(model.price / 50_000)) * 500;

/** The first place is the auction of a few minutes. */
const turnsOf = ({ place }: Sale): number => (place === 0 ? 8 : 22);

/** Above it the other bidders give up. */
export const limitOf = (sale: Sale): number => sale.price + (turnsOf(sale) + 3) * stepOf(sale);

/** One car in four has a reserve price, which only a user will meet. */
export const reserveOf = (sale: Sale): number => (sale.place % 4 === 1 ? limitOf(sale) + stepOf(sale) : 0);

/** The turns thin out, and none is late: an auction that no user bids in ends on time. */
function turnAt(sale: Sale, turn: number): number | undefined {
  const span = sale.place === 0 ? 5 * MINUTE : Math.min(sale.endsAt - sale.beginsAt, 24 * 60 * MINUTE) * 0.7;
  return turn < turnsOf(sale) ? sale.beginsAt + span * ((turn + 1) / turnsOf(sale)) ** 2 : undefined;
}

const leastOver = (sale: Sale, [leading]: Bid[]): number =>
  leading ? leading.amount + stepOf(sale) : sale.price;

function take(sale: Sale, ledger: Ledger, bid: Bid): void {
  ledger.bids.unshift(bid);
  const { endsAt } = saleById(sale.activityId) ?? sale;
  if (endsAt - bid.at <= LATE_MS) prolong(sale, EXTENSION_MS);
}

/** With all that the other bidders have done until then. */
function ledgerOf(sale: Sale, until = now()): Ledger {
  const ledger = ledgers[sale.activityId] ?? { bids: [], turns: 0, answerAt: undefined, visits: 0 };
  ledgers[sale.activityId] = ledger;
  for (;;) {
    const at = Math.min(turnAt(sale, ledger.turns) ?? Infinity, ledger.answerAt ?? Infinity);
    if (at > until) return ledger;
    if (at === ledger.answerAt) ledger.answerAt = undefined;
    else ledger.turns += 1;
    const amount = leastOver(sale, ledger.bids);
    const bidder = inTurn(RIVALS, sale.place + ledger.bids.length * 2);
    if (bidder && amount <= limitOf(sale)) take(sale, ledger, { bidder, amount, at });
  }
}

export function auctionById(activityId: unknown): Sale | undefined {
  const sale = saleById(activityId);
  if (sale?.way !== "auction") return undefined;
  // A bid that has fallen due meanwhile may move the end.
  ledgerOf(sale);
  return saleById(activityId);
}

export const auctionOfItem = (itemId: unknown): Sale | undefined => auctionById((Number(itemId) - 1) / 10);

export const bidsOf = (sale: Sale): readonly Bid[] => ledgerOf(sale).bids;
export const leastBidOf = (sale: Sale): number => leastOver(sale, ledgerOf(sale).bids);

export function placeBid(sale: Sale, { id, mobile }: Bid["bidder"], amount?: number, at = now()): void {
  const ledger = ledgerOf(sale, at);
  take(sale, ledger, { bidder: { id, mobile }, amount: amount ?? leastOver(sale, ledger.bids), at });
  ledger.answerAt = at + ANSWER_MS;
}

export function countVisit(sale: Sale): void {
  ledgerOf(sale).visits += 1;
}

/** None while it runs, and none where the car stays unsold. */
export function winningBidOf(sale: Sale): Bid | undefined {
  const [leading] = bidsOf(sale);
  return sale.state === "over" && leading && leading.amount >= reserveOf(sale) ? leading : undefined;
}

/** The newest first. */
export const entriesOf = ({ id }: Pick<User, "id">): Entry[] =>
  register.entries.filter(({ userId }) => userId === id).sort((one, other) => other.at - one.at);

export const entryOf = (sale: Sale, user: Pick<User, "id">): Entry | undefined =>
  entriesOf(user).find((entry) => entry.sale.activityId === sale.activityId);

export function enter({ activityId }: Sale, told: Omit<Entry, "id" | "sale">): Entry {
  const entry = { id: 7_200_001 + register.entries.length, sale: { activityId }, ...told };
  register.entries.push(entry);
  return entry;
}

/** Until when the winner may name his store. */
export function claimEndOf(sale: Sale): number {
  const winner = winningBidOf(sale)?.bidder;
  return winner ? (entryOf(sale, winner)?.claimUntil ?? sale.endsAt + CLAIM_MS) : 0;
}

export function auctionOf(sale: Sale) {
  const { state, place, progress, price, activityId } = sale;
  const { bids, visits } = ledgerOf(sale);
  const paid = register.entries.filter((entry) => entry.paid && entry.sale.activityId === activityId);
  return {
    /** 0 not begun, 1 running, 2 sold, 3 passed in. */
    status: { coming: 0, running: 1, over: winningBidOf(sale) ? 2 : 3 }[state],
    bids: bids.length,
    highestPrice: bids[0]?.amount ?? price,
    entrants: (state === "coming" ? 0 : RIVALS.length + (place % 7)) + paid.length,
    onlookers: 186 + ((place * 137) % 400) + Math.floor(progress * 2400) + visits,
  };
}
