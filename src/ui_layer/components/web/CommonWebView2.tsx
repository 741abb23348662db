import type { ShareObject } from "@app/services/ShareService";
import { isSet } from "@app/services/web/CommonWebHandler";
import { type AppField, appFields, pageAddress } from "@app/services/web/pageAddress";
import { type PageMessage, readJson } from "@app/services/web/readMessage";
import { cardOf, cardOfPage } from "@app/services/web/shareCards";
import type { PageActions } from "@app/services/web/WebPageHost";
import { callGiven, givenText, shareIcon, User } from "@globals";
import { clock } from "@platform/clock";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import type { PageBarProps } from "./PageBar";
import { PageHost, type PageHostProps, type WebPageParams } from "./PageHost";
import { PagePhotos, type PagePhotosHandle } from "./PagePhotos";

/** Here `params` go into the page's `APP_PARAMS` too, and without a `barTitle` there is no title bar. */
export interface CommonWebView2Params extends WebPageParams {
  /** Tells the page of the app in its address too. */
  needUrlParams?: boolean;
  /** Callers send it as they do to `CommonWebView`; here `barTitle` alone decides. */
  needTitle?: boolean;
  canShare?: boolean | "1";
  canCamera?: boolean;
  /** The page is an app of its own: the back button goes back in it, and another one closes it. */
  isSingle?: boolean;
  needLoading?: boolean;
  needCache?: boolean;
  scrollEnabled?: boolean | 0;
  /** Stands within another screen, below that screen's own title bar. */
  autoHeight?: boolean;
  onMessagePop?: (data: unknown) => void;
  onMessageCarCompare?: (message: PageMessage) => void;
}

interface State {
  barTitle: string;
  canShare: boolean;
  card: ShareObject | undefined;
  /** Set by the page. */
  height?: number;
}

declare module "@platform/events" {
  interface EventPayloads {
    /** A car was picked for the offer of a web page. */
    GET_SELECT_CAR: { selectCarObj: object };
  }
}

const TOLD: readonly AppField[] = ["device", "ver", "rnHeight", "rnWidth", "os", "token", "channelId"];

/** A web page that talks to the app in JSON, as a scene or within another screen. */
export class CommonWebView2 extends Screen<CommonWebView2Params, State> {
  override state: State = {
    barTitle: givenText(this.props.barTitle) ?? "",
    canShare: isSet(this.props.canShare),
    card: cardOf(this.props.share),
  };
  private readonly host = createRef<PageHost>();
  private readonly photos = createRef<PagePhotosHandle>();

  override componentDidMount() {
    const tell = (actionName: string, fields?: object) => this.sendMessage({ actionName, ...fields });
    this.listen("HAS_LOGIN_NOTIFY", () => tell("LoginSucc", { token: User.token ?? "" }));
    this.listen("HAS_LOGOUT_NOTIFY", () => tell("LogoutSucc"));
    this.listen("GET_SELECT_CAR", ({ selectCarObj }) => tell("GetSelectCar", { selectCar: selectCarObj }));
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    callGiven(this.props.pressLeftBack);
  }

  /** Sends the page a notice, or a bare text. */
  sendMessage = (message: PageMessage | string): void => this.host.current?.sendMessage(message);

  private answerPage(actionName: string, fields: object) {
    this.sendMessage({ actionName, sourceUrl: this.host.current?.sourceUrl, ...fields });
  }
  private sendPhoto = (data: string) => this.answerPage("base64Image", { data });

  private get params(): object {
    const { sourceUrl = "", params } = this.props;
    return { ...params, ...appFields(sourceUrl, TOLD) };
  }

  private address: PageHostProps["address"] = (again) => {
    const { sourceUrl = "", needUrlParams = true, needCache = true } = this.props;
    const fresh = (again || !needCache) && { extraParams: again?.extraParams, data: clock.now() };
    return pageAddress(sourceUrl, { ...(needUrlParams && this.params), ...fresh });
  };

  private back = () => {
    const { current: host } = this.host;
    if (this.props.isSingle && host?.canGoBack) host.go(-1);
    else this.closeScene();
  };

  private get actions(): PageActions {
    const { canCamera, onMessagePop, onMessageCarCompare } = this.props;
    return {
      ChangeTopBar: this.changeTopBar,
      setWebViewHeight: ({ height }) => this.setState({ height: Number(height) || 0 }),
      takePhoto: (message) => canCamera && this.photos.current?.take(message),
      ...(typeof onMessagePop === "function" && { modalPop: ({ data }) => onMessagePop(data) }),
      ...(typeof onMessageCarCompare === "function" && {
        CarCompare: (message) => onMessageCarCompare(message),
      }),
    };
  }

  private changeTopBar = ({ barTitle, canShare, share }: PageMessage) => {
    if (barTitle) this.setState({ barTitle: String(barTitle), canShare: isSet(canShare) });
    if (share) this.setState({ card: cardOf(share) });
  };

  override render() {
    const { autoHeight, isSingle, needTitleShare = true, canCamera } = this.props;
    const { barTitle, canShare, height } = this.state;
    const bar: PageBarProps = {
      title: barTitle || undefined,
      pressLeft: this.back,
      onClose: isSingle && this.closeScene,
      onShare: canShare && needTitleShare && (() => this.host.current?.share()),
    };
    return (
      <>
        <PageHost
          ref={this.host}
          address={this.address}
          params={this.params}
          read={readJson}
          actions={this.actions}
          bar={!autoHeight && bar}
          needLoading={this.props.needLoading}
          scrollEnabled={Boolean(this.props.scrollEnabled ?? true)}
          style={height !== undefined && { flex: "none", height }}
          sharing={canShare && this.sharing}
        />
        {canCamera && <PagePhotos ref={this.photos} onUploaded={this.sendMessage} onPhoto={this.sendPhoto} />}
      </>
    );
  }

  private get sharing() {
    const { needShareCoupon = false, isShareOfGroup = false, shareType, shareHint } = this.props;
    return {
      card: cardOfPage(this.props.sourceUrl ?? "", this.state.card),
      picture: shareIcon,
      type: shareType,
      shareHint: givenText(shareHint),
      needShareCoupon,
      onlyWechatAndWechatTimeline: isShareOfGroup,
      onShared: (_done: true, success: boolean, shareTarget: string) =>
        success && this.answerPage("shareSuccess", { shareTarget }),
    };
  }
}

/** The scene always has its title bar, which tells whose page it is. */
export default (params: CommonWebView2Params) => <CommonWebView2 {...params} autoHeight={false} />;
