/*
 * Wraps a paged list and adds a button that leads back to its top. The scroll handler stands
 * between the list and the caller: it passes each place on, then shows or hides the button through
 * its ref, without any state of its own.
 */
import { BackToTopButton } from "@components/lists/BackToTopButton";
import { PagedList, type PagedListProps } from "@components/lists/PagedList";
import { deviceHeight } from "@globals";
import { Box } from "@platform/view/Box";
import type { ScrollPlace } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Component, createRef } from "react";

/** A paged list with a way back to its top, once it is scrolled so many `screens` far. */
export class LongList<T extends object, D extends object> extends Component<
  PagedListProps<T, D> & { screens?: number }
> {
  private readonly list = createRef<PagedList<T, D>>();
  private readonly button = createRef<BackToTopButton>();

  reload = (): void => this.list.current?.reload();
  scrollTo = (offset: number): void => this.list.current?.scrollTo(offset);
  touchUpList = (): void => this.scrollTo(0);

  onRefresh = (): void => {
    this.touchUpList();
    this.reload();
  };

  private scrolled = (place: ScrollPlace) => {
    this.props.onScroll?.(place);
    const button = this.button.current;
    // With `screens` left out and a height of 800, the button is due beyond 2400, but not at
    // exactly 2400.
    const isFar = place.offset > (this.props.screens ?? 3) * deviceHeight;
    if (isFar === button?.getIconState()) return;
    if (isFar) button?.showIcon();
    else button?.hideIcon();
  };

  override render() {
    // `onScroll` follows the spread and so replaces the caller's, which is still heard because
    // `scrolled` calls it.
    return (
      <Box style={look.area}>
        <PagedList<T, D> {...this.props} ref={this.list} scrollEvery={100} onScroll={this.scrolled} />
        <BackToTopButton ref={this.button} touchUpList={this.touchUpList} />
      </Box>
    );
  }
}

const look = styles({ area: { position: "relative", flex: 1, minHeight: 0 } });
