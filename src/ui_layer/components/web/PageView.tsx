import { openAddress } from "@app/services/openAddress";
import { isTrustedPage } from "@app/services/web/isTrustedPage";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { openScene } from "@globals";
import { isPageAddress } from "@platform/links";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { WebFrame, type WebFrameProps } from "@platform/web/WebFrame";
import { Component, createRef } from "react";

export interface PageViewProps extends Omit<WebFrameProps, "trusts" | "onLink"> {
  needLoading?: boolean;
}

interface State {
  /** Counts the fresh loads of one source. */
  loads: number;
  ended?: { load: string; shown: boolean };
}

/** A web page from its first moment on: loading, shown or failed. */
export class PageView extends Component<PageViewProps, State> {
  override state: State = { loads: 0 };
  private readonly frame = createRef<WebFrame>();

  get canGoBack(): boolean {
    return this.frame.current?.canGoBack ?? false;
  }

  /** Sends the page a notice, which carries the page's own `viewId`, or a bare text. */
  post = (notice: object | string): void => {
    const frame = this.frame.current;
    const content = typeof notice === "string" ? notice : { ...notice, viewId: frame?.viewId };
    frame?.post(JSON.stringify(content));
  };

  /** Moves through the page's own history; 0 loads the page again. */
  go = (steps: -1 | 0 | 1): void => {
    const done = this.frame.current?.go(steps);
    if (steps === 0 && !done) this.loadAnew();
  };

  /** Loads what the view was given, wherever the page has led since. */
  loadAnew = (): void => this.setState(({ loads }) => ({ loads: loads + 1 }));

  private get load(): string {
    const { source } = this.props;
    return `${this.state.loads} ${"html" in source ? source.html : source.uri}`;
  }

  private end(shown: boolean) {
    this.setState({ ended: { load: this.load, shown } });
  }

  private loaded: WebFrameProps["onLoaded"] = (talks, trusted) => {
    this.end(true);
    this.props.onLoaded?.(talks, trusted);
  };
  private failed = () => {
    this.end(false);
    this.props.onFailed?.();
  };

  override render() {
    const { needLoading = true, style, ...page } = this.props;
    const { load } = this;
    const ended = this.state.ended?.load === load ? this.state.ended : undefined;
    return (
      <Box style={[look.page, style]}>
        {ended?.shown === false ? (
          <NetFailure onReload={this.loadAnew} />
        ) : (
          <WebFrame
            key={load}
            ref={this.frame}
            {...page}
            trusts={isTrustedPage}
            onLink={openLink}
            onLoaded={this.loaded}
            onFailed={this.failed}
          />
        )}
        {needLoading && !ended && <LoadingPage containerStyle={look.loading} />}
      </Box>
    );
  }
}

const openLink = (link: string) =>
  void (isPageAddress(link) ? openScene("CommonWebView", { sourceUrl: link }) : openAddress(link));

const look = styles({
  page: { flex: 1 },
  // A page that is slow to end may be read and scrolled meanwhile.
  loading: { position: "absolute", inset: 0, pointerEvents: "none", background: "none" },
});
