/*
 * Lays out one loaded sale as a page inside CarPageFrame, from the pictures and price bar down to
 * the strip of other cars, with a foot bar for chat, loan and buying. SalePage keeps no state: the
 * sale, its phase and the buyer's place come in as props. Taps on the city, loan and main button
 * go back through callbacks, while chat and the dealer's page are opened from here. The phase in
 * `status`, together with the places left, decides the button, the loan offer, the city row and
 * the note under the name.
 */
import { ChatService } from "@app/services/ChatService";
import { icons } from "@assets/icons";
import { CarHead, CarPictures, ChoiceButton, DealerRow } from "@components/carDetail/page/blocks";
import type { CarDetailTabsProps } from "@components/carDetail/page/CarDetailTabs";
import { CarPageFrame } from "@components/carDetail/page/CarPageFrame";
import { DetailFootBar, FootIcon } from "@components/detail/DetailFootBar";
import { GuaranteeRow } from "@components/goods/page/GuaranteeRow";
import { countsOf, type FlashSale } from "@components/seckill/flashSale";
import { buttonOf, SecKillSaleStatus } from "@components/seckill/saleStates";
import {
  codeOf,
  f36,
  f40,
  givenList,
  ground,
  HelperUtils,
  ink,
  netConfigs,
  openScene,
  space,
} from "@globals";
import { textsOf } from "@network/read";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { shareObjOf } from "./handOvers";
import { PriceBar } from "./PriceBar";
import { SecKillMoreCars } from "./SecKillMoreCars";

const { BookNotStarted, BookStarted, BookEnd, SalNotStarted, SaleStarted, SaleEnd } = SecKillSaleStatus;
/**
 * The chat code is sent from here by uploadAction, while the share code is only handed to the
 * frame along with what is shared.
 */
const CLICKS = { share: 54, chat: 65 };
const FLASH_SALE_PROCESS = 2;

interface SalePageProps {
  sale: FlashSale;
  /** The page's own, which may be ahead of the sale's. */
  status: number | undefined;
  hasPlace: boolean;
  onTimeEnd: () => void;
  onCity: () => void;
  onLoan: () => void;
  onMain: () => void;
}

/** What a sale's page shows in each phase. */
export function SalePage({ sale, status, hasPlace, onTimeEnd, onCity, onLoan, onMain }: SalePageProps) {
  const { sku, merchant } = sale;
  const { inStock, places } = countsOf(sku);
  const running = status === SaleStarted;
  // A buyer who already holds a place must not be told that the car is gone. With places at 0 and
  // hasPlace true this stays false, so labelOf goes on saying 抢购中 while the sale runs.
  const soldOut = places <= 0 && !hasPlace;
  // `status` must stand after the spread: it replaces the phase the sale was loaded with, which
  // may lag behind the page's own.
  const { text, enabled } = buttonOf("page", { ...sale.activity, status }, soldOut);
  // Stock is checked apart from places, so someone who holds a place still gets no loan button
  // once inStock is 0. Only the exact string "1" in finance_visible hides the offer; an unset
  // value leaves it on.
  const offersLoan = running && !soldOut && inStock > 0 && netConfigs.finance_visible !== "1";
  // The deposit joins the button's text only while the sale runs and the button is enabled: 立即抢购
  // with a deposit of 500 reads "立即抢购 ¥500". A missing deposit reads "¥--", but a deposit of 0 is
  // kept as "¥0".
  const foot = (
    <DetailFootBar
      second={offersLoan && { text: "去分期", onPress: onLoan }}
      main={{
        text: running && enabled ? `${text} ¥${sku.activityDeposit ?? "--"}` : text,
        disabled: !enabled,
        onPress: onMain,
      }}
    >
      <FootIcon icon={icons.chat} caption="联系客服" onPress={() => chat(sale)} />
    </DetailFootBar>
  );
  return (
    <CarPageFrame
      title={sku.name ?? ""}
      fullName={sale.goodFullName}
      upHint="继续滑动，查看车辆信息"
      share={{ type: "seckill", shareObj: shareObjOf(sale), click: CLICKS.share }}
      tabs={tabsOf(sale)}
      foot={foot}
    >
      <CarPictures pictures={sale.goodImages} />
      <PriceBar sale={sale} status={status} onTimeEnd={onTimeEnd} />
      <CarHead name={sale.goodFullName}>
        <Text lines={1} style={look.facts}>
          {textsOf(sale.extra).join(" | ")}
        </Text>
        <Text style={look.tag}>限时抢购</Text>
        <Text style={look.note}>{labelOf(sale, status, soldOut)}</Text>
        {running && hasPlace && <Text style={look.won}>您已获得抢购资格，请尽快完成订单</Text>}
      </CarHead>
      {running && places > 0 && <ChoiceButton choice={undefined} prompt="提车城市" onPress={onCity} />}
      <DealerRow name={merchant.merchantName} onPress={() => showDealer(sale)} />
      <GuaranteeRow texts={["品质保证", "透明底价", "贴心服务", "买车有礼"]} />
      <SecKillMoreCars />
    </CarPageFrame>
  );
}

/**
 * The three phases from the start of subscribing up to the sale share one text, so a start of
 * "10:00" reads "10:00开抢" in each of them. A status without an entry in the table, or none at all,
 * falls back to 限时抢购.
 */
function labelOf({ activity }: FlashSale, status: number | undefined, soldOut: boolean): string {
  const opens = `${activity.activityStartTimeStr ?? ""}开抢`;
  const labels: Record<number, string> = {
    [BookNotStarted]: `${activity.subscribeStartTimeStr ?? ""}开始预约`,
    [BookStarted]: opens,
    [BookEnd]: opens,
    [SalNotStarted]: opens,
    [SaleStarted]: soldOut ? "已抢光" : "抢购中",
    [SaleEnd]: "已结束",
  };
  return labels[codeOf(status)] ?? "限时抢购";
}

/**
 * A missing name, picture or id becomes empty text in `car`. goodImages has to be a list, though
 * it may be empty, because its first entry is read without a check; descImgList goes through
 * givenList first.
 */
function tabsOf({
  activity,
  sku,
  moreDetail,
  goodImages,
  goodFullName,
  productId,
}: FlashSale): CarDetailTabsProps {
  const car = {
    name: sku.name ?? "",
    goodFullName: goodFullName ?? "",
    img: goodImages[0] ?? "",
    productId: productId ?? "",
  };
  return {
    info: {
      buyType: FLASH_SALE_PROCESS,
      descImgList: givenList(activity.descImgList),
      htmlData: moreDetail?.goodDetail,
    },
    config: { car },
    questions: { isSecKill: true },
  };
}

/**
 * The click is reported before the chat opens. A missing SKU id is sent as empty text, since
 * String alone would turn it into the word "undefined".
 */
function chat({ sku, merchant }: FlashSale): void {
  HelperUtils.uploadAction(CLICKS.chat);
  ChatService.openChatWithGoodId(
    String(sku.goodsSkuId ?? ""),
    merchant.merchantId,
    "seckill",
    sku.seckillPrice,
  );
}

const showDealer = ({ merchant, brandId }: FlashSale) =>
  openScene("AgencyDetailContainer", {
    agencyInfo: { id: merchant.merchantId, brandId, name: merchant.merchantName },
  });

const look = styles({
  facts: { width: "100%", margin: `-${space.near}px 0 ${space.near}px`, fontSize: f40, color: ink.second },
  tag: { padding: "1px 6px", borderRadius: 4, background: ground.amber, fontSize: f36, color: ink.main },
  note: { fontSize: f40, color: ink.second },
  won: { fontSize: f40, color: ink.red },
});
