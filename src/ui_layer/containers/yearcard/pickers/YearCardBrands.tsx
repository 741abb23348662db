/*
 * Starts the choice of a car for the year card: it loads the brands and opens the series of the
 * tapped one. The opener's callback is only passed on from here.
 */
import { TitledPage } from "@components/bars/TitledPage";
import type { CarModel } from "@components/myCar/carPicker";
import type { Named } from "@components/yearcard/records";
import { openScene } from "@globals";
import { Screen } from "@platform/Screen";
import { CoveredBrands } from "./CoveredBrands";
import { askForBrands } from "./coveredCars";

/**
 * The series screen takes the same params and adds the brand.
 */
export interface YearCardPickerParams {
  /** Hears the picked model, with its brand and series as `extendCarData`. */
  callback?: ((model: CarModel) => void) | undefined;
}

export default class YearCardBrands extends Screen<YearCardPickerParams> {
  private readonly brands = this.opensWith(askForBrands);

  private pick = (carBrand: Named) =>
    openScene("YearCardSerialList", { carBrand, callback: this.props.callback });

  override render() {
    return (
      <TitledPage title="请选择车品牌" white>
        <CoveredBrands cardName="vu年卡" brands={this.brands} onPick={this.pick} />
      </TitledPage>
    );
  }
}
