import { checkoutIcons } from "@assets/checkout";
import { icons } from "@assets/icons";
import type { Form } from "@components/forms/Form";
import { FormRows, type TextRow } from "@components/forms/FormRows";
import { PlatePicker } from "@components/myCar/PlatePicker";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { ink, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { Component, createRef, type ReactNode } from "react";
import type { ContactNeeds, ServiceUserInfoValues } from "./contact";
import { KnownContact } from "./KnownContact";

interface ServiceUserInfoFormProps extends ContactNeeds {
  form: Form<ServiceUserInfoValues>;
  plateHint?: string;
  /** In place of the wide colon behind each label. */
  colon?: string;
  longestName?: number;
  /** The form starts with all that is known: nothing is looked up. */
  filledIn?: boolean;
  /** Province and letter are only proposals: grey until they are picked. */
  proposesPlate?: boolean;
  /** Further rows, above the plate. */
  children?: ReactNode;
}

const CONTACT: TextRow<"contact"> = {
  field: "contact",
  label: "联系人",
  hint: "请输入联系人",
  autoComplete: "name",
};
const PHONE: TextRow<"phoneNum"> = {
  field: "phoneNum",
  label: "联系电话",
  hint: "请输入联系电话",
  maxLength: 11,
  keyboard: "phone",
  autoComplete: "tel",
};

/** Contact, phone and plate of a service order. It offers the name and the number that the user is known by. */
export class ServiceUserInfoForm extends Component<ServiceUserInfoFormProps> {
  private readonly picker = createRef<PlatePicker>();

  override render() {
    const { form, needContact = true, needPhone = true, needCarPlate = true, children } = this.props;
    const { colon = "：", longestName = 25 } = this.props;
    const contact = { ...CONTACT, label: CONTACT.label + colon, maxLength: longestName };
    const phone = { ...PHONE, label: PHONE.label + colon };
    return (
      <Section title="用户信息" icon={checkoutIcons.user}>
        {!this.props.filledIn && <KnownContact form={form} />}
        <FormRows<"contact" | "phoneNum"> form={form} rows={[needContact && contact, needPhone && phone]} />
        {children}
        {needCarPlate && this.plateRow()}
        <PlatePicker
          ref={this.picker}
          onProvince={(province) => form.set("plateNumP", province)}
          onLetter={(letter) => form.set("plateNumC", letter)}
        />
      </Section>
    );
  }

  private plateRow() {
    const { form, plateHint = "请输车牌号码", colon = "：", proposesPlate } = this.props;
    const { plateNumP, plateNumC, plateNum } = form.values;
    return (
      <InfoRow title={`车牌${colon}`} inForm>
        <PlatePart
          text={plateNumP}
          grey={proposesPlate && !form.isTouched("plateNumP")}
          onPress={() => this.picker.current?.pickProvince(plateNumP)}
        />
        <PlatePart
          text={plateNumC}
          grey={proposesPlate && !form.isTouched("plateNumC")}
          onPress={() => this.picker.current?.pickLetter(plateNumC)}
        />
        <TextField
          style={look.number}
          label="车牌号码"
          placeholder={plateHint}
          placeholderColor={rowText.hint.color}
          keyboard="email"
          maxLength={6}
          value={plateNum}
          onChangeText={(text) => form.set("plateNum", text)}
        />
      </InfoRow>
    );
  }
}

interface PlatePartProps {
  text: string;
  grey: boolean | undefined;
  onPress: () => void;
}

const PlatePart = ({ text, grey, onPress }: PlatePartProps) => (
  <Touch style={look.part} onPress={onPress}>
    <Text style={[rowText.entry, grey && look.proposed]}>{text}</Text>
    <Icon source={icons.down} size={14} color={ink.note} />
    <Box style={look.divider} />
  </Touch>
);

const look = styles({
  part: { minWidth: 44, alignSelf: "stretch", flexDirection: "row", alignItems: "center", gap: 2 },
  proposed: { color: "#999" },
  divider: { width: 1, height: 16, margin: `0 ${space.near}px 0 auto`, background: stroke.outline },
  number: { ...rowText.entry, flex: 1, alignSelf: "stretch" },
});
