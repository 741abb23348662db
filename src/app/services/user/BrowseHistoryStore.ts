import type { Id } from "@globals";
import { HelperUtils, LogErr } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { clock } from "@platform/clock";
import { ExpiringStore } from "@platform/storage/expiringStore";
import { fetchCustomerId } from "../account/fetchCustomerId";
import { chinaTime } from "../times";

/** New cars, by product; car-life goods, by goods and merchant. */
export type HistoryList = "NEWCAR" | "CARLIFE";

/** What a detail screen keeps of itself. It is also the record that opens the screen again. */
export interface Visit {
  pageId: string;
  img_url?: string;
  goodsName?: string;
  productId?: Id;
  goodsId?: Id;
  merchantId?: Id;
  skuId?: Id;
  /** Ten thousand yuan: the price of a fixed-price car, and the guide price of any new car. */
  fixedprice?: number;
  guideprice?: number;
  /** What buyers of a floor-price product saved on average. */
  saveprice?: number;
  /** Yuan: the price of car-life goods. */
  goodsprice?: number;
}

export interface BrowseHistoryRecord extends Visit {
  id: Id;
  /** Milliseconds since the epoch. */
  timeStamp: number;
  /** The day of the visit, such as "3月7日". */
  date: string;
  goodsState: "";
  activityType: "";
}

const store = new ExpiringStore("browse-history", { size: 5000, expires: null });

/**
 * The new cars and goods that were looked at on this phone. Each customer has a history of his own; what
 * was looked at before a sign-in joins the history of whoever signs in.
 */
export const BrowseHistoryStore = {
  /** Completes the record, and keeps it in place of an earlier visit to the same product. */
  async saveHistory(list: HistoryList, visit: Visit): Promise<void> {
    const record = Object.assign(visit, stampOf(list, visit));
    save(await shelfOf(list), record);
  },

  getNewCarList: (): Promise<BrowseHistoryRecord[]> => read("NEWCAR"),
  getCarLifeList: (): Promise<BrowseHistoryRecord[]> => read("CARLIFE"),

  async getAllBrowseCount(): Promise<number> {
    const cars = await read("NEWCAR");
    return cars.length + (await read("CARLIFE")).length;
  },

  async removeList(list: HistoryList, ...ids: Id[]): Promise<void> {
    const key = await shelfOf(list);
    store.remove(...ids.map((id) => ({ key, id }))).catch(report);
  },

  async removeAllList(list: HistoryList): Promise<void> {
    store.removeAll(await shelfOf(list)).catch(report);
  },
};

function stampOf(list: HistoryList, { productId = "", goodsId, merchantId }: Visit) {
  const { month, day } = chinaTime();
  return {
    id: list === "NEWCAR" ? productId : `${goodsId}${merchantId}`,
    timeStamp: clock.now(),
    date: `${month}月${day}日`,
    goodsState: "",
    activityType: "",
  } as const;
}

/** Where a list of the signed-in customer stands; that of a guest stands under its bare name. */
async function shelfOf(list: HistoryList): Promise<string> {
  const customer = (await SessionStore.getCustomerId()) || (await askForCustomerId());
  return customer ? `${list}@${customer}` : list;
}

/** Right after a sign-in it may not be known yet who came. */
async function askForCustomerId(): Promise<string | undefined> {
  const id = HelperUtils.isLogin() ? await fetchCustomerId() : undefined;
  if (id) SessionStore.saveCustomerId(id);
  return id;
}

async function read(list: HistoryList): Promise<BrowseHistoryRecord[]> {
  const shelf = await shelfOf(list);
  try {
    if (shelf !== list) await takeOver(list, shelf);
    return await load(shelf);
  } catch (error) {
    report(error);
    return [];
  }
}

async function takeOver(guests: string, own: string): Promise<void> {
  const visits = await load(guests);
  if (visits.length === 0) return;
  const last = new Map((await load(own)).map(({ id, timeStamp }) => [String(id), timeStamp]));
  for (const visit of visits) if (visit.timeStamp > (last.get(String(visit.id)) ?? 0)) save(own, visit);
  store.removeAll(guests).catch(report);
}

const load = (shelf: string) => store.loadAll<BrowseHistoryRecord>(shelf);
const save = (shelf: string, record: BrowseHistoryRecord) =>
  void store.save({ key: shelf, id: record.id, data: { ...record } }).catch(report);
const report = (error: unknown) => LogErr("BrowseHistoryStore", error);
