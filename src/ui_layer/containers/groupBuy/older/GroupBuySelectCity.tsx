/*
 * Lets the buyer of a group-buy car pick a city, one of its stores and a way to pay, and hands the
 * choice to the caller. The cities come with the activity in the params, while the stores are
 * asked for on opening and again after each touch of a city. City and store are held in state as
 * indexes, so they mean something only against the lists now loaded. Confirming reports the choice
 * through the callback first, then opens the order form with a draft or closes the page.
 */
import { earlyPictures } from "@assets/fixedpricecar";
import { TitledPage } from "@components/bars/TitledPage";
import { BookedCar } from "@components/booking/order/parts";
import { MainButton } from "@components/buttons/MainButton";
import { BuyWayPicker } from "@components/buyOptions/BuyWayPicker";
import { Option } from "@components/buyOptions/Option";
import { askForStores, type PickupCity } from "@components/buyOptions/places";
import { type NewCarGroupBuyActivity, pictureOfGroup } from "@components/groupBuy/activity";
import { groupDraftOf } from "@components/groupBuy/draft";
import { FooterRow } from "@components/lists/FooterRow";
import { PriceText } from "@components/prices/PriceText";
import { Coming } from "@components/states/Coming";
import { callGiven, currentCityName, givenList, HelperUtils, type Id, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import { Touch } from "@platform/view/Touch";
import type { PickupStore } from "@store/slices/fourShop";
import { createRef } from "react";
import { CityButtons, StoreChoices } from "./pickUpLists";

const CONFIRM_CLICK = 80;
/**
 * The store index while no store is chosen. Reading the list at -1 gives undefined, which the
 * confirm button takes for a missing store.
 */
const NONE = -1;

export interface GroupBuyPickupChoice {
  /**
   * An index into the activity's own list of cities, not a city id.
   */
  selectCityIndex: number;
  /** The store's name. */
  selectAddressObj: string;
  selectAddressID: Id;
  selectPayIndex: number;
}

export interface GroupBuySelectCityParams {
  carData?: NewCarGroupBuyActivity;
  /** These three go into the draft as they stand. */
  merchantId?: Id;
  /**
   * The order form passes this on to the server under the name isLoan.
   */
  isLorn?: boolean;
  buyWay?: string;
  /** The order form follows; else the page closes. */
  able?: boolean;
  callback: (choice: GroupBuyPickupChoice) => void;
  paySuccess?: () => void;
  buttonTitle?: string;
}

interface State {
  cityIndex: number;
  storeIndex: number;
}

/** The older page for a group buy's city, store and way to pay. */
export default class GroupBuySelectCity extends Screen<GroupBuySelectCityParams, State> {
  /**
   * The order of these fields matters: the list of cities is read from carData, and the starting
   * state below searches that list.
   */
  private readonly carData = this.props.carData ?? {};
  private readonly cities: PickupCity[] = givenList(this.carData.activitySku?.cities);
  private readonly page = createRef<Scroll>();
  /**
   * Kept outside the state because nothing drawn here depends on it. It stays 0 until the picker
   * reports another way to pay.
   */
  private selectPayIndex = 0;

  /**
   * findIndex gives -1 where the current city isn't on offer, and Math.max turns that into 0, the
   * first city: 3 stays 3, -1 becomes 0. An empty list also ends at 0, where there is no city to
   * read.
   */
  override state: State = {
    cityIndex: Math.max(
      0,
      this.cities.findIndex(({ name }) => name === currentCityName),
    ),
    storeIndex: NONE,
  };

  /** Those of the chosen city. */
  private readonly stores = this.opensWith(
    async () => {
      // Read when the loader runs, so a restart asks for the city that is chosen by then. Without
      // a city the list is empty and no request goes out.
      const city = this.cities[this.state.cityIndex];
      const mid = this.carData.merchantId ?? "";
      return city ? askForStores(addressOf(ApiEndpoints.GROUP_GET_SHOP, { cityId: city.id, mid })) : [];
    },
    {
      // The first store is chosen as soon as a list arrives, so the button works without a touch.
      // An empty list leaves NONE.
      onData: ({ length }) => this.setState({ storeIndex: length ? 0 : NONE }),
      onFailure: ({ message }) => message && HelperUtils.alert("数据出错了"),
    },
  );

  /**
   * The restart waits for setState to finish, since the loader reads cityIndex from the state and
   * would otherwise ask for the former city. Clearing the store keeps an index of the old list
   * from naming a store of the new one.
   */
  private touchCityItem = (cityIndex: number) =>
    this.setState({ cityIndex, storeIndex: NONE }, this.stores.restart);

  private takeUserSelectCarTyp = () => {
    HelperUtils.uploadAction(CONFIRM_CLICK);
    const { cityIndex, storeIndex } = this.state;
    const city = this.cities[cityIndex];
    // Undefined both while the stores are still loading and while none is chosen, so either case
    // ends in the request to choose one.
    const store = this.stores.data?.[storeIndex];
    if (city && store) this.popToDetail(city, store);
    else HelperUtils.alert(city ? "请选择4S店地址" : "请选择提车城市");
  };

  private popToDetail(city: PickupCity, { id, name }: PickupStore) {
    const { callback, able, merchantId, isLorn, buyWay, paySuccess } = this.props;
    // The caller is told before the page opens another or closes, and in both cases.
    callGiven(callback, {
      selectCityIndex: this.state.cityIndex,
      selectAddressObj: name,
      selectAddressID: id,
      selectPayIndex: this.selectPayIndex,
    });
    // The city's name and the store's are joined without a space: "广州市" and "新店" give "广州市新店".
    // Spread after the draft below, these three replace any values it has for them.
    const pickUp = { cityID: city.id, merchantShopId: id, address: city.name + name };
    const data = { ...groupDraftOf(this.carData), ...pickUp, merchantId, isLorn, buyWay };
    if (able) openScene("GroupPurchase", { data, paySuccess });
    else this.closeScene();
  }

  private takePayWay = (index: number) => {
    this.selectPayIndex = index;
  };

  override render() {
    const { carData, cities } = this;
    const { cityIndex, storeIndex } = this.state;
    // While the stores are awaited the option's heading leaves out the city's name. After a
    // failure, pressing the error row runs the same loader again.
    const { data: stores, failure, awaited, restart } = this.stores;
    // A missing part joins as nothing but leaves its space: "A" without an extra becomes "A ".
    const name = [carData.activitySku?.goodsName, carData.activitySku?.extra].join(" ");
    return (
      <TitledPage title="选择购车信息" white>
        <Scroll ref={this.page}>
          <BookedCar image={pictureOfGroup(carData)} standIn={earlyPictures.car} name={name}>
            <PriceText text="团购价" sign="￥" wan={carData.actPriceStr} asGiven p={60} w="b" />
          </BookedCar>
          <Option title="提车城市" chosen={(!awaited && cities[cityIndex]?.name) || ""}>
            <CityButtons
              items={cities}
              chosen={cityIndex}
              onChoose={this.touchCityItem}
              onFolded={() => this.whenIdle(() => this.page.current?.scrollTo(0, true))}
            />
            {failure && (
              <Touch onPress={restart}>
                <FooterRow text="加载出错，点击重试" />
              </Touch>
            )}
            {stores && (
              <StoreChoices
                items={stores}
                chosen={storeIndex}
                onChoose={(storeIndex) => this.setState({ storeIndex })}
              />
            )}
          </Option>
          {awaited && <Coming />}
          <BuyWayPicker callBack={this.takePayWay} />
        </Scroll>
        <MainButton pinned text={this.props.buttonTitle || "确定"} onPress={this.takeUserSelectCarTyp} />
      </TitledPage>
    );
  }
}
