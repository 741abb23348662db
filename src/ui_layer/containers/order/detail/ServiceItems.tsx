/*
 * Draws the work a store is to do, in a form picked by the order's type. A lookup table leads to
 * one of three components, which share the row components and the styles at the end. The paint
 * form builds on the plain service form and adds a list of panels that folds. Only that fold is
 * state; the rest is worked out from the order at each render.
 */
import type { OrderItem } from "@app/services/order/OrderDetail";
import { MaintainLine, OrderType } from "@app/services/order/OrderModel";
import { icons } from "@assets/icons";
import { OrderIcons } from "@assets/order";
import { CommonStyle } from "@components/order/CommonStyle";
import { DetailBlock, SectionTitleCell, Yuan } from "@components/order/detailRows";
import { OrderGoodsItemRow, SnapshotPicture } from "@components/order/OrderGoodsItemRow";
import { ink, scale, space } from "@globals";
import { listOf } from "@network/read";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type ComponentType, useState } from "react";
import { firstLineOf, type OfOrder } from "./sections";

/**
 * Function declarations are hoisted, so the table can name the components before their text. A new
 * type needs an entry here to be shown at all.
 */
const BY_TYPE: Partial<Record<number, ComponentType<OfOrder>>> = {
  [OrderType.CAR_LIFE_WASH_CAR]: Service,
  [OrderType.CAR_LIFE_MAINTAIN]: Maintenance,
  [OrderType.CAR_LIFE_SPRAY]: Paint,
};

/** What the store is to do. */
export function ServiceItems({ order }: OfOrder) {
  // Without an entry Items is undefined, and the block's frame is left out along with its content.
  const Items = BY_TYPE[order.type ?? 0];
  return (
    Items && (
      <DetailBlock>
        <Items order={order} />
      </DetailBlock>
    )
  );
}

const countOf = (lines: OrderItem[]) => `共${lines.length}项`;

function Service({ order }: OfOrder) {
  const line = firstLineOf(order);
  return (
    <>
      <SectionTitleCell icon={OrderIcons.od_title_1} title="服务项目" />
      {line && <OrderGoodsItemRow item={line} orderType={order.type} />}
    </>
  );
}

/**
 * Goods come first, then labour, each with a title only if it has lines. The labour title carries
 * its own count only when there are no goods.
 */
function Maintenance({ order }: OfOrder) {
  // Filtering keeps the order within a kind: work, part, work, part becomes two goods and two
  // labour lines. A line of another kind appears in neither list.
  const linesOf = (kind: number) => listOf(order.items).filter(({ type }) => type === kind);
  const [goods, labour] = [linesOf(MaintainLine.GOODS), linesOf(MaintainLine.LABOUR)];
  return (
    <>
      {goods.length > 0 && (
        <SectionTitleCell icon={OrderIcons.jiyou} title="商品清单" rightButton={countOf(goods)} />
      )}
      {goods.map((line, place) => (
        <PartLine key={line.id ?? place} line={line} />
      ))}
      {labour.length > 0 && (
        <SectionTitleCell
          icon={OrderIcons.worker}
          title="工时费清单"
          rightButton={goods.length === 0 && countOf(labour)}
        />
      )}
      {labour.map((line, place) => (
        <WorkLine key={line.id ?? place} line={line} style={[CommonStyle.row, look.ruled]} />
      ))}
    </>
  );
}

/**
 * The quantity shown is fixed: a line with quantity 4 still reads x1, beside its salePrice.
 */
const PartLine = ({ line }: { line: OrderItem }) => (
  <Box style={[CommonStyle.row, look.ruled, look.part]}>
    <SnapshotPicture item={line} style={look.picture} />
    <Text lines={2} style={look.name}>
      {line.skuName}
    </Text>
    <Box style={look.amounts}>
      <Yuan amount={line.salePrice} />
      <Text style={look.quantity}>x1</Text>
    </Box>
  </Box>
);

/**
 * The caller gives the whole row style, since labour rows carry a rule above them and paint panels
 * a set height.
 */
const WorkLine = ({ line, style }: { line: OrderItem; style: Style }) => (
  <Box style={style}>
    <Text lines={1} style={look.name}>
      {line.skuName}
    </Text>
    <Yuan amount={line.salePrice} />
  </Box>
);

/**
 * Serves both as the least height of a panel and as the unit of the list's height. The two must
 * agree, or the folded list would end in the middle of a row.
 */
const PANEL_HEIGHT = scale(100);
const PANELS_AT_FIRST = 3;

function Paint({ order }: OfOrder) {
  const panels = listOf(order.items);
  // Each load brings another record, and so folds the list again.
  const [openedFor, setOpenedFor] = useState<object>();
  // Compares records by identity. The state starts undefined, which equals no order, so the list
  // begins folded.
  const isOpen = openedFor === order;
  // With five panels this is 3 folded and 5 open; with two it is 2 either way, so no empty space
  // is left. Every panel is rendered in both cases, and the box's height merely clips the rest,
  // which lets the change of height be animated.
  const shown = isOpen ? panels.length : Math.min(panels.length, PANELS_AT_FIRST);
  return (
    <>
      <Service order={order} />
      <SectionTitleCell icon={OrderIcons.spraypart} title="钣喷部位" rightButton={countOf(panels)} />
      <Box role="list" style={[look.panels, { height: shown * PANEL_HEIGHT }]}>
        {panels.map((line, place) => (
          <WorkLine key={line.id ?? place} line={line} style={[CommonStyle.row, look.panel]} />
        ))}
      </Box>
      {panels.length > PANELS_AT_FIRST && (
        <Touch
          style={[look.toggle, look.ruled]}
          label={isOpen ? "收起" : "展开"}
          onPress={() => setOpenedFor(isOpen ? undefined : order)}
        >
          <Icon source={isOpen ? icons.up : icons.down} size={scale(60)} color={ink.note} />
        </Touch>
      )}
    </>
  );
}

/**
 * Read only while rendering, when the module has been evaluated, so it may stand below the
 * components. Panels don't shrink, so a folded box cuts the surplus off instead of squeezing it
 * in.
 */
const look = styles({
  ruled: { borderTop: CommonStyle.hairline },
  part: { padding: `${space.block}px ${space.edge}px`, gap: scale(36) },
  picture: { width: scale(180), height: scale(180) },
  name: { flex: 1, fontSize: scale(42), color: ink.main },
  amounts: { alignItems: "flex-end", gap: space.tight },
  quantity: { fontSize: scale(38), color: ink.note },
  panels: {
    margin: `${space.near}px 0`,
    overflow: "hidden",
    // Overshoots a little, as a spring does.
    transition: "height 300ms cubic-bezier(0.3, 1.3, 0.6, 1)",
  },
  panel: { minHeight: PANEL_HEIGHT, flexShrink: 0 },
  toggle: { height: scale(120), ...centred },
});
