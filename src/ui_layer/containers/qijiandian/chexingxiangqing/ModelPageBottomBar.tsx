/*
 * Draws the foot bar for the car it is given: chat, favorite, comparison, an optional loan button
 * and the request for a lowest price. Its own handlers read the car from the props when tapped, so
 * they act on the one shown at that moment. Chat and the price request pass through the sign-in
 * check first, while the comparison is open to guests. The number on the comparison icon comes
 * from the store, which is restored when the bar mounts.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import { ChatService } from "@app/services/ChatService";
import { restoreComparison } from "@app/services/carpk/comparison";
import { tickedEntry } from "@app/services/carpk/entries";
import { placeholderPicture } from "@app/services/goods/pictures";
import type { NewFavorite } from "@app/services/user/favoriteRequests";
import { FavoriteItemType } from "@app/services/user/favorites";
import { icons } from "@assets/icons";
import { catalogueIcons } from "@assets/qijiandian";
import { DetailFootBar, FootIcon } from "@components/detail/DetailFootBar";
import { PageFavorite } from "@components/detail/PageFavorite";
import { openScene } from "@globals";
import { textsOf } from "@network/read";
import { addCarPk } from "@store/actions/CarPkActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { Component } from "react";
import { CompareIcon } from "../bars";
import type { ShownCar } from "./shownCar";

interface ModelPageBottomBarProps {
  car: ShownCar;
  /** Without it there is no loan button. */
  onPressLoan: (() => void) | undefined;
}

const bind = bindStore(["carpk"], { addCarPk, restoreComparison });

const NEW_CARS = 2;

/**
 * Type and id must be chosen by the same test, or the id would be filed under the wrong type. A
 * key { carModelId: 30107 } gives the model type with 30107, and { spuId: 60102 } gives the
 * floor-price type with 60102. The snapshot falls back to empty texts and 0, so a car without
 * pictures or price can still be kept.
 */
const favoriteOf = ({ key, carInfos: { name, carModel, images } }: ShownCar): NewFavorite => ({
  itemType: String(key.carModelId === undefined ? FavoriteItemType.floorPrice : FavoriteItemType.carModel),
  itemId: key.carModelId === undefined ? key.spuId : key.carModelId,
  itemName: name ?? carModel?.name ?? "",
  snapshot: {
    imgUrl: textsOf(images)[0] ?? "",
    goodsName: carModel?.name ?? "",
    guidePrice: carModel?.officialPriceAmount ?? 0,
  },
  channel: "NCAR",
  categoryId: NEW_CARS,
});

/**
 * Wraps an action into a handler that checks the account at each tap, not when the bar is built.
 * If the check fails, the action is skipped and nothing here takes it up again.
 */
const signedIn = (action: () => void) => () => demandSignIn() && action();

class Bar extends Component<ModelPageBottomBarProps & BoundTo<typeof bind>> {
  override componentDidMount() {
    // The page keys the bar by car and city, so this runs again for each new car, not once per
    // visit.
    this.props.restoreComparison();
  }

  private contractKF = signedIn(() => {
    const { key, carInfos } = this.props.car;
    const price = carInfos.carModel?.officialPriceAmount ?? 0;
    // A car without a product or a merchant goes out with the id "0", and one without an official
    // price with 0.
    ChatService.openChatWithGoodId(String(key.spuId ?? 0), String(carInfos.merchantId ?? 0), "c2b", price);
  });

  private onAddCar = () => {
    // The empty default lets a car without a model through: `id` is then undefined, nothing is
    // added, and the comparison still opens.
    const { carModel: { id, name } = {}, carBrand } = this.props.car.carInfos;
    const brand = { brandImgUrl: carBrand?.logo || placeholderPicture, brandName: carBrand?.name };
    // Comes before the scene is opened, so that the comparison already holds the car when it is
    // drawn.
    if (id) this.props.addCarPk([tickedEntry({ id, name, ...brand })]);
    openScene("CarPk", { selectCar: [] });
  };

  private onPressInquiry = signedIn(() => {
    const { carSerial, carBrand } = this.props.car.carInfos;
    const brand = { brandId: carBrand?.id, brandName: carBrand?.name };
    openScene("CarSeriesInquiry", { carSerialId: carSerial?.id, ...brand, isChangeMerchant: true });
  });

  override render() {
    const { car, carpk, onPressLoan } = this.props;
    const { myFreeInquiryChance, firstInquiryPrice } = car.carInfos;
    // Exactly 0 free chances switches the caption: with a price of 99 it reads 获得底价¥99, and
    // without a price ¥0. An unknown chance keeps 询底价. The tap does the same in either case.
    const text = myFreeInquiryChance === 0 ? `获得底价¥${firstInquiryPrice ?? 0}` : "询底价";
    return (
      <DetailFootBar main={{ text, onPress: this.onPressInquiry }}>
        <FootIcon icon={icons.chat} caption="客服" onPress={this.contractKF} />
        <PageFavorite item={favoriteOf(car)} />
        <CompareIcon count={carpk.data.length} onPress={this.onAddCar} />
        {onPressLoan && <FootIcon icon={catalogueIcons.loan} caption="分期" onPress={onPressLoan} />}
      </DetailFootBar>
    );
  }
}

/** What can be done with the shown car. */
export const ModelPageBottomBar = bind<ModelPageBottomBarProps>(Bar);
