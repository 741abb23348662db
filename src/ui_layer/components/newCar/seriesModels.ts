import { givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { getRecord } from "@network/getRecord";
import { listOf, type SentList } from "@network/read";
import type { ListedModel } from "./ModelRow";
import type { ModelYear } from "./ModelsByYear";

/** A model as the detail of its series lists it. */
export interface SeriesModel {
  carModelId: number;
  carModelName: string;
  carModelGearbox?: string;
  officialPrice?: string;
}

interface SentDetail {
  carModelYearList?: SentList<{
    year?: Id;
    carModelList?: SentList<{ engineAndPower?: string; carModelDetailList?: SentList<SeriesModel> }>;
  }>;
}

interface SeriesQuery {
  carSerialId: Id;
  merchantId?: Id;
  onlyGetLatestYear?: true;
}

/** The models in the detail of a series, in its order, with the fields that a list shows added. */
export async function askForSeriesModels(
  query: SeriesQuery,
): Promise<ModelYear<SeriesModel & ListedModel>[]> {
  const detail = await getRecord<SentDetail>(ApiEndpoints.SELECTCAR_MODEL, query);
  return listOf(detail.carModelYearList).map(({ year, carModelList }) => ({
    title: `${givenText(year) ?? ""}款`,
    groups: listOf(carModelList).map(({ engineAndPower, carModelDetailList }) => ({
      key: givenText(engineAndPower) ?? "",
      items: listOf(carModelDetailList).map(listed),
    })),
  }));
}

const listed = (model: SeriesModel) => ({
  ...model,
  id: model.carModelId,
  name: model.carModelName,
  gearbox: model.carModelGearbox ?? "",
});
