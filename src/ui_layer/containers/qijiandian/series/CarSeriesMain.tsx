/*
 * Puts the series page together: the details are loaded once, and the head, the models and the
 * foot bar are drawn from them, while dealers and articles load on their own. Models go from here
 * into the comparison store or to the inquiry scene. The title bar stands outside the loaded part
 * and so stays in place during loading and after a failure.
 */
import { collectCar, restoreComparison } from "@app/services/carpk/comparison";
import { placeholderPicture } from "@app/services/goods/pictures";
import { askForSerial, type CarSerialDetail, type SerialModel } from "@app/services/newCar/carSerialDetail";
import type { NewFavorite } from "@app/services/user/favoriteRequests";
import { FavoriteItemType } from "@app/services/user/favorites";
import { DetailFootBar } from "@components/detail/DetailFootBar";
import { PageFavorite } from "@components/detail/PageFavorite";
import { Loaded } from "@components/states/Loaded";
import { givenId, ground, HelperUtils, type Id, openScene, prepareScenes } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { type BoundTo, bindStore } from "@store/bindStore";
import { createRef } from "react";
import { CarTitleBar, CompareIcon } from "../bars";
import { carShareOf, sharedPage } from "../catalogue";
import { CarSeriesArticleList } from "./CarSeriesArticleList";
import { CarSeriesDealerView } from "./CarSeriesDealerView";
import { CarSeriesHead } from "./CarSeriesHead";
import { CarSeriesModelList } from "./CarSeriesModelList";

interface CarSeriesMainParams {
  carSerialId?: Id | undefined;
}

/**
 * Gives the class the comparison store as this.props.carpk, and the two actions as props.
 */
const bind = bindStore(["carpk"], { collectCar, restoreComparison });

/**
 * Five sizes played as keyframes; the icon ends at 1, its normal size.
 */
const BOUNCE = { transform: [0.7, 1.25, 0.9, 1.05, 1].map((size) => `scale(${size})`) };

/** A series: its models, its brand's dealers in the new-car city, and what is written about it. */
class CarSeriesMain extends Screen<CarSeriesMainParams & BoundTo<typeof bind>> {
  /**
   * Read once when the page is created, and used for the request, the share address, the favourite
   * and the articles alike. A missing id becomes 0.
   */
  private readonly carSerialId = givenId(this.props.carSerialId) ?? 0;
  private readonly series = this.opensWith(() => askForSerial(this.carSerialId, false));
  private readonly comparison = createRef<HTMLDivElement>();

  override componentDidMount() {
    // Brings back the kept comparison, from which the foot bar takes its count.
    this.props.restoreComparison();
    this.until(prepareScenes("CarModelDetailPage"));
  }

  private onAddCar(series: CarSerialDetail, { carModelId: id, carModelName: name }: SerialModel) {
    // An empty logo address is replaced as well, which ?? would not do.
    const brandImgUrl = series.carBrandLogoUrl || placeholderPicture;
    this.props.collectCar({ id, name, brandImgUrl, brandName: series.carBrandName ?? "" });
    // Both question marks are needed: the icon may not be drawn yet, and not every environment
    // knows animate, test DOMs for instance.
    this.comparison.current?.animate?.(BOUNCE, 500);
  }

  /**
   * Called with a model from a row and without one from the foot bar. In the second case the key
   * carModel is absent altogether, not undefined.
   */
  private goCarSeriesInquiry(series: CarSerialDetail, model?: SerialModel) {
    const imgaeUrl = series.carSerialImageUrl || placeholderPicture;
    openScene("CarSeriesInquiry", {
      ...(model && { carModel: { id: model.carModelId, name: model.carModelName, imgaeUrl } }),
      carSerialId: this.carSerialId,
      carSerialName: series.carSerialName,
      brandId: series.carBrandId ?? 0,
      brandName: series.carBrandName ?? "",
      isChangeMerchant: true,
    });
  }

  /**
   * Needs the loaded details, so the title bar gets a share object only once they are there.
   */
  private getShareObj({ carSerialName, carSerialImageUrl }: CarSerialDetail) {
    const url = sharedPage("car_serial_details", { carSerialId: this.carSerialId });
    return carShareOf(carSerialName ?? "", url, carSerialImageUrl);
  }

  override render() {
    const { data } = this.series;
    return (
      <>
        <CarTitleBar title={data?.carSerialName} shareObj={data && this.getShareObj(data)} />
        <Loaded from={this.series}>{this.renderSeries}</Loaded>
      </>
    );
  }

  /**
   * An arrow function in a field, because Loaded calls it apart from the object and this would
   * otherwise be lost. It runs with loaded details, so the models, the dealers and the articles
   * are first mounted then, and their requests start after this one.
   */
  private renderSeries = (series: CarSerialDetail) => (
    <>
      <Scroll style={look.page} contentStyle={look.content}>
        <CarSeriesHead carSerialId={this.carSerialId} series={series} />
        <CarSeriesModelList
          years={series.carModelYearList}
          onAddCar={(model) => this.onAddCar(series, model)}
          onInquiry={(model) => this.goCarSeriesInquiry(series, model)}
        />
        <CarSeriesDealerView brandId={series.carBrandId ?? 0} />
        <CarSeriesArticleList carSerialId={this.carSerialId} />
      </Scroll>
      <DetailFootBar main={{ text: "询底价", onPress: () => this.goCarSeriesInquiry(series) }}>
        <PageFavorite item={favoriteOf(this.carSerialId, series)} onPress={HelperUtils.checkQuick} />
        <Box ref={this.comparison}>
          <CompareIcon
            count={this.props.carpk.data.length}
            onPress={() => openScene("CarPk", { selectCar: [] })}
          />
        </Box>
      </DetailFootBar>
    </>
  );
}
export default bind<CarSeriesMainParams>(CarSeriesMain);

/**
 * Stands below the class but is read only while drawing, when the module has long been evaluated.
 * The snapshot holds the name and picture as they are now, with no price.
 */
const favoriteOf = (itemId: Id, { carSerialName, carSerialImageUrl }: CarSerialDetail): NewFavorite => ({
  itemType: FavoriteItemType.carSerial,
  itemId,
  itemName: carSerialName ?? "",
  snapshot: {
    imgUrl: carSerialImageUrl || placeholderPicture,
    goodsName: carSerialName ?? "",
    guidePrice: null,
  },
  channel: "NCAR",
});

const look = styles({ page: { background: ground.page }, content: { paddingBottom: 10 } });
