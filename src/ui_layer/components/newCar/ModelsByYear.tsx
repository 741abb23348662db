import { TabPages } from "@components/tabs/TabPages";
import { f40, ground, ink, scale, space } from "@globals";
import { listOf, recordOf, type SentList } from "@network/read";
import { List, type Section } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { type ListedModel, MODEL_ROW_HEIGHT, ModelRow, type Offered } from "./ModelRow";

/** A tab, with a group for each engine. */
export interface ModelYear<M> {
  title: string;
  groups: Section<M>[];
}

/** Models by model year and engine, as the services send them. */
export type SentModels<M> = Record<string, Record<string, SentList<M>> | undefined>;

/** A tab for each key, titled by it. Years come oldest first, as keys of digits do. */
export const modelYearsOf = <M extends object>(sent: SentModels<M> | undefined): ModelYear<M>[] =>
  Object.entries(recordOf(sent ?? {})).map(([title, engines]) => ({
    title,
    groups: Object.entries(recordOf(engines ?? {})).map(([key, models]) => ({ key, items: listOf(models) })),
  }));

export const newestYearsOf = <M extends object>(sent: SentModels<M> | undefined): ModelYear<M>[] =>
  modelYearsOf(sent)
    .sort((one, other) => Number(other.title) - Number(one.title))
    .map(({ title, groups }) => ({ title: `${title} 款`, groups }));

interface Picking<M> {
  offer?: Offered;
  isChosen: (model: M) => boolean;
  /** With the key of the model's group, and its place there. */
  onPick: (model: M, group: string, place: number) => void;
  /** The catalogue's look: rules between the tabs, and a red edge at each group. */
  ruled?: boolean;
}

/** The models of a series to pick from. */
export const ModelsByYear = <M extends ListedModel>({
  years,
  ...picking
}: Picking<M> & { years: readonly ModelYear<M>[] }) => (
  <TabPages
    tabs={years}
    ruled={picking.ruled}
    page={({ title, groups }) => <ModelGroups key={title} groups={groups} {...picking} />}
  />
);

/** Models under the names of their engines. A name may come twice. */
export function ModelGroups<M extends ListedModel>({
  groups,
  offer,
  isChosen,
  onPick,
  ruled,
}: Picking<M> & { groups: readonly Section<M>[] }) {
  const sections = groups.map(({ key: group, items }, place) => ({
    key: String(place),
    items: items.map((model) => ({ model, group })),
  }));
  return (
    <List
      sections={sections}
      stickyHeaders
      sectionHeader={({ key }) => (
        <Text style={[look.group, ruled && look.edged]}>{groups[Number(key)]?.key}</Text>
      )}
      rowKey={({ model }) => model.id}
      rowHeight={MODEL_ROW_HEIGHT}
      row={({ model, group }, place) => (
        <ModelRow
          model={model}
          offer={offer}
          chosen={isChosen(model)}
          parted={place > 0}
          onPress={() => onPick(model, group, place)}
        />
      )}
    />
  );
}

const look = styles({
  group: {
    padding: `0 ${space.edge}px`,
    fontSize: f40,
    lineHeight: scale(100),
    color: ink.second,
    background: ground.page,
  },
  edged: { minHeight: scale(100), boxShadow: `inset 3px 0 ${ground.red}` },
});
