/*
 * Takes the courier and the waybill number of a return parcel and sends them with the ids of the
 * order and the refund. Both entries live in the form: the courier arrives from the picker's
 * sheet, the number from typing or from the scanner. The base class submits them, and closes the
 * screen only if `send` answers true.
 */
import type { CourierCompany } from "@app/services/order/RefundModel";
import { afterSalesIcons } from "@assets/afterSales";
import { icons } from "@assets/icons";
import { filled } from "@components/forms/checks";
import { Form } from "@components/forms/Form";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { type Id, ink, openScene } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { createRef, useState } from "react";
import { addReturnDelivery } from "../refundApi";
import { CourierPicker } from "./CourierPicker";
import { type FollowUpParams, FollowUpScreen } from "./FollowUpScreen";

interface Params extends FollowUpParams {
  orderId: Id | undefined;
}

interface Entries {
  courier: CourierCompany;
  expressNumber: string;
}

const NO_COURIER = "0000";
/**
 * Refuses the empty object that the form starts with, a company lacking its name or code, and one
 * with the code "0000" even if it has a name.
 */
const isCourier = ({ name, code }: CourierCompany) => Boolean(name && code) && code !== NO_COURIER;

/** Records with which courier and waybill the goods have gone back. */
export default class CarLifeGoodsBackAddress extends FollowUpScreen<Params, Entries> {
  private readonly picker = createRef<CourierPicker>();
  protected readonly title = "录入物流信息";
  protected readonly form = new Form<Entries>(this, {
    start: { courier: {}, expressNumber: "" },
    checks: [
      { field: "courier", test: isCourier, message: "物流公司不能为空" },
      { field: "expressNumber", test: filled, message: "快递单号不能为空" },
    ],
    tell: showToast,
  });

  /**
   * The request uses other names than the picker: `name` goes out as `companyName` and `code` as
   * `deliveryCompany`.
   */
  protected send({ courier, expressNumber }: Entries) {
    const { orderId, returnId } = this.props;
    const { name: companyName, code: deliveryCompany } = courier;
    return addReturnDelivery({ orderId, returnId, companyName, deliveryCompany, expressNumber });
  }

  /**
   * The picker is drawn along with the rows, so that its reference is set by the time the company
   * row is tapped.
   */
  protected fields() {
    const { courier, expressNumber } = this.form.values;
    return (
      <Section>
        <InfoRow inForm title="物流方式">
          快递
        </InfoRow>
        <InfoRow inForm title="物流公司" hint="请选择物流公司" onPress={() => this.picker.current?.open()}>
          {courier.name}
        </InfoRow>
        <WaybillRow value={expressNumber} onChange={(text) => this.form.set("expressNumber", text)} />
        <CourierPicker
          ref={this.picker}
          picked={courier}
          onPick={(picked) => this.form.set("courier", picked)}
        />
      </Section>
    );
  }
}

/**
 * Typing, clearing and scanning all report through `onChange`, so the form keeps the only copy of
 * the number; just the focus is held here. The clear button shows while the field has the focus
 * and some text. Its `keepFocus` matters: a blur would set `isEditing` to false and take the
 * button away during the tap.
 */
function WaybillRow({ value, onChange }: { value: string; onChange: (text: string) => void }) {
  const [isEditing, setEditing] = useState(false);
  return (
    <InfoRow inForm title="物流单号:">
      <TextField
        style={look.field}
        placeholder="请输入快递单号"
        maxLength={20}
        value={value}
        onChangeText={onChange}
        onFocus={() => setEditing(true)}
        onBlur={() => setEditing(false)}
      />
      {isEditing && value !== "" && (
        <Touch style={look.button} label="清除" keepFocus onPress={() => onChange("")}>
          <Icon source={icons.clear} size={16} color={ink.note} />
        </Touch>
      )}
      <Touch style={look.button} label="扫描单号" onPress={() => openScene("QRCode", { callback: onChange })}>
        <Icon source={afterSalesIcons.scan} size={22} color={ink.red} />
      </Touch>
    </InfoRow>
  );
}

const look = styles({
  field: { ...rowText.entry, flex: 1, alignSelf: "stretch" },
  button: { width: 36, alignSelf: "stretch", alignItems: "flex-end", justifyContent: "center" },
});
