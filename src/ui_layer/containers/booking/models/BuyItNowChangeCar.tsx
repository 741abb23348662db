import { TitledPage } from "@components/bars/TitledPage";
import type { CarModel } from "@components/myCar/carPicker";
import {
  ModelsByYear,
  type ModelYear,
  newestYearsOf,
  type SentModels,
} from "@components/newCar/ModelsByYear";
import { Loaded } from "@components/states/Loaded";
import { Cnf, callGiven, f46, givenId, givenText, type Id, ink } from "@globals";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { leaveModelList } from "./leaveModelList";

export interface BuyItNowChangeCarParams {
  /** Who asks: it decides which models are offered and where a pick leads. */
  changeType?: string;
  serialId?: Id;
  /** Whose goods the fixed-price page is offered. */
  merchantId?: Id;
  /** What the caller shows: its model is ticked. */
  productId?: Id;
  /** Goes back to the year card's page on the picked model. */
  carData?: CarModel["extendCarData"];
  changeCarFun?: (model: CarModel) => void;
}

function addressFor(series: Id, { changeType, merchantId }: BuyItNowChangeCarParams): string {
  const cars = `${Cnf.API_DOMAIN}/ncar-main-mapp/car-mapi/`;
  const all = addressOf(`${cars}moreCars/carSerialId/`, series);
  switch (changeType) {
    case "BuyItNowPage":
      return addressOf(all, "mid", givenId(merchantId) ?? 5430000);
    case "FloorPriceDetailPage":
      // The service is known under two slashes.
      return addressOf(`${cars}/moreCarsWithCheckProduct/carSerialId/`, series);
    case "CarPk":
    case "CarPkMain":
      return addressOf(all, { displayType: "carPK" });
    default:
      return all;
  }
}

async function askForModels(params: BuyItNowChangeCarParams): Promise<ModelYear<CarModel>[]> {
  const series = givenId(params.serialId ?? 7);
  if (series === undefined) return [];
  const answer = await HttpClient.get<SentModels<CarModel> | undefined>(addressFor(series, params));
  return newestYearsOf(dataOf(answer));
}

/** The models of a series, newest year first: the car picker's last step, and how a car's page changes its model. */
export default class BuyItNowChangeCar extends Screen<BuyItNowChangeCarParams> {
  private readonly models = this.opensWith(() => askForModels(this.props));

  private isShown = ({ productId }: CarModel) =>
    Boolean(productId) && givenText(productId) === givenText(this.props.productId);

  private pick = (model: CarModel) => {
    const { changeType = "CarInfo", carData, changeCarFun } = this.props;
    if (changeType === "JoinYearCarPage") model.extendCarData = carData;
    callGiven(changeCarFun, model);
    leaveModelList(givenText(changeType), model);
  };

  override render() {
    return (
      <TitledPage title="请选择车型" noLine white>
        <Loaded from={this.models}>
          {(years) =>
            years.length > 0 ? (
              <ModelsByYear years={years} isChosen={this.isShown} onPick={this.pick} />
            ) : (
              <Text style={look.none}>{"暂无车型数据 "}</Text>
            )
          }
        </Loaded>
      </TitledPage>
    );
  }
}

const look = styles({ none: { margin: "auto", fontSize: f46, color: ink.note } });
