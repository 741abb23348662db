import { icons } from "@assets/icons";
import { BarButton } from "@components/bars/BarButton";
import { useRef } from "react";
import { SharePopup, type SharePopupHandle, type SharePopupProps } from "./SharePopup";

/** The share icon of a title bar, with the panel that it opens. */
export function ShareButton(card: Pick<SharePopupProps, "type" | "shareObj">) {
  const panel = useRef<SharePopupHandle>(null);
  return (
    <>
      <BarButton icon={icons.share} label="分享" onPress={() => panel.current?.show()} />
      <SharePopup ref={panel} {...card} />
    </>
  );
}
