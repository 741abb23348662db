import { openAddress } from "@app/services/openAddress";
import { isTrustedPage } from "@app/services/web/isTrustedPage";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { openScene } from "@globals";
import { isPageAddress } from "@platform/links";
import { SceneContext } from "@platform/router/SceneContext";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { WebFrame, type WebFrameProps } from "@platform/web/WebFrame";
import { Component, type ComponentType, createRef } from "react";
import { type PageTitle, pageTitle } from "./pageTitle";

export interface PageViewProps extends Omit<WebFrameProps, "trusts" | "onLink" | "onOwner"> {
  needLoading?: boolean;
  /** The title bar above the page, with `title` in it or, for somebody else's page, the name of its host. */
  bar?: ComponentType<PageTitle> | false | undefined;
  /** Nothing: one of our own pages brings its bar itself. */
  title?: string | undefined;
}

interface State {
  /** Counts the fresh loads of one source. */
  loads: number;
  /** What the last load has come to. */
  last?: Outcome & { load: string };
}

interface Outcome {
  shown?: boolean;
  /** The origin of the page in view, once somebody has told: "" where nobody knows. */
  owner?: string | undefined;
}

/** A web page from its first moment on: loading, shown or failed. */
export class PageView extends Component<PageViewProps, State> {
  static override contextType = SceneContext;
  declare context: React.ContextType<typeof SceneContext>;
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

  private outcomeIn({ last }: State): Outcome {
    return last?.load === this.load ? last : {};
  }

  private note(news: Outcome) {
    const { load } = this;
    this.setState((state) => ({ last: { ...this.outcomeIn(state), ...news, load } }));
  }

  private follow = (owner: string) => this.note({ owner });
  private loaded = (talks: boolean) => {
    this.note({ shown: true });
    this.props.onLoaded?.(talks);
  };
  private failed = () => {
    this.note({ shown: false, owner: undefined });
    this.props.onFailed?.();
  };

  private get title(): PageTitle {
    const { source, title } = this.props;
    if ("html" in source) return { title };
    const { shown, owner } = this.outcomeIn(this.state);
    if (owner !== undefined) return pageTitle(owner, title);
    // Our own address may lead to a foreign page, which would stand under the words of a link.
    const isUnsure = this.context?.params?.byLink && shown !== false && isTrustedPage(source.uri);
    return pageTitle(isUnsure ? "" : source.uri, title ?? "");
  }

  override render() {
    const { needLoading = true, style, bar: Bar, title: _given, ...page } = this.props;
    const { shown } = this.outcomeIn(this.state);
    return (
      <>
        {Bar && <Bar {...this.title} />}
        <Box style={[look.page, style]}>
          {shown === false ? (
            <NetFailure onReload={this.loadAnew} />
          ) : (
            <WebFrame
              key={this.load}
              ref={this.frame}
              {...page}
              trusts={isTrustedPage}
              onLink={openLink}
              onOwner={this.follow}
              onLoaded={this.loaded}
              onFailed={this.failed}
            />
          )}
          {needLoading && shown === undefined && <LoadingPage containerStyle={look.loading} />}
        </Box>
      </>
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
