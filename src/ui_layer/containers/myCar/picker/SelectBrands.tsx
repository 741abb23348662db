import { icons } from "@assets/icons";
import { TitleBar } from "@components/bars/TitleBar";
import { SlideInDrawer } from "@components/dialogs/SlideInDrawer";
import { type CarModel, type CarPickerSelection, getDisplayType } from "@components/myCar/carPicker";
import { LetteredBrands } from "@components/myCar/LetteredBrands";
import SelectCars from "@components/myCar/SelectCars";
import { Loaded } from "@components/states/Loaded";
import { globalstyles, ink, openScene } from "@globals";
import type { ApiEnvelope } from "@network/envelope";
import { dataOf } from "@network/read";
import { LoadFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { clearBrand, fetchMyCarBrand } from "@store/actions/BrandListActions";
import { withAnswer } from "@store/actions/withAnswer";
import { type BoundTo, bindStore } from "@store/bindStore";
import { type BrandIndex, brandIndexOf, type CarBrand } from "@store/slices/selectbrand";
import { createRef } from "react";

export interface SelectBrandsParams {
  /** Who asks: it decides which brands are offered and where the picker ends. */
  from?: string;
  /** Called once, when the user has picked a model. */
  callBack?: (car: CarModel) => void;
}

const bind = bindStore(["selectbrand"], { clearBrand, fetchMyCarBrand: withAnswer(fetchMyCarBrand) });

/** First step of the car picker: the brand. Its series slide in over the list. */
class SelectBrands extends Screen<SelectBrandsParams & BoundTo<typeof bind>> {
  private readonly brands = this.loads(() => this.getBrands());
  private readonly drawer = createRef<SlideInDrawer>();
  private readonly series = createRef<SelectCars>();
  private readonly from = this.props.from ?? "";
  private readonly displayType = getDisplayType(this.from);
  private readonly selection: CarPickerSelection = {
    from: this.from,
    selectedCallBack: this.props.callBack,
  };

  override componentDidMount() {
    this.props.clearBrand(this.displayType);
    this.whenIdle(this.brands.load);
  }

  /** The store asks only when it doesn't hold this caller's brands. The search reads them there. */
  private async getBrands() {
    let answer: ApiEnvelope<BrandIndex> | undefined;
    const asked = this.props.fetchMyCarBrand({ displayType: this.displayType }, (heard) => {
      answer = heard;
    });
    if (!asked) return this.props.selectbrand.brands;
    await asked;
    const brands = brandIndexOf(answer && dataOf(answer));
    if (Object.values(brands).every((group) => group.length === 0)) throw new LoadFailure("暂无品牌数据");
    return brands;
  }

  private pick = (brand: CarBrand) => {
    this.selection.brand = brand;
    this.series.current?.showCars(this.selection);
    this.drawer.current?.open();
  };

  private search = () => openScene("SearchBrands", { selectedInfo: this.selection, from: this.from });
  private closeDrawer = () => this.drawer.current?.close();

  override render() {
    return (
      <Box style={look.page}>
        <TitleBar title="请选择品牌" />
        <Box style={look.page}>
          <Box style={look.search}>
            <Touch style={look.field} onPress={this.search}>
              <Icon source={icons.search} size={exchange(50)} color={fc3} />
              <Text style={look.hint}>请输入品牌</Text>
            </Touch>
          </Box>
          <Loaded from={this.brands}>
            {(brands) => <LetteredBrands brands={brands} onPick={this.pick} />}
          </Loaded>
          <SlideInDrawer ref={this.drawer}>
            <SelectCars ref={this.series} from={this.from} close={this.closeDrawer} />
          </SlideInDrawer>
        </Box>
      </Box>
    );
  }
}
export default bind(SelectBrands);

const { exchange, f46, fc3, sc9 } = globalstyles;
const look = styles({
  page: { flex: 1, minHeight: 0 },
  search: {
    height: exchange(160),
    minHeight: 44,
    padding: `${exchange(30)}px ${exchange(50)}px`,
    background: sc9,
  },
  field: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: exchange(16),
    borderRadius: exchange(50),
    background: "#fff",
  },
  hint: { fontSize: f46, color: ink.note },
});
