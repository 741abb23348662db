import { TitleBar } from "@components/bars/TitleBar";
import { Loaded } from "@components/states/Loaded";
import type { Named } from "@components/yearcard/records";
import { callGiven, givenId, openScene } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { pageLook } from "../pageLook";
import { askForSeries } from "./coveredCars";
import { SeriesList } from "./SeriesList";
import type { YearCardPickerParams } from "./YearCardBrands";

export default class YearCardSerialList extends Screen<YearCardPickerParams & { carBrand?: Named }> {
  private readonly series = this.opensWith(() => askForSeries(givenId(this.props.carBrand?.id) ?? ""));

  private pick = (serialData: Named) => {
    const { carBrand = {}, callback } = this.props;
    openScene("BuyItNowChangeCar", {
      changeType: "JoinYearCarPage",
      serialId: serialData.id ?? "",
      carData: { carBrand, serialData },
      changeCarFun: (model) => callGiven(callback, model),
    });
  };

  override render() {
    return (
      <Box style={pageLook.white}>
        <TitleBar title="请选择车系" />
        <Loaded from={this.series}>
          {(series) => <SeriesList series={series} nameOf={({ name }) => name} onPick={this.pick} />}
        </Loaded>
      </Box>
    );
  }
}
