/*
 * Queues statistics records, keeps them on the device and posts them in small batches, one request
 * at a time. A new record is stored and starts a batch if none is under way; each accepted batch
 * leaves the queue and starts the next. After a failure the records stay until another one
 * arrives. The service may therefore get a record twice, if it took a batch whose answer was lost.
 */
import { HelperUtils, LogErr, LogInfo } from "@globals";
import { JSON_HEADERS } from "@network/requestBody";
import { os } from "@platform/device";
import { nativeModule } from "@platform/native/registry";
import type { StatisticsFields } from "@platform/native/shell";
import { deviceStore, type KeyValueStore } from "@platform/storage/deviceStore";
import { send } from "@platform/transport";

export interface StatisticsFlow extends StatisticsFields {
  flowType: number;
  /** Milliseconds since the epoch. */
  submitTime: number;
  cityName?: string;
  referer?: string;
  url?: string;
  channel?: string;
  userId?: string;
  extendInfo?: string;
}

export interface BatchStatisticsItem {
  flow: StatisticsFlow;
  flowGoods?: object;
  FlowAdsense?: { adsenseCode?: string; adsenseName?: string };
  flowKeyword?: object;
  flowEvent?: { eventId?: string | number; eventSource: number; queryTime: number };
}

const QUEUE = "acceptItems";
const BATCH_SIZE = 5;
const MOST_KEPT = 30;
const DROPPED = 5;

const ownFields = (): StatisticsFields => {
  const { devid, model, channel } = HelperUtils.getDeviceInfo();
  return { deviceId: devid, terminalType: os, machModel: model, channelNo: channel };
};

/** One value for the whole run. */
export const statisticsFields: StatisticsFields = nativeModule("StatisticsFields") ?? ownFields();

/** Records that wait until the service has accepted them, also over a restart. */
export class BatchQueue {
  /**
   * Oldest first, including the batch under way, which leaves only when accepted.
   */
  private items: BatchStatisticsItem[] = [];
  private address = "";
  private inFlight = false;
  /** False after a failure, until the next record comes. */
  private sendingAllowed = true;
  private readonly restored: Promise<void>;

  constructor(private readonly place: KeyValueStore = deviceStore) {
    this.restored = this.restore();
  }

  /** Returns when the record is queued and, if none is under way, a batch has started. */
  async startBatchStatistics(address: string, item: BatchStatisticsItem): Promise<void> {
    // Restoring replaces `items`, so a record pushed earlier would be lost.
    await this.restored;
    this.sendingAllowed = true;
    // The latest address serves all waiting records, restored ones too.
    this.address = address;
    this.items.push(item);
    // 31 records become 26; the batch under way may lose some of its own here.
    if (this.items.length > MOST_KEPT) this.items.splice(0, DROPPED);
    this.store();
    this.trySending();
  }

  private async trySending(): Promise<void> {
    if (this.inFlight || !this.sendingAllowed || this.items.length === 0) return;
    const batch = this.items.slice(0, BATCH_SIZE);
    this.inFlight = true;
    // `isAccepted` answers false instead of throwing, so `inFlight` is reset after failures too.
    const accepted = await isAccepted(this.address, batch);
    this.inFlight = false;
    this.sendingAllowed = accepted;
    if (!accepted) return;
    // Removes by identity, not by count: the oldest may have been dropped during the wait, and
    // cutting off the batch's length would then take unsent records.
    this.items = this.items.filter((item) => !batch.includes(item));
    if (this.items.length === 0) LogInfo("====DataBatchStatistics====结束发送");
    this.store();
    this.trySending();
  }

  private async restore(): Promise<void> {
    try {
      const stored: unknown = JSON.parse((await this.place.get<string>(QUEUE)) ?? "[]");
      if (Array.isArray(stored)) this.items = stored;
    } catch (error) {
      LogErr("DataBatchStatistics", error);
    }
  }

  /**
   * The text is made at once, so later changes don't affect this write. A failed write is only
   * logged; the records in memory are still sent.
   */
  private store(): void {
    const { place, items } = this;
    const stored = items.length > 0 ? place.set(QUEUE, JSON.stringify(items)) : place.remove(QUEUE);
    stored.catch((error) => LogErr("DataBatchStatistics", error));
  }
}

async function isAccepted(url: string, batch: BatchStatisticsItem[]): Promise<boolean> {
  try {
    const answer = await send({ url, method: "POST", headers: JSON_HEADERS, body: JSON.stringify(batch) });
    // Needs both a good HTTP status and the code "0000" as text; an unreadable body lands in the
    // catch.
    return answer.ok && JSON.parse(answer.text).code === "0000";
  } catch {
    return false;
  }
}

export const DataBatchStatistics = new BatchQueue();
