import type { PointerEvent } from "react";
import { answerUnlessStray } from "./doubleTap";
import { Touch, type TouchProps } from "./Touch";
import { ignoreLift } from "./tap";

/** A touch area that answers as soon as the finger is down. */
export function TouchDownView(props: TouchProps) {
  const touchItem = (press: PointerEvent) =>
    answerUnlessStray(press, () => {
      ignoreLift();
      props.onPress?.();
    });
  return (
    <div style={{ display: "contents" }} onPointerDown={touchItem}>
      <Touch {...props} />
    </div>
  );
}
