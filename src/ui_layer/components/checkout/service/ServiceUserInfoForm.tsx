import { checkoutIcons } from "@assets/checkout";
import type { Form } from "@components/forms/Form";
import { FormRows, type TextRow } from "@components/forms/FormRows";
import { MOBILE } from "@components/forms/spellings";
import { Section } from "@components/rows/Section";
import type { ReactNode } from "react";
import type { ContactNeeds, ServiceUserInfoValues } from "./contact";
import { KnownContact } from "./KnownContact";
import { PlateRow } from "./PlateRow";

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

export const CONTACT: TextRow<"contact"> = {
  field: "contact",
  label: "联系人",
  hint: "请输入联系人",
  autoComplete: "name",
};
export const PHONE: TextRow<"phoneNum"> = {
  ...MOBILE,
  field: "phoneNum",
  label: "联系电话",
  hint: "请输入联系电话",
  keyboard: "phone",
};

/** Contact, phone and plate of a service order. It offers the name and the number that the user is known by. */
export function ServiceUserInfoForm(props: ServiceUserInfoFormProps) {
  const { form, needContact = true, needPhone = true, needCarPlate = true, children } = props;
  const { colon = "：", longestName = 25, plateHint, proposesPlate } = props;
  const contact = { ...CONTACT, label: CONTACT.label + colon, maxLength: longestName };
  const phone = { ...PHONE, label: PHONE.label + colon };
  return (
    <Section title="用户信息" icon={checkoutIcons.user}>
      {!props.filledIn && <KnownContact form={form} />}
      <FormRows<"contact" | "phoneNum"> form={form} rows={[needContact && contact, needPhone && phone]} />
      {children}
      {needCarPlate && (
        <PlateRow form={form} title={`车牌${colon}`} hint={plateHint} proposes={proposesPlate} />
      )}
    </Section>
  );
}
