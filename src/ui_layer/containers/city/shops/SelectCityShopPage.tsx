import { widgetPictures } from "@assets/widgets";
import { TitleBar } from "@components/bars/TitleBar";
import { EmptyListView } from "@components/states/EmptyListView";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { callGiven, defaultCityInfo, HelperUtils, openScene, settings, UserLocation } from "@globals";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { RegionFilter } from "./RegionFilter";
import { SelectCityShopPageStyle as look } from "./SelectCityShopPageStyle";
import { ShopRow } from "./ShopRow";
import {
  getAllProvinces,
  getCities,
  getCounties,
  getShopList,
  type Region,
  type RegionLevel,
  type RegionRecord,
  type Rows,
  type ServiceShopRecord,
} from "./shops";

export interface SelectCityShopPageParams {
  /** The goods whose service the shops perform. */
  goodsGoodsId?: string | number;
  /** Hears of the choice when the user leaves by the title bar; an empty record: none. */
  callback?: (shop: Partial<ServiceShopRecord>) => void;
}

interface State {
  region: Region;
  lists: Record<RegionLevel, readonly RegionRecord[]>;
  shops: readonly ServiceShopRecord[];
  /** What is on its way. */
  loading: { region: boolean; shops: boolean };
  /** Repeats the step that failed. */
  retry: (() => void) | undefined;
}

const NOWHERE: RegionRecord = { id: "", name: "" };
const WHOLE_CITY: RegionRecord = { id: "", name: "所有区域" };

/** Chooses the shop that performs a service, in a region that starts where the user is. */
export default class SelectCityShopPage extends Screen<SelectCityShopPageParams, State> {
  override state: State = {
    region: { province: NOWHERE, city: NOWHERE, county: NOWHERE },
    lists: { province: [], city: [], county: [] },
    shops: [],
    loading: { region: true, shops: false },
    retry: undefined,
  };
  /** What is handed back. It outlives the list that it was chosen from. */
  private chosen: Partial<ServiceShopRecord> = {};

  override componentDidMount() {
    this.getAllProvinces();
  }

  private getAllProvinces = async () => {
    const provinces = await this.ask("region", getAllProvinces(), this.getAllProvinces);
    if (!provinces?.length) return;
    const { province, city } = UserLocation.addressDetail;
    const region = this.enter(this.state.region, "province", provinces, province || "广东省");
    this.getCities(region, city || defaultCityInfo.name);
  };

  /** Goes on with the city of this name, or with the first. */
  private async getCities(region: Region, name?: string) {
    const cities = await this.ask("region", getCities(region), () => this.getCities(region, name));
    if (cities?.[0]) this.getCounties(this.enter(region, "city", cities, name ?? cities[0].name));
  }

  private async getCounties(region: Region) {
    const counties = await this.ask("region", getCounties(region), () => this.getCounties(region));
    if (!counties) return;
    this.getShopList(this.enter(region, "county", [WHOLE_CITY, ...counties], WHOLE_CITY.name));
  }

  private async getShopList(region: Region) {
    const goods = String(this.props.goodsGoodsId || "0");
    const shops = await this.ask("shops", getShopList(goods, region), () => this.getShopList(region));
    if (shops) this.setState({ shops: shops.map((shop) => ({ ...shop, isChoosed: false })) });
  }

  /** The rows that a step asked for; nothing when it failed. A newer step of its kind takes its place. */
  private async ask<T>(
    kind: keyof State["loading"],
    answering: Promise<ApiEnvelope<Rows<T>>>,
    retry: () => void,
  ): Promise<T[] | undefined> {
    this.setState(({ loading }) => ({ loading: { ...loading, [kind]: true }, retry: undefined }));
    const answer = await this.latest(kind, answering);
    const done = isSuccess(answer);
    this.setState((now) => ({
      loading: { ...now.loading, [kind]: false },
      retry: done ? now.retry : (now.retry ?? retry),
    }));
    return done ? (answer.data ?? []) : undefined;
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
    if (level === "province") this.getCities(region);
    if (level === "city") this.getCounties(region);
    this.getShopList(region);
  };

  /** Chooses a shop, or takes the choice back. */
  private onPressShop = ({ merchantId }: Partial<ServiceShopRecord>) => {
    const shops = this.state.shops.map((shop) => ({
      ...shop,
      isChoosed: shop.merchantId === merchantId && !shop.isChoosed,
    }));
    if (shops.some((shop) => shop.merchantId === merchantId)) {
      this.chosen = shops.find((shop) => shop.isChoosed) ?? {};
    }
    this.setState({ shops });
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
          {this.renderShops()}
        </RegionFilter>
      </Box>
    );
  }

  private renderShops() {
    const { shops, loading, retry } = this.state;
    if (loading.region || loading.shops) return <LoadingPage />;
    if (retry) return <NetFailure onReload={retry} />;
    return (
      <List
        style={look.shops}
        items={shops}
        rowKey={(shop) => shop.merchantId}
        row={(shop) => <ShopRow shop={shop} onChoose={this.onPressShop} onShowMap={this.startBaiduNavi} />}
        empty={
          <EmptyListView picture={widgetPictures.emptySearch} contextText="抱歉，没有可用的服务门店！" />
        }
      />
    );
  }
}

/** The lists that no longer hold when another province or city is picked. */
const BELOW = { province: { city: [], county: [] }, city: { county: [] }, county: {} };
