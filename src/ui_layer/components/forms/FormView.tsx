import { MainButton } from "@components/buttons/MainButton";
import { Section } from "@components/rows/Section";
import { HelperUtils, scale } from "@globals";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import type { Form } from "./Form";
import { type FormRow, FormRows, type TextEntries } from "./FormRows";

interface FormViewProps<V extends object, Field extends string> {
  form: Form<V> & TextEntries<NoInfer<Field>>;
  rows: readonly FormRow<Field>[];
  submitText: string;
  /** Gets entries that have passed the checks. */
  onSubmit: (values: Readonly<V>) => unknown;
  /** The button keeps to the app-wide guard against quick taps. */
  guardsTaps?: boolean;
  /** Stands between the rows and the button. */
  children?: ReactNode;
}

/** A whole form below a title bar: its rows and its button. */
export function FormView<V extends object, Field extends string>(props: FormViewProps<V, Field>) {
  const { form, rows, submitText, onSubmit, guardsTaps, children } = props;
  return (
    <Scroll dragClosesKeyboard>
      <Section>
        <FormRows form={form} rows={rows} />
      </Section>
      {children}
      <MainButton
        text={submitText}
        busy={form.busy}
        style={look.button}
        onPress={() => (!guardsTaps || HelperUtils.checkQuick()) && form.submit(onSubmit)}
      />
    </Scroll>
  );
}

const look = styles({ button: { marginTop: scale(100), marginBottom: scale(60) } });
