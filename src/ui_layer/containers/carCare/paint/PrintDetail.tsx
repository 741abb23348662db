/*
 * Collects the choices for a paint job and turns them into a cart and a visit to the time picker.
 * The offer loaded by the base class feeds the whole page: car, colours, skus and stores are read
 * from it at each drawing. Changes of panels or store go through the inherited compareSkus, which
 * loads prices anew, while colours and unfolded lists are plain state. Booking checks that
 * everything is chosen, fills the cart and opens the next scene with the answer.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { TitledPage } from "@components/bars/TitledPage";
import { TotalBar } from "@components/bars/TotalBar";
import { StoreStrip } from "@components/serviceStore/StoreStrip";
import { SpinnerOverlay } from "@components/states/SpinnerOverlay";
import { HelperUtils, type Id, openScene, prepareScenes, sameId, space } from "@globals";
import { isDone, wordless } from "@network/envelope";
import { toastRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import { Sending } from "@platform/Sending";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { ChosenPanels } from "./ChosenPanels";
import { ColorChoice, colorNameOf } from "./ColorChoice";
import { CarRow, DiagramStrip, WholeCarRow } from "./homeBlocks";
import { bind, OfferScreen } from "./OfferScreen";
import { carTitleOf, NoCar, nameFrom, putPanelsInCart, type SprayOffer } from "./offer";
import { ALL_PANELS, canBeBooked, NOT_SOLD, sprayPriceOf, wholeCarSet, without } from "./panels";
import { NoStores, StoreSection, storeNotes } from "./storeBlocks";

const FROM = "PrintDetail";
const CAR_LIFE_CITIES = 2;

/** Where a user chooses car, colour, panels and store for fresh paint. */
class PrintDetail extends OfferScreen {
  /**
   * Guards the booking: the button runs through it, and its busy state keeps the spinner up until
   * the cart has answered.
   */
  private readonly sending = new Sending(this);

  private get skus() {
    return this.offer.data?.skus ?? [];
  }

  /**
   * The fallback holds until an offer is there, so that the diagrams have a body to draw. After
   * that the offer's own value is passed on as it is.
   */
  private get bodyType(): unknown {
    return this.offer.data ? this.offer.data.sedanType : "3";
  }

  override componentDidMount() {
    super.componentDidMount();
    this.until(prepareScenes("PrintCarThereView", "SelectTime", "SprayPayment"));
  }

  /**
   * A guest has no list of cars and picks a model by brand instead. Both scenes expect the
   * function as callBack; the city and panel scenes take it as callback.
   */
  private pickCar = () => {
    if (!HelperUtils.isLogin())
      return openScene("SelectBrands", { from: FROM, callBack: this.brandsCallback });
    HelperUtils.uploadAction(154);
    return openScene("MyCarList", { from: FROM, callBack: this.takeOwnCar });
  };

  private pickCity = () =>
    openScene("SelectCityV2", { cityType: CAR_LIFE_CITIES, callback: ({ name }) => this.changeCity(name) });

  /**
   * Merges into what is unfolded, so naming one list leaves the state of the other alone.
   */
  private unfold(unfolded: typeof this.state.unfolded) {
    this.setState((state) => ({ unfolded: { ...state.unfolded, ...unfolded } }));
  }

  /**
   * Runs on each scroll event, hence the test first: with the list closed nothing is set and
   * nothing is drawn again.
   */
  private closePanels = () => this.state.unfolded.panels && this.unfold({ panels: false });

  /**
   * An open panel list is closed first, and the colours stay as they are. With panels open and
   * colours closed, the first tap closes the panels and the second opens the colours.
   */
  private showCarColor = () => {
    HelperUtils.uploadAction(155);
    const { colors, panels } = this.state.unfolded;
    this.unfold(panels ? { panels: false } : { colors: !colors });
  };

  /**
   * The colour is an index into the offer's colours. It has no bearing on prices, so nothing is
   * loaded.
   */
  private touchCarPrColor = (color: number) => {
    HelperUtils.uploadAction(161);
    this.setState({ color });
  };

  private onPressReason = () => {
    HelperUtils.uploadAction(156);
    this.unfold({ panels: !this.state.unfolded.panels });
  };

  private touchPringtCar = (touchIndex: number) => {
    const offer = this.offer.data;
    // Without a car no store could take a panel.
    if (!offer && !HelperUtils.isLogin()) return this.pickCar();
    // The picker works on its own copy of the choice, with the skus as they are now. A signed-in
    // user gets here even without an offer, and then with an empty sku list.
    return openScene("PrintCarThereView", {
      touchIndex,
      printCarTyp: this.bodyType,
      touchCarPrintArr: this.state.chosen,
      skus: this.skus,
      carName: carTitleOf(offer),
      carlogo: offer?.logo ?? "",
      // The new panels show at once. The prices follow after 500 ms, when compareSkus without
      // arguments goes by the choice stored here.
      callback: ({ touchCarPrintArr }) => {
        this.setState({ chosen: touchCarPrintArr });
        this.later(500, () => this.compareSkus());
      },
    });
  };

  /**
   * Switching off empties the choice altogether, including panels that were chosen one by one
   * before.
   */
  private selectAllCarOrint = (on: boolean) => {
    HelperUtils.uploadAction(158);
    this.compareSkus(on ? wholeCarSet(this.skus) : []);
  };

  private touch4SAdrssItem = ({ id }: { id?: Id }) => {
    HelperUtils.uploadAction(159);
    this.compareSkus(this.state.chosen, id);
  };

  /**
   * The order of the checks decides which hint is seen. Nothing is booked during a load, since the
   * offer on screen may be about to change; then come sign-in, store, panels and whether this
   * store sells them all. The action is reported once all have passed. The promise of the booking
   * is returned so that the caller can wait for it.
   */
  private touchSelectTime = () => {
    const { chosen } = this.state;
    const offer = this.offer.data;
    if (this.busy) return;
    if (!demandSignIn()) return;
    if (offer?.store?.id === undefined) return showToast("请选择门店");
    if (chosen.length === 0) return showToast("请选择钣金部件位置");
    if (!canBeBooked(chosen, offer.skus)) return showToast(NOT_SOLD);
    HelperUtils.uploadAction(160);
    return this.book(offer, offer.store.id);
  };

  private async book(offer: SprayOffer, merchantId: Id) {
    // No answer means that the result no longer counts, and the page stays silent. A success
    // without data is treated as a refusal, because the next scene needs the cart.
    const answer = await this.unlessReplaced(putPanelsInCart(offer, merchantId, this.state.chosen));
    if (!answer) return;
    if (!isDone(answer) || !answer.data) return toastRefusal(wordless(answer), "加入购物车失败");
    const { car, colors, logo } = offer;
    const current = this.props.mycar.data;
    openScene("SelectTime", {
      data: answer.data,
      carlogo: logo,
      carName: nameFrom(car.brandName, car.carSerialName, car.carModelName),
      colorName: colorNameOf(colors[this.state.color]),
      // A pick that could not be saved has not become the current car.
      carInfo: sameId(current.carModelId, car.carModelId) ? current : car,
    });
  }

  /**
   * The total is worked out from the choice and the loaded skus each time, so it can't drift from
   * the list: panels of 360 and 320 show 680. The whole-car switch likewise follows the number of
   * chosen panels and has no state of its own.
   */
  override render() {
    const { chosen, color, unfolded } = this.state;
    const offer = this.offer.data;
    return (
      <TitledPage title="钣金喷漆">
        <Scroll contentStyle={look.content} onScroll={this.closePanels}>
          <CarRow logo={offer?.logo} name={carTitleOf(offer)} onChange={this.pickCar} />
          <ColorChoice
            colors={offer?.colors ?? []}
            chosen={color}
            open={Boolean(unfolded.colors)}
            onToggle={this.showCarColor}
            onPick={this.touchCarPrColor}
          />
          <ChosenPanels
            chosen={chosen}
            skus={this.skus}
            open={Boolean(unfolded.panels)}
            emptyText="您当前未选择钣喷部位"
            onToggle={this.onPressReason}
            onClose={this.closePanels}
            onRemove={(code) => this.compareSkus(without(chosen, code))}
          />
          <DiagramStrip bodyType={this.bodyType} chosen={chosen} onPress={this.touchPringtCar} />
          <WholeCarRow on={chosen.length >= ALL_PANELS} onChange={this.selectAllCarOrint} />
          <StoreSection cityName={this.cityName} onCity={this.pickCity}>
            {this.renderStores()}
          </StoreSection>
        </Scroll>
        <TotalBar
          label="需支付： "
          sign="￥"
          total={sprayPriceOf(chosen, this.skus)}
          asGiven
          text="选时段"
          onPress={() => void this.sending.run(this.touchSelectTime)}
        />
        <SpinnerOverlay visible={this.busy || this.sending.busy} titleHeight={0} />
      </TitledPage>
    );
  }

  /**
   * Stores come first, so a failed reload that left the old offer in place still shows them. An
   * offer with no stores is told apart from a failure, which can be retried by a tap. A missing
   * car is no failure here: it ends at the last line, which leads to the choice of a car and stays
   * blank during a load.
   */
  private renderStores() {
    const { data, failure, load } = this.offer;
    if (data?.stores.length) {
      return (
        <StoreStrip
          stores={data.stores}
          chosenId={this.storeId}
          tone="blue"
          notes={storeNotes}
          onPick={this.touch4SAdrssItem}
        />
      );
    }
    if (data) return <NoStores text="该城市暂无可选门店" />;
    if (failure?.message && !(failure instanceof NoCar))
      return <NoStores text="加载失败，点击重试" onPress={load} />;
    return <NoStores text={this.busy ? "" : "选择爱车，查看门店和价格"} onPress={this.pickCar} />;
  }
}
export default bind(PrintDetail);

const look = styles({ content: { paddingBottom: space.block } });
