/*
 * Draws a product's running sales as rows: the first flash sale, then the fixed prices, then the
 * group purchases. Sale turns a way of buying into the label, icon and colour of an OfferRow, and
 * a tap opens the scene for that sale. TimeLeft counts a flash sale down and calls refreshForFlash
 * at the end; the countdown goes on only when the parent then passes in an answer with a new
 * `now`.
 */
import { twoDigits } from "@app/services/times";
import { SalesModel, wayToBuy } from "@components/newCar/salesModels";
import { CountdownTimer } from "@components/time/CountdownTimer";
import { type CountdownParts, countdownParts } from "@components/time/countdownParts";
import { type Amount, givenList, type Id, ink, openScene, stroke } from "@globals";
import type { SentList } from "@network/read";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { type ReactNode, useState } from "react";
import { WanPrice } from "../parts";
import { OfferRow } from "./OfferRow";

interface FlashSale {
  /** Milliseconds on the service's clock. */
  startTime?: number;
  endTime?: number;
  /**
   * Subtracted from both times, so the countdown starts from the service's clock and not the
   * phone's. Missing counts as 0.
   */
  now?: number;
  price?: Amount;
  activityId?: Id;
  activityApplyId?: Id;
  skuId?: Id;
}

export interface ProductSaleActivities {
  FLASH_SALE?: SentList<FlashSale>;
  FIX_PRICE?: SentList<{ merchantName?: string; price?: Amount; goodsId?: Id; merchantId?: Id }>;
  GROUP_BUY?: SentList<{
    groupNumber?: number;
    quantity?: number;
    price?: Amount;
    activityApplyId?: Id;
    skuId?: Id;
  }>;
}

/**
 * The scene knows two of the ids by other names: skuId goes as goodsSkuId, activityApplyId as
 * applyId.
 */
const openFlashSale = ({ activityId, skuId, activityApplyId }: FlashSale) =>
  openScene("SecKillNewCarDetail", { activityId, goodsSkuId: skuId, applyId: activityApplyId });

/** The sales that run for a product in a city. */
export function SaleActivityStrip(props: ProductSaleActivities & { refreshForFlash: () => void }) {
  // Only the first flash sale is shown. TimeLeft's key holds `now`, so a newer answer mounts it
  // afresh and its `ended` is false again.
  const [flash] = givenList(props.FLASH_SALE);
  return (
    <>
      {flash && (
        <Sale way={SalesModel.flash} price={flash.price} onPress={() => openFlashSale(flash)}>
          <TimeLeft key={`${flash.activityId}/${flash.now}`} sale={flash} onEnd={props.refreshForFlash} />
        </Sale>
      )}
      {givenList(props.FIX_PRICE).map(({ goodsId, merchantId, merchantName, price }) => (
        <Sale
          key={`${goodsId}/${merchantId}`}
          way={SalesModel.fixed}
          price={price}
          onPress={() => openScene("BuyItNowPage", { goodsId, merchantId, merchantName })}
        >
          {merchantName}
        </Sale>
      ))}
      {givenList(props.GROUP_BUY).map(({ activityApplyId, skuId, groupNumber, quantity, price }) => (
        <Sale
          key={`${activityApplyId}/${skuId}`}
          way={SalesModel.group}
          price={price}
          onPress={() => openScene("GroupPurchaseDetail", { activityApplyId, goodsSkuId: skuId })}
        >
          {groupNumber ?? 0}人团<Text style={[look.orange, look.joined]}>{quantity ?? 0}人已参团</Text>
        </Sale>
      ))}
    </>
  );
}

interface SaleProps {
  way: SalesModel;
  price: Amount;
  onPress: () => void;
  children: ReactNode;
}

function Sale({ way, price, onPress, children }: SaleProps) {
  // A way that isn't known still gets a row, with an empty label and no icon.
  const { label = "", icon } = wayToBuy(way) ?? {};
  const isGroup = way === SalesModel.group;
  return (
    <OfferRow
      label={label}
      icon={icon}
      onPress={onPress}
      tone={isGroup ? "orange" : "red"}
      price={<WanPrice label="￥" yuan={price} style={isGroup && look.orange} />}
    >
      {children}
    </OfferRow>
  );
}

const written = ({ days, hours, minutes, seconds }: CountdownParts) =>
  `${twoDigits(days)}天 ${twoDigits(hours)}:${twoDigits(minutes)}:${twoDigits(seconds)}`;
/**
 * Stands in place of the timer when nothing is left to count: 00天 00:00:00.
 */
const ZEROS = written(countdownParts(0));

function TimeLeft({ sale, onEnd }: { sale: FlashSale; onEnd: () => void }) {
  const [ended, setEnded] = useState(false);
  // Milliseconds from `now`: a start of 60000 and an end of 180000 with a `now` of 120000 give
  // -60000 and 60000. The sale is then on, with 60 seconds left.
  const [toStart = 0, toEnd = 0] = [sale.startTime, sale.endTime].map(
    (time) => (time ?? 0) - (sale.now ?? 0),
  );
  // Before the start the count runs to the start, during the sale to the end. For a sale that is
  // over, toStart is used and is zero or less, so no timer is drawn.
  const isSelling = toStart <= 0 && toEnd > 0;
  const seconds = (isSelling ? toEnd : toStart) / 1000;
  // `ended` takes the timer away at once, so one countdown asks for one refresh. The zeros stay
  // until a new key replaces this component.
  const end = () => {
    setEnded(true);
    onEnd();
  };
  return (
    <>
      {isSelling ? "距结束" : "距开始"}：
      <Text style={look.time}>
        {/* A timer for a sale that is over would have the page ask for ever. */}
        {seconds > 0 && !ended ? (
          <CountdownTimer seconds={seconds} onInteral={written} atZero={ZEROS} endsAtOnce onTimeEnd={end} />
        ) : (
          ZEROS
        )}
      </Text>
    </>
  );
}

const look = styles({
  orange: { color: ink.orange },
  joined: { marginLeft: 8, paddingLeft: 8, borderLeft: `1px solid ${stroke.outline}` },
  time: { whiteSpace: "nowrap" },
});
