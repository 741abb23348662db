/*
 * Shared parts for the new-car pages: a title bar that puts the page's name beside a city picker,
 * and a foot icon that counts the models to compare. Both only draw what they are given and report
 * presses through callbacks, so the state stays with the page.
 */
import type { ShareObject } from "@app/services/ShareService";
import { carIcons } from "@assets/buyItNow";
import { TitleBar } from "@components/bars/TitleBar";
import { SelectCityV2Drop } from "@components/city/SelectCityV2Drop";
import { FootIcon } from "@components/detail/DetailFootBar";
import { ShareButton } from "@components/share/ShareButton";
import { ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Heading } from "@platform/view/Heading";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

interface CarTitleBarProps {
  /**
   * May be undefined, for instance while the page has no name yet. The city picker is drawn all
   * the same.
   */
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
    rightButton={shareObj && <ShareButton type="fixedPrice" shareObj={shareObj} />}
  />
);

/**
 * `showsZero` is set, so a count of 0 is passed on as something to show and not as a reason to
 * leave the number out.
 */
export const CompareIcon = ({ count, onPress }: { count: number; onPress: () => void }) => (
  <FootIcon icon={carIcons.compare} caption="对比" count={count} showsZero onPress={onPress} />
);

/**
 * Only the heading may shrink, and its text has one line, so a long name gives way to the city
 * picker.
 */
const look = styles({
  middle: { flex: 1, ...inRow, justifyContent: "center", gap: space.near },
  heading: { flexShrink: 1 },
  title: { fontSize: scale(58), fontWeight: "bold", color: ink.main },
});
