import { icons } from "@assets/icons";
import { CheckRow } from "@components/rows/CheckRow";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { globalstyles, openFromOutside, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { SwipeArea } from "@platform/view/SwipeArea";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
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

export interface SelectCarsProps {
  /** The caller of the picker. */
  from?: string;
  /** Closes the drawer around the list. */
  close?: () => void;
}

interface State {
  selection: CarPickerSelection;
  loading: boolean;
  /** Null: they could not be had. */
  data: readonly SubBrand[] | null;
  /** The series tapped last, which carries the mark. */
  tapped: CarSerial | undefined;
}

/** Only these callers have series of their own. */
const NARROWED = ["goods", "carPK"];

function askForSeries(brandId: number | undefined, from?: string): Promise<ApiEnvelope<SubBrand[] | null>> {
  const displayType = getDisplayType(from);
  const query = NARROWED.includes(displayType) ? { displayType } : undefined;
  return HttpClient.get(addressOf(ApiEndpoints.MYCAR_SELECT_CAR, brandId ?? ""), query);
}

/** The series of a brand by maker, in the drawer of the brand lists. A series leads to its models. */
export default class SelectCars extends Screen<SelectCarsProps, State> {
  override state: State = { selection: {}, loading: false, data: [], tapped: undefined };

  showCars = async (selection: CarPickerSelection = {}): Promise<void> => {
    this.setState({ selection, tapped: undefined, loading: true });
    const answer = await this.latest("series", askForSeries(selection.brand?.id, this.props.from));
    this.setState({ loading: false, data: isDone(answer) ? (answer.data ?? []) : null });
  };

  handlePressCar = (childBrand: SubBrand, car: CarSerial): void => {
    const { from } = this.props;
    Object.assign(this.state.selection, { childBrand, car });
    const again = this.state.tapped === car;
    this.setState({ tapped: car });
    if (from === "SelectCarCenter") {
      openFromOutside("SearchCarList", { from, selecrSeverItemIndex: 0, carSerialId: car.id });
    } else if (!again) {
      openScene("BuyItNowChangeCar", { changeType: from, serialId: car.id, changeCarFun: this.changeCarFun });
    }
  };

  /** The caller shows the brand's badge where the model list had the model's picture. */
  private changeCarFun = (model: CarModel) => {
    const { selection } = this.state;
    const { brand, childBrand } = selection;
    if (brand) Object.assign(model, { brandImgUrl: model.imageUrl, imageUrl: brand.logoUrl });
    if (childBrand) model.brandName = childBrand.name;
    answerCaller(selection, model);
  };

  override render() {
    const { close } = this.props;
    return (
      <SwipeArea style={look.area} onSwipeRight={close}>
        <Touch style={look.strip} feedback="none" label="收起车系" onPress={close} />
        <Box style={look.panel}>
          {this.renderPanel()}
          <Touch style={look.handle} label="收起" onPress={close}>
            <Icon source={icons.next} size={exchange(50)} color={globalstyles.fc3} />
          </Touch>
        </Box>
      </SwipeArea>
    );
  }

  private renderPanel() {
    const { selection, loading, data } = this.state;
    if (loading) return <LoadingPage />;
    return (
      <>
        <BrandHeader brand={selection.brand} />
        {data ? (
          <Scroll>{data.map(this.renderMaker)}</Scroll>
        ) : (
          <NetFailure onReload={() => this.showCars(selection)} />
        )}
      </>
    );
  }

  private renderMaker = (maker: SubBrand) => (
    <Box key={maker.id}>
      <Text lines={1} style={look.maker}>
        {maker.name}
      </Text>
      {maker.carSerials?.map((car) => (
        <CheckRow
          key={car.id}
          item={car.name}
          checked={car === this.state.tapped}
          onPress={() => this.handlePressCar(maker, car)}
        />
      ))}
    </Box>
  );
}

const { exchange, f40, fc2, sc9, borderColor } = globalstyles;
const HANDLE = exchange(100);
const look = styles({
  area: { flex: 1, flexDirection: "row" },
  strip: { flex: 1 },
  panel: {
    width: exchange(970),
    background: "#fff",
    borderLeft: `1px solid ${borderColor}`,
    boxShadow: "-6px 0 20px rgba(0,0,0,.08)",
  },
  handle: {
    position: "absolute",
    left: -exchange(50),
    top: `calc(50% - ${HANDLE / 2}px)`,
    width: exchange(50),
    height: HANDLE,
    alignItems: "center",
    justifyContent: "center",
    border: `1px solid ${borderColor}`,
    borderRight: "none",
    borderRadius: `${exchange(16)}px 0 0 ${exchange(16)}px`,
    background: "#fff",
  },
  maker: {
    padding: `0 ${exchange(50)}px`,
    fontSize: f40,
    lineHeight: exchange(100),
    color: fc2,
    background: sc9,
  },
});
