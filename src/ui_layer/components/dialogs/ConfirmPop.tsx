import { CommonStyleConstants } from "@components/basics/CommonStyleConstants";
import type { ModalBox } from "@platform/overlay/ModalBox";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { useEffect, useRef } from "react";
import { ConfirmBox } from "./ConfirmBox";

interface ConfirmPopProps {
  /** The dialog is open while this is true. */
  showSharePop: boolean;
  title?: string;
  context?: string;
  commit: () => void;
  /** Runs after `commit`. */
  onClickOk?: () => void;
  /** Takes `showSharePop` back. Also called once the box has closed, so a second call must do no harm. */
  dismissSharePop: () => void;
}

/** A question that its host opens and closes by a property. */
export function ConfirmPop(props: ConfirmPopProps) {
  const { showSharePop, title, context, commit, onClickOk, dismissSharePop } = props;
  const box = useRef<ModalBox>(null);
  useEffect(() => {
    if (showSharePop) box.current?.open();
    else box.current?.close();
  }, [showSharePop]);
  const sure = () => {
    commit();
    onClickOk?.();
    dismissSharePop();
  };
  return (
    <ConfirmBox
      ref={box}
      title={title}
      left={{ text: "取消", onPress: dismissSharePop }}
      right={{ text: "确定", onPress: sure }}
      onClosed={dismissSharePop}
    >
      <Text style={look.message}>{context}</Text>
    </ConfirmBox>
  );
}

const look = styles({
  message: {
    fontSize: 16,
    lineHeight: 24,
    color: CommonStyleConstants.textNormal,
    textAlign: "center",
    textWrap: "balance",
  },
});
