/*
 * Loads the models of one car series and lets the user pick one. The answer, nested by year and
 * then by engine, is turned into list sections for each year; the tabs choose the year and the
 * list shows its sections under sticky headers. A pick goes to the caller's callback and then to
 * `leaveModelList`, which gets `changeType` along with the model.
 */
import { TitleBar } from "@components/bars/TitleBar";
import type { CarModel } from "@components/myCar/carPicker";
import { Loaded } from "@components/states/Loaded";
import { TabStrip } from "@components/tabs/TabStrip";
import { Cnf, callGiven, givenId, givenText, globalstyles, ink } from "@globals";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf, type SentList } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { List, type Section } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { leaveModelList } from "./leaveModelList";
import { MODEL_ROW_HEIGHT, ModelRow } from "./ModelRow";

export interface BuyItNowChangeCarParams {
  /** Who asks: it decides which models are offered and where a pick leads. */
  changeType?: string;
  serialId: number | string;
  /**
   * Optional; without it a pick only leads on through `leaveModelList`.
   */
  changeCarFun?: (model: CarModel) => void;
}

/** Models by model year and engine. */
type SentModels = Record<string, Record<string, SentList<CarModel>> | null>;
type ModelsByYear = Record<string, Section<CarModel>[]>;

interface State {
  /**
   * Undefined until a tab is tapped; until then the newest year is shown.
   */
  year: string | undefined;
}

/**
 * For these values of `changeType` the request carries `displayType: "carPK"`; for others it has
 * no query.
 */
const COMPARED = ["CarPk", "CarPkMain"];

async function askForModels({ serialId, changeType = "" }: BuyItNowChangeCarParams): Promise<ModelsByYear> {
  const series = givenId(serialId);
  // Without a usable series id nothing is requested. The empty record ends in the text that there
  // are no models, not in an error.
  if (series === undefined) return {};
  const address = addressOf(`${Cnf.API_DOMAIN}/ncar-main-mapp/car-mapi/moreCars/carSerialId/`, series);
  const query = COMPARED.includes(changeType) ? { displayType: "carPK" } : undefined;
  // An answer without data counts as an empty record, so it too shows as no models.
  const years = recordOf(dataOf(await HttpClient.get<SentModels | null>(address, query)) ?? {});
  return Object.fromEntries(Object.entries(years).map(([year, engines]) => [year, groupsOf(engines)]));
}

/**
 * A year whose engines are null gives an empty list of sections: its tab is still there, with
 * nothing below it. The engine's key serves as both section key and header text.
 */
const groupsOf = (engines: SentModels[string]): Section<CarModel>[] =>
  Object.entries(recordOf(engines ?? {})).map(([key, models]) => ({ key, items: listOf(models) }));

/** Last step of the car picker: the models of a series, newest year first. */
export default class BuyItNowChangeCar extends Screen<BuyItNowChangeCarParams, State> {
  override state: State = { year: undefined };
  private readonly models = this.loads(() => askForModels(this.props));

  override componentDidMount() {
    this.models.load();
  }

  private pick = (model: CarModel) => {
    const { changeType, changeCarFun } = this.props;
    // The callback runs before the scene is left, so the caller has the model by the time
    // navigation starts.
    callGiven(changeCarFun, model);
    leaveModelList(givenText(changeType), model);
  };

  override render() {
    return (
      <Box style={look.page}>
        <TitleBar title="请选择车型" noLine />
        <Loaded from={this.models}>{this.renderModels}</Loaded>
      </Box>
    );
  }

  private renderModels = (models: ModelsByYear) => {
    // Compared as numbers, descending: 2022, 2024, 2023 become 2024, 2023, 2022. The order matters
    // beyond looks, as the first one is the default and a tab's index is turned back into a year
    // through this array.
    const years = Object.keys(models).sort((one, other) => Number(other) - Number(one));
    const [newest] = years;
    if (newest === undefined) return <Text style={look.none}>暂无车型数据</Text>;
    // The default applies on each render and isn't stored. The list below has the year as its key,
    // so another year mounts a new list instead of reusing the scrolled one.
    const { year = newest } = this.state;
    return (
      <>
        <TabStrip
          titles={years.map((one) => `${one} 款`)}
          chosen={years.indexOf(year)}
          onChoose={(index) => this.setState({ year: years[index] })}
        />
        <List
          key={year}
          sections={models[year] ?? []}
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

const { exchange, f40, f46, fc2, sc9 } = globalstyles;
const look = styles({
  page: { flex: 1, minHeight: 0 },
  none: { margin: "auto", fontSize: f46, color: ink.note },
  group: {
    padding: `0 ${exchange(50)}px`,
    fontSize: f40,
    lineHeight: exchange(100),
    color: fc2,
    background: sc9,
  },
});
