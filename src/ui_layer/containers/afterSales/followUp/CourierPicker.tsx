/*
 * Lets the user choose a courier from a sheet. The owner calls `open` through a reference, which
 * starts a fresh load and shows the sheet at once, so the rows may arrive after it. The choice
 * itself stays with the owner, coming in as `picked` and going out through `onPick`.
 */
import type { CourierCompany } from "@app/services/order/RefundModel";
import { ChoiceSheet, choiceText } from "@components/dialogs/ChoiceSheet";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { fetchCouriers } from "../refundApi";

interface CourierPickerProps {
  picked: CourierCompany;
  /** Only a tap on a row changes the courier. */
  onPick: (courier: CourierCompany) => void;
}

/** The service's couriers, loaded anew at each opening. Opened through a reference. */
export class CourierPicker extends Screen<CourierPickerProps> {
  private readonly sheet = createRef<ChoiceSheet<CourierCompany>>();
  private readonly couriers = this.loads(fetchCouriers);

  open(): void {
    this.couriers.load();
    this.sheet.current?.open();
  }

  override render() {
    const { picked, onPick } = this.props;
    // Until the first load has brought data there are no rows, and `findIndex` then gives -1, so
    // none is ticked. Name and code are compared, not the objects, because a new load may bring
    // new objects for the same courier.
    const couriers = this.couriers.data ?? [];
    return (
      <ChoiceSheet
        ref={this.sheet}
        title="请选择物流公司"
        choices={couriers}
        row={courierRow}
        ticked={couriers.findIndex(({ name, code }) => name === picked.name && code === picked.code)}
        onChoose={onPick}
      >
        <Box style={look.standIn}>
          <Loaded from={this.couriers}>{() => <EmptyListView contextText="暂无物流公司" />}</Loaded>
        </Box>
      </ChoiceSheet>
    );
  }
}

/**
 * Needs nothing of the picker, so it stands outside the class and stays the same function from one
 * drawing to the next.
 */
const courierRow = ({ name, logoUrl1 }: CourierCompany) => (
  <>
    <Picture source={{ uri: logoUrl1 }} fit="contain" style={look.logo} />
    <Text style={choiceText.plain}>{name}</Text>
  </>
);

const look = styles({
  logo: { width: scale(96), height: scale(96) },
  standIn: { minHeight: 360 },
});
