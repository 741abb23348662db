import { checkoutIcons } from "@assets/checkout";
import { carIcons } from "@assets/myCar";
import { plateOf } from "@components/checkout/buyer";
import type { ServiceUserInfoValues } from "@components/checkout/service/contact";
import { KnownContact } from "@components/checkout/service/KnownContact";
import { type Check, filled } from "@components/forms/checks";
import type { Form } from "@components/forms/Form";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { type Id, ink, openScene } from "@globals";
import { Icon } from "@platform/view/Icon";
import { Touch } from "@platform/view/Touch";
import type { EditedUserInfo } from "./PaymentUserInfoEdit";

interface PaymentUserInfoProps {
  form: Form<ServiceUserInfoValues>;
  /** The user's car, which learns an edited plate. */
  id: Id | undefined;
  /** Empty while it is on its way: its line keeps its room. */
  carname: string | undefined;
}

/** Only whether they are there: the editor checks what they look like. */
export const PRESENCE: readonly Check<ServiceUserInfoValues>[] = [
  { field: "contact", test: filled, message: "请输入联系人" },
  { field: "phoneNum", test: filled, message: "请输入手机号" },
  { field: "plateNum", test: filled, message: "请输入车牌号" },
];

/** Contact, phone, model and plate of an order. They are changed in an editor of their own. */
export function PaymentUserInfo({ form, id, carname }: PaymentUserInfoProps) {
  const { contact, phoneNum: phone, ...plate } = form.values;
  const onUserInfoSubmit = ({ contact = "", phone = "", ...plate }: EditedUserInfo) =>
    form.setAll({ contact, phoneNum: phone, ...plate });
  const edit = () =>
    form.busy ||
    openScene("PaymentUserInfoEdit", {
      id,
      carname,
      contact,
      phone,
      currentUserInfo: plate,
      onUserInfoSubmit,
    });
  const pen = (
    <Touch label="编辑用户信息" onPress={edit}>
      <Icon source={carIcons.pen} size={18} color={ink.second} />
    </Touch>
  );
  const lines = {
    "联系人：": contact,
    "联系电话：": phone,
    ...(carname !== undefined && { "车型：": carname }),
    "车牌：": plateOf(plate),
  };
  return (
    <Section title="用户信息" icon={checkoutIcons.user} end={pen}>
      <KnownContact form={form} />
      {Object.entries(lines).map(([title, text]) => (
        <InfoRow key={title} title={title} inForm>
          {text}
        </InfoRow>
      ))}
    </Section>
  );
}
