/*
 * Lets the user pick a model of the series chosen before, and ends the choice of a car for the sub
 * card. The models are loaded for seriesId when the screen opens. A tap joins the model to the
 * brand and series in carinfo, goes back to where the choice began and sends the whole car as
 * GET_SELECT_CAR.
 */
import { TitledPage } from "@components/bars/TitledPage";
import type { ListedModel } from "@components/newCar/ModelRow";
import { ModelsByYear, newestYearsOf, type SentModels } from "@components/newCar/ModelsByYear";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import type { SubCardCarChoice } from "@components/yearcard/records";
import { backMany, Cnf, givenId, givenText, type Id } from "@globals";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";
import { events } from "@platform/events";
import { Screen } from "@platform/Screen";

interface SubCardSelectCarModelsParams {
  seriesId?: Id;
  /** Of the series' card. */
  cardName?: string;
  price?: Id;
  /** What was picked so far. */
  carinfo?: Partial<SubCardCarChoice>;
}

/**
 * Without a series nothing is requested, and the empty list leads to the empty view.
 */
async function askForModels(seriesId: Id | undefined) {
  if (!seriesId) return [];
  const address = addressOf(`${Cnf.API_DOMAIN}/ncar-main-mapp/car-mapi/moreCars/carSerialId/`, seriesId);
  return newestYearsOf(dataOf(await HttpClient.get<SentModels<ListedModel> | undefined>(address)));
}

export default class SubCardSelectCarModels extends Screen<SubCardSelectCarModelsParams> {
  private readonly models = this.opensWith(() => askForModels(givenId(this.props.seriesId)));

  private pick = ({ id, name }: ListedModel) => {
    // The four fields are taken one by one, so nothing else in carinfo gets into the event, and a
    // missing one is sent as empty text.
    const { brandId = "", brandName = "", carSeriesId = "", carSeriesName = "" } = this.props.carinfo ?? {};
    const series = { brandId, brandName, carSeriesId, carSeriesName };
    const selectCarObj: SubCardCarChoice = { ...series, carModelId: id ?? "", carModelName: name ?? "" };
    // Two scenes back, over this one and the brands; the series panel is a drawer and does not
    // count.
    backMany(2);
    events.emit("GET_SELECT_CAR", { selectCarObj });
  };

  override render() {
    // Name and price belong to the series, so one offer serves all its models.
    const offer = { name: givenText(this.props.cardName) ?? "", price: givenId(this.props.price) ?? "" };
    return (
      <TitledPage title="请选择车型" noLine white>
        <Loaded from={this.models}>
          {(years) =>
            years.length > 0 ? (
              <ModelsByYear years={years} offer={offer} isChosen={() => false} onPick={this.pick} />
            ) : (
              <EmptyListView contextText="暂无车型数据" />
            )
          }
        </Loaded>
      </TitledPage>
    );
  }
}
