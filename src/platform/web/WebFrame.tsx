import { Component, createRef } from "react";
import { fillPresses } from "../backKey";
import { clock } from "../clock";
import { isPageAddress, readAddress } from "../links";
import { inTime } from "../patience";
import { SceneContext } from "../router/SceneContext";
import type { Stop } from "../stop";
import { noteTapIn } from "../view/doubleTap";
import { draw, type Style, styles } from "../view/styles";
import { type Attention, isKeyTaken, watchAttention } from "./attention";
import type { FromPage, ToPage } from "./bridgeMessages";
import { FrameHistory } from "./FrameHistory";
import { htmlPage } from "./htmlPage";
import { pageOwner } from "./pageOwner";

/** The address of a page, or a page as text with the address that its links start from. */
export type WebSource = { uri: string } | { html: string; baseUrl?: string };

/** What a page hands to the app. Anything may stand in it. */
export interface PageText {
  text: string;
  params: string | undefined;
  /** Whether the page is one that the app may act for. */
  trusted: boolean;
}

export interface WebFrameProps {
  source: WebSource;
  /** Whether pages of an origin are told `params`, hear notices, and may ask the app to act. */
  trusts?: ((origin: string) => boolean) | undefined;
  /** What trusted pages find as `APP_PARAMS`. */
  params?: object | undefined;
  /** Taps on embedded videos come to the app. */
  playsVideos?: boolean;
  scrollEnabled?: boolean;
  onText?: ((message: PageText) => void) | undefined;
  /** A link in a text was tapped. */
  onLink?: ((url: string) => void) | undefined;
  onHeight?: ((height: number) => void) | undefined;
  /** Whose page is in view, once somebody has greeted: its origin as the browser tells it, or "" where nobody knows. */
  onOwner?: (origin: string) => void;
  /** At each page that tells its address, also when a link of the page itself has led there. */
  onPage?: ((url: string) => void) | undefined;
  /** Told whether the page talks to the app. */
  onLoaded?: ((talks: boolean) => void) | undefined;
  onFailed?: (() => void) | undefined;
  style?: Style;
}

let lastViewId = 0;

/**
 * "coming": nobody has greeted yet. "greeted": a page has, and is still loading. "there": its load has ended, or it
 * says nothing. "leaving": ours has gone, and the next one may be ours too. "away": taken out until the user is back.
 */
type Phase = "coming" | "greeted" | "there" | "leaving" | "away";

/** By then our next page has loaded the bridge, even on a slow line. */
const GREETING_MS = 5000;
/** By then a page has answered, unless it has gone. */
const ANSWER_MS = 300;

/**
 * One page, loaded once: another source or a fresh load needs another `key`. The page talks to the app
 * when it has loaded `page-bridge.js`; any other page is only shown.
 *
 * Whatever is in a frame can take the focus, also unseen, and then gets the keys that the user types. So a page
 * that isn't known to be ours is there only while he attends to it, and is loaded again when he is back.
 */
export class WebFrame extends Component<WebFrameProps> {
  static override contextType = SceneContext;
  declare context: React.ContextType<typeof SceneContext>;

  /** Tells this frame's page from those of other frames. */
  viewId = ++lastViewId;
  canGoBack = false;

  private phase: Phase = "coming";
  private attention: Attention = "page";
  private stopWatching: Stop | undefined;
  private stopWaiting: Stop | undefined;
  /** A text of somebody else's: it is heard of its height, and asked for nothing else of its own. */
  private readonly text =
    "html" in this.props.source ? htmlPage(this.props.source.html, this.props.source.baseUrl) : undefined;
  private readonly isText = this.text !== undefined;
  /** Where a page has told that it stands: "" is anywhere. */
  private address: string | undefined;
  /** Where the page stood when it was taken out. */
  private start: string | undefined;
  private readonly frame = createRef<HTMLIFrameElement>();
  private page: { port: MessagePort; trusted: boolean } | undefined;
  private history = new FrameHistory();

  private tell(message: ToPage, ...ports: MessagePort[]) {
    this.page?.port.postMessage(message, ports);
  }

  /** Sends a trusted page a notice; others hear nothing. */
  post = (text: string): void => {
    if (this.page?.trusted) this.tell({ text });
  };

  /** Moves through the page's own history; 0 loads the page again. False when the page can't do that. */
  go = (steps: number): boolean => {
    if (!this.page || (steps < 0 && !this.canGoBack)) return false;
    this.tell({ go: steps });
    return true;
  };

  /** Empties the web storage of the page's host. */
  clearStorage = (): void => this.tell({ clearStorage: true });

  override componentDidMount() {
    window.addEventListener("message", this.greet);
    this.stopWatching = watchAttention(this.context, this.follow);
    if (!isLoadable(this.props.source)) this.props.onFailed?.();
  }

  override componentWillUnmount() {
    window.removeEventListener("message", this.greet);
    this.stopWatching?.();
    if (this.phase !== "away") this.close();
  }

  private follow = (attention: Attention) => {
    // Whoever takes the focus from now on wants the keys.
    if (attention === "elsewhere" && this.attention !== attention) this.frame.current?.blur();
    this.attention = attention;
    this.settle();
  };

  /** Lets the page be while the user attends to it, or while it can take no keys from him. */
  private settle() {
    const { attention, page, phase } = this;
    const isSeen = attention === "page";
    if (phase === "away") return isSeen && this.bringBack();
    const mayStay = page ? page.trusted : phase === "leaving" && !isKeyTaken();
    if (!isSeen && !mayStay) return this.takeOut();
    this.tell({ attention });
    if (attention !== "elsewhere") this.history.uncover();
    else if (this.canGoBack && !this.context?.isLeaving?.()) this.history.cover();
  }

  private takeOut() {
    this.close();
    this.phase = "away";
    this.start = this.address;
    this.forceUpdate();
  }

  private bringBack() {
    // Nobody knows where to: the former page may be the form of an order that has been placed since.
    if (this.start === "") return this.props.onFailed?.();
    this.viewId = ++lastViewId;
    this.history = new FrameHistory();
    this.phase = "coming";
    this.forceUpdate();
  }

  private forgetPage() {
    this.stopWaiting?.();
    this.page?.port.close();
    this.page = undefined;
    this.canGoBack = false;
    this.frame.current?.removeAttribute("data-first-page");
  }

  private close() {
    this.forgetPage();
    this.history.remove();
  }

  private greet = ({ data, source, origin, ports: [port] }: MessageEvent) => {
    if (data !== "page-bridge" || !port || source !== this.frame.current?.contentWindow) return;
    const { trusts, params, playsVideos } = this.props;
    // Where the app's own text stands, every page has the same origin: only the first one is the text.
    const trusted = this.isText ? this.phase === "coming" : trusts?.(origin) === true;
    this.forgetPage();
    this.page = { port, trusted };
    this.phase = "greeted";
    port.onmessage = (event) => this.hear(event.data, origin, trusted);
    if (trusted) this.tell({ params: { ...params, viewId: this.viewId }, playsVideos });
    if (!this.isText) this.props.onOwner?.(origin);
    this.props.onLoaded?.(true);
    this.settle();
  };

  private hear(report: { [Name in keyof FromPage]: unknown }, origin: string, trusted: boolean) {
    const { url, height, text, params, link, tap, left, next } = report;
    const { onText, onLink, onHeight, onPage } = this.props;
    if (trusted && tap && this.frame.current) {
      noteTapIn(this.frame.current, tap);
      // The page tells an old tap again with what it asks for by itself.
      if (navigator.userActivation?.isActive) fillPresses();
    }
    if (trusted && this.isText && typeof link === "string") onLink?.(link);
    if (left && trusted && !this.isText) return this.awaitNext(isPageAddress(next) ? next : "");
    if (left) return this.meetStranger();
    if (!this.isText && typeof url === "string" && readAddress(url)?.origin === origin) {
      this.address = url;
      this.canGoBack = report.canGoBack === true;
      this.frame.current?.toggleAttribute("data-first-page", trusted && !this.canGoBack);
      if (trusted) this.history.standAt(report.depth, report.cameBack === true, this.canGoBack);
      onPage?.(url);
      this.settle();
    }
    if (typeof height === "number") onHeight?.(height);
    if (typeof text === "string" && onText) {
      onText({ text, params: typeof params === "string" ? params : undefined, trusted });
    }
  }

  /** After a page of ours another one is likely, and taken out it would lose what the user has done. */
  private awaitNext(next: string) {
    this.address = next;
    const origin = readAddress(next)?.origin;
    if (origin && !this.props.trusts?.(origin)) return this.meetStranger();
    this.forgetPage();
    this.phase = "leaving";
    this.stopWaiting = clock.after(GREETING_MS, this.meetStranger);
    this.settle();
  }

  /** Whoever is there says nothing. Unless it is the page that was asked for, nobody knows whose it is. */
  private meetStranger = () => {
    if (this.phase !== "coming") this.props.onOwner?.("");
    this.forgetPage();
    this.phase = "there";
    this.settle();
  };

  /** A way back within one page ends with a load, too. Nobody can answer for a page that has gone. */
  private isStillThere(): Promise<boolean> {
    const { port1, port2 } = new MessageChannel();
    const answer = new Promise<boolean>((done) => {
      port1.onmessage = () => done(true);
    });
    this.tell({}, port2);
    return inTime(answer, ANSWER_MS).catch(() => false);
  }

  /** The browser does not tell a page that can't be reached from one that says nothing. */
  private loaded = async () => {
    const { source, onLoaded, onFailed } = this.props;
    const { page, phase, attention } = this;
    const frame = this.frame.current;
    if (page && phase === "there" && attention === "page") {
      if ((await this.isStillThere()) || this.page !== page) return;
    }
    // The greeting of our next page may come a moment after the end of its load.
    if (phase === "leaving") await new Promise<void>((done) => void clock.after(ANSWER_MS, done));
    if (this.frame.current !== frame) return;
    // Only trusted pages are believed their depth, and texts add no entries.
    this.history.countLoad(this.isText || (this.phase === "greeted" && this.page?.trusted));
    if (this.phase === "greeted") this.phase = "there";
    else if ("uri" in source) {
      this.meetStranger();
      const reached = await answers(source.uri);
      // A greeting may be slower than the end of the load.
      if (!this.frame.current || this.page) return;
      if (reached) onLoaded?.(false);
      else onFailed?.();
    }
  };

  override render() {
    const { source, scrollEnabled = true, trusts, style } = this.props;
    if (!isLoadable(source)) return null;
    const drawn = draw("page", [look.frame, style]);
    if (this.phase === "away") return <div {...drawn} />;
    const uri = "uri" in source ? (this.start ?? source.uri) : undefined;
    const page = uri ? { src: uri, sandbox: PAGE_RIGHTS } : { srcDoc: this.text, sandbox: "allow-scripts" };
    // In the full screen nothing tells whose page it is.
    const isOurs = uri && trusts?.(uri);
    return (
      <iframe
        ref={this.frame}
        title="网页"
        // Without a name of its own, a frame may be led to pages of an earlier one in its place.
        name={`page-${this.viewId}-${pageOwner()}`}
        referrerPolicy="no-referrer"
        allow={isOurs ? "autoplay; fullscreen" : "autoplay"}
        scrolling={scrollEnabled ? undefined : "no"}
        onLoad={this.loaded}
        {...page}
        {...drawn}
      />
    );
  }
}

/** All that a page may do in a tab of its own, except lead the app away. */
const PAGE_RIGHTS =
  "allow-scripts allow-same-origin allow-forms allow-modals allow-downloads allow-popups allow-popups-to-escape-sandbox";

const isLoadable = (source: WebSource): boolean => "html" in source || isPageAddress(source.uri);

async function answers(page: string): Promise<boolean> {
  try {
    await fetch(new URL("/", page), {
      method: "HEAD",
      mode: "no-cors",
      cache: "no-store",
      credentials: "omit",
      referrerPolicy: "no-referrer",
    });
    return true;
  } catch {
    return false;
  }
}

const look = styles({
  frame: { display: "block", width: "100%", flex: 1, minHeight: 0, border: 0, backgroundColor: "#fff" },
});
