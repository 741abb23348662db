/*
 * Shows a SKU's promotions twice: a short strip on the goods page, and a bottom sheet with the
 * full list. Both draw each record through `PromotionLine`, so badge and text look alike in the
 * two places. A press on the strip only calls `openPromoPop`; the owner connects that to the
 * popup's `open`. Within the sheet, `PromotionRow` decides by type whether a record is a link, a
 * line with gifts or a plain line.
 */
import { isOfType, PromotionType } from "@app/services/goods/sku";
import { promotionIcon } from "@assets/goodsPage";
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { RowArrow } from "@components/rows/RowArrow";
import { f36, f40, ground, ink, scale, space, stroke } from "@globals";
import { listOf } from "@network/read";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { PromotionRecord } from "@store/GoodsDetail";
import { Component, createRef } from "react";
import { stripLook } from "./stripLook";

/**
 * The strip takes the first records in the order given, without sorting: of five promotions it
 * shows the first three, and the sheet shows all five.
 */
const IN_THE_STRIP = 3;

interface Promotions {
  promotionsData: readonly PromotionRecord[];
}

/**
 * Records are told apart by type and text together, so two of the same type may stand in one list
 * as long as their texts differ.
 */
const keyOf = ({ type, advertisement }: PromotionRecord) => `${type} ${advertisement}`;
/**
 * React elements are immutable, so this one can be used by the strip and by several rows at once.
 */
const arrow = <RowArrow />;

/** A promotion's badge, and what it offers. */
export const PromotionLine = ({ typeName, advertisement }: PromotionRecord) => (
  <Box style={look.line}>
    {typeName && (
      <Text lines={1} style={look.badge}>
        {typeName}
      </Text>
    )}
    <Text lines={1} style={stripLook.text}>
      {advertisement}
    </Text>
  </Box>
);

export const PromotionStrip = ({
  promotionsData,
  openPromoPop,
}: Promotions & { openPromoPop: () => void }) => (
  <Touch style={[stripLook.row, look.strip]} onPress={openPromoPop}>
    <Box style={look.label}>
      <Icon source={promotionIcon} size={16} color={ink.red} />
      <Text style={stripLook.label}>促销</Text>
    </Box>
    <Box style={look.lines}>
      {promotionsData.slice(0, IN_THE_STRIP).map((promotion) => (
        <PromotionLine key={keyOf(promotion)} {...promotion} />
      ))}
    </Box>
    {arrow}
  </Touch>
);

/** All promotions of a SKU. Opened through a reference; `addList` leads to the add-price offer. */
export class PromotionPopup extends Component<Promotions & { addList: () => void }> {
  /**
   * The open state lives in the `BottomSheet`, not here; the popup reaches it through this
   * reference.
   */
  private readonly sheet = createRef<BottomSheet>();

  /**
   * Does nothing while the sheet is not mounted, because the reference is then null. As an arrow
   * function it can be handed on as a callback without losing `this`.
   */
  open = (): void => this.sheet.current?.open();

  override render() {
    const { promotionsData, addList } = this.props;
    return (
      <BottomSheet ref={this.sheet} title="促销" swipeCloses style={look.sheet}>
        {promotionsData.map((promotion) => (
          <PromotionRow key={keyOf(promotion)} promotion={promotion} addList={addList} />
        ))}
      </BottomSheet>
    );
  }
}

function PromotionRow({ promotion, addList }: { promotion: PromotionRecord; addList: () => void }) {
  // The add-price offer returns early, as the one kind of row that can be pressed. The press calls
  // `addList` alone, so leaving the sheet is up to the owner.
  if (isOfType(promotion, PromotionType.addPrice)) {
    return (
      <Touch style={[look.row, look.link]} onPress={addList}>
        <PromotionLine {...promotion} />
        {arrow}
      </Touch>
    );
  }
  // Other types get an empty list here, so their rows show the line alone even if a record carries
  // a `presentModel`.
  const gifts = isOfType(promotion, PromotionType.gift) ? listOf(promotion.presentModel?.presentItems) : [];
  return (
    <Box style={look.row}>
      <PromotionLine {...promotion} />
      {gifts.map(({ presentDesc }) => (
        <Text key={presentDesc} style={look.gift}>
          {presentDesc}
        </Text>
      ))}
    </Box>
  );
}

/**
 * The badge's minimum width also sets the indent of the gifts: 44 plus the line's gap puts them
 * under the promotion text, as long as the badge is no wider than its minimum. It must stand
 * before `look`, which reads it while the module loads.
 */
const BADGE = 44;
const look = styles({
  line: { flex: "1 1 auto", ...inRow, gap: space.near },
  badge: {
    minWidth: BADGE,
    maxWidth: "50%",
    padding: "1px 4px",
    borderRadius: 3,
    fontSize: f36,
    textAlign: "center",
    color: ink.red,
    background: ground.redTint,
  },
  strip: { margin: `${space.block}px 0 0`, padding: `12px ${space.edge}px`, background: ground.card },
  label: { ...inRow, gap: 3 },
  lines: { flex: 1, paddingLeft: space.block, gap: 8, borderLeft: `1px solid ${stroke.divider}` },
  sheet: { minHeight: scale(1200) },
  row: {
    margin: `0 ${space.edge}px`,
    padding: "14px 0",
    gap: 4,
    borderBottom: `1px solid ${stroke.divider}`,
  },
  link: inRow,
  gift: { marginLeft: BADGE + space.near, fontSize: f40, color: ink.note },
});
