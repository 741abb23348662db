import { TitledPage } from "@components/bars/TitledPage";
import type { SeriesSpecOption } from "@components/myCar/carPicker";
import { CheckRow } from "@components/rows/CheckRow";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { f40, fc2, givenId, givenText, ink, sc9, scale, themeColor } from "@globals";
import type { ApiEnvelope } from "@network/envelope";
import { dataOf, listOf, type SentList } from "@network/read";
import { Screen } from "@platform/Screen";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

interface SpecStepProps {
  title: string;
  load: () => Promise<ApiEnvelope<SentList<SeriesSpecOption>>>;
  /** The car whose series it is. */
  header: ReactNode;
  /** What is picked already, the widest first. */
  path: readonly (string | undefined)[];
  /** Stands over the options. */
  caption?: ReactNode;
  /** What a row shows of its option. */
  shown: "key" | "value";
  /** The option that is chosen when the screen opens. */
  chosen?: (option: SeriesSpecOption) => boolean;
  onPick: (option: SeriesSpecOption) => void;
  /** The screen goes once the pick has been seen. */
  closes?: boolean;
}

interface State {
  marked: SeriesSpecOption | undefined;
}

const CLOSES_AFTER_MS = 500;

/** An option without a key can't be handed on; one without a name goes by its key. */
const optionsOf = (sent: SentList<SeriesSpecOption>): SeriesSpecOption[] =>
  listOf(sent)
    .filter(({ key }) => givenId(key) !== undefined)
    .map((option) => ({ ...option, value: givenText(option.value) ?? String(option.key) }));

/** Narrows a series down to one of its years or displacements. */
export class SpecStep extends Screen<SpecStepProps, State> {
  override state: State = { marked: undefined };
  private readonly options = this.opensWith(() => this.props.load().then(dataOf).then(optionsOf), {
    onData: (options) => this.setState({ marked: options.findLast((one) => this.props.chosen?.(one)) }),
  });

  private pick = (option: SeriesSpecOption) => {
    this.setState({ marked: option });
    this.props.onPick(option);
    if (this.props.closes) this.later(CLOSES_AFTER_MS, this.closeScene);
  };

  override render() {
    const { title, header, path, caption } = this.props;
    return (
      <TitledPage title={title} white>
        {header}
        <Text lines={1} style={look.picked}>
          已选车型　<Text style={look.path}>{path.map(givenText).filter(Boolean).join(" > ")}</Text>
        </Text>
        {caption}
        <Loaded from={this.options}>{this.renderOptions}</Loaded>
      </TitledPage>
    );
  }

  private renderOptions = (options: readonly SeriesSpecOption[]) => (
    <List
      items={options}
      rowKey={({ key }) => key}
      empty={<EmptyListView contextText="暂无车型数据" />}
      row={(option) => (
        <CheckRow
          item={String(option[this.props.shown])}
          checked={option === this.state.marked}
          onPress={() => this.pick(option)}
        />
      )}
    />
  );
}

export const Displacements = () => <Text style={look.label}>排量</Text>;

const EDGE = scale(50);
const look = styles({
  picked: {
    padding: `0 ${EDGE}px`,
    fontSize: f40,
    lineHeight: scale(110),
    color: fc2,
    background: sc9,
  },
  path: { color: themeColor },
  label: { padding: `${scale(36)}px ${EDGE}px 0`, fontSize: f40, color: ink.note },
});
