import type { ShareObject } from "@app/services/ShareService";
import { carIcons } from "@assets/buyItNow";
import { icons } from "@assets/icons";
import { BarButton } from "@components/bars/BarButton";
import { TitleBar } from "@components/bars/TitleBar";
import { PullUpDetailPager, type PullUpDetailPagerProps } from "@components/detail/PullUpDetailPager";
import { SharePopup, type SharePopupHandle, type SharePopupProps } from "@components/share/SharePopup";
import { HelperUtils, type Id, openScene } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { type ReactNode, useRef, useState } from "react";
import { CarDetailTabs, type CarDetailTabsProps } from "./CarDetailTabs";

interface CarPageFrameProps {
  title: string;
  /** Stands over the tabs, in place of `title`. */
  fullName?: string | undefined;
  /** `click`: the statistics code of the tap that opens the panel. `ask` gets the card then, in place of `shareObj`. */
  share?: SharePopupProps & { click?: number; ask?: () => Promise<ShareObject> };
  /** For a first page that can be pulled down. */
  pull?: Pick<PullUpDetailPagerProps, "onRefresh" | "refreshing">;
  /** The first page comes back from the tabs at its top. */
  fromTop?: boolean;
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
  pull,
  fromTop = false,
  compare,
  upHint,
  tabs,
  foot,
  children,
}: CarPageFrameProps) {
  const [onTabs, setOnTabs] = useState(false);
  const sharePanel = useRef<SharePopupHandle>(null);
  const openShare = async () => {
    if (share?.click) HelperUtils.uploadAction(share.click);
    const card = share?.ask && (await share.ask());
    sharePanel.current?.show(0, false, undefined, card);
  };
  const buttons = (
    <Box style={look.buttons}>
      {share && <BarButton icon={icons.share} label="分享" onPress={openShare} />}
      {compare && (
        <BarButton icon={carIcons.compare} label="车型对比" onPress={() => openComparison(compare)} />
      )}
    </Box>
  );
  return (
    <>
      <TitleBar title={(onTabs && fullName) || title} noLine rightButton={buttons} />
      <PullUpDetailPager
        {...pull}
        upHint={upHint ?? "继续拖动,查看车辆信息"}
        downHint="下拉返回车辆信息页"
        details={<CarDetailTabs {...tabs} />}
        onDetails={setOnTabs}
        fromTop={fromTop}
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

const look = styles({ buttons: { flexDirection: "row" } });
