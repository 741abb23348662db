/*
 * Second step of the choice for the year card: loads the series of the given brand and opens the
 * model choice for the tapped one. The picked model goes from there straight to the opener's
 * callback.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { Loaded } from "@components/states/Loaded";
import type { Named } from "@components/yearcard/records";
import { callGiven, givenId, openScene } from "@globals";
import { Screen } from "@platform/Screen";
import { askForSeries } from "./coveredCars";
import { SeriesList } from "./SeriesList";
import type { YearCardPickerParams } from "./YearCardBrands";

export default class YearCardSerialList extends Screen<YearCardPickerParams & { carBrand?: Named }> {
  /**
   * A missing brand gives an empty id rather than an error while the screen opens.
   */
  private readonly series = this.opensWith(() => askForSeries(givenId(this.props.carBrand?.id) ?? ""));

  private pick = (serialData: Named) => {
    // An absent brand becomes an empty object, so carData has both of its parts.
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
      <TitledPage title="请选择车系" white>
        <Loaded from={this.series}>
          {(series) => <SeriesList series={series} nameOf={({ name }) => name} onPick={this.pick} />}
        </Loaded>
      </TitledPage>
    );
  }
}
