/*
 * Shows a bottom sheet with a grid of single characters, either those given as `datum` or the
 * provinces from the network. The host opens it by calling `_toggle` through a ref, which first
 * sees to it that there are characters to show. A tap runs `pick`, which moves the highlight,
 * closes the sheet and tells the host a little later.
 */
import { borderColor, callGiven, f50, textNormal, themeColor } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, type SentList } from "@network/read";
import { ModalBox } from "@platform/overlay/ModalBox";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";

/** One character of a number plate. */
export interface PlateProvince {
  /**
   * Also serves as the cell's key and as the mark of the chosen one, so it must be unique within a
   * list.
   */
  alias: string;
  /** The province that it stands for; letters have none. */
  name?: string;
}

interface ProvincesProps {
  /** What to choose from, in place of the provinces. */
  datum?: readonly PlateProvince[];
  onLoadProvinces?: (provinces: readonly PlateProvince[]) => void;
  /** Hears the chosen character once the sheet has gone. */
  onPickerDone?: (alias: string) => void;
}

interface State {
  /** The highlighted character. */
  index: string;
}

const IN_A_ROW = 9;
/**
 * Counted from the tap and not from the end of the closing, so it must last at least as long as
 * the sheet takes to go.
 */
const REPORTED_AFTER_MS = 500;

const getProvinces = () => HttpClient.get<SentList<PlateProvince>>(ApiEndpoints.ALL_PROVINCES).then(dataOf);

/** A sheet with the characters that stand at a certain place of a number plate. */
export default class Provinces extends Screen<ProvincesProps, State> {
  override state: State = { index: "" };
  /**
   * A given `datum` comes first; the request is made only without one.
   */
  private readonly characters = this.opensWith(
    async () => listOf(this.props.datum ?? (await getProvinces())),
    {
      onData: (characters) => callGiven(this.props.onLoadProvinces, characters),
    },
  );
  private readonly sheet = createRef<ModalBox>();

  /** Opens the sheet, with a character highlighted if one is given, or closes it. */
  _toggle = async (value?: string): Promise<void> => {
    const { characters } = this;
    // With no characters at hand the load is awaited here, so a toggle after a failed load asks
    // again.
    if (!characters.data?.length) await this.latest("characters", characters.load());
    // Stands before the return below, so that a load that failed without characters still tells
    // the user why no sheet appears.
    if (characters.failure?.message) showToast(characters.failure.message);
    if (!characters.data?.length) return;
    // Without a value the highlight of the last choice stays.
    if (value) this.setState({ index: value });
    if (this.sheet.current?.isOpen) this.sheet.current.close();
    else this.sheet.current?.open();
  };

  private pick = (alias: string) => {
    this.setState({ index: alias });
    this.sheet.current?.close();
    this.later(REPORTED_AFTER_MS, () => callGiven(this.props.onPickerDone, alias));
  };

  override render() {
    const { index } = this.state;
    const list = this.characters.data ?? [];
    // Fills up the last row so that its grid lines reach the edge. With 26 letters, 26 % 9 leaves
    // 8, which gives one blank. With 27 characters the inner remainder is 0, and the outer one
    // turns 9 blanks into none.
    const blanks = (IN_A_ROW - (list.length % IN_A_ROW)) % IN_A_ROW;
    return (
      <ModalBox ref={this.sheet} place="bottom" backdrop="rgba(0,0,0,.3)" style={look.grid}>
        {list.map(({ alias, name }) => (
          <Touch
            key={alias}
            style={[look.cell, alias === index && look.chosen]}
            feedback="underlay"
            label={name}
            role="radio"
            checked={alias === index}
            onPress={() => this.pick(alias)}
          >
            <Text style={alias === index ? look.chosenText : look.text}>{alias}</Text>
          </Touch>
        ))}
        {Array.from({ length: blanks }, (_, place) => (
          <Box key={place} style={look.cell} />
        ))}
      </ModalBox>
    );
  }
}

/**
 * Cells draw it only at their top and right, so neighbours do not double a line.
 */
const LINE = `1px solid ${borderColor}`;
const look = styles({
  grid: { display: "grid", gridTemplateColumns: `repeat(${IN_A_ROW}, 1fr)`, background: "#fff" },
  cell: { aspectRatio: 1, ...centred, borderTop: LINE, borderRight: LINE },
  chosen: { background: themeColor },
  text: { fontSize: f50, color: textNormal },
  chosenText: { fontSize: f50, color: "#fff" },
});
