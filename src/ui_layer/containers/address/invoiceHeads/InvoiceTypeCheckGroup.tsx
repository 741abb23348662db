import { RadioGroup } from "@components/forms/RadioGroup";
import { useState } from "react";

interface InvoiceTypeCheckGroupProps<T> {
  items: readonly { checkboxId: T; title: string }[];
  /** The place of the item that is checked at the start. */
  checkIndex?: number;
  onCheck: (checkboxId: T) => void;
}

/** A radio group that holds its choice itself. */
export function InvoiceTypeCheckGroup<T>({ items, checkIndex = -1, onCheck }: InvoiceTypeCheckGroupProps<T>) {
  const [checked, setChecked] = useState(items[checkIndex]?.checkboxId);
  const check = (checkboxId: T) => {
    setChecked(checkboxId);
    onCheck(checkboxId);
  };
  const choices = items.map(({ checkboxId, title }) => ({ value: checkboxId, label: title }));
  return <RadioGroup choices={choices} value={checked} onChange={check} />;
}
