import { NumericKeyboard, type NumericKeyboardProps } from "@components/forms/NumericKeyboard";
import type { Ref } from "react";

/** The keypad for a mileage that may not be left empty. */
export const MileageKeypad = (props: NumericKeyboardProps & { ref?: Ref<NumericKeyboard> }) => (
  <NumericKeyboard {...props} whenEmpty="行驶里程不能为空，请设置行驶里程！" />
);
