/*
 * Lists the series of one brand by maker and leads from a tapped series to the next scene.
 * `showCars` has to be called first: it stores the selection that the request reads, and without a
 * brand in it the panel shows only its handle. A tap adds maker and series to that selection and
 * opens either the car finder or the scene with the models. From the latter the chosen model
 * returns through `changeCarFun`, which completes it and answers the caller.
 */
import { icons } from "@assets/icons";
import { Loaded } from "@components/states/Loaded";
import { borderColor, fc3, openScene, scale } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { SwipeArea } from "@platform/view/SwipeArea";
import { centred, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { BrandHeader } from "./BrandHeader";
import {
  answerCaller,
  type CarModel,
  type CarPickerSelection,
  type CarSerial,
  getDisplayType,
  type SubBrand,
} from "./carPicker";
import { askForMakers, SeriesByMaker } from "./SeriesByMaker";

interface SelectCarsProps {
  /** The caller of the picker. */
  from?: string;
  /** Closes the drawer around the list. Without one the list is a scene, and closes that. */
  close?: () => void;
}

interface State {
  /** The series tapped last, which carries the mark. */
  tapped: CarSerial | undefined;
}

/** Only these callers have series of their own. */
const NARROWED = ["goods", "carPK"];

/**
 * Sends a `displayType` only for the types in `NARROWED`, for instance `?displayType=goods`. For
 * other callers the request goes out without a query.
 */
function askForSeries(brandId: number | undefined, from?: string): Promise<SubBrand[]> {
  const displayType = getDisplayType(from);
  const query = NARROWED.includes(displayType) ? { displayType } : undefined;
  return askForMakers(addressOf(ApiEndpoints.MYCAR_SELECT_CAR, brandId ?? ""), query);
}

/** The series of a brand by maker, in the drawer of the brand lists. A series leads to its models. */
export default class SelectCars extends Screen<SelectCarsProps, State> {
  override state: State = { tapped: undefined };
  /**
   * Not in the state, so a change to it draws nothing by itself; the `setState` in `showCars` sees
   * to that. It is the caller's own object, not a copy.
   */
  private selection: CarPickerSelection = {};
  private readonly makers = this.loads(() => askForSeries(this.selection.brand?.id, this.props.from));

  showCars = (selection: CarPickerSelection = {}): Promise<void> => {
    // Must come before `restart`, since the loader takes the brand's id from here when it runs.
    this.selection = selection;
    this.setState({ tapped: undefined });
    return this.makers.restart();
  };

  handlePressCar = (childBrand: SubBrand, car: CarSerial): void => {
    const { from } = this.props;
    // Writes into the object that the caller passed in, so the caller can see maker and series
    // there even before a model is chosen.
    Object.assign(this.selection, { childBrand, car });
    // Read before the mark moves. A second tap on the marked series then does not open the model
    // scene twice, while the car finder opens at each tap.
    const again = this.state.tapped === car;
    this.setState({ tapped: car });
    if (from === "SelectCarCenter") {
      openScene("SearchCarList", { from, selecrSeverItemIndex: 0, carSerialId: car.id });
    } else if (!again) {
      openScene("BuyItNowChangeCar", { changeType: from, serialId: car.id, changeCarFun: this.changeCarFun });
    }
  };

  /** The caller shows the brand's badge where the model list had the model's picture. */
  private changeCarFun = (model: CarModel) => {
    const { selection } = this;
    const { brand, childBrand } = selection;
    // The new values are gathered before any is assigned, so `brandImgUrl` still gets the model's
    // picture. With pickup.svg on the model and chiyue.svg on the brand, the two end up in
    // `brandImgUrl` and `imageUrl` in that order. Without a brand the model keeps its picture.
    if (brand) Object.assign(model, { brandImgUrl: model.imageUrl, imageUrl: brand.logoUrl });
    if (childBrand) model.brandName = childBrand.name;
    answerCaller(selection, model);
  };

  override render() {
    const { close = this.closeScene } = this.props;
    return (
      <SwipeArea style={look.area} onSwipeRight={close}>
        <Touch style={look.strip} feedback="none" label="关闭车系" onPress={close} />
        <Box style={look.panel}>
          {this.selection.brand && this.renderPanel()}
          <Touch style={look.handle} label="收起" onPress={close}>
            <Icon source={icons.next} size={scale(50)} color={fc3} />
          </Touch>
        </Box>
      </SwipeArea>
    );
  }

  private renderPanel() {
    return (
      <>
        <BrandHeader brand={this.selection.brand} />
        <Loaded from={this.makers}>
          {(makers) => (
            <SeriesByMaker makers={makers} marked={this.state.tapped} onPress={this.handlePressCar} />
          )}
        </Loaded>
      </>
    );
  }
}

/**
 * Shared by the handle's height and its `top`, which takes off half of it to centre the handle on
 * the panel. Its `left` is minus its own width, so the handle sits just outside the panel's left
 * edge.
 */
const HANDLE = scale(100);
const look = styles({
  area: { flex: 1, flexDirection: "row" },
  strip: { flex: 1 },
  panel: {
    width: scale(970),
    background: "#fff",
    borderLeft: `1px solid ${borderColor}`,
    boxShadow: "-6px 0 20px rgba(0,0,0,.08)",
  },
  handle: {
    position: "absolute",
    left: -scale(50),
    top: `calc(50% - ${HANDLE / 2}px)`,
    width: scale(50),
    height: HANDLE,
    ...centred,
    border: `1px solid ${borderColor}`,
    borderRight: "none",
    borderRadius: `${scale(16)}px 0 0 ${scale(16)}px`,
    background: "#fff",
  },
});
