/*
 * Collects the name, phone and address for a service order, each only if `asked` calls for it.
 * Name and phone are typed straight into the shared form, while the address is edited on a page of
 * its own that hands its result back through a callback.
 */
import { checkoutIcons } from "@assets/checkout";
import type { AddressEditResult } from "@components/address/addressParams";
import type { Form } from "@components/forms/Form";
import { FormRows, type TextRow } from "@components/forms/FormRows";
import { MOBILE, replaceEmojiCharater } from "@components/forms/spellings";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { openScene } from "@globals";
import type { Asked, Buyer } from "./buyer";

const NAME: TextRow<"name"> = {
  field: "name",
  label: "姓名",
  hint: "请输入您的真实姓名",
  maxLength: 20,
  autoComplete: "name",
  filter: replaceEmojiCharater,
};
/**
 * MOBILE is spread first, so the field, label and hint given here win over its own.
 */
const PHONE: TextRow<"mobile"> = {
  ...MOBILE,
  field: "mobile",
  label: "电话",
  hint: "请输入您的手机号码",
};

/** Name, phone and address of whoever orders a service, as far as they are asked for. */
export function ContactSection({ form, asked }: { form: Form<Buyer>; asked: Asked }) {
  const { place, name, mobile } = form.values;
  // Street and its id default to empty text because the merge would otherwise keep the old street
  // under a newly chosen region.
  const take = ({ street = "", streetId = "", ...edited }: AddressEditResult) =>
    form.set("place", { ...form.values.place, ...edited, street, streetId });
  const edit = () =>
    openScene("AddressEditVirtualGoodPage", { addressData: { ...place, name, mobile }, callback: take });
  return (
    <Section title="联系人信息" icon={checkoutIcons.user}>
      <FormRows<"name" | "mobile"> form={form} rows={[asked.name && NAME, asked.mobile && PHONE]} />
      {asked.address && (
        <InfoRow title="地址" hint="请输入您的联系地址" inForm onPress={edit}>
          {place.str}
        </InfoRow>
      )}
    </Section>
  );
}
