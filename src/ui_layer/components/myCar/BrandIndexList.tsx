/*
 * Lists car brands by letter and carries a tapped brand on to the next step. The caller's name and
 * isPicker settle once, at construction, how the list behaves. For a loan the brands come from the
 * props, and a tap goes to the caller or opens the model scene. Otherwise they are loaded after
 * mounting, and a tap puts the brand into the shared selection and slides its series in.
 */
import { icons } from "@assets/icons";
import { TitleBar } from "@components/bars/TitleBar";
import { SlideInDrawer } from "@components/dialogs/SlideInDrawer";
import { Loaded } from "@components/states/Loaded";
import { callGiven, f46, fc3, HelperUtils, ink, openScene, sc9, scale } from "@globals";
import type { ApiEnvelope } from "@network/envelope";
import { dataOf } from "@network/read";
import { LoadFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { clearBrand, fetchMyCarBrand } from "@store/actions/BrandListActions";
import { withAnswer } from "@store/actions/withAnswer";
import { type BoundTo, bindStore } from "@store/bindStore";
import { type BrandIndex, brandIndexOf, type CarBrand } from "@store/slices/selectbrand";
import { createRef } from "react";
import { type CarModel, type CarPickerSelection, getDisplayType } from "./carPicker";
import { LetteredBrands } from "./LetteredBrands";
import SelectCars from "./SelectCars";

export interface BrandIndexListProps {
  /** Who asks: it decides which brands are offered and where the picker ends. */
  from?: string;
  /** Called once, when the user has picked a model. */
  callBack?: (car: CarModel) => void;
  /** For a loan: the brands to show, and who hears the tapped one. */
  brands?: BrandIndex | undefined;
  /**
   * When it is left out, a tapped brand opens the loan's model scene instead.
   */
  isReturnBrandFun?: ((brand: CarBrand) => void) | undefined;
  /** It is the car picker's own first step, whoever asks. */
  isPicker?: boolean;
}

/**
 * How the list behaves for one kind of caller.
 */
interface Manner {
  titled: boolean;
  /** The caller brings the brands, and a brand ends the choice. */
  forLoan: boolean;
  /**
   * Whether taps are reported through uploadAction.
   */
  counted: boolean;
}

const USUAL: Manner = { titled: true, forLoan: false, counted: true };
const PICKER: Manner = { ...USUAL, counted: false };
/**
 * Looked up by the from prop; a name that isn't here gets the usual manner.
 */
const CALLERS: ReadonlyMap<string, Manner> = new Map([
  ["SelectCarCenter", { ...USUAL, titled: false }],
  ["SelectCarForLoan", { ...USUAL, forLoan: true }],
]);
const CLICKS = { search: 114, hotBrand: 115, brand: 116 };

/**
 * Wrapped in withAnswer, the fetch takes a second argument, a function that hears the service's
 * answer.
 */
const bind = bindStore(["selectbrand"], { clearBrand, fetchMyCarBrand: withAnswer(fetchMyCarBrand) });

/** All brands by initial, with the title bar where its caller has none. A brand's series slide in over it. */
class Brands extends Screen<BrandIndexListProps & BoundTo<typeof bind>> {
  /**
   * Nothing is asked here; the load runs from componentDidMount, and never for a loan.
   */
  private readonly brands = this.loads(() => this.getBrands());
  private readonly drawer = createRef<SlideInDrawer>();
  private readonly series = createRef<SelectCars>();
  /**
   * Must stay above the next three fields, which read it as they are initialised. A later change
   * of the prop has no effect on any of them.
   */
  private readonly from = this.props.from ?? "";
  /**
   * isPicker wins over the name: with from as "SelectCarCenter" the picker still has its title
   * bar, and its taps aren't counted.
   */
  private readonly manner = this.props.isPicker ? PICKER : (CALLERS.get(this.from) ?? USUAL);
  private readonly displayType = getDisplayType(this.from);
  /**
   * One object for the whole life of the screen: pick writes the brand into it, and both the
   * series and the search scene receive it.
   */
  private readonly selection: CarPickerSelection = {
    from: this.from,
    selectedCallBack: this.props.callBack,
  };

  override componentDidMount() {
    // Clearing comes before loading because getBrands returns what the store holds whenever no
    // request goes out.
    this.props.clearBrand(this.displayType);
    if (!this.manner.forLoan) this.whenIdle(this.brands.load);
  }

  /** The store asks only when it doesn't hold this caller's brands. The search reads them there. */
  private async getBrands() {
    // Filled by the callback below, and read only once the request has been awaited.
    let answer: ApiEnvelope<BrandIndex> | undefined;
    const asked = this.props.fetchMyCarBrand({ displayType: this.displayType }, (heard) => {
      answer = heard;
    });
    // Nothing was sent, so the brands already in the store are the result.
    if (!asked) return this.props.selectbrand.brands;
    await asked;
    const brands = brandIndexOf(answer && dataOf(answer));
    // An index without letters fails here too, since every is true for an empty list: {} and { A:
    // [] } both end as a failure with this text instead of a blank page.
    if (Object.values(brands).every((group) => group.length === 0)) throw new LoadFailure("暂无品牌数据");
    return brands;
  }

  private count(click: number) {
    if (this.manner.counted) HelperUtils.uploadAction(click);
  }

  /**
   * Ends the choice in this list: no series slide in, and the shared selection stays as it was.
   */
  private pickForLoan = (brand: CarBrand, isHot: boolean) => {
    const { isReturnBrandFun } = this.props;
    const { id: brandId, name: brandName, logoUrl: brandLogo } = brand;
    this.count(isHot ? CLICKS.hotBrand : CLICKS.brand);
    // The caller's function and the scene exclude each other, so a caller that passes one must
    // lead the user on itself.
    if (isReturnBrandFun) callGiven(isReturnBrandFun, brand);
    else openScene("BrandSelectForLoanSelectModel", { brandName, brandLogo, brandId });
  };

  /**
   * The brand has to be in the selection before showCars receives it; the drawer opens last, over
   * series that already know their brand.
   */
  private pick = (brand: CarBrand, isHot: boolean) => {
    this.count(isHot ? CLICKS.hotBrand : CLICKS.brand);
    this.selection.brand = brand;
    this.series.current?.showCars(this.selection);
    this.drawer.current?.open();
  };

  private search = () => {
    this.count(CLICKS.search);
    openScene("SearchBrands", { selectedInfo: this.selection, from: this.from });
  };

  private closeDrawer = () => this.drawer.current?.close();

  /**
   * The loan's list is drawn straight from the props, so it follows the caller's brands when they
   * change; while they are undefined an empty list stands in.
   */
  override render() {
    const { titled, forLoan } = this.manner;
    return (
      <Box style={look.page}>
        {titled && <TitleBar title="请选择品牌" />}
        {forLoan ? (
          <LetteredBrands brands={this.props.brands ?? []} onPick={this.pickForLoan} />
        ) : (
          this.renderOwnBrands()
        )}
      </Box>
    );
  }

  /**
   * The drawer stands outside the loaded part, so it is there whatever state the brands are in.
   */
  private renderOwnBrands() {
    return (
      <Box style={look.page}>
        <Box style={look.search}>
          <Touch style={look.field} onPress={this.search}>
            <Icon source={icons.search} size={scale(50)} color={fc3} />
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
    );
  }
}
/**
 * Adds the selectbrand slice and the two actions as props, so it has to be drawn under a store's
 * Provider.
 */
export const BrandIndexList = bind(Brands);

/**
 * The search bar scales with the screen but never gets lower than 44.
 */
const look = styles({
  page: { flex: 1, minHeight: 0 },
  search: { height: scale(160), minHeight: 44, padding: `${scale(30)}px ${scale(50)}px`, background: sc9 },
  field: {
    flex: 1,
    ...inRow,
    justifyContent: "center",
    gap: scale(16),
    borderRadius: scale(50),
    background: "#fff",
  },
  hint: { fontSize: f46, color: ink.note },
});
