/*
 * Gathers the colours, the way to pay and the place of pick-up for a new car and hands them to its
 * opener. The buy type decides the course: an inquiry takes its city from wheels, while other
 * sales load cities and let the buyer pick a store. Choices go through report into one selection
 * object that the opener's callback receives; state holds the place, store and picture to draw.
 * The bottom buttons check what is missing and then call goloan or jumpToBook.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { AssemCityShopPopup, type StoreReport } from "@components/buyOptions/AssemCityShopPopup";
import { AssemSelectCityBottom } from "@components/buyOptions/AssemSelectCityBottom";
import { AssemSelectCityHeader } from "@components/buyOptions/AssemSelectCityHeader";
import { BuyColorPicker, type ColorReport } from "@components/buyOptions/BuyColorPicker";
import type { BuyOptionsParams, BuyOptionsSelection } from "@components/buyOptions/BuyOptions";
import { buyTypeFixPrice, roadOf } from "@components/buyOptions/BuyType";
import { BuyWayPicker } from "@components/buyOptions/BuyWayPicker";
import {
  type ColorPair,
  colorsAt,
  firstSkuWith,
  NO_STOCK,
  picturesOfSku,
} from "@components/buyOptions/colors";
import {
  askForCities,
  defaultPlace,
  NO_CITY,
  type PickupProvince,
  type Place,
} from "@components/buyOptions/places";
import { sampleCar, sampleColors, sampleProvinces, sampleSkus } from "@components/buyOptions/samples";
import { callGiven, givenId, HelperUtils, scale } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import type { PickupStore } from "@store/slices/fourShop";
import { createRef } from "react";
import { InquiryCity, inquiryPlace } from "./InquiryCity";
import { StoreRow } from "./PlaceRows";

export const OPTIONS_TITLE = "选择购车信息";

interface State {
  place: Partial<Place>;
  currentShop?: PickupStore | null | undefined;
  /** The car in the chosen paint. */
  painted?: string | undefined;
}

/** Colours, way to pay and pick-up place of a new car. It tells its opener, which opens what comes next. */
export default class NormalSelectCity extends Screen<BuyOptionsParams, State> {
  /**
   * The fields are set from top to bottom, and their order matters: the state needs isInquiry, and
   * the selection needs the state's place.
   */
  private readonly road = roadOf(this.props.buytype ?? buyTypeFixPrice);
  private readonly isInquiry = this.road.sale === "floor";
  private readonly hasColors = this.isInquiry || this.road.sale === "fixed";
  private readonly popup = createRef<AssemCityShopPopup>();

  override state: State = {
    place: this.isInquiry ? inquiryPlace(this.offer.province, this.props) : {},
  };
  /**
   * One object for the life of the sheet: report changes it in place and hands out the same
   * reference.
   */
  private readonly selection: BuyOptionsSelection = {
    selectPayIndex: this.props.selectPayIndex ?? 0,
    ...this.state.place,
  };

  private readonly cities = this.loads(() => askForCities(this.offer.mid, this.offer.brandId), {
    onData: (list) => this.takeCities(list),
  });

  private get offer() {
    // Defaults step in for undefined only: skus of null stay null, while a carInfo of null becomes
    // an empty object below.
    const { carInfo = sampleCar, specifications = sampleColors, skus = sampleSkus } = this.props;
    const { province = sampleProvinces, merchantId } = this.props;
    const ids = { mid: givenId(merchantId) ?? 0, brandId: givenId(carInfo?.brandId) };
    return { carInfo: carInfo ?? {}, specifications, skus, province, ...ids };
  }

  private get colorIndexes() {
    // The selection is spread last: with 0 in the props and 2 picked since, 2 is given. -1 means
    // that nothing is chosen.
    const { exteriorColorIndex = -1, interiorsColorIndex = -1 } = { ...this.props, ...this.selection };
    return { exteriorColorIndex, interiorsColorIndex };
  }

  override componentDidMount() {
    // Colours that come in with the props may be a pair that is not made, and the buyer is told at
    // once.
    if (this.road.sale === "fixed") this.stockOf(colorsAt(this.offer, this.colorIndexes));
    // An inquiry has its cities from the props and loads none.
    if (!this.isInquiry) this.cities.load();
    else this.listen("inquirySubmitted", this.inquirySent);
  }

  /** Who has come back here while it was sent would pay for a second one. */
  private inquirySent = ({ isOut }: { isOut: boolean }) =>
    isOut && this.context?.isShown() && this.closeScene();

  /** The default place is not reported: an opener finds it in the record that it has kept. */
  private takeCities(list: PickupProvince[]) {
    const place = defaultPlace(list, this.props.currentCityId);
    // A missing place adds nothing here, and the state then stays as it was.
    Object.assign(this.selection, place);
    // The opener's store is shown only from now on, together with a place.
    if (place) this.setState({ place, currentShop: this.props.currentShop });
    this.popup.current?.resetProvinceAndCityData(list);
  }

  /**
   * The change is stored even when no report is due. Flash and group sales wait for a store, so a
   * way to pay picked earlier goes out with the store's report. Fixed-price sales and inquiries
   * report at once, and other sales not at all.
   */
  private report(change: Partial<BuyOptionsSelection>) {
    const { shop } = Object.assign(this.selection, change);
    const needsShop = this.road.sale === "flash" || this.road.sale === "group";
    const isDue = needsShop ? shop || this.props.currentShop : this.hasColors;
    if (isDue) callGiven(this.props.callback, this.selection);
  }

  /** Tells the buyer of a pair that is not made at all. */
  private stockOf(pair: ColorPair): number {
    // Half a pair counts as 0 without a toast.
    if (!pair.exterior || !pair.interior) return 0;
    const sku = firstSkuWith(this.offer, pair);
    if (!sku) showToast(NO_STOCK);
    return sku?.stock ?? 0;
  }

  private takeColors: ColorReport = (
    exterior,
    interior,
    exteriorColorIndex,
    interiorsColorIndex,
    initial,
  ) => {
    // The initial report is left out, because componentDidMount checks the starting pair.
    if (this.road.sale === "fixed" && !initial) this.stockOf({ exterior, interior });
    // The picture goes by the paint alone, so the interior is passed empty. A paint without an id
    // looks up no sku.
    const sku = exterior.id === undefined ? undefined : firstSkuWith(this.offer, { exterior, interior: {} });
    this.setState({ painted: picturesOfSku(sku)[0] });
    this.report({
      exteriorColor: exterior,
      interiorsColor: interior,
      exteriorColorIndex,
      interiorsColorIndex,
    });
  };

  private takeCity = (place: Place) => {
    this.setState({ place });
    this.report(place);
  };

  private takeShop: StoreReport = (shop, currentCityId, currentCity, currentProvince) => {
    const place = { currentProvince, currentCity, currentCityId };
    this.setState({ place, currentShop: shop });
    this.report({ ...place, shop });
  };

  /**
   * Gives the text for the first gap, in the order city, store, paint, interior, stock. Colours
   * and stock matter at a fixed price only.
   */
  private whatIsMissing(): string | undefined {
    const { place, currentShop } = this.state;
    if (!place.currentCityId || place.currentCityId === NO_CITY) return "请选择提车城市";
    if (!currentShop) return "请选择4S店地址";
    if (this.road.sale !== "fixed") return undefined;
    const indexes = this.colorIndexes;
    if (indexes.exteriorColorIndex === -1) return "请选择车身颜色";
    if (indexes.interiorsColorIndex === -1) return "请选择内饰颜色";
    return this.stockOf(colorsAt(this.offer, indexes)) > 0 ? undefined : NO_STOCK;
  }

  private takeUserSelectCarTyp(loan: boolean) {
    const { sale, entry } = this.road;
    // A hasty second tap and an auction stop here, before any alert.
    if (!HelperUtils.checkQuick() || sale === "auction") return;
    // An inquiry goes on without a store or colours being asked for.
    const missing = this.isInquiry ? undefined : this.whatIsMissing();
    // An entry of "loan" leads to goloan from either button, and one of "web" to jumpToBook from
    // either; otherwise the button decides. jumpToBook gets true at a fixed price and the
    // selection in other sales.
    if (missing) HelperUtils.alert(missing);
    else if (entry === "loan" || (loan && entry !== "web")) callGiven(this.props.goloan);
    else callGiven(this.props.jumpToBook, sale === "fixed" || this.selection);
  }

  override render() {
    const { buytype, price, myFreeInquiryChance, qualification, selectPayIndex, currentCityId } = this.props;
    const { carInfo, specifications, province, mid, brandId } = this.offer;
    // Without a picture of the chosen paint, the car's own one is drawn.
    const { place, currentShop, painted: imageUrl = carInfo.imageUrl } = this.state;
    // Shared by the bottom bar and the popup, so that both submit through the same checks.
    const bar = {
      buytype,
      price,
      myFreeInquiryChance,
      onSubmit: () => this.takeUserSelectCarTyp(false),
      onLoan: () => this.takeUserSelectCarTyp(true),
    };
    return (
      <TitledPage title={OPTIONS_TITLE}>
        <Scroll contentStyle={look.content}>
          <AssemSelectCityHeader carInfo={{ ...carInfo, imageUrl }} qualification={qualification} />
          {this.hasColors && (
            <BuyColorPicker
              specifications={specifications}
              {...this.colorIndexes}
              callBack={this.takeColors}
            />
          )}
          {(this.isInquiry || this.road.entry === "web") && (
            <BuyWayPicker
              selectPayIndex={selectPayIndex}
              callBack={(index) => this.report({ selectPayIndex: index })}
            />
          )}
          {this.isInquiry ? (
            <InquiryCity list={province} cityId={currentCityId} shown={place} onChange={this.takeCity} />
          ) : (
            <StoreRow shop={currentShop} places={this.cities} onPress={() => this.popup.current?.show()} />
          )}
        </Scroll>
        <AssemSelectCityBottom {...bar} />
        <AssemCityShopPopup
          ref={this.popup}
          mid={mid}
          brandId={brandId}
          {...bar}
          currentCityId={place.currentCityId}
          currentShopId={currentShop?.id}
          callback={this.takeShop}
        />
      </TitledPage>
    );
  }
}

const look = styles({ content: { paddingBottom: scale(180) } });
