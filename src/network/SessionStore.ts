import { LogErr, LogInfo, STORAGE, setCustomerid, setUser, User } from "@globals";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import { deviceStore } from "@platform/storage/deviceStore";
import { secureStore } from "@platform/storage/secureStore";
import { TextStore } from "./TextStore";

declare module "@platform/events" {
  interface EventPayloads {
    /** The stored customer or the stored address list has been written. */
    contactStored: undefined;
  }
}

/** What every successful sign-in yields. Lifetimes are seconds from its receipt. */
export interface LoginResult {
  token?: string;
  /** The ticket that a refused token is renewed with. */
  tgt?: string;
  session_key?: string;
  token_exp_secs?: number;
  tgt_exp_secs?: number;
}
/** What a user has signed in with. It tells whether he is the one whose ticket ran out. */
export interface Identity {
  mobile?: string | undefined;
  /** His account with an outside service. */
  openID?: string | undefined;
}
export type TokenInfo = Pick<LoginResult, "token" | "token_exp_secs">;

const Keys = {
  ticket: "YJUserTGT",
  ticketExpiry: "YJUserTGTExpireTime",
  token: "YJUserToken",
  tokenExpiry: "YJUserTokenExpireTime",
  sessionKey: "YJSessionKey",
  social: "YJUserWechatInfo",
  customerId: "YJCustomerId",
  customer: "YJCustInfo",
  addresses: "AddressList",
} as const;

/** The form of a test drive, with a name and a phone. */
export const TEST_DRIVE_KEY = "defaultreservationdata";
/** What screens keep of the user: his id and card, the loan form's applicant, the last order's invoice and contact. */
const CACHED = [
  Keys.customerId,
  "CUSTOMERID",
  "YJHeadMainPageCUSTOMERID",
  "getLoanReqObj",
  "ADDRESSDATAMMESSAGE",
  "DEFAULTADDRESS",
  "YJYearCard",
  "CartCount",
  TEST_DRIVE_KEY,
];
/** The cars to compare. Only a guest's stay at a sign-in: they join his account. */
export const COMPARISON_KEY = "YJCarPK";
/** The loan applicant's ID-card number, which lies apart from his record. */
export const ID_CARD_KEY = "YJIdCard";
const SECRETS: readonly string[] = [Keys.ticket, Keys.token, Keys.sessionKey, Keys.social, ID_CARD_KEY];

export const SessionKeyValueStore = new TextStore((key) =>
  SECRETS.includes(key) ? secureStore : deviceStore,
);

/** Rises with every sign-in and sign-out, so that work begun for a former user can tell. */
let session = 0;
let user: Identity = {};
/** The service has refused his ticket, and he must sign in again. The device and the open scenes still hold his things. */
let hasLapsed = false;

/** What a sign-in leaves on the device, and the globals that follow it. */
export const SessionStore = {
  session: (): number => session,

  saveInfo(key: string, text: string): void {
    write("_onSaveInfo", key, text);
  },
  async getInfo(key: string): Promise<string | null> {
    try {
      const text = await SessionKeyValueStore.get(key);
      LogInfo("_onGetInfo get:", SECRETS.includes(key) ? "***" : text);
      return text;
    } catch (error) {
      LogErr("_onGetInfo error:", error);
      throw error;
    }
  },

  saveTGT: (text: string) => write("saveTGT", Keys.ticket, text),
  getTGT: () => read(Keys.ticket),
  saveTGTExpireTime: (text: string) => write("saveTGTExpireTime", Keys.ticketExpiry, text),
  getTGTExpireTime: () => read(Keys.ticketExpiry),

  saveToken(token: string): void {
    setUser({ token });
    write("saveToken", Keys.token, token);
  },
  /** The token in memory, else the stored one. */
  getToken: async (): Promise<string | null> => User.token || read(Keys.token),
  saveTokenExpireTime: (text: string) => write("saveTokenExpireTime", Keys.tokenExpiry, text),
  getTokenExpireTime: () => read(Keys.tokenExpiry),

  saveSessionKey: (text: string) => write("saveSessionKey", Keys.sessionKey, text),
  getSessionKey: () => read(Keys.sessionKey),
  /** The social sign-in record, as JSON. */
  saveWechatInfo: (text: string) => write("saveWechatInfo", Keys.social, text),
  getWechatInfo: () => read(Keys.social),

  saveCustomerId(id: string): void {
    setCustomerid(id);
    write("saveCustomerId", Keys.customerId, id);
  },
  getCustomerId: () => read(Keys.customerId),

  /** The customer's record and the address list are JSON; forms are filled from them. */
  saveCustInfo: (json: string) => writeContact("saveCustInfo", Keys.customer, json),
  getCustInfo: <T>(): Promise<T | null> => readJson(Keys.customer),
  saveAddressList: (json: string) => writeContact("saveAddressList", Keys.addresses, json),
  async getAddressList<T>(): Promise<T[] | null> {
    const list = await readJson<T[]>(Keys.addresses);
    return Array.isArray(list) ? list : null;
  },

  /**
   * Keeps a sign-in. What its answer leaves out stays, but for what belongs to the former user.
   */
  saveLoginInfo(result?: LoginResult | null, identity: Identity = {}): void {
    if (!result) return;
    const isSame = isBack(identity);
    const formerLeft = hasUser() && !isSame;
    session += 1;
    // A full phone may refuse the new ones.
    if (!isSame) empty(Keys.ticket, Keys.token, Keys.sessionKey);
    forgetUser(formerLeft);
    user = { ...identity };
    SessionStore.refreshTokenInfo(result);
    if (result.tgt) SessionStore.saveTGT(result.tgt);
    if (result.session_key) SessionStore.saveSessionKey(result.session_key);
    if (result.tgt_exp_secs) SessionStore.saveTGTExpireTime(secondsFromNow(result.tgt_exp_secs));
    events.emit("userChanged", { signedIn: true, formerLeft });
  },

  /** Keeps a renewed token; the ticket stays. */
  refreshTokenInfo({ token, token_exp_secs }: TokenInfo): void {
    if (token) SessionStore.saveToken(token);
    if (token_exp_secs) SessionStore.saveTokenExpireTime(secondsFromNow(token_exp_secs));
  },

  /** Until the next sign-in the user goes on as a guest. */
  lapse(): void {
    if (User.token) {
      hasLapsed = true;
      recallUser(user);
    }
    setUser({ token: "" });
  },

  clearLoginInfo(): void {
    const formerLeft = hasUser();
    session += 1;
    setUser({ token: "" });
    empty(Keys.ticket, Keys.token, Keys.sessionKey, Keys.ticketExpiry, Keys.tokenExpiry);
    forgetUser(formerLeft);
    events.emit("userChanged", { signedIn: false, formerLeft });
  },

  /** What the device holds by now: another page of the app may have written it. */
  async lookUp(): Promise<{ token: string; ticket: string }> {
    const look = async (key: string) => (await SessionKeyValueStore.look(key).catch(() => "")) ?? "";
    // A token that is read before its ticket belongs to no later one.
    const token = await look(Keys.token);
    return { token, ticket: await look(Keys.ticket) };
  },

  /** Goes on with the sign-in that another page has left on the device, or as a guest. */
  takeOver({ token, ticket, formerLeft }: { token: string; ticket: string; formerLeft: boolean }): void {
    const goesOn = Boolean(User.token) && !formerLeft;
    session += 1;
    user = {};
    hasLapsed = false;
    SessionKeyValueStore.startAnew({ [Keys.token]: token, [Keys.ticket]: ticket });
    events.emit("deviceChanged", undefined);
    setUser({ token });
    setCustomerid("");
    events.emit("userChanged", { signedIn: token !== "", formerLeft, elsewhere: true });
    if (token) events.emit("HAS_LOGIN_NOTIFY", { goesOn });
    else events.emit("HAS_LOGOUT_NOTIFY", {});
  },
};

const hasUser = (): boolean => Boolean(User.token) || hasLapsed;

const isBack = ({ mobile, openID }: Identity): boolean =>
  Boolean((mobile && mobile === user.mobile) || (openID && openID === user.openID));

/** He may have signed in in an earlier run, or in another way than he will now. */
function recallUser(known: Identity): void {
  SessionStore.getCustInfo<{ mobile?: string | number }>().then((customer) => {
    if (customer?.mobile) known.mobile = String(customer.mobile);
  });
  readJson<Identity>(Keys.social).then((social) => {
    if (social?.openID) known.openID = social.openID;
  });
}

/** A user may sign in over another one, so both ways out of an account come through here. */
function forgetUser(formerLeft: boolean): void {
  user = {};
  hasLapsed = false;
  setCustomerid("");
  empty(Keys.social, Keys.customerId, Keys.customer, Keys.addresses, ID_CARD_KEY);
  events.emit("contactStored", undefined);
  const cached = formerLeft ? [COMPARISON_KEY, ...CACHED] : CACHED;
  STORAGE.remove(...cached.map((key) => ({ key }))).catch((error) => LogErr("forgetUser", error));
}

const secondsFromNow = (lifetime: number): string => String(Math.floor(clock.now() / 1000) + lifetime);

function write(operation: string, key: string, text: string): void {
  SessionKeyValueStore.set(key, text).then(
    (answer) => LogInfo(`${operation} save `, answer),
    (error) => LogErr(`${operation} error`, error),
  );
}

function writeContact(operation: string, key: string, json: string): void {
  write(operation, key, json);
  events.emit("contactStored", undefined);
}

const empty = (...keys: string[]): Promise<void> =>
  SessionKeyValueStore.empty(...keys).catch((error) => LogErr("empty", keys, error));

const read = (key: string): Promise<string | null> => SessionKeyValueStore.get(key).catch(() => "");

async function readJson<T>(key: string): Promise<T | null> {
  try {
    return JSON.parse((await read(key)) || "null");
  } catch {
    return null;
  }
}
