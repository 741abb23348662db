/*
 * Draws the rows for the receiver of an invoice, in one version for paper and one for electronic
 * invoices. Both edit the page's form directly and report focus and blur through the handlers that
 * the page passes in. The paper version adds the region rows and cuts a name that is too long.
 */
import type { Form } from "@components/forms/Form";
import { FormRows } from "@components/forms/FormRows";
import { MOBILE } from "@components/forms/spellings";
import { Section } from "@components/rows/Section";
import { HelperUtils } from "@globals";
import type { RegionChoice } from "../region/RegionChoice";
import { RegionRows } from "../region/RegionRows";
import { type InvoiceEntries, STREET_HINT } from "./invoiceEntries";

interface ReceiverProps {
  form: Form<InvoiceEntries>;
  /** Hears when one of the receiver's fields is entered and left. */
  typing: { onFocus: () => void; onBlur: () => void };
}

const LONGEST_NAME = 20;
/**
 * Both versions edit the same userPhone, so a number typed for one type is still there after a
 * switch to the other.
 */
const phone = { ...MOBILE, field: "userPhone" } as const;

/** Where a paper invoice is posted to. */
export function PaperReceiver({ form, typing, region }: ReceiverProps & { region: RegionChoice }) {
  const { held, provinceText, street } = form.values;
  // Takes the place of the shared onBlur in the name's row, because it is set after the spread. It
  // has to call the shared one itself, or the page would not hear that the field was left.
  const leaveName = (name: string) => {
    typing.onBlur();
    // Spreading splits by code point, so a character made of two UTF-16 units counts once and is
    // not cut in half.
    const characters = [...name];
    // A name of exactly 20 passes. One of 21 brings the alert and loses its last character.
    if (characters.length <= LONGEST_NAME) return;
    HelperUtils.alert("名字最多20个字");
    form.set("payeeName", characters.slice(0, LONGEST_NAME).join(""));
  };
  return (
    <>
      <Section title="收票人信息填写">
        <FormRows
          form={form}
          rows={[
            { field: "payeeName", label: "收票人姓名", hint: "请填写姓名", ...typing, onBlur: leaveName },
            { ...phone, label: "收票人电话", hint: "请填写电话号码", ...typing },
          ]}
        />
      </Section>
      <Section title="收票人地址">
        <RegionRows
          choice={region}
          region={held}
          text={provinceText}
          faint={!street}
          street={street}
          streetHint={STREET_HINT}
        />
        <FormRows
          form={form}
          rows={[{ field: "Address", label: "详细地址", hint: "请填写详细地址", maxLength: 50, ...typing }]}
        />
      </Section>
    </>
  );
}

/** Where an electronic invoice is sent to. */
export const ElectronicReceiver = ({ form, typing }: ReceiverProps) => (
  <Section title="收票人信息">
    <FormRows
      form={form}
      rows={[
        { ...phone, label: "收票人手机", hint: "请填写手机号码", ...typing },
        { field: "userMail", label: "收票人邮箱", hint: "请填写邮箱号码", keyboard: "email", ...typing },
      ]}
    />
  </Section>
);
