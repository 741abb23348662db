import { deviceWidth, globalstyles, scale } from "@globals";
import { Picture } from "@platform/view/Picture";
import { type RefreshControl, Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import { AutoHeightWebView } from "../web/AutoHeightWebView";
import { DetailHeading } from "./DetailHeading";
import { NoSizeImage } from "./NoSizeImage";

export interface FixedPriceCarInfoProps {
  buyType?: SaleModeDescriptionType | undefined;
  /** Stands below the picture of the process. */
  notice?: ReactNode;
  /** Pictures of the activity, shown when the first has an address. */
  descImgList?: readonly { url?: string }[] | undefined;
  /** The description of the car. */
  htmlData?: string;
  forDetail?: boolean;
  refreshView?: RefreshControl | undefined;
}

/** This tab counts the sale modes in its own way: orders and channels have other codes. */
const processes = [
  { title: "一口价流程说明", picture: "yikoujia_02.png" },
  { title: "团购流程说明", picture: "group2.png" },
  { title: "限时抢流程说明", picture: "xianshiqiang_02.png" },
  { title: "询底价流程说明", picture: "xundijia_02.png" },
  { title: "竞拍流程说明", picture: "jingpai_02.png" },
  { title: "一元夺宝流程说明", picture: "oneyuan_02.png" },
] as const;
export type SaleModeDescriptionType = 0 | 1 | 2 | 3 | 4 | 5;

/** The tab "车辆信息" of the new-car detail pages: how the car is sold, and what it is like. */
export function FixedPriceCarInfo({
  buyType,
  notice,
  descImgList,
  htmlData,
  forDetail = true,
  refreshView,
}: FixedPriceCarInfoProps) {
  const process = buyType === undefined ? undefined : processes[buyType];
  return (
    <Scroll {...refreshView}>
      <DetailHeading title={process?.title ?? ""} />
      {process && <Picture source={PROCESS_PICTURES + process.picture} fit="contain" style={look.process} />}
      {notice}
      {descImgList?.[0]?.url && (
        <>
          <DetailHeading title="活动说明" />
          {descImgList.map(({ url }, index) => (
            <NoSizeImage key={index} uri={url} />
          ))}
        </>
      )}
      <DetailHeading title="车型特点" />
      {htmlData && (
        <AutoHeightWebView
          source={{ html: htmlData }}
          width={deviceWidth}
          scalesPageToFit
          forDetail={forDetail}
        />
      )}
    </Scroll>
  );
}

const { imageURLPath } = globalstyles;
const PROCESS_PICTURES = `${imageURLPath}/source/static/uiImg/ui/`;
const look = styles({ process: { width: deviceWidth, height: scale(580) } });
