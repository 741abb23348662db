/*
 * Lists the car wash stores of the current city under a banner and a filter menu, and starts an
 * order when the user buys a service. A choice in the menu goes to refreshData, which merges it
 * into the filters and reloads; the outcome comes back through arrived or failed. These two
 * compare the filters in use with those of the stores on screen, to decide whether to scroll up or
 * to drop the old list. A purchase puts the service in the cart and opens the confirmation page
 * with the answer and two of the adverts.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { type AdItem, getAds } from "@app/services/adverts/adverts";
import type { ServiceSku, ServiceStore } from "@app/services/city/ServiceStore";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { mapIcon } from "@assets/washcar";
import { TitledPage } from "@components/bars/TitledPage";
import { ThumbnailImage } from "@components/pictures/ThumbnailImage";
import { rowText } from "@components/rows/InfoRow";
import { Coming } from "@components/states/Coming";
import { EmptyListView } from "@components/states/EmptyListView";
import { GifLoadingModal } from "@components/states/GifLoadingModal";
import { Loaded } from "@components/states/Loaded";
import {
  currentCityName,
  deviceWidth,
  givenList,
  ground,
  HelperUtils,
  type Id,
  ink,
  isRecord,
  openScene,
  prepareScenes,
  scale,
} from "@globals";
import { isSuccess, wordless } from "@network/envelope";
import { alertRefusal } from "@network/refusals";
import type { Load, LoadFailure } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { inTime } from "@platform/patience";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import { List } from "@platform/view/List";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import { CarWashFilterMenu } from "./CarWashFilterMenu";
import { CarWashStoreRow } from "./CarWashStoreRow";
import { putWashInCart, type StoreFilters, searchStores } from "./washes";

/** The banner, and the two notes of the order's confirmation. */
const POSITIONS = ["MA-MRXC-01", "MA-JSFW-01", "MA-JSFW-02"];

async function loadAdvertisementData() {
  const ads = await inTime(getAds(POSITIONS, { isCache: 2 }));
  // The names follow the order of POSITIONS, so the two must be changed together. A position
  // without adverts gives undefined, and the page then does without it.
  const [banner, adv1, adv2] = POSITIONS.map((code) => givenList(ads[code]?.items)[0]);
  return { banner, adv1, adv2 };
}

/** The stores of the user's city that wash cars, each with what it sells. */
export default class CarWashDetail extends Screen {
  private readonly cityName = currentCityName;
  /**
   * Replaced and never changed in place, because arrived and failed compare it by identity.
   */
  private filters: StoreFilters = {};
  /**
   * The filters object that the stores on screen were found with; undefined until the first
   * answer.
   */
  private shownFor: StoreFilters | undefined;
  private readonly adverts = this.opensWith(loadAdvertisementData);
  private readonly stores: Load<ServiceStore[]> = this.loads(
    () => searchStores(this.cityName, this.filters),
    {
      onData: () => this.arrived(),
      onFailure: (failure) => this.failed(failure),
    },
  );
  private readonly list = createRef<List<ServiceStore>>();
  private readonly overlay = createRef<GifLoadingModal>();

  /**
   * The first load goes through refreshData too, so it shows the busy overlay like later ones. The
   * empty report adds no filter.
   */
  override componentDidMount() {
    this.refreshData({});
    // The key must be the one that tapBuyButton opens.
    this.until(prepareScenes("WashCarOrder"));
  }

  private showBusy = () => this.overlay.current?.showLoading();
  private hideBusy = () => this.overlay.current?.hideLoading();

  /**
   * Merges one changed field into the others. With { a: 1 } in use, a report of { b: 2 } searches
   * for both. Filters are set before the load starts, since the search reads them when it runs.
   */
  private refreshData = (report: StoreFilters) => {
    this.filters = { ...this.filters, ...report };
    this.showBusy();
    this.stores.load();
  };

  private arrived() {
    this.hideBusy();
    // A reload with unchanged filters keeps the scroll position. After a choice in the menu the
    // object is a new one, even if the same option was picked again, so the list jumps to its top.
    if (this.shownFor !== this.filters) this.list.current?.scrollTo(0, false);
    this.shownFor = this.filters;
  }

  /** Stores that were found for other filters don't stay. */
  private failed(failure: LoadFailure) {
    this.hideBusy();
    // When the filters changed, the old stores would answer another question and are dropped in
    // favour of the failure. When they didn't, the list stays and a toast tells of the failure, if
    // it has a message.
    if (this.shownFor !== this.filters) this.stores.drop(failure);
    else if (failure.message) showToast(failure.message);
  }

  /**
   * Handed to the store rows as their callback. The checks that may end the tap come before
   * showBusy, so leaving early can't leave the overlay standing.
   */
  private tapBuyButton = this.once(async (merchantId: Id | undefined, goods: ServiceSku) => {
    if (!HelperUtils.checkQuick()) return;
    if (!demandSignIn()) return;
    const cityName = this.cityName || currentCityName;
    this.showBusy();
    // The overlay is tied to the request itself: it goes away on success and on failure, even when
    // unlessReplaced yields no answer below.
    const asked = putWashInCart(cityName, merchantId, goods).finally(this.hideBusy);
    const answer = await this.unlessReplaced(asked);
    if (!answer) return;
    // Three ways to end without an order, from general to special: the service refused, it sent no
    // data, or the data isn't a record. Past these lines the data can be passed on as the order.
    if (!isSuccess(answer)) return alertRefusal(wordless(answer), "购买失败");
    if (!answer.data) return HelperUtils.alert("缺乏购买商品数据");
    if (!isRecord(answer.data)) return HelperUtils.alert("购买出错");
    // The adverts load on their own and may not be there yet; the order page then gets undefined
    // for both.
    const { adv1, adv2 } = this.adverts.data ?? {};
    return openScene("WashCarOrder", { order: answer.data, goods, cityName, adv1, adv2 });
  });

  /**
   * The map receives the stores held at the moment of the press, or an empty list before any have
   * arrived.
   */
  private touchableMapButton = () => openScene("CarWashMap", { shopsArr: this.stores.data ?? [] });

  override render() {
    const { banner } = this.adverts.data ?? {};
    // The waiting text shows only while there are no stores to look at. During a reload with
    // stores on screen the list stays in place.
    const { data, busy } = this.stores;
    return (
      <TitledPage title="美容洗车" rightButton={<MapButton onPress={this.touchableMapButton} />} white>
        {this.adverts.awaited && <Coming />}
        {banner && <Banner advert={banner} />}
        <CarWashFilterMenu cityName={this.cityName} callback={this.refreshData}>
          {busy && !data?.length ? (
            <Text style={[rowText.hint, look.loading]}>获取门店列表中...</Text>
          ) : (
            <Loaded from={this.stores}>{this.renderStores}</Loaded>
          )}
        </CarWashFilterMenu>
        <GifLoadingModal ref={this.overlay} onClick={this.hideBusy} />
      </TitledPage>
    );
  }

  /**
   * An empty list is a valid answer and gets its own view, apart from a failure. Rows are keyed by
   * store id, or by position where the id is missing, and only the first row's scrollto moves the
   * list.
   */
  private renderStores = (stores: ServiceStore[]) =>
    stores.length === 0 ? (
      <EmptyListView contextText="暂无符合条件的店铺" />
    ) : (
      <List
        ref={this.list}
        style={look.list}
        items={stores}
        rowKey={({ id }, place) => id ?? place}
        rowHeight={scale(1200)}
        row={(store, place) => (
          <CarWashStoreRow
            rowData={store}
            callback={this.tapBuyButton}
            scrollto={() => place === 0 && this.list.current?.scrollTo(0)}
          />
        )}
        onRefresh={this.stores.refresh}
        refreshing={this.stores.refreshing}
      />
    );
}

const MapButton = ({ onPress }: { onPress: () => void }) => (
  <Touch style={look.map} label="地图" onPress={onPress}>
    <Icon source={mapIcon} size={22} color={ink.main} />
  </Touch>
);

/**
 * An advert without a title still gets a label, so the picture can be announced.
 */
const Banner = ({ advert }: { advert: AdItem }) => (
  <Touch label={advert.title ?? "活动"} onPress={() => jumpTo(advert.jump)}>
    <ThumbnailImage source={advert.imgUrl} style={look.banner} />
  </Touch>
);

/**
 * The banner keeps a ratio of 4 to 1: a device width of 400 gives a height of 100.
 */
const look = styles({
  map: { width: 44, height: 44, ...centred },
  banner: { width: deviceWidth, height: deviceWidth / 4 },
  loading: { margin: "auto" },
  list: { background: ground.page },
});
