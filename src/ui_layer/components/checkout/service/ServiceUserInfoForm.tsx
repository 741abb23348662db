import { fetchCustomerInfo } from "@app/services/user/customer";
import { forThisUser } from "@app/services/user/forThisUser";
import { checkoutIcons } from "@assets/checkout";
import { icons } from "@assets/icons";
import type { Form } from "@components/forms/Form";
import { FormRows, type TextRow } from "@components/forms/FormRows";
import { PlatePicker } from "@components/myCar/PlatePicker";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { givenText, ink, space, stroke } from "@globals";
import { isSuccess } from "@network/envelope";
import { UserAddressService } from "@network/UserAddressService";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { createRef, type ReactNode } from "react";
import type { ContactNeeds, ServiceUserInfoValues } from "./contact";

interface ServiceUserInfoFormProps extends ContactNeeds {
  form: Form<ServiceUserInfoValues>;
  plateHint?: string;
  /** Further rows, above the plate. */
  children?: ReactNode;
}

const CONTACT: TextRow<"contact"> = {
  field: "contact",
  label: "联系人：",
  hint: "请输入联系人",
  maxLength: 25,
  autoComplete: "name",
};
const PHONE: TextRow<"phoneNum"> = {
  field: "phoneNum",
  label: "联系电话：",
  hint: "请输入联系电话",
  maxLength: 11,
  keyboard: "phone",
  autoComplete: "tel",
};

/** Contact, phone and plate of a service order. It offers the name and the number that the user is known by. */
export class ServiceUserInfoForm extends Screen<ServiceUserInfoFormProps> {
  private readonly picker = createRef<PlatePicker>();

  override componentDidMount() {
    this.forUser(() => {
      this.getContact();
      this.getPhoneNum();
    });
  }

  private async getContact() {
    const address = await this.latest("contact", UserAddressService.getAddress());
    this.props.form.fill({ contact: address.code === 0 ? givenText(address.data.name) : "" });
  }

  private async getPhoneNum() {
    const answer = await this.latest("phone", forThisUser(fetchCustomerInfo));
    if (answer && isSuccess(answer)) this.props.form.fill({ phoneNum: givenText(answer.data?.mobile) ?? "" });
  }

  override render() {
    const { form, needContact = true, needPhone = true, needCarPlate = true, children } = this.props;
    return (
      <Section title="用户信息" icon={checkoutIcons.user}>
        <FormRows<"contact" | "phoneNum"> form={form} rows={[needContact && CONTACT, needPhone && PHONE]} />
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
    const { form, plateHint = "请输车牌号码" } = this.props;
    const { plateNumP, plateNumC, plateNum } = form.values;
    return (
      <InfoRow title="车牌：" inForm>
        <PlatePart text={plateNumP} onPress={() => this.picker.current?.pickProvince(plateNumP)} />
        <PlatePart text={plateNumC} onPress={() => this.picker.current?.pickLetter(plateNumC)} />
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

const PlatePart = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touch style={look.part} onPress={onPress}>
    <Text style={rowText.entry}>{text}</Text>
    <Icon source={icons.down} size={14} color={ink.note} />
    <Box style={look.divider} />
  </Touch>
);

const look = styles({
  part: { minWidth: 44, alignSelf: "stretch", flexDirection: "row", alignItems: "center", gap: 2 },
  divider: { width: 1, height: 16, margin: `0 ${space.near}px 0 auto`, background: stroke.outline },
  number: { ...rowText.entry, flex: 1, alignSelf: "stretch" },
});
