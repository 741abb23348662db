/*
 * Shows a cross that dismisses an article, either at once or by way of a panel of reasons. A press
 * measures the cross, keeps its middle in `markY` and opens the box; that height decides on which
 * side of the mark the panel lies and where its tip points. On confirmation the reasons are sent,
 * the box closes and the owner is told to hide the item.
 */
import { ArticleApi, type HiddenReason } from "@app/services/discover/ArticleApi";
import { icons } from "@assets/icons";
import { globalstyles, type Id, ink, scale, space } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Icon } from "@platform/view/Icon";
import { measure } from "@platform/view/measure";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { useRef, useState } from "react";
import { ReasonsPanel } from "./ReasonsPanel";

interface DisplayActionPopupProps {
  /** Of the article. Without one the mark hides its owner at once. */
  id?: Id | undefined;
  hideItem?: (() => void) | undefined;
  tabHeight?: number | undefined;
}

const PANEL_HEIGHT = scale(533);
const FROM_MARK = scale(50);

/** Above the mark, unless the panel would reach the bars at the top. */
function opensAbove(markY: number, tabHeight: number): boolean {
  const { statusBarHeight, naviBarHeight, ibl, isAndroid } = globalstyles;
  const anchor = markY + (isAndroid ? FROM_MARK : -scale(10));
  return anchor - PANEL_HEIGHT > statusBarHeight + (ibl ? 25 : 0) + naviBarHeight + tabHeight;
}

/** The small cross with which a reader dismisses an article, and may say why. */
export function DisplayActionPopup({ id, hideItem, tabHeight = 0 }: DisplayActionPopupProps) {
  const mark = useRef<HTMLDivElement>(null);
  const box = useRef<ModalBox>(null);
  const [markY, setMarkY] = useState(0);

  const press = () => {
    // A cross that isn't mounted can't be measured, so it too hides the item without the panel.
    if (!id || !mark.current) return hideItem?.();
    const { pageY, height } = measure(mark.current);
    setMarkY(pageY + height / 2);
    box.current?.open();
  };

  const confirm = (reasons: readonly HiddenReason[]) => {
    // The call isn't awaited, so the item can go from view before any answer comes.
    if (id) ArticleApi.hide(id, reasons);
    box.current?.close();
    hideItem?.();
  };

  const above = opensAbove(markY, tabHeight);
  // `bottom` counts from the lower edge. If `markY` is 600 and `FROM_MARK` is 20, a panel above
  // ends 580 from the top, and one below begins at 620.
  const place = above ? { bottom: `calc(100% - ${markY - FROM_MARK}px)` } : { top: markY + FROM_MARK };
  return (
    <>
      <Touch ref={mark} label={id ? "屏蔽这篇文章" : "关闭广告"} hitSlop={15} onPress={press}>
        <Icon source={icons.close} size={14} color={ink.note} />
      </Touch>
      <ModalBox ref={box} style={[look.panel, place]}>
        <ReasonsPanel pointsDown={above} onConfirm={confirm} />
      </ModalBox>
    </>
  );
}

const look = styles({
  panel: { position: "absolute", left: space.near, right: space.near, margin: 0, overflow: "visible" },
});
