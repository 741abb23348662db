import { isSet } from "@app/services/web/CommonWebHandler";
import { openPageScene } from "@app/services/web/openPageScene";
import { type AppField, appFields, OLD_CHANNEL, pageAddress } from "@app/services/web/pageAddress";
import { type PageMessage, readQuery, withoutRepeats } from "@app/services/web/readMessage";
import { articlePicture, cardOf, cardOfPage } from "@app/services/web/shareCards";
import type { PageActions } from "@app/services/web/WebPageHost";
import { callGiven, deviceHeight, givenText } from "@globals";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import type { PageBarProps } from "./PageBar";
import { PageHost, type PageHostProps, type WebPageParams } from "./PageHost";

export interface CommonWebViewParams extends WebPageParams {
  /** False or "0": no title bar. */
  needTitle?: boolean | string;
  canShare?: boolean | string;
  /** As high as the page says, within a scrolling screen. */
  autoHeight?: boolean;
  height?: number;
  onVideoPlay?: (address: string) => void;
  onSaveImageToCemare?: (address: string) => void;
  /** Before the height changes. */
  onHeightSet?: () => void;
}

export interface TextSource {
  /** Shown in place of what stands at the address, where the text's own links start. */
  source?: { html: string } | undefined;
}

declare module "@platform/events" {
  interface EventPayloads {
    /** An article's page leads to another article. */
    newsDetailReload: PageMessage;
  }
}

const TOLD: readonly AppField[] = [
  "device",
  "devId",
  "ver",
  "rnHeight",
  "rnWidth",
  "os",
  "token",
  "channelId",
];
const LEAST_HEIGHT = 30;

const notForTexts = [
  "video",
  "shareToWxFriend",
  "shareToWXTimeLine",
  "uploadAction",
  "SaveImageToCamera",
  "pay",
  "savePhoto",
  "startRecord",
  "upLoadAudio",
];
const textActions: PageActions = {
  ...Object.fromEntries(notForTexts.map((name) => [name, () => {}])),
  // Without a question.
  YJHeadMainPage: openPageScene,
};

/** A web page that talks to the app in query text, as a scene or within another screen. */
export class CommonWebView extends Screen<CommonWebViewParams & TextSource, { height: number | undefined }> {
  override state = { height: undefined };
  private readonly barTitle = givenText(this.props.barTitle) ?? "";
  private readonly read = withoutRepeats(readQuery);
  private readonly host = createRef<PageHost>();
  private card = this.ownCard;

  override componentWillUnmount() {
    super.componentWillUnmount();
    callGiven(this.props.pressLeftBack);
  }

  reload = (): void => this.host.current?.go(0);

  updateWebViewHeight = (height: number): void => {
    if (!this.props.autoHeight || height === this.state.height) return;
    callGiven(this.props.onHeightSet);
    this.setState({ height });
  };

  private address: PageHostProps["address"] = (again) => {
    const { sourceUrl = "", params, source } = this.props;
    // A text may be a merchant's own, and would read the user out of the address that its links start from.
    const told = source ? { ...appFields("", TOLD), channelId: OLD_CHANNEL } : appFields(sourceUrl, TOLD);
    // The time makes the browser load an address again that it has just shown.
    const later = again && { extraParams: again.extraParams, data: clock.now() };
    const { device, devId } = told;
    return pageAddress(sourceUrl, { device, devId, ...params, ...told, ...later });
  };

  private get ownCard() {
    return cardOfPage(this.props.sourceUrl ?? "", this.props.share);
  }

  /** Without a card, the last one is shared again. */
  private share = (card = this.card) => {
    this.card = card;
    this.host.current?.share(card);
  };

  private readonly actions: PageActions = {
    share: ({ shareObj }) => this.share(cardOf(shareObj)),
    video: ({ src }) => callGiven(this.props.onVideoPlay, String(src)),
    setHeight: ({ height }) => Number(height) >= LEAST_HEIGHT && this.updateWebViewHeight(Number(height)),
    NewsDetailPage: (message) => this.whenIdle(() => events.emit("newsDetailReload", message)),
    SaveImageToCamera: ({ webImageUrl }) =>
      webImageUrl && callGiven(this.props.onSaveImageToCemare, String(webImageUrl)),
    YJHeadMainPage(message, host) {
      if (message.id !== undefined && Number(message.id) === 0) showToast("该作者暂未入驻viz");
      else openPageScene(message, host);
    },
  };

  private get bar(): PageBarProps {
    const { needTitle = true, canShare, needTitleShare = true } = this.props;
    return {
      title: isSet(needTitle) ? this.barTitle : undefined,
      pressLeft: this.closeScene,
      onShare: isSet(canShare) && needTitleShare && (() => this.share(this.ownCard)),
    };
  }

  private get sharing(): PageHostProps["sharing"] {
    const { shareType, shareHint, isShareOfGroup = false, needShareCoupon = false } = this.props;
    return {
      card: this.ownCard,
      picture: articlePicture,
      type: shareType,
      shareHint: givenText(shareHint),
      onlyWechatAndWechatTimeline: isShareOfGroup,
      needShareCoupon,
      givesCoupon: needShareCoupon,
    };
  }

  override render() {
    const { sourceUrl, params, source, autoHeight, height, needTitle = true, onVideoPlay } = this.props;
    const ownHeight = height ?? (autoHeight && (this.state.height || deviceHeight));
    return (
      <PageHost
        // Other parameters are another page.
        key={JSON.stringify([sourceUrl, params, source])}
        ref={this.host}
        address={this.address}
        html={source?.html}
        read={this.read}
        actions={source ? { ...this.actions, ...textActions } : this.actions}
        followsUser={!source}
        playsVideos={typeof onVideoPlay === "function"}
        onHeight={autoHeight ? this.updateWebViewHeight : undefined}
        bar={(!autoHeight || isSet(needTitle)) && this.bar}
        sharing={this.sharing}
        style={ownHeight ? { flex: "none", height: ownHeight } : undefined}
      />
    );
  }
}

/**
 * The scene: links and pages open it, and may name a page but not write one. Its title bar tells whose page
 * it is, which only a host within another screen goes without.
 */
export default (params: CommonWebViewParams) => (
  <CommonWebView {...params} source={undefined} autoHeight={false} />
);
