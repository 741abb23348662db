import { deviceHeight } from "@globals";
import type { Style } from "@platform/view/styles";
import type { WebSource } from "@platform/web/WebFrame";
import { Component } from "react";
import { PageView } from "./PageView";

interface AutoHeightWebViewProps {
  source: WebSource;
  width?: number;
  /** In place of the height that the page reports. */
  webViewHeight?: number;
  /** Every text is fitted to the width; callers may still ask for it. */
  scalesPageToFit?: boolean;
  forDetail?: boolean;
  style?: Style;
}

/** An HTML text or a page within a scrolling screen, as high as its content. */
export class AutoHeightWebView extends Component<AutoHeightWebViewProps, { height: number | undefined }> {
  override state = { height: undefined };

  updateWebViewHeight = (height: number): void => this.setState({ height });

  /** A page that tells no height scrolls by itself. */
  private loaded = (talks: boolean) => {
    if (!talks) this.updateWebViewHeight(deviceHeight);
  };

  override render() {
    const { source, width, webViewHeight, style } = this.props;
    const { height = FIRST_HEIGHT } = this.state;
    return (
      <PageView
        source={source}
        style={[{ flex: "none", width, height: webViewHeight || height + ROOM }, style]}
        onHeight={this.updateWebViewHeight}
        onLoaded={this.loaded}
      />
    );
  }
}

/** Holds the loading sign until the page tells its own. */
const FIRST_HEIGHT = 160;
const ROOM = 5;
