import { TabPages } from "@components/tabs/TabPages";
import { globalstyles, ground, ink, scale, space } from "@globals";
import { listOf, recordOf, type SentList } from "@network/read";
import { List, type Section } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { type ListedModel, MODEL_ROW_HEIGHT, ModelRow } from "./ModelRow";

/** A tab, with a group for each engine. */
export interface ModelYear<M> {
  title: string;
  groups: Section<M>[];
}

/** Models by model year and engine, as the services send them. */
export type SentModels<M> = Record<string, Record<string, SentList<M>> | null>;

/** A tab for each key, titled by it. Years come oldest first, as keys of digits do. */
export const modelYearsOf = <M extends object>(sent: SentModels<M> | null | undefined): ModelYear<M>[] =>
  Object.entries(recordOf(sent ?? {})).map(([title, engines]) => ({
    title,
    groups: Object.entries(recordOf(engines ?? {})).map(([key, models]) => ({ key, items: listOf(models) })),
  }));

interface ModelsByYearProps<M> {
  years: readonly ModelYear<M>[];
  isChosen: (model: M) => boolean;
  onPick: (model: M) => void;
}

/** The models of a series to pick from. */
export function ModelsByYear<M extends ListedModel>({ years, isChosen, onPick }: ModelsByYearProps<M>) {
  const page = ({ title, groups }: ModelYear<M>) => (
    <List
      key={title}
      sections={groups}
      stickyHeaders
      sectionHeader={({ key }) => <Text style={look.group}>{key}</Text>}
      rowKey={({ id }) => id}
      rowHeight={MODEL_ROW_HEIGHT}
      row={(model, index) => (
        <ModelRow model={model} chosen={isChosen(model)} parted={index > 0} onPress={() => onPick(model)} />
      )}
    />
  );
  return <TabPages tabs={years} page={page} />;
}

const look = styles({
  group: {
    padding: `0 ${space.edge}px`,
    fontSize: globalstyles.f40,
    lineHeight: scale(100),
    color: ink.second,
    background: ground.page,
  },
});
