import { isTrustedPage } from "@app/services/web/isTrustedPage";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { WebFrame, type WebFrameProps } from "@platform/web/WebFrame";
import { Component, createRef } from "react";
import { LoadingPage } from "../LoadingPage";
import { NetFailure } from "../NetFailure";

export interface PageViewProps extends Omit<WebFrameProps, "trusts" | "onFailed"> {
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

  /** Sends a notice to the page. It carries the page's own `viewId`. */
  post = (notice: object): void => {
    const frame = this.frame.current;
    frame?.post(JSON.stringify({ ...notice, viewId: frame.viewId }));
  };
  postText = (text: string): void => this.frame.current?.post(JSON.stringify(text));

  goBack = (): void => void this.frame.current?.go(-1);
  goForward = (): void => void this.frame.current?.go(1);
  /** Loads the page that is shown; where it doesn't listen, the one that the view was given. */
  reload = (): void => {
    if (!this.frame.current?.go(0)) this.loadAnew();
  };

  private loadAnew = () => this.setState(({ loads }) => ({ loads: loads + 1 }));

  private get load(): string {
    const { source } = this.props;
    return `${this.state.loads} ${"html" in source ? source.html : source.uri}`;
  }

  private end(shown: boolean) {
    this.setState({ ended: { load: this.load, shown } });
  }

  private loaded = (talks: boolean) => {
    this.end(true);
    this.props.onLoaded?.(talks);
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
            onLoaded={this.loaded}
            onFailed={() => this.end(false)}
          />
        )}
        {needLoading && !ended && <LoadingPage containerStyle={look.loading} />}
      </Box>
    );
  }
}

const look = styles({
  page: { flex: 1 },
  loading: { position: "absolute", inset: 0 },
});
