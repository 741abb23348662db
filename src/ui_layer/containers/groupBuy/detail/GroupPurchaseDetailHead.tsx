/*
 * Lays out the upper part of the group page: pictures with a badge, the status band, the car's
 * name and sales message, the choice, the dealer and other groups. It holds no state. The record
 * and the choice come from the page, and the press on the choice and the end of the countdown go
 * back to it. Only the way to the dealer is opened from here.
 */
import type { BuyOptionsSelection } from "@components/buyOptions/BuyOptions";
import { CarHead, CarPictures, ChoiceButton, DealerRow } from "@components/carDetail/page/blocks";
import {
  GroupBuyActivityStatus,
  type NewCarGroupBuyActivity,
  withColours,
} from "@components/groupBuy/activity";
import { SwiperSlideReact } from "@components/pictures/SwiperSlideReact";
import { codeOf, f44, ground, ink, openScene, space } from "@globals";
import { textsOf } from "@network/read";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { OtherGroups } from "./OtherGroups";
import { SalesMessage } from "./SalesMessage";
import { StatusBand } from "./StatusBand";

const SHOP_LETTERS = 6;

interface HeadProps {
  carData: NewCarGroupBuyActivity;
  /**
   * Undefined until the options sheet has returned a choice; the button then shows its prompt.
   */
  selectData: BuyOptionsSelection | undefined;
  jumpToSelectCity: () => void;
  /** A countdown has run out. */
  onFresh: () => void;
}

/** The first page of a group buy. */
export function GroupPurchaseDetailHead({ carData, selectData, jumpToSelectCity, onFresh }: HeadProps) {
  const { activitySku: sku, merchantId: id, merchantName: name } = carData;
  // The slider without pictures fills the place when this list is empty.
  const pictures = textsOf(carData.goodImages);
  const jumpToAgencyDetail = () =>
    openScene("AgencyDetailContainer", { agencyInfo: { id, brandId: sku?.brandId, name } });
  return (
    <>
      <Box>
        {pictures.length > 0 ? <CarPictures pictures={pictures} /> : <SwiperSlideReact />}
        <StatusBadge {...carData} />
      </Box>
      <StatusBand group={carData} onTimeEnd={onFresh} />
      <CarHead name={withColours(sku?.carModelName, sku?.spec)}>
        <SalesMessage {...carData} />
      </CarHead>
      <ChoiceButton choice={placeOf(selectData)} prompt="提车城市/购车方式选择" onPress={jumpToSelectCity} />
      <DealerRow name={name} onPress={jumpToAgencyDetail} />
      <OtherGroups />
    </>
  );
}

/**
 * Only the code ANNOUNCED itself reads as still to come. The band below is wider and counts down
 * for lower codes as well, so the two can differ: status 2 gives 已结束 here and 距开始 there.
 */
function StatusBadge({ status, joinCount }: NewCarGroupBuyActivity) {
  if (codeOf(status) === GroupBuyActivityStatus.ANNOUNCED)
    return <Text style={[look.badge, look.soon]}>待开团</Text>;
  if (codeOf(status) !== GroupBuyActivityStatus.RUNNING) return <Text style={look.badge}>已结束</Text>;
  // A running group nobody has joined gets no badge. A missing joinCount turns into NaN, fails the
  // comparison and ends the same way.
  return Number(joinCount) > 0 && <Text style={[look.badge, look.running]}>砍价中</Text>;
}

/**
 * Seven letters are one too many: "一二三四五六七" in 广州市 becomes "广州市-一二三四五六..", while a name of six
 * stays whole.
 */
function placeOf(choice: BuyOptionsSelection | undefined): string | undefined {
  if (!choice?.shop) return undefined;
  const { name = "" } = choice.shop;
  return `${choice.currentCity}-${name.length > SHOP_LETTERS ? `${name.slice(0, SHOP_LETTERS)}..` : name}`;
}

const look = styles({
  badge: {
    position: "absolute",
    top: space.edge,
    left: 0,
    padding: `4px 14px 4px ${space.edge}px`,
    borderRadius: "0 16px 16px 0",
    fontSize: f44,
    fontWeight: 600,
    color: ink.onColour,
    background: ground.dark,
  },
  soon: { color: ink.main, background: ground.amber },
  running: { background: ground.red },
});
