/*
 * Draws the name and phone fields of an enquiry form over values that the caller holds. Typing
 * writes into the caller's form and then calls `onChange`. The return key leads from the name to
 * the phone, and from there to `onDone`.
 */
import type { TextEntries } from "@components/forms/FormRows";
import { MOBILE } from "@components/forms/spellings";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { styles } from "@platform/view/styles";
import { TextField } from "@platform/view/TextField";
import { useRef } from "react";
import type { LeadContact } from "./enquiry";

type Field = keyof LeadContact;

interface ContactRowsProps {
  form: TextEntries<Field>;
  nameHint?: string;
  nameLength?: number;
  /** Hears each change, once the form holds it. */
  onChange?: () => void;
  /** The return key of the phone field. */
  onDone?: () => void;
}

/** The name and the phone that a dealer gets. */
export function ContactRows(props: ContactRowsProps) {
  const { form, nameHint = "请输入您的真实名字", nameLength, onChange, onDone } = props;
  // Lets the return key of the name field put the focus on the phone field without any state.
  const phone = useRef<TextField>(null);
  // Gives the props that both fields share, bound to one key of the form. It is spread first, so a
  // prop that a field sets after it wins.
  const entry = (field: Field) => ({
    style: look.field,
    placeholderColor: rowText.hint.color,
    value: form.values[field],
    onChangeText(text: string) {
      form.set(field, text);
      onChange?.();
    },
  });
  return (
    <>
      <InfoRow title="您的姓名：" inForm>
        <TextField
          {...entry("linkman")}
          placeholder={nameHint}
          maxLength={nameLength}
          autoComplete="name"
          submitKey="next"
          onSubmit={() => phone.current?.focus()}
        />
      </InfoRow>
      <InfoRow title="您的手机：" inForm>
        <TextField
          {...entry("mobile")}
          {...MOBILE}
          ref={phone}
          placeholder="请输入您的手机号码"
          onSubmit={() => onDone?.()}
        />
      </InfoRow>
    </>
  );
}

const look = styles({ field: { ...rowText.entry, flex: 1, alignSelf: "stretch" } });
