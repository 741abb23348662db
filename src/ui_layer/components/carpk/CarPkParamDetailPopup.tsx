/*
 * Shows one group of parameters of two cars in a bottom sheet, asked for each time it is opened.
 * `showView` empties the old sections, opens the sheet and fills it when the answer arrives. Each
 * section is then drawn either as two columns of chips or as lines with the name between the two
 * values. The rows arrive already paired, so the drawing only picks a side.
 */
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { f40, f48, f50, type Id, ink, scale, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { askForParamDetail, type DetailSection, type PairedRow } from "./paramDetail";

/**
 * Empty from the moment of opening until the answer is there, so the sheet can stand open without
 * content.
 */
interface State {
  popData: readonly DetailSection[];
}

/** One group of parameters of two cars, side by side. Opened through a reference. */
export class CarPkParamDetailPopup extends Screen<object, State> {
  override state: State = { popData: [] };
  private readonly sheet = createRef<BottomSheet>();

  /**
   * The old sections go before the sheet opens, or those of the previous pair would show until the
   * new ones arrive. The promise settles after the answer, not when the sheet opens, so a caller
   * that awaits it waits for the request too.
   */
  showView = async (left: Id, right: Id, parentConfigId: Id): Promise<void> => {
    this.setState({ popData: [] });
    this.sheet.current?.open();
    this.setState({ popData: await this.latest("detail", askForParamDetail(left, right, parentConfigId)) });
  };

  /**
   * Every `kind` other than "options" is drawn as values. `groupName` is used only by the options;
   * a section of values shows no more than its `title`, if it has one.
   */
  override render() {
    return (
      <BottomSheet ref={this.sheet} title="" style={look.sheet}>
        {this.state.popData.map(({ key, kind, title, groupName, rows }) => (
          <Box key={key} style={look.section}>
            {title && <Text style={look.title}>{title}</Text>}
            {kind === "options" ? <Options name={groupName} rows={rows} /> : <Values rows={rows} />}
          </Box>
        ))}
      </BottomSheet>
    );
  }
}

/**
 * Each word is used twice, to read a car's value from a row and to pick the column's style from
 * `look`. Renaming one means renaming it in all three places.
 */
const SIDES = ["left", "right"] as const;

/**
 * Each column leaves out the rows that have no value for its car, so chips side by side need not
 * belong to the same row. If only the left car has the first of two options and both have the
 * second, the left column gets two chips and the right one. Row names are the keys and must differ
 * within a section.
 */
const Options = ({ name, rows }: { name: string | undefined; rows: readonly PairedRow[] }) => (
  <>
    <Text style={[look.name, look.group]}>{name}</Text>
    <Box style={look.columns}>
      {SIDES.map((side) => (
        <Box key={side} style={[look.chips, look[side]]}>
          {rows
            .filter((row) => row[side])
            .map((row) => (
              <Text key={row.name} lines={1} style={look.chip}>
                {row[side]}
              </Text>
            ))}
        </Box>
      ))}
    </Box>
  </>
);

/**
 * A value of exactly "-" is greyed but still drawn, so the name keeps its place between the two
 * sides.
 */
const Values = ({ rows }: { rows: readonly PairedRow[] }) =>
  rows.map(({ name, left, right }) => (
    <Box key={name} style={look.line}>
      <Text style={[look.value, left === "-" && look.none]}>{left}</Text>
      <Text style={look.name}>{name}</Text>
      <Text style={[look.value, look.atRight, right === "-" && look.none]}>{right}</Text>
    </Box>
  ));

const GREY = "#999";
/**
 * `left` and `right` are reached through `SIDES`, not by name. The right column runs in reverse,
 * so its chips start at the outer edge and mirror the left one; the line between the columns is
 * the left one's border. Both values have `flex: 1`, which gives them equal shares of the width
 * beside the name.
 */
const look = styles({
  sheet: { height: scale(1674) },
  section: { padding: `0 ${space.edge}px` },
  title: { fontSize: f50, lineHeight: scale(230), textAlign: "center", color: ink.main },
  name: { fontSize: f40, textAlign: "center", color: GREY },
  group: { lineHeight: scale(120) },
  columns: { flexDirection: "row" },
  chips: { flex: 1, flexWrap: "wrap", alignContent: "flex-start", gap: space.near },
  left: { flexDirection: "row", paddingRight: space.near, borderRight: "1px solid #ccc" },
  right: { flexDirection: "row-reverse", paddingLeft: space.near },
  chip: {
    padding: `0 ${space.near}px`,
    border: `1px solid ${GREY}`,
    borderRadius: scale(40),
    fontSize: f40,
    lineHeight: scale(70),
    color: ink.main,
  },
  line: { minHeight: scale(160), ...inRow, gap: space.near },
  value: { flex: 1, fontSize: f48, color: ink.main },
  atRight: { textAlign: "right" },
  none: { color: GREY },
});
