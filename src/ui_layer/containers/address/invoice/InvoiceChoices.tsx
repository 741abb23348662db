/*
 * Draws the choices of the invoice page: the type, whom the invoice is made out to, and its
 * content. Each part receives the page's form, reads the current values while rendering and writes
 * a choice straight back, so no part keeps state of its own. The type and the head work together:
 * the head decides whether a company's rows are shown, and the type decides which fields these
 * rows edit.
 */
import { InvoiceHead, InvoiceType, invoiceContents } from "@components/address/InvoiceInfo";
import type { Form } from "@components/forms/Form";
import { FormRows } from "@components/forms/FormRows";
import { RadioGroup } from "@components/forms/RadioGroup";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { f46, ground, HelperUtils, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { weightedLength } from "../entries";
import { type InvoiceEntries, isForCompany, isPaper } from "./invoiceEntries";

interface ChoiceProps {
  form: Form<InvoiceEntries>;
}

/**
 * The two flags only decide which buttons are drawn and change no value, so the type that the form
 * starts with has to fit them.
 */
export function TypeChoice({
  form,
  paper,
  electronic,
}: ChoiceProps & { paper: boolean; electronic: boolean }) {
  const button = (type: InvoiceEntries["invoiceType"], text: string) => {
    // One comparison feeds both the radio's checked state and its colours, so the two cannot
    // disagree.
    const chosen = type === form.values.invoiceType;
    return (
      <Touch
        role="radio"
        checked={chosen}
        style={[look.type, chosen && look.chosen]}
        onPress={() => form.set("invoiceType", type)}
      >
        <Text style={[look.text, chosen && look.chosenText]}>{text}</Text>
      </Touch>
    );
  };
  return (
    <Section title="发票类型" padded>
      <Box style={look.types}>
        {paper && button(InvoiceType.paper, "纸质发票")}
        {electronic && button(InvoiceType.electronic, "电子发票")}
      </Box>
    </Section>
  );
}

const HEADS = [
  { value: InvoiceHead.personal, label: "个人" },
  { value: InvoiceHead.company, label: "单位" },
];
/**
 * The limit of 50 counts weighted length, not characters: "司" weighs 2, so of 26 typed only 25 are
 * kept.
 */
const typing = { filter: HelperUtils.emojiFilter, maxLength: 50, lengthOf: weightedLength };

/**
 * Switching to 个人 takes the company's rows away but empties nothing here. Code that reads the
 * entries must therefore look at the head before it uses a name or a code.
 */
export function HeadChoice({ form }: ChoiceProps) {
  const { values } = form;
  // Each type has its own pair of fields. A company entered for the paper invoice does not show up
  // after a switch to the electronic one, and is still there after switching back.
  const [name, code] = isPaper(values)
    ? (["company", "identification"] as const)
    : (["electCompany", "electIdentification"] as const);
  return (
    <Section>
      <InfoRow title="发票抬头" inForm>
        <RadioGroup
          choices={HEADS}
          value={values.selectHeadIndex}
          onChange={(head) => form.set("selectHeadIndex", head)}
        />
      </InfoRow>
      {isForCompany(values) && (
        <FormRows
          form={form}
          rows={[
            { field: name, label: "单位名称", hint: "请填写单位名称", ...typing },
            { field: code, label: "纳税人识别码", hint: "请填写纳税人识别码", ...typing },
          ]}
        />
      )}
    </Section>
  );
}

/**
 * The constant tuple keeps 1 and 2 as literal types, so each can index invoiceContents and be set
 * as selectContentIndex without a cast.
 */
const CONTENTS = ([1, 2] as const).map((value) => ({ value, label: invoiceContents[value] }));

export const ContentChoice = ({ form }: ChoiceProps) => (
  <Section>
    <InfoRow title="发票内容" inForm>
      <RadioGroup
        choices={CONTENTS}
        value={form.values.selectContentIndex}
        onChange={(content) => form.set("selectContentIndex", content)}
      />
    </InfoRow>
  </Section>
);

const look = styles({
  types: { flexDirection: "row", gap: space.edge },
  type: {
    minHeight: 34,
    padding: `0 ${scale(70)}px`,
    justifyContent: "center",
    border: `1px solid ${stroke.outline}`,
    borderRadius: 5,
  },
  chosen: { borderColor: ink.red, background: ground.redTint },
  text: { fontSize: f46, color: ink.main },
  chosenText: { color: ink.red },
});
