/*
 * Shows a region's streets in a bottom sheet and hands the picked one to the callback.
 * showWithProvince stores the region, restarts the load and opens the sheet. The load reads the
 * region from the field and not from an argument, so the field has to be set before the restart.
 * While the load waits the sheet shows a spinner, and after it the rows or a note.
 */
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Loaded } from "@components/states/Loaded";
import { space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Spinner } from "@platform/view/Spinner";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { fetchStreets, type RegionNames, type StreetRecord } from "./regionRequests";

interface StreetPickerProps {
  callback: (street: StreetRecord) => void;
  /** After every close. */
  hide?: () => void;
}

/** The streets of one county, to pick from. Opened through a reference. */
export class StreetPicker extends Screen<StreetPickerProps> {
  private readonly sheet = createRef<BottomSheet>();
  private region: RegionNames = { province: "", city: "", county: "" };
  private readonly streets = this.loads(() => fetchStreets(this.region));

  showWithProvince = (province: string, city: string, county: string): void => {
    this.region = { province, city, county };
    // Asks again on each call, also for the region that was shown last.
    this.streets.restart();
    this.show();
  };

  /**
   * Opens the sheet as it is: the region stays the last one given, and nothing is loaded here.
   */
  show = (): void => this.sheet.current?.open();
  hide = (): void => this.sheet.current?.close();

  /**
   * Closes the sheet first, so it does not stay open if the callback throws.
   */
  private pick(street: StreetRecord): void {
    this.hide();
    this.props.callback(street);
  }

  override render() {
    return (
      <BottomSheet
        ref={this.sheet}
        title="请选择街道信息"
        style={look.sheet}
        onClosed={() => this.props.hide?.()}
      >
        <Loaded from={this.streets} waiting={<Note busy text="加载中" />}>
          {this.renderStreets}
        </Loaded>
      </BottomSheet>
    );
  }

  /**
   * No streets is a proper answer as well, and gets a note in place of a blank sheet.
   */
  private renderStreets = (streets: readonly StreetRecord[]) =>
    streets.length === 0 ? (
      <Note text="该地区暂无街道" />
    ) : (
      <Box style={look.rows}>
        {streets.map((street) => (
          <InfoRow key={street.id} title={street.name} end={false} onPress={() => this.pick(street)} />
        ))}
      </Box>
    );
}

const Note = ({ text, busy }: { text: string; busy?: boolean }) => (
  <Box style={look.note}>
    {busy && <Spinner />}
    <Text style={rowText.hint}>{text}</Text>
  </Box>
);

const look = styles({
  sheet: { height: "60%" },
  /** The first row's line falls on the head's own. */
  rows: { marginTop: -1 },
  note: { paddingTop: 80, alignItems: "center", gap: space.block },
});
