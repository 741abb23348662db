/*
 * Shows a dialog with a list of reasons, one of them marked, and reports the marked one on
 * confirmation. The choice lives in selectIndex, from which the look of the tags and the reported
 * reason both follow. Cancelling closes the box, and its onClosed then tells the holder through
 * dismissPop.
 */
import { ConfirmBox } from "@components/dialogs/ConfirmBox";
import { SelectableTag } from "@components/forms/SelectableTag";
import { f44, ink, scale, space, stroke } from "@globals";
import type { ModalBox } from "@platform/overlay/ModalBox";
import { centred, styles } from "@platform/view/styles";
import { useLayoutEffect, useRef, useState } from "react";

/**
 * The place of a reason is reported with its words, so a new order changes the numbers that
 * callers get. The words also serve as React keys and must differ within a list.
 */
const REASONS = [
  "价格偏高",
  "可选的4S店少",
  "店里没有现车",
  "有额外的附加条件",
  "不能按底价成交",
  "没有我要的颜色",
  "我想买其他的车款",
  "暂时不想买",
].map((value) => ({ value }));

interface ReasonPopProps {
  /** In place of the usual reasons. */
  dataArray?: readonly { value: string }[];
  /** Gets the chosen reason with its place in the list, from 0. */
  onPressBtnRight: (position: number, reason: string) => void;
  dismissPop: () => void;
}

/** Asks why an inquiry is cancelled. It is open from the start; its holder removes it once it has heard. */
export function CancelInquiryReasonPop({ dataArray = REASONS, onPressBtnRight, dismissPop }: ReasonPopProps) {
  const box = useRef<ModalBox>(null);
  // The first reason is marked from the start, so confirming at once reports 0 and "价格偏高".
  const [selectIndex, setSelectIndex] = useState(0);
  // The ref is filled by the time a layout effect runs, and the empty list of dependencies makes
  // it open the box once, on mounting.
  useLayoutEffect(() => box.current?.open(), []);

  const selBtn = (position: number) => {
    setSelectIndex(position);
    return true;
  };
  // The empty text covers a place with no entry, as with an empty dataArray.
  const confirm = () => onPressBtnRight(selectIndex, dataArray[selectIndex]?.value ?? "");

  return (
    <ConfirmBox
      ref={box}
      title="请选择取消询价单的理由"
      style={look.box}
      contentStyle={look.reasons}
      left={{ text: "取消", onPress: () => box.current?.close() }}
      right={{ text: "确定", onPress: confirm, textStyle: look.confirm }}
      onClosed={dismissPop}
    >
      {dataArray.map(({ value }, position) => (
        <SelectableTag
          key={value}
          text={value}
          clicked={position === selectIndex}
          onPress={() => selBtn(position)}
          containerStyle={look.tag}
          clickedContainerStyle={[look.tag, look.chosenTag]}
          style={look.text}
          clickedStyle={[look.text, look.chosenText]}
        />
      ))}
    </ConfirmBox>
  );
}

const ORANGE = "#ff7800";
/**
 * Two tags of 48% fit in a line, and space-between puts the remaining 4% between them.
 */
const look = styles({
  box: { width: scale(1060) },
  reasons: {
    padding: space.edge,
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    rowGap: 8,
  },
  tag: {
    width: "48%",
    minHeight: 38,
    ...centred,
    border: `1px solid ${stroke.outline}`,
    borderRadius: 6,
  },
  chosenTag: { borderColor: ORANGE, background: ORANGE },
  text: { fontSize: f44, color: ink.second },
  chosenText: { fontWeight: 600, color: ink.onColour },
  confirm: { color: ink.red },
});
