import { TitleBar } from "@components/bars/TitleBar";
import type { CarModel } from "@components/myCar/carPicker";
import { LoadedByHand } from "@components/states/LoadedByHand";
import { TabStrip } from "@components/tabs/TabStrip";
import { Cnf, callGiven, globalstyles } from "@globals";
import { addressOf } from "@network/address";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { leaveModelList } from "./leaveModelList";
import { MODEL_ROW_HEIGHT, ModelRow } from "./ModelRow";

export interface BuyItNowChangeCarParams {
  /** Who asks: it decides which models are offered and where a pick leads. */
  changeType?: string;
  serialId: number | string;
  changeCarFun?: (model: CarModel) => void;
}

/** Models by model year and engine. */
type ModelsByYear = Record<string, Record<string, CarModel[]>>;

interface State {
  /** Null: they could not be had. */
  models: ModelsByYear | null | undefined;
  year: string | undefined;
}

const COMPARED = ["CarPk", "CarPkMain"];

function askForModels({ serialId, changeType = "" }: BuyItNowChangeCarParams) {
  const address = addressOf(`${Cnf.API_DOMAIN}/ncar-main-mapp/car-mapi/moreCars/carSerialId/`, serialId);
  const query = COMPARED.includes(changeType) ? { displayType: "carPK" } : undefined;
  return HttpClient.get<ModelsByYear | null>(address, query);
}

/** Last step of the car picker: the models of a series, newest year first. */
export default class BuyItNowChangeCar extends Screen<BuyItNowChangeCarParams, State> {
  override state: State = { models: undefined, year: undefined };

  override componentDidMount() {
    this.load();
  }

  private load = async () => {
    this.setState({ models: undefined });
    const answer = await this.latest("models", askForModels(this.props));
    this.setState({ models: isDone(answer) ? (answer.data ?? {}) : null });
  };

  private pick = (model: CarModel) => {
    const { changeType, changeCarFun } = this.props;
    callGiven(changeCarFun, model);
    leaveModelList(changeType, model);
  };

  override render() {
    return (
      <Box style={look.page}>
        <TitleBar title="请选择车型" noLine />
        <LoadedByHand data={this.state.models} onReload={this.load}>
          {this.renderModels}
        </LoadedByHand>
      </Box>
    );
  }

  private renderModels = (models: ModelsByYear) => {
    const years = Object.keys(models).sort((one, other) => Number(other) - Number(one));
    const [newest] = years;
    if (newest === undefined) return <Text style={look.none}>暂无车型数据</Text>;
    const { year = newest } = this.state;
    const groups = Object.entries(models[year] ?? {}).map(([key, items]) => ({ key, items }));
    return (
      <>
        <TabStrip
          titles={years.map((one) => `${one} 款`)}
          chosen={years.indexOf(year)}
          onChoose={(index) => this.setState({ year: years[index] })}
        />
        <List
          key={year}
          sections={groups}
          stickyHeaders
          sectionHeader={({ key }) => <Text style={look.group}>{key}</Text>}
          rowKey={({ id }) => id}
          rowHeight={MODEL_ROW_HEIGHT}
          row={(model, index) => (
            <ModelRow model={model} parted={index > 0} onPress={() => this.pick(model)} />
          )}
        />
      </>
    );
  };
}

const { exchange, f40, f46, fc2, fc3, sc9 } = globalstyles;
const look = styles({
  page: { flex: 1, minHeight: 0 },
  none: { margin: "auto", fontSize: f46, color: fc3 },
  group: {
    padding: `0 ${exchange(50)}px`,
    fontSize: f40,
    lineHeight: exchange(100),
    color: fc2,
    background: sc9,
  },
});
