import type { ShareObject } from "@app/services/ShareService";
import { carIcons } from "@assets/buyItNow";
import { icons } from "@assets/icons";
import { BarButton } from "@components/bars/BarButton";
import { TitleBar } from "@components/bars/TitleBar";
import { SelectCityV2Drop } from "@components/city/SelectCityV2Drop";
import { FootIcon } from "@components/detail/DetailFootBar";
import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Heading } from "@platform/view/Heading";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { useRef } from "react";

interface CarTitleBarProps {
  title: string | undefined;
  /** Without it there is no share button. */
  shareObj: ShareObject | undefined;
  onCity?: () => void;
}

/** The title bar of a series and of a model: a name, the new-car city, and the way to share the page. */
export const CarTitleBar = ({ title, shareObj, onCity }: CarTitleBarProps) => (
  <TitleBar
    titleView={
      <Box style={look.middle}>
        <Heading style={look.heading}>
          <Text lines={1} style={look.title}>
            {title}
          </Text>
        </Heading>
        <SelectCityV2Drop cityType={1} callback={onCity} />
      </Box>
    }
    rightButton={shareObj && <ShareButton shareObj={shareObj} />}
  />
);

export function ShareButton({ shareObj }: { shareObj: ShareObject }) {
  const panel = useRef<SharePopupHandle>(null);
  return (
    <>
      <BarButton icon={icons.share} label="分享" onPress={() => panel.current?.show()} />
      <SharePopup ref={panel} type="fixedPrice" shareObj={shareObj} />
    </>
  );
}

export const CompareIcon = ({ count, onPress }: { count: number; onPress: () => void }) => (
  <FootIcon icon={carIcons.compare} caption="对比" count={count} showsZero onPress={onPress} />
);

const look = styles({
  middle: { flex: 1, flexDirection: "row", alignItems: "center", justifyContent: "center", gap: space.near },
  heading: { flexShrink: 1 },
  title: { fontSize: scale(58), fontWeight: "bold", color: ink.main },
});
