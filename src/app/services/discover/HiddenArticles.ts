import { keep, readKept } from "@app/services/keptValues";
import { givenText, HelperUtils, type Id, isRecord } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { type Stop, stopAll } from "@platform/stop";
import { unchanged } from "@platform/unchanged";
import { fetchCustomerId } from "../account/fetchCustomerId";
import type { Article } from "./articles";

/** The ids of dismissed articles, by the customer's id or, for a guest, the device's. */
export type HiddenArticlesMap = Record<string, Id[]>;

const deviceId = () => HelperUtils.getDeviceInfo().devid ?? "";

/** What readers have dismissed in one kind of list. All open lists of the kind share it. */
export class HiddenArticles {
  /** Settles when the device has said what it knows. */
  ready: Promise<unknown> = Promise.resolve();
  private map: HiddenArticlesMap = {};
  private reader = "";
  private readonly watchers = new Set<() => void>();
  private stopListening: Stop | undefined;

  constructor(private readonly keys: { map: string; customer: string }) {}

  /** Tells of every change until it is stopped. */
  watch(watcher: () => void): Stop {
    if (this.watchers.size === 0) this.open();
    this.watchers.add(watcher);
    return () => {
      this.watchers.delete(watcher);
      if (this.watchers.size === 0) this.stopListening?.();
    };
  }

  shows = ({ id }: Article): boolean => id === undefined || !this.hidden.includes(id);

  async hide(id: Id): Promise<void> {
    await this.ready;
    this.map = { ...this.map, [this.reader]: [...this.hidden, id] };
    keep(this.keys.map, this.map);
    this.tell();
  }

  private get hidden(): Id[] {
    const ids = this.map[this.reader];
    return Array.isArray(ids) ? ids : [];
  }

  private open(): void {
    this.ready = Promise.all([this.readMap(), this.findReader()]);
    this.stopListening = stopAll(
      events.on("HAS_LOGIN_NOTIFY", this.findReader),
      events.on("HAS_LOGOUT_NOTIFY", this.findReader),
    );
  }

  private async readMap(): Promise<void> {
    const stored = await readKept<HiddenArticlesMap>(this.keys.map);
    this.map = isRecord(stored) ? stored : {};
    if (!stored) keep(this.keys.map, this.map);
    this.tell();
  }

  /** The stored customer stands in while the service is asked, and when it can't say. */
  private findReader = async (): Promise<void> => {
    const isSameUser = unchanged(SessionStore.session);
    const stored = HelperUtils.isLogin() && givenText(await readKept(this.keys.customer));
    if (!isSameUser()) return;
    this.setReader(stored || deviceId());
    if (HelperUtils.isLogin()) this.askForReader();
  };

  private async askForReader(): Promise<void> {
    const customerId = await fetchCustomerId();
    if (!customerId) return;
    keep(this.keys.customer, customerId);
    this.setReader(customerId);
  }

  private setReader(reader: string): void {
    this.reader = reader;
    this.tell();
  }

  private tell(): void {
    for (const watcher of this.watchers) watcher();
  }
}

export const hiddenInColumns = new HiddenArticles({ map: "DISCOVERYHIDDENARTICLES", customer: "CUSTOMERID" });
export const hiddenOfAccounts = new HiddenArticles({
  map: "YJHeadMainPageHIDDENARTICLES",
  customer: "YJHeadMainPageCUSTOMERID",
});
