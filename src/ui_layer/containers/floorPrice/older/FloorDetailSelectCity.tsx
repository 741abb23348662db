/*
 * Lets a buyer pick the city, colours and way to pay, then opens the submit scene with the
 * matching SKU and a draft order. Choices are kept as indexes; those in the state win over the
 * opening parameters. A tap on a choice is announced as `selectFloorPriceCar`, and the changed
 * state is then checked for stock. The foot button asks for the first missing choice, then for
 * sign-in, and only then goes on.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { TitledPage } from "@components/bars/TitledPage";
import { PAY_WAYS, payWayName } from "@components/buyOptions/BuyOptions";
import { ColorRow } from "@components/buyOptions/ColorRow";
import { colorLists, colorsAt, firstSkuWith, NO_STOCK } from "@components/buyOptions/colors";
import { freeInquiryButton } from "@components/buyOptions/inquiry";
import type { NewCarProduct } from "@components/buyOptions/NewCarProduct";
import { Option } from "@components/buyOptions/Option";
import { DetailFootBar } from "@components/detail/DetailFootBar";
import { RadioGroup } from "@components/forms/RadioGroup";
import { EmptyListView } from "@components/states/EmptyListView";
import { givenList, HelperUtils, type Id, openScene } from "@globals";
import { events } from "@platform/events";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Scroll } from "@platform/view/Scroll";
import { createRef } from "react";
import { draftOf, type InquiryChoice } from "../inquiryChoice";
import { orDashes } from "../looks";
import { CityButtons, ProductHead } from "./optionParts";

/**
 * Stands for no choice, both in the parameters and as the default. Index 0 is a real choice, so a
 * test for a falsy value would take the first city for a missing one.
 */
const NOT_CHOSEN = 100;

/** What is told of each choice that is missing, in this order. The store comes only with the parameters. */
const CHOICES = [
  ["selectCityIndex", "请选择提车城市"],
  ["selectAddressIndex", "请选择4S店地址"],
  ["selectCarColorIndex", "请选择车身颜色"],
  ["selectCarPrColorIndex", "请选择内饰颜色"],
  ["selectPayIndex", "请选择支付方式"],
] as const;
/**
 * Taken from `CHOICES`, so a new row there also extends the parameters and the state.
 */
type Indexes = Partial<Record<(typeof CHOICES)[number][0], number>>;

interface Notice {
  type: "city" | "carCol" | "carPro" | "address" | "pay";
  /** The place of what was tapped. */
  selectType: number | undefined;
  selectCarColor?: string;
  selectCarPrColor?: string;
}

/**
 * Adds the event to the bus's types by declaration merging. The payload is a `Notice` plus the
 * car, which `notify` supplies.
 */
declare module "@platform/events" {
  interface EventPayloads {
    selectFloorPriceCar: Notice & { carData: NewCarProduct };
  }
}

type Params = Indexes & { carData?: NewCarProduct; productId?: Id };
type State = Indexes & { allCities: boolean };

/** The older page for an inquiry's city, colours and way to pay. */
export default class FloorDetailSelectCity extends Screen<Params, State> {
  override state: State = { allCities: false };
  /**
   * Read once, when the screen is made. The cities and colours below are derived from it, so it
   * must stay above them: field initialisers run in order.
   */
  private readonly carData = this.props.carData ?? {};
  private readonly cities = givenList(this.carData.cities);
  private readonly colors = colorLists(this.carData);
  private readonly scroll = createRef<Scroll>();

  /**
   * `??` lets an index of 0 from the state count. An untouched store passed in as 3 gives 3, and
   * with neither source the result is 100.
   */
  private chosen(name: keyof Indexes): number {
    return this.state[name] ?? this.props[name] ?? NOT_CHOSEN;
  }

  private get choice(): InquiryChoice {
    const city = this.cities[this.chosen("selectCityIndex")];
    return {
      currentCity: city?.name,
      currentCityId: city?.id,
      exteriorColorIndex: this.chosen("selectCarColorIndex"),
      interiorsColorIndex: this.chosen("selectCarPrColorIndex"),
      selectPayIndex: this.chosen("selectPayIndex"),
    };
  }

  /** Tells the buyer when there is none. */
  private getSukData = () => {
    const sku = firstSkuWith(this.carData, colorsAt(this.carData, this.choice));
    if (!sku) showToast(NO_STOCK);
    return sku;
  };

  /**
   * The stock check is the callback of `setState`, so it sees the new choice; run directly after
   * the call it could still judge the old colours. Folding the cities passes through here too.
   */
  private take = (change: Partial<State>) =>
    this.setState((state) => ({ ...state, ...change }), this.getSukData);

  private notify = (notice: Notice) =>
    events.emit("selectFloorPriceCar", { ...notice, carData: this.carData });

  private toggleCities = () => {
    // Reads `allCities` before `take` flips it, so only folding scrolls back to the top, not
    // unfolding.
    if (this.state.allCities) this.whenIdle(() => this.scroll.current?.scrollTo(0, true));
    this.take({ allCities: !this.state.allCities });
  };

  private selectCity = (selectCityIndex: number) => {
    this.notify({ type: "city", selectType: selectCityIndex });
    this.take({ selectCityIndex, allCities: false });
  };

  /**
   * Only announces the tap. The index enters the state through the row's `onChoose`, which calls
   * `take`.
   */
  private tellExterior = (selectType: number) =>
    this.notify({
      type: "carCol",
      selectType,
      selectCarColor: this.colors.exterior[selectType]?.displayName,
    });

  private tellInterior = (selectType: number) => {
    this.notify({
      type: "carPro",
      selectType,
      selectCarPrColor: this.colors.interior[selectType]?.displayName,
    });
    // An interior tap also announces the store, whose index nothing on this page changes: with a
    // parameter of 3, listeners hear `carPro` 1 and then `address` 3.
    this.notify({ type: "address", selectType: this.chosen("selectAddressIndex") });
  };

  private selectPay = (selectPayIndex: number) => {
    this.notify({ type: "pay", selectType: selectPayIndex });
    this.take({ selectPayIndex });
  };

  private takeUserSelectCarTyp(click: number) {
    // Counted before the checks, so taps with a choice missing and taps by guests are counted too.
    HelperUtils.uploadAction(click);
    // The first row still at 100 gives the message. When none is, `find` returns undefined, and
    // the empty array keeps the destructuring from throwing.
    const [, missing] = CHOICES.find(([name]) => this.chosen(name) === NOT_CHOSEN) ?? [];
    if (missing) HelperUtils.alert(missing);
    else if (demandSignIn()) this.jumpToBook();
  }

  private jumpToBook() {
    // Looks the SKU up again for the current choice; without one the toast is shown and no scene
    // opens.
    const sku = this.getSukData();
    const orderData = { ...draftOf(this.carData, this.choice), productId: this.props.productId };
    if (sku) openScene("FloorPriceSubmit", { sku, orderData });
  }

  private renderOptions() {
    const { carData, choice } = this;
    // When there is a free chance, its properties are spread after the price text and so can
    // replace it, and the statistic is 29 instead of 30.
    const free = freeInquiryButton(carData.myFreeInquiryChance);
    const onPress = () => this.takeUserSelectCarTyp(free ? 29 : 30);
    return (
      <>
        <Scroll ref={this.scroll}>
          <ProductHead {...carData} />
          <Option title="提车城市" chosen={choice.currentCity ?? ""}>
            <CityButtons
              cities={this.cities}
              chosen={this.chosen("selectCityIndex")}
              unfolded={this.state.allCities}
              onChoose={this.selectCity}
              onToggle={this.toggleCities}
            />
          </Option>
          <ColorRow
            title="外观颜色"
            colors={this.colors.exterior}
            chosen={choice.exteriorColorIndex}
            onTap={this.tellExterior}
            onChoose={(selectCarColorIndex) => this.take({ selectCarColorIndex })}
          />
          <ColorRow
            title="内饰颜色"
            colors={this.colors.interior}
            chosen={choice.interiorsColorIndex}
            onTap={this.tellInterior}
            onChoose={(selectCarPrColorIndex) => this.take({ selectCarPrColorIndex })}
          />
          <Option title="购车方式" chosen={payWayName(choice.selectPayIndex)}>
            <RadioGroup choices={PAY_WAYS} value={choice.selectPayIndex} onChange={this.selectPay} />
          </Option>
        </Scroll>
        <DetailFootBar
          main={{ text: `获取底价￥${orDashes(carData.firstInquiryPrice)}`, ...free, onPress }}
        />
      </>
    );
  }

  override render() {
    return (
      <TitledPage title="选择购车信息">
        {this.props.carData ? this.renderOptions() : <EmptyListView contextText="请先选择车型" />}
      </TitledPage>
    );
  }
}
