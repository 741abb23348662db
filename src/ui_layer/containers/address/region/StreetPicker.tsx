import { BottomSheet } from "@components/dialogs/BottomSheet";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { NetFailure } from "@components/states/NetFailure";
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
    this.streets.restart();
    this.show();
  };

  show = (): void => this.sheet.current?.open();
  hide = (): void => this.sheet.current?.close();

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
        {this.renderStreets()}
      </BottomSheet>
    );
  }

  private renderStreets() {
    const { data, failure, restart } = this.streets;
    if (failure) return <NetFailure cause={failure.message} onReload={restart} />;
    if (!data?.length) {
      return (
        <Box style={look.note}>
          {!data && <Spinner />}
          <Text style={rowText.hint}>{data ? "该地区暂无街道" : "加载中"}</Text>
        </Box>
      );
    }
    return (
      <Box style={look.rows}>
        {data.map((street) => (
          <InfoRow key={street.id} title={street.name} end={false} onPress={() => this.pick(street)} />
        ))}
      </Box>
    );
  }
}

const look = styles({
  sheet: { height: "60%" },
  /** The first row's line falls on the head's own. */
  rows: { marginTop: -1 },
  note: { paddingTop: 80, alignItems: "center", gap: space.block },
});
