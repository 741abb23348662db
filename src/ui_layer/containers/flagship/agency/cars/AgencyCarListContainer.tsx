/*
 * Loads a dealer's series, offers them in a header to choose from, and lists all of them or the
 * chosen one. The header sets `currentIndex`, and `renderSeries` cuts the loaded rows by it, so a
 * choice costs no request. A pull on the list loads the series again. The tabs at the foot lead to
 * the dealer's other pages.
 */
import { TitleBar } from "@components/bars/TitleBar";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { backTo, givenText, ground, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { AgencyBottomBarReact, DealerTab } from "../AgencyBottomBarReact";
import { AgencyController } from "../AgencyController";
import { givenDealer } from "../dealerRecord";
import { keepYearCardKnown, openQuickMaintenance } from "../quickMaintenance";
import type { AgencyCarSerialItem } from "../records";
import { AgencyCarListContainerHeader } from "./AgencyCarListContainerHeader";
import { AgencyDetailExpandCarItemReact } from "./AgencyDetailExpandCarItemReact";

interface AgencyCarListParams {
  /**
   * Goes through givenDealer first; the code below uses `this.dealer`, not this param.
   */
  agencyInfo: AgencyInfo;
  /** The dealer takes the year card. */
  isYearCarStatus?: boolean;
  cityName?: string | undefined;
}

/** All series on a dealer's floor. */
export default class AgencyCarListContainer extends Screen<AgencyCarListParams, { currentIndex: number }> {
  /**
   * 0 means all series and n the n-th, so it is one more than the place in the array.
   */
  override state = { currentIndex: 0 };
  /**
   * Made once for the screen's life, and placed before `series`, whose loader reads it.
   */
  private readonly dealer = givenDealer(this.props.agencyInfo);
  private readonly series = this.opensWith(() => AgencyController.getAgencyCarList(this.dealer, false), {
    whenIdle: true,
  });

  override componentDidMount() {
    // keepYearCardKnown is called on mount, and what it returns is handed to `until`, to be run
    // when the screen closes.
    this.until(keepYearCardKnown());
  }

  /**
   * A press on the models tab does nothing, since this is that page. The bar's index is fixed, so
   * the mark doesn't move on other presses either.
   */
  private onTableSelectedChanged = (tab: number) => {
    const { isYearCarStatus, cityName } = this.props;
    if (tab === DealerTab.home) backTo("AgencyDetailContainer");
    // An absent isYearCarStatus counts as false.
    if (tab === DealerTab.maintenance)
      openQuickMaintenance(this.dealer, Boolean(isYearCarStatus), { cityName: givenText(cityName) });
  };

  /**
   * The header stands outside Loaded, so it is drawn also while the series are awaited.
   */
  override render() {
    return (
      <>
        <TitleBar title="全部车型" />
        <AgencyCarListContainerHeader
          series={this.series.data}
          chosen={this.state.currentIndex}
          onItemPress={(currentIndex) => this.setState({ currentIndex })}
        >
          <Loaded from={this.series}>{this.renderSeries}</Loaded>
        </AgencyCarListContainerHeader>
        <AgencyBottomBarReact index={DealerTab.models} onPress={this.onTableSelectedChanged} />
      </>
    );
  }

  /**
   * An arrow function, because Loaded calls it on its own and `this` must still be the screen.
   */
  private renderSeries = (all: AgencyCarSerialItem[]) => {
    // With 3 chosen, slice(2, 3) gives the third series alone, still as an array, so the list
    // needs no second form. A place past the end, possible when a refresh brings fewer series,
    // gives an empty array and so the empty view.
    const { currentIndex } = this.state;
    return (
      <List
        style={look.list}
        items={currentIndex === 0 ? all : all.slice(currentIndex - 1, currentIndex)}
        rowKey={({ id }, place) => id ?? `row ${place}`}
        row={(series) => (
          <Box style={look.group}>
            <AgencyDetailExpandCarItemReact agencyInfo={this.dealer} carSerialItem={series} />
          </Box>
        )}
        empty={<EmptyListView contextText="暂无在售车型" />}
        refreshing={this.series.refreshing}
        onRefresh={this.series.refresh}
      />
    );
  };
}

const look = styles({
  list: { background: ground.page },
  /** Its first line falls on the edge above it. */
  group: { marginTop: -1, marginBottom: space.block },
});
