import { CommonWebView, type CommonWebViewParams, type TextSource } from "./CommonWebView";

export type HtmlWebViewProps = TextSource & Omit<CommonWebViewParams, "onVideoPlay" | "onSaveImageToCemare">;

/** An HTML text that talks to the app like the page of a `CommonWebView`. */
export const HtmlWebView = ({ source, ...params }: HtmlWebViewProps) => (
  <CommonWebView {...params} source={{ html: source?.html ?? "" }} />
);
