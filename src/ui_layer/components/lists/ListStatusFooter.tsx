/*
 * Keeps three flags and turns them into one footer row with a fitting text. The props are read
 * once, when the footer is made; later changes to those flags come only through `updateState`,
 * called on a ref.
 */
import { styles } from "@platform/view/styles";
import { Component, createRef } from "react";
import { FooterRow } from "./FooterRow";

interface State {
  loading: boolean;
  noMore: boolean;
  loadError: boolean;
}

interface ListStatusFooterProps extends Partial<State> {
  /** Keeps the row's place and shows nothing. */
  shoudHidden?: boolean;
}

/** The foot of a paged list. The flags are its start; afterwards the list calls `updateState`. */
export class ListStatusFooter extends Component<ListStatusFooterProps, State> {
  override state: State = {
    loading: this.props.loading ?? false,
    noMore: this.props.noMore ?? false,
    loadError: this.props.loadError ?? false,
  };
  private readonly row = createRef<HTMLDivElement>();

  updateState = (loading = false, noMore = false, loadError = false): void =>
    this.setState((now) => {
      // A new error wins over the other two flags, whatever they say.
      if (loadError && !now.loadError) return { loading: false, noMore: false, loadError };
      // Returning null skips the draw. As `loadError` isn't compared, a shown error stays until
      // `loading` or `noMore` is passed as true.
      if (loading === now.loading && noMore === now.noMore) return null;
      return { loading, noMore, loadError: false };
    });

  getRef = (): HTMLDivElement | null => this.row.current;

  /**
   * Loading comes before the end, and the end before an error; with no flag set the row stays,
   * without a text.
   */
  private get text(): string | undefined {
    const { loading, noMore, loadError } = this.state;
    if (loading) return "正在加载中...";
    if (noMore) return "抱歉没有更多内容";
    return loadError ? "加载出错" : undefined;
  }

  override render() {
    return (
      <FooterRow
        ref={this.row}
        busy={this.state.loading}
        text={this.text}
        style={this.props.shoudHidden && look.hidden}
      />
    );
  }
}

const look = styles({ hidden: { opacity: 0 } });
