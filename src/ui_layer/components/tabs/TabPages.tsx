import { Box } from "@platform/view/Box";
import { Pager } from "@platform/view/Pager";
import { styles } from "@platform/view/styles";
import { Component, createRef, type ReactNode } from "react";
import { TabStrip } from "./TabStrip";

interface TabPagesProps<Tab> {
  tabs: readonly Tab[];
  /** Drawn when it first comes into view, and kept from then on. */
  page: (tab: Tab, shown: boolean) => ReactNode;
  /** Shown at the start, and not reported. The first one where there is no such tab. */
  firstPage?: number | undefined;
  onPage?: (index: number) => void;
  fullLine?: boolean;
  ruled?: boolean | undefined;
}

/** A strip of tabs over pages that a finger turns too. */
export class TabPages<Tab extends { title: string }> extends Component<
  TabPagesProps<Tab>,
  { shown: number }
> {
  override state = { shown: this.props.tabs[this.props.firstPage ?? 0] ? (this.props.firstPage ?? 0) : 0 };
  private readonly strip = createRef<TabStrip>();
  private readonly pager = createRef<Pager>();

  goToPage = (index: number): void => this.pager.current?.goToPage(index);

  private turned = (shown: number) => {
    this.setState({ shown });
    this.props.onPage?.(shown);
  };

  private moved = (place: number | undefined) => this.strip.current?.holdLine(place);

  override render() {
    const { tabs, page, fullLine, ruled } = this.props;
    const { shown } = this.state;
    const titles = tabs.map(({ title }) => title);
    return (
      <Box style={look.area}>
        <TabStrip
          ref={this.strip}
          titles={titles}
          chosen={shown}
          onChoose={this.goToPage}
          fullLine={fullLine}
          ruled={ruled}
        />
        <Pager ref={this.pager} lazy firstPage={shown} onPage={this.turned} onMove={this.moved}>
          {tabs.map((tab, index) => page(tab, index === shown))}
        </Pager>
      </Box>
    );
  }
}

const look = styles({ area: { flex: 1 } });
