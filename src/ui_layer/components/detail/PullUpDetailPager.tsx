import { icons } from "@assets/icons";
import { f44, ground, ink } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Pager } from "@platform/view/Pager";
import { Scroll, type ScrollProps } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef, type ReactNode } from "react";

export interface PullUpDetailPagerProps
  extends Pick<ScrollProps, "onScroll" | "onRefresh" | "refreshing" | "refreshLabel"> {
  /** The first page, which scrolls here. */
  children: ReactNode;
  /** The second page, mostly `TabPages`. It scrolls by itself, and is drawn when it first comes into view. */
  details: ReactNode;
  /** What ends the first page, and what stands above the second while it is pulled down. */
  upHint?: string;
  downHint?: string;
  /** Ends the first page in place of its hint. */
  seam?: ReactNode;
  onDetails?: (shown: boolean) => void;
  /** The first page comes back at its top, not where it was left. */
  fromTop?: boolean;
}

/** Two stacked pages: drawn past its end, the first gives way to the second; pulled down, it comes back. */
export class PullUpDetailPager extends Component<PullUpDetailPagerProps, { below: boolean }> {
  override state = { below: false };
  private readonly pager = createRef<Pager>();
  private readonly first = createRef<Scroll>();

  showDetails = (): void => this.pager.current?.goToPage(1);
  hideDetails = (): void => this.pager.current?.goToPage(0);

  private turned = (page: number) => {
    this.setState({ below: page === 1 });
    if (page === 0 && this.props.fromTop) this.first.current?.scrollTo(0, false);
    this.props.onDetails?.(page === 1);
  };

  override render() {
    const { children, details, upHint = "上拉查看图文详情", downHint = "下拉返回商品信息页" } = this.props;
    const { onScroll, onRefresh, refreshing, refreshLabel } = this.props;
    return (
      <Pager ref={this.pager} vertical lazy onPage={this.turned}>
        <Scroll
          ref={this.first}
          contentStyle={look.content}
          onScroll={onScroll}
          onRefresh={onRefresh}
          refreshing={refreshing}
          refreshLabel={refreshLabel}
        >
          {children}
          {this.props.seam ?? <Hint icon={icons.up} text={upHint} onPress={this.showDetails} />}
        </Scroll>
        <Box style={look.details}>
          {this.state.below && (
            <div className="box on-focus">
              <Hint icon={icons.down} text={downHint} onPress={this.hideDetails} />
            </div>
          )}
          {details}
        </Box>
      </Pager>
    );
  }
}

/** A button too, for those who can't drag. */
const Hint = ({ icon, text, onPress }: { icon: string; text: string; onPress: () => void }) => (
  <Touch style={look.hint} onPress={onPress}>
    <Icon source={icon} size={16} color={ink.second} />
    <Text style={look.hintText}>{text}</Text>
  </Touch>
);

const look = styles({
  content: { flexGrow: 1 },
  details: { flex: 1, background: ground.card },
  hint: {
    height: 52,
    marginTop: "auto",
    ...inRow,
    justifyContent: "center",
    gap: 6,
    background: ground.page,
  },
  hintText: { fontSize: f44, color: ink.second },
});
