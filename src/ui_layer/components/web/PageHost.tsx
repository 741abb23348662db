import type { ShareObject } from "@app/services/ShareService";
import { CommonWebAudioHandler } from "@app/services/web/CommonWebAudioHandler";
import { handleAction } from "@app/services/web/CommonWebHandler";
import { isTrustedPage } from "@app/services/web/isTrustedPage";
import type { MessageReader, PageMessage } from "@app/services/web/readMessage";
import type { SchemePage } from "@app/services/web/schemePages";
import type { PageActions, WebPageHost } from "@app/services/web/WebPageHost";
import { LogInfo, User } from "@globals";
import { events } from "@platform/events";
import { Screen } from "@platform/Screen";
import type { PageText } from "@platform/web/WebFrame";
import { createRef } from "react";
import { PageBar, type PageBarProps } from "./PageBar";
import { PageShare, type PageShareProps } from "./PageShare";
import { PageView, type PageViewProps } from "./PageView";
import type { PageTitle } from "./pageTitle";

export interface PageHostProps extends Omit<PageViewProps, "source" | "onText" | "bar" | "title"> {
  /** The page's address as things stand. A later load hands over what the user has picked for the page. */
  address: (again?: { extraParams: PageMessage | undefined }) => string;
  /** Shown in place of what stands at the address. */
  html?: string | undefined;
  /** How the page writes its messages. */
  read: MessageReader;
  /** What only this host's pages can ask for. */
  actions?: PageActions;
  /** Without it, nothing can be shared. */
  sharing?: Omit<PageShareProps, "onCouponTaken"> | false | undefined;
  /** Loads the page anew when the user signs in or out. */
  followsUser?: boolean;
  /** The title bar; a host within another screen has none. */
  bar?: PageBarProps | false;
  /** Told when one of our pages goes away. */
  gone?: SchemePage["gone"];
}

/** What the scenes of web pages have in common. */
export interface WebPageParams {
  sourceUrl?: string;
  barTitle?: string;
  needTitleShare?: boolean;
  share?: ShareObject;
  shareType?: string;
  shareHint?: string;
  /** Shares to WeChat friends and Moments only. */
  isShareOfGroup?: boolean;
  /** Who shares the page gets a coupon. */
  needShareCoupon?: boolean;
  /** More fields of the page's address. */
  params?: object;
  pressLeftBack?: () => void;
}

interface State {
  address: string;
}

const REFRESH_DELAY_MS = 500;

/** A web page with all that the app does for it. */
export class PageHost extends Screen<PageHostProps, State> implements WebPageHost {
  override state: State = { address: this.props.address() };
  extraParams: PageMessage | undefined;
  private readonly page = createRef<PageView>();
  private readonly popup = createRef<PageShare>();

  sendMessage = (message: PageMessage | string): void => {
    if (message) this.page.current?.post(message);
    else LogInfo("send to h5 data is empty");
  };
  readonly sound = new CommonWebAudioHandler(this.sendMessage);

  /** The address that the page was given. */
  get sourceUrl(): string {
    return this.state.address;
  }
  get canGoBack(): boolean {
    return this.page.current?.canGoBack ?? false;
  }
  go = (steps: -1 | 0 | 1): void => this.page.current?.go(steps);
  share: WebPageHost["share"] = (card, bottom) => this.popup.current?.show(card, bottom);
  override closeScene = (): void => this.context?.close();

  refreshWeb = (): void => {
    this.later(REFRESH_DELAY_MS, () => {
      this.setState({ address: this.props.address(this) });
      this.page.current?.loadAnew();
    });
  };

  override componentDidMount() {
    if (!this.props.followsUser) return;
    this.listen("HAS_LOGIN_NOTIFY", ({ goesOn }) => {
      // He may be at work in the page.
      if (goesOn) this.sendMessage({ actionName: "LoginSucc", token: User.token });
      else this.refreshWeb();
    });
    this.listen("HAS_LOGOUT_NOTIFY", this.refreshWeb);
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.sound.release();
    const { bar, gone = "GftWebViewDidUnmount" } = this.props;
    // He may have taken coupons there.
    if (bar && isTrustedPage(this.state.address)) events.emit(gone, {});
  }

  private bar = (title: PageTitle) => {
    const { bar, sharing } = this.props;
    const { card } = sharing || {};
    return bar && <PageBar {...bar} {...title} onShare={card?.url ? bar.onShare : undefined} />;
  };

  private hear = (message: PageText) =>
    handleAction(this.props.read(message), message.trusted, this, this.props.actions);

  override render() {
    const { address: _build, read: _read, actions: _own, followsUser: _follows, ...others } = this.props;
    const { html, sharing, bar, gone: _told, ...page } = others;
    const { address } = this.state;
    return (
      <>
        <PageView
          ref={this.page}
          source={html === undefined ? { uri: address } : { html, baseUrl: address }}
          {...page}
          bar={bar && this.bar}
          title={bar ? bar.title : undefined}
          onText={this.hear}
        />
        {sharing && <PageShare ref={this.popup} {...sharing} onCouponTaken={this.refreshWeb} />}
      </>
    );
  }
}
