/*
 * Lists the models of a brand in groups by series, with a drop-down above to narrow them to one
 * series. Groups and series names are two separate loads, both started when the screen is idle, so
 * either can fail without the other. Picking a series stores it in `chosen` and restarts the
 * groups, whose query reads that field.
 */
import { TitleBar } from "@components/bars/TitleBar";
import { DropDownFilters, type Filter } from "@components/filters/DropDownFilters";
import { FooterRow } from "@components/lists/FooterRow";
import { BrandTabBar } from "@components/newCar/BrandTabBar";
import { EmptyListView } from "@components/states/EmptyListView";
import { LoadingErrorView } from "@components/states/LoadingErrorView";
import { givenId, givenText, ground, type Id, ink } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf, type Query } from "@network/address";
import { getList } from "@network/getList";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { type CarSerialGroup, CarSerialModelsRow } from "./CarSerialModelsRow";
import { ALL_SERIES, type CarSerialLabel, CarSerialPanel } from "./CarSerialPanel";

interface CarModelListParams {
  brandId?: Id | undefined;
  /** The page's title. */
  brandName?: string | undefined;
}

/**
 * The type of the entries is the caller's claim; nothing is checked here.
 */
const askFor = <T extends object>(address: string, query: Query): Promise<T[]> =>
  getList<T>(addressOf(address, query));

/** All models of a brand, by series. */
export default class CarModelList extends Screen<CarModelListParams> {
  private readonly brandId = givenId(this.props.brandId) ?? 0;
  /**
   * A plain field and not state: setting it draws nothing by itself, and the restart of the groups
   * has to follow.
   */
  private chosen = ALL_SERIES;
  /**
   * Reads `chosen` at the time of asking, so a refresh keeps the picked series. An empty or zero
   * id is sent as undefined, that is, without a series to filter by.
   */
  private readonly groups = this.loads(() =>
    askFor<CarSerialGroup>(ApiEndpoints.GETCARMODELS, {
      brandId: this.brandId,
      serialIds: this.chosen.id || undefined,
    }),
  );
  /**
   * The entry for all series goes in as the very same object, not a copy, because the filter
   * recognises it by identity.
   */
  private readonly labels = this.loads(async () => [
    ALL_SERIES,
    ...(await askFor<CarSerialLabel>(ApiEndpoints.GETCARSERIALS, { brandId: this.brandId })),
  ]);

  override componentDidMount() {
    this.whenIdle(() => {
      this.groups.load();
      this.labels.load();
    });
  }

  /**
   * The order matters: a restart before the assignment would ask for the previous series again.
   */
  private onPressChexing(series: CarSerialLabel) {
    this.chosen = series;
    this.groups.restart();
  }

  /**
   * Made anew for each drawing, so the label and the panel follow the current choice and the
   * loaded names.
   */
  private get filter(): Filter {
    const { chosen, labels } = this;
    return {
      caption: "车系",
      label: chosen === ALL_SERIES ? "全部车型" : (chosen.name ?? ""),
      active: true,
      // The only way to try the series names again after they failed. In other cases a press
      // leaves that load alone.
      onPress: () => labels.failure && labels.load(),
      panel: (close) => (
        <CarSerialPanel
          labels={labels.data ?? []}
          chosen={chosen}
          onPick={(series) => {
            close();
            this.onPressChexing(series);
          }}
        />
      ),
    };
  }

  private renderGroups() {
    const { data, failure, restart, refresh, refreshing } = this.groups;
    // Data is looked at before the failure, so groups that are still held stay on the screen even
    // if a later refresh fails. Without data, the absence of a failure means that the load is
    // still under way.
    if (!data)
      return <LoadingErrorView loading={!failure} iserror={failure !== undefined} reLoad={restart} />;
    if (data.length === 0) return <EmptyListView contextText="暂无相关车型" />;
    // The index is part of the key, as two groups may have the same name or none.
    return (
      <List
        items={data}
        rowKey={({ name }, index) => `${index}/${name}`}
        row={(group) => <CarSerialModelsRow {...group} />}
        footer={<FooterRow text="已经到底" style={look.end} textStyle={look.endText} />}
        onRefresh={refresh}
        refreshing={refreshing}
      />
    );
  }

  override render() {
    return (
      <>
        <TitleBar title={givenText(this.props.brandName)} />
        <DropDownFilters filters={[this.filter]}>
          <Box style={look.body}>{this.renderGroups()}</Box>
          <BrandTabBar brandId={this.brandId} maintenance="NSelfMainTainPage" />
        </DropDownFilters>
      </>
    );
  }
}

const look = styles({
  body: { flex: 1, background: ground.page },
  end: { height: 44 },
  endText: { color: ink.note },
});
