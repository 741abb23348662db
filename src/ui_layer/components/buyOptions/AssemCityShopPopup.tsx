/*
 * Draws a bottom sheet in which the buyer filters by province and city, ticks a store and goes on
 * to order or to a loan. The place in state drives the rest: when its city id changes,
 * `componentDidUpdate` restarts the load, `preselect` ticks a row of what arrives, and `select`
 * reports it to the owner. The city list starts empty and comes in through
 * `resetProvinceAndCityData`. The owner therefore hears of a store after a load even if the buyer
 * taps nothing.
 */
import { callPhone } from "@app/services/openAddress";
import { icons } from "@assets/icons";
import { placeSheet } from "@components/dialogs/placeSheet";
import { cityFilters } from "@components/filters/cityFilters";
import { DropDownFilters } from "@components/filters/DropDownFilters";
import { StoreCard, StoreCards } from "@components/rows/StoreCard";
import { givenText, ground, HelperUtils, type Id, ink, sameId, scale } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import type { PickupStore } from "@store/slices/fourShop";
import { createRef } from "react";
import { AssemSelectCityBottom, type AssemSelectCityBottomProps } from "./AssemSelectCityBottom";
import {
  askForStores,
  firstPlace,
  NO_CITY,
  type Place,
  type ProvinceCityList,
  placesOf,
  provincesOf,
} from "./places";

/**
 * The shop is null where the ticked index has no row in the loaded list.
 */
export type StoreReport = (shop: PickupStore | null, cityId: number, city: string, province: string) => void;

interface AssemCityShopPopupProps extends Partial<Place>, AssemSelectCityBottomProps {
  currentShopId?: Id | undefined;
  mid?: Id | undefined;
  brandId?: Id | undefined;
  /** Picks a store as soon as there is a city, without being opened. */
  loadsAtOnce?: boolean;
  /** Hears the ticked store after each load, and each other one that is tapped. */
  callback?: StoreReport;
}

/**
 * A tap on a row moves `selectIndex` alone. `currentShopId` changes with the owner's props, or is
 * cleared when the buyer picks another city.
 */
interface State extends Place {
  currentShopId: Id | undefined;
  provinceAndCityData: ProvinceCityList;
  selectIndex: number;
}

/** Picks the city and the store where a new car is handed over. Opened through a reference. */
export class AssemCityShopPopup extends Screen<AssemCityShopPopupProps, State> {
  /**
   * Props give the starting values here. Later ones come in through `followOwner`, which reads the
   * city id and the store id but not the names.
   */
  override state: State = {
    currentProvince: this.props.currentProvince ?? "广东省",
    currentCity: this.props.currentCity ?? "广州市",
    currentCityId: this.props.currentCityId ?? 0,
    currentShopId: this.props.currentShopId,
    provinceAndCityData: [],
    selectIndex: 0,
  };
  private readonly box = createRef<ModalBox>();

  /**
   * The address is built when the request function runs, so a restart after a state change asks
   * for the new city.
   */
  readonly shops = this.loads(
    () => {
      const mid = this.props.mid ?? 0;
      const brandId = this.props.brandId ?? 0;
      return askForStores(
        addressOf(ApiEndpoints.CITY_URL, { cityId: this.state.currentCityId, mid, brandId }),
      );
    },
    { onData: (shops) => this.preselect(shops) },
  );

  /**
   * Asks again on every opening, which also covers a city change that was passed over while the
   * sheet was closed.
   */
  show = (): void => {
    this.box.current?.open();
    this.shops.restart();
  };

  hide = (): void => this.box.current?.close();

  /**
   * The updater form matches the newest place against the new list. If that gives another city id,
   * `componentDidUpdate` loads its stores; if the id stays, just the names are refreshed.
   */
  resetProvinceAndCityData = (provinceAndCityData: ProvinceCityList): void =>
    this.setState((state) => ({ ...placeIn(provinceAndCityData, state), provinceAndCityData }));

  override componentDidMount() {
    // Without a city there is nothing to ask for yet. The load then follows from
    // `componentDidUpdate`, once an id is set.
    if (this.props.loadsAtOnce && this.state.currentCityId > 0) this.shops.load();
  }

  override componentDidUpdate(props: AssemCityShopPopupProps, before: State) {
    // Only when the owner draws: the buyer's pick of a city reaches it with that city's store.
    if (props !== this.props) this.followOwner();
    // Ends the updates that `select` and `followOwner` cause themselves without changing the city;
    // without this test each report would set off another load.
    if (before.currentCityId === this.state.currentCityId) return;
    // A closed sheet can wait for `show`, unless the owner wants a store at once or a load for the
    // former city is still running.
    if (this.props.loadsAtOnce || this.box.current?.isOpen || this.shops.busy) this.shops.restart();
  }

  private followOwner() {
    const { currentCityId = 0, currentShopId } = this.props;
    this.setState((state) => ({
      ...placeIn(state.provinceAndCityData, { ...state, currentCityId }),
      currentShopId,
    }));
  }

  private preselect(shops: PickupStore[]) {
    const { currentShopId, selectIndex } = this.state;
    // The owner's store wins wherever it stands: for id 7 in a list of ids 5 and 7, `held` is 1
    // and row 1 is ticked. If it isn't in the list the former index is kept, and with no store id
    // at all the first row is taken. An empty list changes no tick and reports nothing.
    const held = shops.findIndex(({ id }) => sameId(id, currentShopId));
    const kept = currentShopId === undefined ? 0 : selectIndex;
    if (shops.length > 0) this.select(shops, held >= 0 ? held : kept);
  }

  private select(shops: readonly PickupStore[], selectIndex: number) {
    const { currentCityId, currentCity, currentProvince } = this.state;
    this.setState({ selectIndex });
    this.props.callback?.(shops[selectIndex] ?? null, currentCityId, currentCity, currentProvince);
  }

  private onPressItem(index: number) {
    this.hide();
    // The owner has already heard of the ticked row, so tapping it again just closes the sheet.
    if (index !== this.state.selectIndex) this.select(this.shops.data ?? [], index);
  }

  /** The owner orders at the store that it was last told of: not before one of the shown city stands here. */
  private closing = (action: (() => void) | undefined) => () => {
    // Without a loaded store the sheet stays open behind the alert, and the action does not run.
    // Otherwise the sheet closes first; a missing action means that it merely closes.
    if (!this.shops.data?.length) return HelperUtils.alert("请选择提车地址");
    this.hide();
    action?.();
  };

  override render() {
    const { currentProvince, currentCity, currentCityId, provinceAndCityData } = this.state;
    const filters = cityFilters({
      provinces: provincesOf(provinceAndCityData),
      cityId: currentCityId,
      names: [currentProvince, currentCity],
      // Clearing the store id makes `preselect` take row 0 of the new city instead of keeping the
      // old city's index.
      onPick: ({ id, name }, province) =>
        this.setState({
          currentProvince: province.name,
          currentCity: name,
          currentCityId: id,
          currentShopId: undefined,
        }),
    });
    return (
      <ModalBox ref={this.box} place="bottom">
        <Touch style={look.above} label="关闭" feedback="none" onPress={this.hide}>
          <Icon source={icons.clear} size={scale(80)} color={ink.onColour} />
        </Touch>
        <Box style={look.panel}>
          <DropDownFilters filters={filters}>
            <Scroll key={currentCityId}>
              <StoreCards from={this.shops}>{this.renderShop}</StoreCards>
            </Scroll>
          </DropDownFilters>
          <AssemSelectCityBottom
            {...this.props}
            onSubmit={this.closing(this.props.onSubmit)}
            onLoan={this.closing(this.props.onLoan)}
          />
        </Box>
      </ModalBox>
    );
  }

  private renderShop = ({ name, address, basic }: PickupStore, index: number) => {
    const phone = givenText(basic?.contactPhone) ?? "";
    return (
      <StoreCard
        key={index}
        name={name}
        address={address?.address}
        phone={phone}
        picked={index === this.state.selectIndex}
        onPick={() => this.onPressItem(index)}
        onPhone={() => askToCall(phone)}
      />
    );
  };
}
/** @public */
export default AssemCityShopPopup;

/** The city of this id with its names, or for `NO_CITY` the first. Names stay where the list doesn't know it. */
function placeIn(list: ProvinceCityList, { currentProvince, currentCity, currentCityId }: Place): Place {
  // Should an id occur twice, the last entry counts. Callers may pass the whole state: the
  // fallback hands back its three place fields and nothing else, so spreading the result can't
  // overwrite the store or the tick.
  const known =
    currentCityId === NO_CITY
      ? firstPlace(list)
      : placesOf(list).findLast((place) => sameId(place.currentCityId, currentCityId));
  return known ?? { currentProvince, currentCity, currentCityId };
}

const askToCall = (phone: string) =>
  HelperUtils.confirmToLeave({
    message: phone || "该门店暂无联系电话",
    sureText: "呼叫",
    // With an empty number the dialog shows the notice instead, and confirming it does nothing.
    sureAction: () => phone && callPhone(phone),
  });

const look = styles({
  above: { height: 44, paddingRight: scale(40), alignItems: "flex-end", justifyContent: "center" },
  panel: { ...placeSheet, background: ground.card },
});
