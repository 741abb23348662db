import { Cnf, settings, shareIcon, User } from "@globals";
import type { ShareObject } from "../ShareService";
import type { AppField } from "./pageAddress";
import { type PageMessage, readEncoded } from "./readMessage";

/** One of the older page screens, whose pages ask by single words. */
export interface SchemePage {
  /** Shown where no address is given. */
  page: string;
  /** What the address tells at the opening, and after the user has signed in or out. */
  opening: () => readonly AppField[];
  later: () => readonly AppField[];
  /** Without it there is no title bar. */
  title?: string;
  card: (link: string | undefined, pageType: unknown) => ShareObject;
  /** What the page's words ask for. */
  words: Readonly<Record<string, PageMessage>>;
  /** Any other text of the page; a second one may come along. */
  others: (text: string, params: unknown) => PageMessage | undefined;
  /** Told when the screen goes away. */
  gone: "GftWebViewDidUnmount" | "YearCardWebViewDidUnmount";
}

declare module "@platform/events" {
  interface EventPayloads {
    GftWebViewDidUnmount: object;
    YearCardWebViewDidUnmount: object;
  }
}

const withToken = (): readonly AppField[] => ["token", "device", "channelId"];
const forBooking = (): readonly AppField[] => [...withToken(), "rnHeight", "rnWidth", "os", "ver"];
const short = (): readonly AppField[] => ["device", "channelId", ...(User.token ? (["token"] as const) : [])];

const open = (actionName: string): PageMessage => ({ actionName });
const login = open("UserLogin");
const join = open("JoinYearCarPage");
const close = open("pop");

const yearEnd = { title: "听说最近老司机圈都在以谈论这事为乐", thumbImage: shareIcon };

const gift: SchemePage = {
  page: settings.webPages.gift,
  opening: short,
  later: withToken,
  title: "注册大礼包",
  card: (url, pageType) =>
    pageType
      ? { ...yearEnd, tagName: "汽车生态年终盛典", description: "你还在等什么?!赶紧加入进来吧", url }
      : {
          title: "注册送大礼包",
          tagName: "礼包",
          description: "注册davo送大礼包！一起来看看吧",
          url,
          thumbImage: shareIcon,
        },
  words: {
    login,
    appoint: open("YearCardAppointment"),
    maintain: open("NSelfMainTainPage"),
    washcar: open("CarWashDetail"),
    print: open("PrintDetail"),
  },
  others(text, params) {
    if (text === "repingUrl") return { ...open("YearCardAppointment"), sourceUrl: params };
    if (/^https?:/.test(text)) return { ...open("YearCardAppointment"), sourceUrl: text };
    const jump = readEncoded(text);
    return jump && { actionName: "pageJump", jump };
  },
  gone: "GftWebViewDidUnmount",
};

const bookingPage = `${Cnf.SHARE_DOMAIN}/staticpage/maintain_card.html`;

export const schemePages = {
  GiftWebView: gift,
  /** The gift page under an address of its own. */
  NormalWebView: gift,
  YearCardWebView: {
    page: settings.webPages.yearCard,
    opening: withToken,
    later: withToken,
    title: "加入vu年卡",
    card: (url) => ({ ...yearEnd, tagName: "年卡", description: "你还在等什么？！赶紧加入进来吧", url }),
    words: { login },
    others: () => join,
    gone: "YearCardWebViewDidUnmount",
  },
  YearCardAppointment: {
    page: bookingPage,
    opening: forBooking,
    later: forBooking,
    card: () => ({
      title: "有了这卡，全年保养费用不止省一半！",
      tagName: "年卡",
      description: "十万老司机都在疯抢，你还不快来",
      url: bookingPage,
      thumbImage: shareIcon,
    }),
    words: {
      login,
      appoint: {},
      share: open("share"),
      gotomaintain: open("NSelfMainTainPage"),
      backapp: close,
      pop: close,
      "actionName=pop": close,
    },
    others: () => join,
    gone: "YearCardWebViewDidUnmount",
  },
} satisfies Record<string, SchemePage>;
