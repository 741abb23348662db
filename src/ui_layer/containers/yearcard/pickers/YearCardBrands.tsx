import { TitleBar } from "@components/bars/TitleBar";
import type { CarModel } from "@components/myCar/carPicker";
import type { Named } from "@components/yearcard/records";
import { openScene } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { pageLook } from "../pageLook";
import { CoveredBrands } from "./CoveredBrands";
import { askForBrands } from "./coveredCars";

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
      <Box style={pageLook.white}>
        <TitleBar title="请选择车品牌" />
        <CoveredBrands cardName="vu年卡" brands={this.brands} onPick={this.pick} />
      </Box>
    );
  }
}
