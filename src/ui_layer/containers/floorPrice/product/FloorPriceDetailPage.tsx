/*
 * Loads a floor-price car and begins an inquiry for it. The options scene reports back through two
 * callbacks: one keeps the choice here, the other opens the submit scene with a SKU and a draft
 * order. `wanted` is the id to load, while later requests go by the loaded car's own `productId`.
 * Each load that brings a car asks for the quoting shops and notes the visit; one that brings none
 * closes the page. Sign-in, sign-out and a submitted inquiry load the car anew.
 */
import type { BuyOptionsSelection } from "@components/buyOptions/BuyOptions";
import { NO_STOCK, skuAt } from "@components/buyOptions/colors";
import { CarPageFrame } from "@components/carDetail/page/CarPageFrame";
import { noteCarVisit, seriesNameOf } from "@components/carDetail/page/namedCar";
import type { CarModel } from "@components/myCar/carPicker";
import { Loaded } from "@components/states/Loaded";
import {
  currentCityName,
  givenId,
  givenList,
  HelperUtils,
  type Id,
  openScene,
  prepareScenes,
  refreshScene,
  settings,
} from "@globals";
import { dataOf } from "@network/read";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { saveBrowseCount } from "@store/actions/FavoriteCountActions";
import { fetchFourShopList } from "@store/actions/fetchFourShopList";
import { type BoundTo, bindStore } from "@store/bindStore";
import { draftOf, FIRST_CHOICE, type InquiryChoice, optionsOf } from "../inquiryChoice";
import { common } from "../looks";
import { FloorPriceDetailHeader } from "./FloorPriceDetailHeader";
import {
  type FloorProduct,
  getCarData,
  PAGE_TITLE,
  shareObjectOf,
  viewMessageOf,
  visitOf,
} from "./floorProduct";
import { InquiryFootBar } from "./InquiryFootBar";

export interface FloorPriceDetailPageParams {
  productId?: Id;
  /** Channels hand it over; the page goes by the app's city. */
  cityId?: Id;
}

interface State {
  selectData: InquiryChoice;
  /** The options have not been opened yet. */
  notSelect: boolean;
}

const AFTER_SIGN_IN_MS = 500;
const bind = bindStore([], { fetchFourShopList, saveBrowseCount });

/**
 * Two fallbacks: undefined takes `product` through the parameter's default, whereas null and 0 get
 * past it and end at `productWhenEmpty`. With `??` instead of `||`, an id of 0 would be kept.
 */
const wantedOf = (productId: unknown = settings.floorPrice.product): Id =>
  givenId(productId) || settings.floorPrice.productWhenEmpty;

/** A car whose lowest price the dealers can be asked for, and where that inquiry begins. */
class FloorPriceDetailPage extends Screen<FloorPriceDetailPageParams & BoundTo<typeof bind>, State> {
  override state: State = { selectData: FIRST_CHOICE, notSelect: true };
  /**
   * Must stay above `quoted`, whose initialiser reads it. The loader reads it at each call, so a
   * new id takes effect with the next load.
   */
  private wanted = wantedOf(this.props.productId);
  private readonly carData = this.loads(() => getCarData(this.wanted), {
    onData: (car) => (car ? this.apply(car) : this.giveUp()),
    tell: () => HelperUtils.alert("无数据"),
  });

  /**
   * The arguments of the latest shop request, kept in a field because the loader below is started
   * without any.
   */
  private quoted: Parameters<typeof fetchFourShopList> = [0, this.wanted];
  private readonly quotingShops = this.loads(async () =>
    this.props.fetchFourShopList(...this.quoted)?.then(dataOf),
  );

  override componentDidMount() {
    const { load } = this.carData;
    // After a sign-in or sign-out the reload waits half a second; after a submitted inquiry it
    // starts at once.
    this.listen("HAS_LOGIN_NOTIFY", () => this.later(AFTER_SIGN_IN_MS, load));
    this.listen("HAS_LOGOUT_NOTIFY", () => this.later(AFTER_SIGN_IN_MS, load));
    this.listen("inquirySubmitted", load);
    this.until(prepareScenes("NormalSelectCity", "FloorPriceSubmit"));
    load();
  }

  private apply(car: FloorProduct) {
    // Matched by name, because the app's city is known here by its name while the shops are asked
    // for by id.
    const here = givenList(car.cities).find(({ name }) => name === currentCityName);
    // A city chosen by the buyer wins over the app's city; with neither, 0 is sent.
    this.askForShops(this.state.selectData.currentCityId ?? here?.id ?? 0, car.productId);
    // A guest may have signed in over the options.
    refreshScene("NormalSelectCity", { myFreeInquiryChance: car.myFreeInquiryChance });
    noteCarVisit(viewMessageOf(car), visitOf(car)).then(this.props.saveBrowseCount);
  }

  private giveUp() {
    HelperUtils.alert("无数据");
    this.closeScene();
  }

  /**
   * The id must be set before the restart, because the restarted loader reads it. The choice stays
   * in the state and is applied to the new car.
   */
  private changeCarFun = ({ productId = "" }: CarModel) => {
    this.wanted = wantedOf(productId);
    this.carData.restart();
  };

  private jumpToNewCar = () => {
    if (!this.carData.data) return;
    // Cleared on opening, whether or not the buyer then picks anything; the header relies on this
    // for its prompt.
    this.setState({ notSelect: false });
    openScene("NormalSelectCity", {
      ...optionsOf(this.carData.data, this.state.selectData),
      callback: this.selectCallBack,
      jumpToBook: this.jumpToBook,
    });
  };

  /**
   * Leaves out the shop and the colour objects, which belong to one car. The indexes stay, and
   * they can be looked up again in another model.
   */
  private selectCallBack = ({ shop, exteriorColor, interiorsColor, ...choice }: BuyOptionsSelection) => {
    const car = this.carData.data;
    this.setState(({ selectData }) => ({ selectData: { ...selectData, ...choice } }));
    if (car) this.askForShops(choice.currentCityId ?? 0, car.productId);
  };

  /**
   * Stores the arguments first, since the loader reads them from `quoted`.
   */
  private askForShops(...quoted: typeof this.quoted) {
    this.quoted = quoted;
    this.quotingShops.load();
  }

  /** Takes the car as it is now: a sign-in over the sheet may have changed the free chances. */
  private jumpToBook = (selection: BuyOptionsSelection | true) => {
    const car = this.carData.data;
    // `true` brings no new selection, so the kept choice is used as it is. Otherwise the
    // handed-over fields win over the state, and the order doesn't depend on an update that may
    // still be pending.
    const choice = { ...this.state.selectData, ...(selection === true ? {} : selection) };
    const sku = car && skuAt(car, choice);
    // A SKU without an id counts as no stock: the toast is shown and the form stays closed.
    if (!car || !sku?.id) return showToast(NO_STOCK);
    openScene("FloorPriceSubmit", { sku, orderData: draftOf(car, choice), brandId: car.carBrand.id });
  };

  private renderCar = (car: FloorProduct) => (
    <CarPageFrame
      title={seriesNameOf(car, PAGE_TITLE)}
      fullName={car.name}
      fromTop
      share={{ type: "floorPrice", shareObj: shareObjectOf(car), click: 21 }}
      compare={{ id: car.carModel.id, name: car.name, click: 26 }}
      tabs={{
        info: { buyType: 3, htmlData: car.productDescription },
        config: { car: { productId: car.productId } },
        questions: { isFloor: true },
      }}
      foot={<InquiryFootBar car={car} onInquire={this.jumpToNewCar} />}
    >
      <FloorPriceDetailHeader
        carData={car}
        {...this.state}
        jumpToNewCar={this.jumpToNewCar}
        changeCarFun={this.changeCarFun}
      />
    </CarPageFrame>
  );

  /**
   * A load may succeed without a car, in which case nothing is drawn while `giveUp` closes the
   * page. After a failure the title is the page's own instead of the loading text.
   */
  override render() {
    return (
      <Box style={common.page}>
        <Loaded from={this.carData} title={this.carData.failure ? PAGE_TITLE : "正在加载"}>
          {(car) => car && this.renderCar(car)}
        </Loaded>
      </Box>
    );
  }
}

export default bind<FloorPriceDetailPageParams>(FloorPriceDetailPage);
