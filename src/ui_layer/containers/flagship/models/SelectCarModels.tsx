import { TitleBar } from "@components/bars/TitleBar";
import type { ListedModel } from "@components/newCar/ModelRow";
import { ModelsByYear, type ModelYear, modelYearsOf, type SentModels } from "@components/newCar/ModelsByYear";
import { askForSeriesModels, type SeriesModel } from "@components/newCar/seriesModels";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { Cnf, callGiven, givenId, type Id } from "@globals";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";
import { Screen } from "@platform/Screen";

/** The key of a model's group, and its place there. */
type SelectIndex = readonly [group: string, place: string];
/** With `isV2` it has the fields of the series' detail too. */
type PickedModel = ListedModel & Partial<SeriesModel> & { selectIndex: SelectIndex };

interface SelectCarModelsParams {
  serialId?: Id | undefined;
  brandId?: Id | undefined;
  /** Only this dealer's models. */
  merchantId?: Id | undefined;
  /** The caller's own model. */
  carModelId?: Id | undefined;
  /** Lists the models of the series' detail, in place of those for test drives. */
  isV2?: boolean;
  selectIndex?: SelectIndex | undefined;
  callback?: (model: PickedModel) => void;
}

async function getData({ isV2, ...ids }: SelectCarModelsParams): Promise<ModelYear<ListedModel>[]> {
  const [serialId = 0, brandId = 0, merchantId = 0] = [ids.serialId, ids.brandId, ids.merchantId].map(
    givenId,
  );
  const dealer = Number(merchantId) > 0 && { merchantId };
  if (isV2) {
    const years = await askForSeriesModels({ carSerialId: serialId, ...dealer });
    return lastOfEach(years, "title").map(({ title, groups }) => ({
      title,
      groups: lastOfEach(groups, "key"),
    }));
  }
  const address = `${Cnf.API_DOMAIN}/ncar-flagship-mapp/driveApi/getCarModel`;
  const answer = await HttpClient.get<SentModels<ListedModel> | undefined>(address, {
    brandId,
    serialId,
    ...dealer,
  });
  return modelYearsOf(dataOf(answer));
}

/** Of two entries with one name the later takes the earlier one's place. */
const lastOfEach = <T,>(entries: readonly T[], name: keyof T): T[] => [
  ...new Map(entries.map((entry) => [entry[name], entry])).values(),
];

/** Picks the model for an enquiry, a test drive or a model's page. */
export default class SelectCarModels extends Screen<SelectCarModelsParams, { picked?: ListedModel }> {
  override state: { picked?: ListedModel } = {};
  private readonly years = this.opensWith(() => getData(this.props), { whenIdle: true });

  private isChosen = ({ id }: ListedModel) => id === (this.state.picked?.id ?? this.props.carModelId);

  private onDataObjListItemPress = (picked: ListedModel, group: string, place: number) => {
    if (this.state.picked) return;
    this.setState({ picked });
    callGiven(this.props.callback, { ...picked, selectIndex: [group, String(place)] });
    this.closeScene();
  };

  override render() {
    return (
      <>
        <TitleBar title="请选择车型" />
        <Loaded from={this.years}>
          {(years) =>
            years.length > 0 ? (
              <ModelsByYear
                ruled
                years={years}
                isChosen={this.isChosen}
                onPick={this.onDataObjListItemPress}
              />
            ) : (
              <EmptyListView contextText="暂无车型数据" />
            )
          }
        </Loaded>
      </>
    );
  }
}
