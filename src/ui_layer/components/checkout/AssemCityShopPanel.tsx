import type { RegionRecord, ServiceShopRecord } from "@app/services/city/shops";
import { DropDownFilters, type Filter } from "@components/filters/DropDownFilters";
import { OptionList } from "@components/filters/OptionList";
import { Cnf, defaultCityInfo, globalstyles, type Id, STORAGE, scale } from "@globals";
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

const fetchProvinces = (): Promise<Province[]> =>
  HttpClient.get<SentList<Province>>(`${Cnf.API_DOMAIN}/life-main-mapp/entityGoods-mapi/findAddress`)
    .then(dataOf)
    .then((provinces) => listOf(provinces).map((one) => ({ ...one, children: listOf(one.children) })));

const storedCity = () => STORAGE.load<RegionRecord | null>({ key: "CurrentCity" }).catch(() => undefined);

/** Picks the store that does a service: province and city above, the city's stores below. */
export class AssemCityShopPanel extends Screen<AssemCityShopPanelProps, State> {
  override state: State = { cityId: undefined };
  private readonly provinces = this.loads(fetchProvinces);

  override componentDidMount() {
    this.whenIdle(async () => {
      this.provinces.load();
      const city = await this.latest("city", storedCity());
      this.setState(({ cityId }) => ({ cityId: cityId ?? city?.id ?? defaultCityInfo.id }));
    });
  }

  private isCurrent = ({ id }: RegionRecord) => String(id) === String(this.state.cityId);

  private goTo = (city: RegionRecord | undefined) => {
    if (!city || this.isCurrent(city)) return;
    this.props.callback(undefined);
    this.setState({ cityId: city.id });
  };

  private half<R extends RegionRecord>(
    label: string,
    regions: R[],
    chosen: number,
    pick: (one: R) => void,
  ): Filter {
    return {
      label,
      onPress: () => this.provinces.failure && this.provinces.load(),
      panel: (close) => (
        <OptionList
          options={regions}
          nameOf={({ name }) => name}
          chosen={chosen}
          onPick={(region, place) => {
            if (place !== chosen) pick(region);
            close();
          }}
        />
      ),
    };
  }

  override render() {
    const { cityId } = this.state;
    const provinces = this.provinces.data ?? [];
    const province = provinces.findIndex(({ children }) => children.some(this.isCurrent));
    const cities = provinces[province]?.children ?? [];
    const city = cities.findIndex(this.isCurrent);
    const filters = [
      this.half(provinces[province]?.name ?? "广东省", provinces, province, (one) =>
        this.goTo(one.children[0]),
      ),
      this.half(cities[city]?.name ?? defaultCityInfo.name, cities, city, this.goTo),
    ];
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
const look = styles({ panel: { minHeight: globalstyles.deviceHeight - scale(440) } });
