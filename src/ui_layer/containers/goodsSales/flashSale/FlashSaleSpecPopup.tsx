/*
 * Shows the sheet in which a flash sale's quantity is chosen and the purchase started. The detail
 * scene opens it through a ref and owns the count; the sheet only passes changes and taps back.
 * Specifications are displayed but can't be changed.
 */
import { firstPicture } from "@app/services/goods/pictures";
import type { BottomSheet } from "@components/dialogs/BottomSheet";
import { GoodsSheet, QuantityRow } from "@components/goods/sheet/GoodsSheet";
import { SpecRow, specLook } from "@components/goods/sheet/SelectItems";
import { ink } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, createRef } from "react";
import { FlashSaleDetailBottomBar } from "./detailParts";
import type { FlashSaleGoodsSku } from "./saleGoods";
import type { TimeStatus } from "./timeStatus";

interface FlashSaleSpecPopupProps {
  goodsData: FlashSaleGoodsSku;
  /**
   * Made by the owner and already holding the count, so it changes as the quantity does.
   */
  propStr: string;
  timeStatus: TimeStatus;
  count: number;
  /** Answers true to refuse the count. */
  onChangeCount: (count: number) => boolean;
  onBuy: () => void;
}

/** A sale's SKU is fixed: only the quantity is chosen here. */
export class FlashSaleSpecPopup extends Component<FlashSaleSpecPopupProps> {
  private readonly sheet = createRef<BottomSheet>();

  open = (): void => this.sheet.current?.open();

  /**
   * The sheet closes before the purchase begins, so a checkout or an alert doesn't meet it open.
   * It also closes on a tap outside the sale's time, as the bar passes on those taps as well.
   */
  private buy = () => {
    this.sheet.current?.close();
    this.props.onBuy();
  };

  /**
   * An empty sale picture falls back to the first of the goods' pictures, while a missing sale
   * price is shown as 0.
   */
  override render() {
    const { goodsData, propStr, timeStatus, count, onChangeCount } = this.props;
    return (
      <GoodsSheet
        sheetRef={this.sheet}
        picture={goodsData.activitySkuVo?.goodsImg || firstPicture(goodsData)}
        price={goodsData.activitySkuVo?.activityPrice ?? 0}
        chosen={propStr}
        foot={<FlashSaleDetailBottomBar timeStatus={timeStatus} onBuy={this.buy} />}
      >
        <FlashSaleSpecRows specs={goodsData.specificationMap} />
        <QuantityRow count={count} onChange={onChangeCount} />
      </GoodsSheet>
    );
  }
}

/**
 * Without a specification map there are no rows. The chips take no taps: each shows the one value
 * that this SKU has.
 */
const FlashSaleSpecRows = ({ specs }: { specs: FlashSaleGoodsSku["specificationMap"] }) =>
  Object.entries(specs ?? {}).map(([key, spec]) => (
    <SpecRow key={key} name={spec?.attributeName}>
      <Box style={[specLook.value, look.chip]}>
        <Text>{spec?.displayName}</Text>
      </Box>
    </SpecRow>
  ));

const look = styles({ chip: { color: ink.onColour, background: "#f06c00" } });
