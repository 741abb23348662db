/*
 * Draws the list of maintenance items for one car and leads from the chosen options to the scene
 * where a time is picked. The base class ItemsScreen holds the items, the coupons and the car, and
 * its chooseForRefresh takes changes from the header, the city picker and the option rows. The
 * answer in this.items then feeds the rows, the price popup and the total bar alike. The header,
 * the keypad and the popups are driven through refs, so those calls count on the part being
 * mounted.
 */
import { OrderDeviceEventKey } from "@app/services/order/OrderModel";
import { icons } from "@assets/icons";
import { CouponReceivePopup } from "@components/coupon/CouponReceivePopup";
import type { NumericKeyboard } from "@components/forms/NumericKeyboard";
import { BusyIndicator } from "@components/states/BusyIndicator";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { givenId, givenText, ground, HelperUtils, openScene, prepareScenes, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import type { ServicedCar } from "../car";
import { MaintainCarHeader } from "../MaintainCarHeader";
import { MileageKeypad } from "../MileageKeypad";
import { CityButton, NightBar, pickCarLifeCity } from "../NightBar";
import {
  CouponButton,
  DEEP,
  DueCount,
  MaintainItemGroupCard,
  MaintainItemsHeading,
  RECOMMENDED,
} from "./groups";
import { ItemsScreen, NOTHING_CHOSEN, Refresh } from "./ItemsScreen";
import { MaintainOptionRow } from "./MaintainOptionRow";
import { MaintainPricePopup } from "./MaintainPricePopup";
import { MaintainTotalBar } from "./MaintainTotalBar";
import { type ItemList, type ItemOffer, partGroupIdsOf } from "./options";

/** What a car needs at its mileage, and what more can be done for it: a scene, or a tab of the centre. */
export default class NSelfMainTainPage extends ItemsScreen {
  /**
   * Takes the text typed on the keypad, the end of an edit, and the record of a car saved in the
   * time scene.
   */
  private readonly header = createRef<MaintainCarHeader>();
  /**
   * Opened by the header with its present text; what is typed goes back to the header and not into
   * this page.
   */
  private readonly keypad = createRef<NumericKeyboard>();
  /**
   * Empty until an offer has come, because the popup is drawn only with one. That is why the total
   * bar's press uses an optional call.
   */
  private readonly prices = createRef<MaintainPricePopup>();
  private readonly couponPopup = createRef<CouponReceivePopup>();

  override componentDidMount() {
    // This is the scene that onSelectTime opens.
    this.until(prepareScenes("NSelfMainSelectTimePage"));
    // An order may have spent the coupon that the total counts on.
    this.listen(OrderDeviceEventKey, this.reprice);
  }

  /**
   * The city's name is the third argument of chooseForRefresh. An option row leaves that place
   * undefined and fills the fourth and fifth instead.
   */
  private pickCity = () => pickCarLifeCity((name) => this.chooseForRefresh(Refresh.CITY, undefined, name));

  /**
   * Handed to the time scene as onCarSaved. The page and the header each get the record:
   * onSelectTime reads this.car, while the header is told through its own method. It is an arrow
   * property so that it keeps its this when the scene calls it.
   */
  private takeRecord = (car: ServicedCar) => {
    this.car = car;
    this.header.current?.takeRecord(car);
  };

  /**
   * Goes on only with a settled offer, a car and at least one chosen option. The checks run in
   * that order, and the first that fails ends the tap.
   */
  private onSelectTime = () => {
    const { car, cityName } = this;
    const offer = this.items.data?.offer;
    // A tap during a request is dropped without a message, since the choice and its prices may be
    // about to change.
    if (this.items.busy) return;
    if (!car) return HelperUtils.alert("请选择您的爱车");
    // Covers both a missing offer and an empty choice. The error text is shown only after a failed
    // request and if it isn't empty; otherwise the user is told that nothing is chosen.
    if (!offer?.selectItems.length)
      return HelperUtils.alert((this.items.failure && this.errorText) || NOTHING_CHOSEN);
    // The choice travels as part group ids, so options 12 and 21 become [12, 21], in the order of
    // selectItems.
    openScene("NSelfMainSelectTimePage", {
      partGroupIds: partGroupIdsOf(offer.selectItems),
      carModelId: car.carModelId,
      car,
      cityName,
      merchantId: givenId(this.props.merchantId),
      fromAgencyDetail: this.props.fromAgencyDetail,
      onCarSaved: this.takeRecord,
    });
  };

  override render() {
    const { title, noTitleBar, fromAgencyDetail, car, from, jumpType, beforMainteCallback } = this.props;
    const offer = this.items.data?.offer;
    // The button sits inside the title bar, so with noTitleBar there is no city to pick here
    // either.
    const city = !fromAgencyDetail && (
      <CityButton name={this.shownCity} icon={icons.down} onPress={this.pickCity} />
    );
    return (
      <Box style={look.page}>
        <Box style={look.body}>
          {!noTitleBar && <NightBar title={givenText(title) || "自助保养"} city={city} />}
          <MaintainCarHeader
            ref={this.header}
            carInfo={car}
            from={from}
            jumpType={jumpType}
            beforMainteCallback={beforMainteCallback}
            refreshFun={this.chooseForRefresh}
            showKeyboard={(text) => this.keypad.current?.show(text)}
          />
          <Scroll contentStyle={look.content}>
            {this.car ? (
              this.renderItems(this.car)
            ) : (
              <EmptyListView contextText="选择爱车，查看需要保养的项目" />
            )}
          </Scroll>
          {offer && (
            <MaintainPricePopup ref={this.prices} items={offer.selectItems} priceItems={offer.priceItems} />
          )}
        </Box>
        <MaintainTotalBar
          {...offer?.priceItems}
          errorText={this.errorText}
          onPressSavePop={() => this.prices.current?.toggle()}
          onSelectTime={this.onSelectTime}
        />
        <MileageKeypad
          ref={this.keypad}
          maxLength={6}
          callbackFun={(text) => this.header.current?.setText(text)}
          hideKeyboard={() => this.header.current?.closeEdit()}
        />
        <CouponReceivePopup ref={this.couponPopup} couponsDatas={this.coupons.data ?? []} />
        <BusyIndicator busy={this.items.busy && offer !== undefined} />
      </Box>
    );
  }

  /**
   * The caller has checked the car. An answer may still come without an offer, and then its own
   * error text takes the place of the groups.
   */
  private renderItems(car: ServicedCar) {
    return (
      <>
        <MaintainItemsHeading car={car} />
        <Loaded from={this.items}>
          {({ offer, errorText = "" }) =>
            offer ? this.renderGroups(offer) : <EmptyListView contextText={errorText} />
          }
        </Loaded>
      </>
    );
  }

  /**
   * Each inner list is one row of rival options, so the count in the heading counts rows: two
   * lists of three options read as 2. A group without lists isn't drawn. A row's key is the itemId
   * of its first option, and an empty list falls back on its place, as in "empty 0".
   */
  private renderGroups({ recommendItems, deepItems, selectItems }: ItemOffer) {
    const rows = (lists: readonly ItemList[]) =>
      lists.map((items, place) => (
        <MaintainOptionRow
          key={items[0]?.itemId ?? `empty ${place}`}
          items={items}
          selectItems={selectItems}
          refreshFun={(kind, option, wanted) =>
            this.chooseForRefresh(kind, undefined, undefined, option, wanted)
          }
        />
      ));
    // The ref is read at the tap and not while drawing, when the popup may not be mounted yet.
    const showCoupons = () => this.couponPopup.current?.show();
    return (
      <>
        {recommendItems.length > 0 && (
          <MaintainItemGroupCard
            type={RECOMMENDED}
            titleV={<DueCount count={recommendItems.length} />}
            buttonR={Boolean(this.coupons.data?.length) && <CouponButton onPress={showCoupons} />}
            itemV={rows(recommendItems)}
          />
        )}
        {deepItems.length > 0 && (
          <MaintainItemGroupCard type={DEEP} titleV="为您的爱车添加深度保养" itemV={rows(deepItems)} />
        )}
      </>
    );
  }
}

/**
 * With minHeight 0 a flex child may become smaller than its content, which leaves the overflow to
 * the scroll view.
 */
const look = styles({
  page: { flex: 1, minHeight: 0, background: ground.page },
  body: { position: "relative", flex: 1, minHeight: 0 },
  content: { flexGrow: 1, paddingBottom: space.edge },
});
