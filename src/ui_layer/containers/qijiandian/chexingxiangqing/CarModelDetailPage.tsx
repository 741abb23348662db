/*
 * Loads one car for a key and the new-car city, and hands it as a single object to the header, the
 * offers, the tabs and the bottom bar. A picked model, another city and a sign-in all end in the
 * same load, and the old car stays on the page until the answer is there. `wanted` runs ahead of
 * the shown car during a load and is brought back in line when it ends. The refresh for a flash
 * sale is the exception: it replaces the sales and leaves the rest of the car alone.
 */
import { Loaded } from "@components/states/Loaded";
import { givenId, ground, type Id, netConfigs, openScene, prepareScenes } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { CarTitleBar } from "../bars";
import { carShareOf, newCarCity, sharedPage } from "../catalogue";
import { LoanOfferStrip } from "./LoanOfferStrip";
import { ModelPageBottomBar } from "./ModelPageBottomBar";
import { ModelPageHeader } from "./ModelPageHeader";
import { ModelPageScrollView } from "./ModelPageScrollView";
import { ModelPageTabBodies, tabsOf } from "./ModelPageTabBodies";
import { SaleActivityStrip } from "./SaleActivityStrip";
import { askForCar, askForSales, type CarKey, type ShownCar } from "./shownCar";

interface CarModelDetailPageParams {
  /** Goes before `spuId`. */
  carModelId?: Id | undefined;
  spuId?: Id | undefined;
  /** Handed over by a brand's list of models, and not read. */
  brandId?: Id | undefined;
}

const SAMPLE_PRODUCT = 6842;
const AFTER_SIGN_IN_MS = 200;

/**
 * Gives a key with one id: { carModelId: "30101", spuId: 60201 } asks for the model and drops the
 * product. The sample product steps in when neither is given.
 */
function keyOf(params: CarModelDetailPageParams): CarKey {
  const carModelId = givenId(params.carModelId);
  return carModelId ? { carModelId } : { spuId: givenId(params.spuId) ?? SAMPLE_PRODUCT };
}

function getShareObj({ key, carInfos: { carBrand, carSerial }, pictures }: ShownCar) {
  // Missing names are filtered out, so the title has no stray blank when the brand or the series
  // is unknown.
  const title = [carBrand?.name, carSerial?.name].filter(Boolean).join(" ");
  const url = sharedPage("car_model_details", { carModelId: key.carModelId, productid: key.spuId });
  return carShareOf(title, url, pictures[0]);
}

/** One model in the new-car city: as its product where it is sold, else as the catalogue knows it. */
export default class CarModelDetailPage extends Screen<CarModelDetailPageParams> {
  /** What the next load asks for. All that is drawn, tapped or shared comes from `car`. */
  private wanted = keyOf(this.props);
  private readonly car = this.loads(() => askForCar(this.wanted, newCarCity().id), {
    // Takes over the key that the answer carries, so that a later refresh asks for the car as it
    // is shown.
    onData: ({ key }) => this.want(key),
    // After a failed pick the next refresh has to ask for the car that is still on the page. If
    // none was ever loaded, the wanted key stays and a retry repeats it.
    onFailure: () => this.want(this.car.data?.key ?? this.wanted),
  });

  override componentDidMount() {
    this.listen("HAS_LOGIN_NOTIFY", () => this.later(AFTER_SIGN_IN_MS, this.car.load));
    this.refresh();
    // The main button of the bottom bar opens this scene.
    this.until(prepareScenes("CarSeriesInquiry"));
  }

  private want(key: CarKey): void {
    this.wanted = key;
  }

  private refresh = () => this.whenIdle(this.car.load);

  private changeModel = (carModelId: Id) =>
    this.whenIdle(() => {
      // Set right before the load, which reads it. `car.data` isn't touched, so taps made
      // meanwhile still act on the old car.
      this.want({ carModelId });
      this.car.load();
    });

  private refreshForFlash = async () => {
    // Remembered across the wait, to tell afterwards whether the page still shows the same car. A
    // car without a product id has no sales to ask for.
    const shown = this.car.data;
    if (shown?.key.spuId === undefined) return;
    const sales = await this.latest("sales", askForSales(shown.key.spuId, shown.cityId, shown.carInfos));
    // Sales that come after the car was replaced are dropped. The comparison is by object, so a
    // reload of the same car counts as a replacement too, and its fresh sales aren't overwritten
    // by older ones.
    if (sales && this.car.data === shown) this.car.change((car) => ({ ...car, otherTypeInfos: sales }));
  };

  override render() {
    const { data, failure } = this.car;
    const title = data ? data.carInfos.carBrand?.name : failure ? "车型详情" : "加载中";
    return (
      <>
        <CarTitleBar title={title} shareObj={data && getShareObj(data)} onCity={this.refresh} />
        <Loaded from={this.car}>{this.renderCar}</Loaded>
      </>
    );
  }

  private renderCar = (car: ShownCar) => {
    const { spuId, carModelId } = car.key;
    // Product 60101 in city 27846 gives "60101//27846". Used as a key, it builds the header, the
    // tab bodies and the bar anew for another car or city, so none of their state is carried over.
    // A refresh of the sales leaves it unchanged, and they stay in place.
    const identity = [spuId, carModelId, car.cityId].join("/");
    // Their number is the key of the scroll view: going from four tabs to three builds it anew, so
    // no tab beyond the end can remain selected.
    const tabs = tabsOf(car);
    // The strip and the bar's loan button both hang on this value, so the setting hides them
    // together.
    const loan = netConfigs.finance_visible === "1" ? undefined : car.loadDataInfos;
    const onPressLoan = () => openScene("CommonLoanPage", { productId: spuId });
    return (
      <>
        <ModelPageScrollView
          key={tabs.length}
          titles={tabs.map(({ title }) => title)}
          body={(shown) => <ModelPageTabBodies key={identity} car={car} shown={shown} />}
        >
          <Box key={identity} style={look.upper}>
            <ModelPageHeader car={car} onModel={this.changeModel} />
            <SaleActivityStrip {...car.otherTypeInfos} refreshForFlash={this.refreshForFlash} />
            {loan && <LoanOfferStrip {...loan} onPressLoan={onPressLoan} />}
          </Box>
        </ModelPageScrollView>
        <ModelPageBottomBar key={identity} car={car} onPressLoan={loan && onPressLoan} />
      </>
    );
  };
}

const look = styles({ upper: { borderBottom: "1px solid #dbdbdb", background: ground.page } });
