/*
 * Supplies the pieces around a flash sale's goods: the pictures, the head with name and selection,
 * the detail tabs, the bottom bar and the page for goods that can't be shown. They hold no state;
 * the detail scene passes in the SKU, its time status and the handlers. The bottom bar is used
 * twice, on the page and in the quantity sheet, so both buttons have the same text and look at any
 * time.
 */
import { picturesOf, placeholderPicture } from "@app/services/goods/pictures";
import { icons } from "@assets/icons";
import { TitleBar } from "@components/bars/TitleBar";
import { DetailFootBar, FootIcon } from "@components/detail/DetailFootBar";
import { GoodsParamsTab } from "@components/goods/page/GoodsParamsTab";
import { SwiperSlideReact } from "@components/pictures/SwiperSlideReact";
import { RowArrow } from "@components/rows/RowArrow";
import { EmptyListView } from "@components/states/EmptyListView";
import { f40, f44, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { SaleTabs } from "../SaleTabs";
import { saleLook } from "../saleParts";
import type { ShownSale } from "./PriceBand";
import type { FlashSaleGoodsSku } from "./saleGoods";
import { buttonStyleOf, type TimeStatus } from "./timeStatus";

/** Stands under the alert that says why. */
export const NotOnSale = () => (
  <>
    <TitleBar title="天天秒杀" />
    <EmptyListView contextText="暂时无法查看该秒杀商品" />
  </>
);

/**
 * An absent or empty image list gives two placeholders instead of an empty swiper; picturesOf is
 * asked only when there are pictures.
 */
export const SalePictures = ({ sku }: { sku: FlashSaleGoodsSku }) => (
  <SwiperSlideReact
    imgArray={sku.imageList?.length ? picturesOf(sku, undefined) : [placeholderPicture, placeholderPicture]}
    pageStyle={look.picture}
  />
);

interface SaleHeadProps extends ShownSale {
  propStr: string;
  onChoose: () => void;
}

/**
 * The sale's own name for the goods comes first, and the product's name stands in when it is
 * missing or empty. Touching the line with the current selection calls onChoose, which opens the
 * quantity sheet on the detail page.
 */
export const SaleHead = ({ sku, timeStatus, isLimited, propStr, onChoose }: SaleHeadProps) => (
  <Box style={saleLook.head}>
    <Text lines={2} style={saleLook.name}>
      {sku.activitySkuVo?.goodsName || sku.productName}
    </Text>
    <Box style={look.state}>
      <Text style={[saleLook.tag, look.kind]}>{isLimited ? "特惠限购" : "限时秒杀"}</Text>
      <Text style={look.tip}>{timeStatus.tipText}</Text>
    </Box>
    <Touch style={look.choice} onPress={onChoose}>
      <Text lines={1} style={look.chosen}>
        {propStr}
      </Text>
      <RowArrow />
    </Touch>
  </Box>
);

/**
 * Without a descMap the params are undefined, and SaleTabs then leaves that tab out. An empty map
 * is still an object, so it keeps the tab, with an empty list in it.
 */
export const FlashSaleTabs = ({ sku }: { sku: FlashSaleGoodsSku }) => (
  <SaleTabs sku={sku} params={sku.descMap && <GoodsParamsTab goodParam={Object.values(sku.descMap)} />} />
);

interface BottomBarProps {
  timeStatus: TimeStatus;
  /** The sheet's bar has only the button. */
  onChat?: () => void;
  /** Hears every tap, also outside the sale's time. */
  onBuy: () => void;
}

/**
 * Text and style follow the time status, but the button isn't disabled before or after the sale:
 * whoever handles onBuy must check the time. The chat icon appears only where onChat is given.
 */
export const FlashSaleDetailBottomBar = ({ timeStatus, onChat, onBuy }: BottomBarProps) => (
  <DetailFootBar main={{ text: timeStatus.buttonText, style: buttonStyleOf(timeStatus), onPress: onBuy }}>
    {onChat && (
      <Box style={look.half}>
        <FootIcon icon={icons.chat} caption="客服" onPress={onChat} />
      </Box>
    )}
  </DetailFootBar>
);

/**
 * The picture's height is nine tenths of 1242, that is 1117.8, before scaling.
 */
const look = styles({
  picture: { width: "100%", height: scale(1242 * 0.9) },
  state: { ...inRow, gap: space.near },
  kind: { color: ink.onColour, background: ground.red },
  tip: { fontSize: f40, color: ink.red },
  choice: {
    minHeight: 44,
    marginTop: space.tight,
    padding: "0 8px 0 12px",
    ...inRow,
    border: `1px solid ${stroke.outline}`,
    borderRadius: 6,
  },
  chosen: { flex: 1, fontSize: f44, color: ink.main },
  half: { width: "50%" },
});
