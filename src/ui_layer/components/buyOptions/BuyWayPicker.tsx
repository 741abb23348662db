/*
 * Offers full payment or instalments as radio buttons, keeps the choice in its own state and
 * passes each change to the owner.
 */
import { RadioGroup } from "@components/forms/RadioGroup";
import { useState } from "react";
import { PAY_WAYS, payWayName } from "./BuyOptions";
import { Option } from "./Option";

interface BuyWayPickerProps {
  /** To start with: afterwards the picker holds the choice. */
  selectPayIndex?: number | undefined;
  callBack?: (selectPayIndex: number) => void;
}

/** Full payment or instalments. */
export function BuyWayPicker({ selectPayIndex = 0, callBack }: BuyWayPickerProps) {
  // A later `selectPayIndex` from the owner doesn't move the choice, because `useState` reads its
  // argument on the first draw alone.
  const [chosen, setChosen] = useState(selectPayIndex);
  const choose = (index: number) => {
    setChosen(index);
    callBack?.(index);
  };
  return (
    <Option title="购车方式" chosen={payWayName(chosen)}>
      <RadioGroup choices={PAY_WAYS} value={chosen} onChange={choose} />
    </Option>
  );
}
