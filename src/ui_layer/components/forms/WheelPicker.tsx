import { f48, f50, ink, sc11, scale } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Box } from "@platform/view/Box";
import { isStrayIn } from "@platform/view/doubleTap";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef, type MouseEvent } from "react";
import Picker, { type PickerValue } from "react-mobile-picker";

/** What a wheel offers, given what stands on the wheels before it. */
export type Wheel = (before: readonly string[]) => readonly string[];

interface WheelPickerProps {
  wheels: readonly Wheel[];
  onDone: (chosen: string[]) => void;
  title?: string;
  /** Turning a wheel sets those after it back to their beginning. */
  linked?: boolean;
}

interface Column {
  options: readonly string[];
  place: number;
}

/** The wheels as they stand. One that has become too short for its place stops at its end. */
function columnsAt(
  wheels: readonly Wheel[],
  placeOn: (column: number, options: readonly string[]) => number,
) {
  const columns: Column[] = [];
  for (const [column, wheel] of wheels.entries()) {
    const options = wheel(valuesOf(columns));
    const place = Math.min(Math.max(placeOn(column, options), 0), options.length - 1);
    columns.push({ options, place });
  }
  return columns;
}
const valuesOf = (columns: readonly Column[]) => columns.map(({ options, place }) => options[place] ?? "");

/** A sheet with wheels to turn, such as those of a date. Opened through a reference. */
export class WheelPicker extends Component<WheelPickerProps, { places: PickerValue }> {
  override state: { places: PickerValue } = { places: {} };
  private readonly sheet = createRef<ModalBox>();

  /** Opens on these values; a wheel without one of them starts at its beginning. */
  open = (values: readonly string[] = []): void => {
    const columns = columnsAt(this.props.wheels, (column, options) => options.indexOf(values[column] ?? ""));
    this.setState({ places: Object.fromEntries(columns.map(({ place }, column) => [column, place])) });
    this.sheet.current?.open();
  };

  close = (): void => this.sheet.current?.close();

  private get columns(): Column[] {
    return columnsAt(this.props.wheels, (column) => Number(this.state.places[column] ?? 0));
  }

  private turn = (places: PickerValue, turned: string) => {
    const kept = Object.entries(places).filter(([column]) => !this.props.linked || +column <= +turned);
    this.setState({ places: Object.fromEntries(kept) });
  };

  private done = () => {
    this.close();
    this.props.onDone(valuesOf(this.columns));
  };

  override render() {
    return (
      <ModalBox ref={this.sheet} place="bottom" backdrop="rgba(0,0,0,.3)" style={look.sheet}>
        <Box style={look.bar}>
          <Touch style={look.end} onPress={this.close}>
            <Text style={look.cancel}>取消</Text>
          </Touch>
          <Text style={look.title}>{this.props.title}</Text>
          <Touch style={look.end} onPress={this.done}>
            <Text style={look.sure}>确定</Text>
          </Touch>
        </Box>
        <Picker
          value={Object.fromEntries(this.columns.map(({ place }, column) => [column, place]))}
          onChange={this.turn}
          wheelMode="natural"
          onClickCapture={dropStray}
          style={WHEELS}
        >
          {this.columns.map(({ options }, column) => (
            <Picker.Column key={column} name={String(column)} style={EVEN}>
              {options.map((option, place) => (
                <Picker.Item key={option} value={place}>
                  {({ selected }) => (
                    <Text lines={1} style={selected ? look.chosen : look.option}>
                      {option}
                    </Text>
                  )}
                </Picker.Item>
              ))}
            </Picker.Column>
          ))}
        </Picker>
      </ModalBox>
    );
  }
}

/** A tapped option turns its wheel, which the double tap that opens the sheet must not do. */
const dropStray = (tap: MouseEvent) => {
  if (isStrayIn(tap.currentTarget, tap)) tap.stopPropagation();
};

const WHEELS = { touchAction: "none" } as const;
/** Long names must not move the wheels sideways. */
const EVEN = { minWidth: 0 };
const look = styles({
  sheet: { background: "#fff" },
  bar: {
    height: Math.max(45, scale(150)),
    ...inRow,
    justifyContent: "space-between",
    borderBottom: `1px solid ${sc11}`,
  },
  end: { height: "100%", padding: `0 ${scale(60)}px`, justifyContent: "center" },
  cancel: { fontSize: f48, color: ink.second },
  title: { fontSize: f48, color: ink.main },
  sure: { fontSize: f48, color: ink.red },
  option: { fontSize: f48, color: ink.second },
  chosen: { fontSize: f50, fontWeight: 600, color: ink.main },
});
