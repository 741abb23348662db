/*
 * Lets the user tick lines of an order and hands them to the refund form. The ticked rows are the
 * only state; whether some or all are ticked is derived from them at each render. Confirming opens
 * the form with those rows and passes the other parameters on as they came, so the form can report
 * back to whoever opened this page.
 */
import type { OrderItem } from "@app/services/order/OrderDetail";
import { TitledPage } from "@components/bars/TitledPage";
import { CommonStyle } from "@components/order/CommonStyle";
import { Section } from "@components/rows/Section";
import { Tick } from "@components/shelf/Tick";
import { givenList, ground, ink, openScene, phoneBars, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";
import { GoodsLine } from "../GoodsLine";
import type { ApplicationParams } from "./application";
import { faceOf } from "./formParts";

/** The user ticks the lines of an order that a refund shall cover. */
export default function CarLifeGoodsOrderBatchRefund(params: ApplicationParams) {
  const { orderData, showTitle, fromOrderDetail, backBlock, backSuccessFunc } = params;
  // These row objects are compared by identity below, so the ticks rely on the same objects coming
  // back at each render.
  const rows = givenList(orderData.refundableItems);
  const [items, setItems] = useState<OrderItem[]>([]);
  const hasSome = items.length > 0;
  // Without `hasSome`, an order with no refundable lines would count as fully ticked, since 0
  // equals 0.
  const hasAll = hasSome && items.length === rows.length;

  // Keeps a row if exactly one of two things is true: it was ticked, or it is the tapped one. With
  // A and C ticked, a tap on B gives A, B, C, and a tap on A gives C. Filtering `rows` keeps the
  // order of the list, whatever the order of the taps.
  const changeSelect = (tapped: OrderItem) =>
    setItems((chosen) => rows.filter((row) => chosen.includes(row) !== (row === tapped)));
  // A partly ticked list is completed first; only a full one is cleared.
  const changeAllSelect = () => setItems(hasAll ? [] : rows);
  // `isSevers` isn't passed, so the form treats the lines as goods with a count for each.
  const apply = () =>
    openScene("CarLifeGoodsApplyRefund", {
      items,
      orderData,
      showTitle,
      fromOrderDetail,
      backBlock,
      backSuccessFunc,
    });

  return (
    <TitledPage title="选择商品列表">
      <Scroll>
        <Section>
          {rows.map((row) => (
            <Touch
              key={row.id}
              style={look.ticked}
              role="checkbox"
              checked={items.includes(row)}
              onPress={() => changeSelect(row)}
            >
              <Tick on={items.includes(row)} />
              <GoodsLine {...faceOf(row, row.dealAmount)} style={look.line} />
            </Touch>
          ))}
        </Section>
      </Scroll>
      <Box style={look.bar}>
        <Touch style={[look.ticked, look.all]} role="checkbox" checked={hasAll} onPress={changeAllSelect}>
          <Tick on={hasAll} />
          <Text style={look.text}>全选</Text>
        </Touch>
        <Touch style={[look.button, hasSome && look.ready]} disabled={!hasSome} onPress={apply}>
          <Text style={[look.text, hasSome && look.onRed]}>确定</Text>
        </Touch>
      </Box>
    </TitledPage>
  );
}

/**
 * The touch row brings the left padding, which is why the goods line inside it sets its own to 0.
 * The button is at least 44 high, however small the scale makes it.
 */
const look = styles({
  ticked: { paddingLeft: space.edge, ...inRow, gap: space.block },
  line: { flex: 1, paddingLeft: 0 },
  bar: {
    paddingBottom: phoneBars.bottom,
    flexDirection: "row",
    borderTop: CommonStyle.hairline,
    background: ground.card,
  },
  all: { flex: 1 },
  button: { width: scale(400), minHeight: Math.max(44, scale(160)), ...centred, background: ground.page },
  ready: { background: ground.red },
  text: { fontSize: 15, color: ink.second },
  onRed: { color: ink.onColour },
});
