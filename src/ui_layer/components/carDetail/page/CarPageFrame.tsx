import type { ShareObject } from "@app/services/ShareService";
import { carIcons } from "@assets/buyItNow";
import { icons } from "@assets/icons";
import { BarButton } from "@components/bars/BarButton";
import { TitleBar } from "@components/bars/TitleBar";
import { PullUpDetailPager } from "@components/detail/PullUpDetailPager";
import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { HelperUtils, type Id, openScene } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { type ReactNode, useRef, useState } from "react";
import { CarDetailTabs, type CarDetailTabsProps } from "./CarDetailTabs";

interface CarPageFrameProps {
  title: string;
  /** Stands over the tabs, in place of `title`. */
  fullName?: string | undefined;
  /** `click`: the statistics code of the tap that opens the panel. */
  share: { type: string; shareObj: ShareObject; click?: number };
  /** The model that joins the comparison, and the statistics code of that tap. */
  compare?: { id: Id; name: string | undefined; click: number };
  /** What ends the first page. */
  upHint?: string;
  tabs: CarDetailTabsProps;
  /** A `DetailFootBar`. */
  foot: ReactNode;
  /** The blocks of the first page. */
  children: ReactNode;
}

/** What the pages of all ways to buy a new car have in common: two stacked pages between title and foot. */
export function CarPageFrame({
  title,
  fullName,
  share,
  compare,
  upHint,
  tabs,
  foot,
  children,
}: CarPageFrameProps) {
  const [onTabs, setOnTabs] = useState(false);
  const sharePanel = useRef<SharePopupHandle>(null);
  const openShare = () => {
    if (share.click) HelperUtils.uploadAction(share.click);
    sharePanel.current?.show();
  };
  const buttons = (
    <Box style={look.buttons}>
      <BarButton icon={icons.share} label="分享" onPress={openShare} />
      {compare && (
        <BarButton icon={carIcons.compare} label="车型对比" onPress={() => openComparison(compare)} />
      )}
    </Box>
  );
  return (
    <>
      <TitleBar title={(onTabs && fullName) || title} noLine rightButton={buttons} />
      <PullUpDetailPager
        upHint={upHint ?? "继续拖动,查看车辆信息"}
        downHint="下拉返回车辆信息页"
        details={<CarDetailTabs {...tabs} />}
        onDetails={setOnTabs}
      >
        {children}
      </PullUpDetailPager>
      {foot}
      <SharePopup ref={sharePanel} {...share} />
    </>
  );
}

function openComparison({ click, ...model }: NonNullable<CarPageFrameProps["compare"]>): void {
  HelperUtils.uploadAction(click);
  openScene("CarPk", { selectCar: { ...model, checked: true } });
}

const look = styles({
  buttons: { flexDirection: "row" },
});
