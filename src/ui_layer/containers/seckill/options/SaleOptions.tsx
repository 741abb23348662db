/*
 * Lets the buyer choose city, store and way to pay for a loaded sale, and opens the booking with
 * that choice. The state keeps positions, not objects: cityIndex points into the sale's cities,
 * storeIndex into the stores loaded for that city. Choosing a city therefore resets the store and
 * loads the list again. callbackData joins the state with the loaded stores, both for `order` and
 * for whoever reads the choice from outside.
 */
import { MainButton } from "@components/buttons/MainButton";
import { BuyWayPicker } from "@components/buyOptions/BuyWayPicker";
import { ColorRow } from "@components/buyOptions/ColorRow";
import { Option } from "@components/buyOptions/Option";
import { askForStores } from "@components/buyOptions/places";
import { each } from "@components/newCar/channel/sections";
import { draftOf } from "@components/seckill/draftOf";
import type { FlashSale } from "@components/seckill/flashSale";
import { Loaded } from "@components/states/Loaded";
import { currentCityName, givenId, givenList, HelperUtils, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { LoadFailure } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import type { PickupStore } from "@store/slices/fourShop";
import { createRef } from "react";
import { CityGrid, OfferHead, StoreNote, StoreRows } from "./optionParts";

export interface SaleOptionsChoice {
  cityIndex: number;
  /** 0 in full, 1 by instalments. */
  isLoan: number;
  addressObj?: PickupStore | undefined;
}

/**
 * The store object is left out because it is looked up from storeIndex when needed. A kept copy
 * could outlive the list it came from.
 */
interface State extends Omit<SaleOptionsChoice, "addressObj"> {
  storeIndex: number;
  allCities: boolean;
  allStores: boolean;
}

const ORDER_CLICK = 60;

/** The choices for an offer that has loaded. A store counts only while its city is the chosen one. */
export class SaleOptions extends Screen<{ sale: FlashSale }, State> {
  /**
   * findIndex gives -1 when the current city is not on offer, and Math.max turns that into 0, the
   * first city. If the current city is third in the list, cityIndex is 2. For a sale without
   * cities it is 0 as well, and `city` is then undefined.
   */
  override state: State = {
    cityIndex: Math.max(
      0,
      this.props.sale.cities.findIndex(({ name }) => name === currentCityName),
    ),
    isLoan: 0,
    storeIndex: 0,
    allCities: false,
    allStores: false,
  };
  private readonly page = createRef<Scroll>();
  /**
   * The city grid folds only when stores have arrived, so a failed load leaves it as it was. An
   * empty list counts as arrived: it brings the toast and folds the grid too.
   */
  private readonly stores = this.opensWith(() => this.askForCityStores(), {
    onData: (stores) => {
      if (stores.length === 0) showToast("当前城市暂无提车地址!!");
      this.setState({ allCities: false });
    },
  });

  /**
   * addressObj is undefined while there are no loaded stores or the list is empty, so readers have
   * to expect a choice without a store.
   */
  get callbackData(): SaleOptionsChoice {
    const { cityIndex, isLoan, storeIndex } = this.state;
    return { cityIndex, isLoan, addressObj: this.stores.data?.[storeIndex] };
  }

  private get city() {
    return this.props.sale.cities[this.state.cityIndex];
  }

  private askForCityStores(): Promise<PickupStore[]> {
    const { merchant, brandId } = this.props.sale;
    // Without the brand the seller's stores of all brands would be listed.
    const query = {
      cityId: this.city?.id ?? "",
      mid: givenId(merchant.merchantId),
      brandId: givenId(brandId),
    };
    // Whatever went wrong, the failure carries the text meant for the buyer, with the original
    // error kept as its cause.
    return askForStores(addressOf(ApiEndpoints.CITY_URL, query)).catch((cause) => {
      throw new LoadFailure("无法获取门店列表", { cause });
    });
  }

  /**
   * The reload runs as setState's callback because askForCityStores reads cityIndex from the
   * state; started earlier, it could ask for the former city. storeIndex returns to 0 since the
   * old position belongs to another list.
   */
  private chooseCity = (cityIndex: number) =>
    this.setState({ cityIndex, storeIndex: 0 }, this.stores.restart);

  private chooseStore = (storeIndex: number) => {
    // Choosing another store folds the list. A tap on the store already chosen changes nothing and
    // leaves the list open.
    if (storeIndex !== this.state.storeIndex) this.setState({ storeIndex, allStores: false });
  };

  private toggleCities = () => {
    // allCities still has its old value here, so true means that the grid is about to fold. Only
    // then does the page scroll back to the top.
    if (this.state.allCities) this.whenIdle(() => this.page.current?.scrollTo(0));
    this.setState({ allCities: !this.state.allCities });
  };

  /**
   * The order of the checks decides which message appears. An offer without a goodsSkuId gets
   * 该商品信息异常 if a store is chosen, but 没有可选的门店地址 if there is none. Login comes after both, so
   * nobody is sent to sign in for something that can't be ordered.
   */
  private order = () => {
    if (!HelperUtils.checkQuick()) return;
    HelperUtils.uploadAction(ORDER_CLICK);
    const { sale } = this.props;
    const { addressObj: shop, isLoan: selectPayIndex } = this.callbackData;
    const { id: currentCityId, name: currentCity } = this.city ?? {};
    if (!shop) showToast("没有可选的门店地址");
    else if (!sale.sku.goodsSkuId) showToast("该商品信息异常");
    else if (!HelperUtils.isLogin()) openScene("UserLogin");
    else if (!currentCityId || !currentCity) showToast("请选择提车城市和提车门店");
    else {
      // isLoan serves directly as selectPayIndex: 0 pays in full, 1 by instalments.
      const orderData = draftOf(sale, { shop, selectPayIndex, currentCityId, currentCity });
      openScene("BookOrder", { orderData, sku: {}, brandId: sale.brandId });
    }
  };

  private storeRows = (stores: PickupStore[]) => {
    const { storeIndex, allStores } = this.state;
    if (stores.length === 0) return <StoreNote text="请选择城市" />;
    return (
      <StoreRows
        all={stores}
        chosen={storeIndex}
        unfolded={allStores}
        onChoose={this.chooseStore}
        onToggle={() => this.setState({ allStores: !allStores })}
      />
    );
  };

  override render() {
    const { sale } = this.props;
    return (
      <>
        <Scroll ref={this.page}>
          <OfferHead sale={sale} />
          <Option title="提车城市" chosen={this.city?.name ?? ""}>
            <CityGrid
              all={sale.cities}
              chosen={this.state.cityIndex}
              unfolded={this.state.allCities}
              onChoose={this.chooseCity}
              onToggle={this.toggleCities}
            />
            <Box style={!this.stores.data && look.waiting}>
              <Loaded from={this.stores}>{this.storeRows}</Loaded>
            </Box>
          </Option>
          {each(givenList(sale.specifications), ({ attribute, values }) => (
            <ColorRow
              title={attribute?.displayName ?? ""}
              colors={givenList(values)}
              chosen={0}
              onChoose={() => {}}
            />
          ))}
          <BuyWayPicker callBack={(isLoan) => this.setState({ isLoan })} />
        </Scroll>
        <MainButton pinned text={`立即抢购 ￥${sale.sku.activityDeposit ?? "--"}`} onPress={this.order} />
      </>
    );
  }
}

/**
 * Applied while the stores have no data, so that the options below don't close up to the city
 * grid.
 */
const look = styles({ waiting: { minHeight: 260 } });
