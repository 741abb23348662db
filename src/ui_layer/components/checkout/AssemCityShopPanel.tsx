/*
 * Lets the user choose a province and a city, and shows that city's stores below the filters. Once
 * idle after mounting, it starts loading the provinces and reads the stored city without waiting
 * for them. Setting `cityId` brings up the store list, and using it as the key gives each city a
 * fresh list that picks its own first store.
 */
import type { RegionRecord, ServiceShopRecord } from "@app/services/city/shops";
import { readKept } from "@app/services/keptValues";
import { PLACE_SHEET_HEIGHT } from "@components/dialogs/placeSheet";
import { cityFilters } from "@components/filters/cityFilters";
import { DropDownFilters } from "@components/filters/DropDownFilters";
import { Cnf, defaultCityInfo, type Id } from "@globals";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, type SentList } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { AssemSelectCityShopList } from "./AssemSelectCityShopList";

interface Province extends RegionRecord {
  children: RegionRecord[];
}

interface AssemCityShopPanelProps {
  goodsGoodsId: Id | undefined;
  /** Gets each store that is picked, and none as soon as the city changes. */
  callback: (shop: ServiceShopRecord | undefined) => void;
}

interface State {
  /** Unknown until the stored city has been read. */
  cityId: Id | undefined;
}

/**
 * Both levels go through listOf, since Province promises its children as a plain array.
 */
const fetchProvinces = (): Promise<Province[]> =>
  HttpClient.get<SentList<Province>>(`${Cnf.API_DOMAIN}/life-main-mapp/entityGoods-mapi/findAddress`)
    .then(dataOf)
    .then((provinces) => listOf(provinces).map((one) => ({ ...one, children: listOf(one.children) })));

const storedCity = () => readKept<RegionRecord | null>("CurrentCity");

/** Picks the store that does a service: province and city above, the city's stores below. */
export class AssemCityShopPanel extends Screen<AssemCityShopPanelProps, State> {
  override state: State = { cityId: undefined };
  private readonly provinces = this.loads(fetchProvinces);

  override componentDidMount() {
    this.whenIdle(async () => {
      this.provinces.load();
      const city = await this.latest("city", storedCity());
      // A city that the user picked while the stored one was being read stays. Otherwise the
      // stored city counts, and the default one if nothing was stored.
      this.setState(({ cityId }) => ({ cityId: cityId ?? city?.id ?? defaultCityInfo.id }));
    });
  }

  private goTo = (city: RegionRecord) => {
    // The store picked so far belongs to the old city, so the host has to let go of it before the
    // new list reports its first.
    this.props.callback(undefined);
    this.setState({ cityId: city.id });
  };

  /**
   * A press on a filter loads the provinces again only if the last attempt failed.
   */
  private retryProvinces = () => this.provinces.failure && this.provinces.load();

  override render() {
    const { cityId } = this.state;
    const filters = cityFilters({
      provinces: this.provinces.data ?? [],
      cityId,
      names: ["广东省", defaultCityInfo.name],
      onPick: this.goTo,
    }).map((half) => ({ ...half, onPress: this.retryProvinces }));
    return (
      <Box style={look.panel}>
        <DropDownFilters filters={filters}>
          {cityId !== undefined && <AssemSelectCityShopList key={cityId} cityId={cityId} {...this.props} />}
        </DropDownFilters>
      </Box>
    );
  }
}

// Room for an open list, however few stores there are.
const look = styles({ panel: { minHeight: PLACE_SHEET_HEIGHT } });
