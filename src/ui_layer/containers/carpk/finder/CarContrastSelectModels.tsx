/*
 * Lets the user pick one model from the latest year of a series and hands it to the `callback` of
 * the screen that asked. The models are loaded on opening, shown in their groups, and the one
 * chosen earlier is marked. A pick marks the new model, reports it and closes the screen, in that
 * order.
 */
import { TitleBar } from "@components/bars/TitleBar";
import type { ListedModel } from "@components/newCar/ModelRow";
import { ModelGroups } from "@components/newCar/ModelsByYear";
import { askForSeriesModels, type SeriesModel } from "@components/newCar/seriesModels";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { callGiven, f46, givenId, type Id, ink } from "@globals";
import { Screen } from "@platform/Screen";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

interface CarContrastSelectModelsParams {
  carSerialId?: Id | undefined;
  /** The model chosen so far. */
  carModelId?: Id | undefined;
  callback?: (model: SeriesModel) => void;
}

const SAMPLE_SERIES = 301;

/** Picks a model of a series' latest year, for the price inquiry. */
export default class CarContrastSelectModels extends Screen<CarContrastSelectModelsParams, { picked?: Id }> {
  override state: { picked?: Id } = {};
  private readonly years = this.opensWith(
    () =>
      askForSeriesModels({
        carSerialId: givenId(this.props.carSerialId) ?? SAMPLE_SERIES,
        onlyGetLatestYear: true,
      }),
    { whenIdle: true },
  );

  /**
   * A pick made here outranks the model passed in, so the mark moves at once, while the screen is
   * still closing.
   */
  private isChosen = ({ id }: ListedModel) => id === (this.state.picked ?? this.props.carModelId);

  /**
   * The callback gets the model without `id`, `name` and `gearbox`, which are split off here, so a
   * caller has to identify it by the remaining fields.
   */
  private pick = ({ id, name: _name, gearbox: _gearbox, ...sent }: SeriesModel & ListedModel) => {
    // Once a pick is stored, further taps during the closing neither report a second model nor
    // close another screen.
    if (this.state.picked !== undefined) return;
    this.setState({ picked: id });
    callGiven(this.props.callback, sent);
    this.closeScene();
  };

  override render() {
    return (
      <>
        <TitleBar title="请选择车型" />
        <Loaded from={this.years}>
          {(years) =>
            years[0] ? (
              <>
                <Text style={look.year}>{years[0].title}</Text>
                <ModelGroups
                  ruled
                  groups={years.flatMap(({ groups }) => groups)}
                  isChosen={this.isChosen}
                  onPick={this.pick}
                />
              </>
            ) : (
              <EmptyListView contextText="暂无车型数据" />
            )
          }
        </Loaded>
      </>
    );
  }
}

const look = styles({
  year: { fontSize: f46, lineHeight: 44, fontWeight: 600, textAlign: "center", color: ink.main },
});
