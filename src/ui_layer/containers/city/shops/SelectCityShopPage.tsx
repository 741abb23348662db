import {
  getAllProvinces,
  getCities,
  getCounties,
  getShopList,
  type Region,
  type RegionLevel,
  type RegionRecord,
  type ServiceShopRecord,
} from "@app/services/city/shops";
import { widgetPictures } from "@assets/widgets";
import { TitleBar } from "@components/bars/TitleBar";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import {
  callGiven,
  defaultCityInfo,
  givenText,
  HelperUtils,
  openScene,
  settings,
  UserLocation,
} from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { RegionFilter } from "./RegionFilter";
import { SelectCityShopPageStyle as look } from "./SelectCityShopPageStyle";
import { ShopRow } from "./ShopRow";

interface SelectCityShopPageParams {
  /** The goods whose service the shops perform. */
  goodsGoodsId?: string | number;
  /** Hears of the choice when the user leaves by the title bar; an empty record: none. */
  callback?: (shop: Partial<ServiceShopRecord>) => void;
}

interface State {
  region: Region;
  lists: Record<RegionLevel, readonly RegionRecord[]>;
}

type Shops = readonly ServiceShopRecord[];

const NOWHERE: RegionRecord = { id: "", name: "" };
const WHOLE_CITY: RegionRecord = { id: "", name: "所有区域" };

/** Chooses the shop that performs a service, in a region that starts where the user is. */
export default class SelectCityShopPage extends Screen<SelectCityShopPageParams, State> {
  override state: State = {
    region: { province: NOWHERE, city: NOWHERE, county: NOWHERE },
    lists: { province: [], city: [], county: [] },
  };
  /** Each step down to the shops leads to the next. A load begins with the one that was reached. */
  private step = (): Promise<Shops> => this.getAllProvinces();
  private readonly shops = this.opensWith(() => this.step());
  /** What is handed back. It outlives the list that it was chosen from. */
  private chosen: Partial<ServiceShopRecord> = {};

  private async getAllProvinces(): Promise<Shops> {
    const provinces = await this.latest("region", getAllProvinces());
    if (provinces.length === 0) return [];
    const { province, city } = UserLocation.addressDetail;
    const region = this.enter(this.state.region, "province", provinces, province || "广东省");
    return this.getCities(region, city || defaultCityInfo.name);
  }

  /** Goes on with the city of this name, or with the first. */
  private async getCities(region: Region, name?: string): Promise<Shops> {
    this.step = () => this.getCities(region, name);
    const cities = await this.latest("region", getCities(region));
    return cities[0] ? this.getCounties(this.enter(region, "city", cities, name ?? cities[0].name)) : [];
  }

  private async getCounties(region: Region): Promise<Shops> {
    this.step = () => this.getCounties(region);
    const counties = await this.latest("region", getCounties(region));
    return this.getShopList(this.enter(region, "county", [WHOLE_CITY, ...counties], WHOLE_CITY.name));
  }

  private async getShopList(region: Region): Promise<Shops> {
    this.step = () => this.getShopList(region);
    const shops = await getShopList(givenText(this.props.goodsGoodsId) || "0", region);
    return shops.map((shop) => ({ ...shop, isChoosed: false }));
  }

  /** Shows the entries of a level, and goes to the one of this name. */
  private enter(region: Region, level: RegionLevel, entries: RegionRecord[], name: string): Region {
    const entry = entries.findLast((one) => one.name === name) ?? { ...region[level], name };
    const next = { ...region, [level]: entry };
    this.setState(({ lists }) => ({ region: next, lists: { ...lists, [level]: entries } }));
    return next;
  }

  private pickRegion = (level: RegionLevel, entry: RegionRecord) => {
    const region = { ...this.state.region, [level]: entry };
    this.setState(({ lists }) => ({ region, lists: { ...lists, ...BELOW[level] } }));
    const next = { province: this.getCities, city: this.getCounties, county: this.getShopList }[level];
    this.step = () => next.call(this, region);
    this.shops.restart();
  };

  /** Chooses a shop, or takes the choice back. */
  private onPressShop = ({ merchantId }: Partial<ServiceShopRecord>) => {
    const shops = (this.shops.data ?? []).map((shop) => ({
      ...shop,
      isChoosed: shop.merchantId === merchantId && !shop.isChoosed,
    }));
    if (shops.some((shop) => shop.merchantId === merchantId)) {
      this.chosen = shops.find((shop) => shop.isChoosed) ?? {};
    }
    this.shops.change(() => shops);
  };

  private startBaiduNavi = (shop: ServiceShopRecord) => {
    if (!HelperUtils.checkQuick()) return;
    const { merchantName, merchantImage, distance, address } = shop;
    const { provinceValue, cityValue, countyValue } = shop;
    openScene("ShopBaiduMap", {
      shopName: merchantName,
      city: cityValue,
      address: [provinceValue, cityValue, countyValue, address].join(""),
      distance,
      shopObj: { address, merchantImage: merchantImage || settings.pictureHost + settings.map.shopPicture },
      rowData: shop,
      onPressShop: this.onPressShop,
    });
  };

  private leave = () => {
    callGiven(this.props.callback, this.chosen);
    this.closeScene();
  };

  override render() {
    const { region, lists } = this.state;
    return (
      <Box style={look.page}>
        <TitleBar title="门店列表" pressLeft={this.leave} />
        <RegionFilter region={region} lists={lists} onPick={this.pickRegion}>
          <Loaded from={this.shops}>{this.renderShops}</Loaded>
        </RegionFilter>
      </Box>
    );
  }

  private renderShops = (shops: Shops) => (
    <List
      style={look.shops}
      items={shops}
      rowKey={(shop) => shop.merchantId}
      row={(shop) => <ShopRow shop={shop} onChoose={this.onPressShop} onShowMap={this.startBaiduNavi} />}
      empty={<EmptyListView picture={widgetPictures.emptySearch} contextText="抱歉，没有可用的服务门店！" />}
    />
  );
}

/** The lists that no longer hold when another province or city is picked. */
const BELOW = { province: { city: [], county: [] }, city: { county: [] }, county: {} };
