import { icons } from "@assets/icons";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { ink } from "@globals";
import { Icon } from "@platform/view/Icon";
import { type Style, styles } from "@platform/view/styles";
import { TextField, type TextFieldProps } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import type { ReactElement } from "react";

type Typing =
  "maxLength" | "lengthOf" | "keyboard" | "filter" | "editable" | "autoComplete" | "onFocus" | "onBlur";

/** One line of a form's table of rows. */
export interface TextRow<Field extends string> extends Pick<TextFieldProps, Typing> {
  field: Field;
  label: string;
  hint: string;
  /** Has a button that empties it. */
  clearable?: boolean;
}

/** A row to type in, or any other view (with a key). False: not shown now. */
export type FormRow<Field extends string> = TextRow<Field> | ReactElement | false;

/** What the rows need of a `Form`. */
export interface TextEntries<Field extends string> {
  values: Readonly<Record<Field, string>>;
  set(field: Field, text: string): void;
}

interface FormRowsProps<Field extends string> {
  form: TextEntries<NoInfer<Field>>;
  rows: readonly FormRow<Field>[];
  /** For a wider column, where a label is long. */
  labelStyle?: Style;
  /** Marks the typed rows with a red star. */
  required?: boolean;
}

/** Labelled fields that show and change a form's entries. */
export function FormRows<Field extends string>({ form, rows, labelStyle, required }: FormRowsProps<Field>) {
  const textRow = ({ field, label, hint, clearable, ...typing }: TextRow<Field>) => (
    <InfoRow key={field} title={label} titleStyle={labelStyle} required={required} inForm>
      <TextField
        {...typing}
        style={[look.field, typing.editable === false && look.fixed]}
        label={label}
        placeholder={hint}
        placeholderColor={rowText.hint.color}
        value={form.values[field]}
        onChangeText={(text) => form.set(field, text)}
      />
      {clearable && form.values[field] !== "" && (
        <Touch label={`清除${label}`} style={look.clear} onPress={() => form.set(field, "")}>
          <Icon source={icons.clear} size={18} color={ink.note} />
        </Touch>
      )}
    </InfoRow>
  );
  return <>{rows.map((row) => (row && "field" in row ? textRow(row) : row))}</>;
}

const look = styles({
  field: { ...rowText.entry, flex: 1, alignSelf: "stretch" },
  clear: { width: 44, height: 44, alignItems: "flex-end", justifyContent: "center" },
  fixed: { color: ink.second },
});
