/*
 * Draws a card with the goods that can no longer be bought, a button that clears them all and a
 * delete button on each line. Each removal ends in onDelete with a list of lines. Clearing all and
 * a long press ask first, while a line's own button deletes at once. The card keeps no state, so
 * lines vanish when the owner passes a shorter list.
 */
import { globalstyles, ground, ink, scale, space, stroke } from "@globals";
import { showAlert } from "@platform/overlay/alert";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { InvalidLine, LineActions } from "./cartLines";
import { LineFace, LineFrame } from "./LineParts";

/** The goods in the cart that can no longer be bought. */
export function InvalidGoodsSection({
  shopData,
  onDelete,
}: { shopData: InvalidLine[] } & Pick<LineActions, "onDelete">) {
  // The lines are fixed when the question is asked, so 确定 deletes just those, even if the cart
  // changes meanwhile. 取消 has no handler and changes nothing.
  const askToDelete = (message: string, lines: InvalidLine[]) =>
    showAlert({
      title: "提示",
      message,
      buttons: [{ text: "确定", onPress: () => onDelete(lines) }, { text: "取消" }],
    });
  // The title counts lines, not pieces: one product with quantity 3 adds 1. The merchant is read
  // from saleMerchantId here, where lines that can be bought use merchantId, and the badge takes
  // the place of their tick.
  return (
    <Box style={look.card}>
      <Box style={look.head}>
        <Text style={look.title}>失效商品{shopData.length}件</Text>
        <Touch onPress={() => askToDelete("是否清除所有失效商品", shopData)}>
          <Text style={look.clear}>清除失效商品</Text>
        </Touch>
      </Box>
      {shopData.map((line) => (
        <LineFrame
          key={line.cartItemId}
          text="删除"
          onPress={() => onDelete([line])}
          onLongPress={() => askToDelete("删除该失效商品", [line])}
        >
          <LineFace
            line={line}
            merchantId={line.saleMerchantId}
            lead={<Text style={look.badge}>失效</Text>}
            pale
          >
            <Text style={look.why}>商品已下架，请联系卖家</Text>
          </LineFace>
        </LineFrame>
      ))}
    </Box>
  );
}

const { f36, f40, f44, f46 } = globalstyles;
/**
 * nowrap keeps the badge's two characters side by side in the narrow space before the picture.
 */
const look = styles({
  card: { marginTop: scale(40), background: ground.card },
  head: {
    minHeight: 45,
    padding: `0 ${space.edge}px`,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    borderBottom: `1px solid ${stroke.divider}`,
  },
  title: { fontSize: f46, fontWeight: 600, color: ink.main },
  clear: { fontSize: f44, color: ink.red },
  badge: {
    marginLeft: -6,
    padding: "1px 4px",
    borderRadius: 9,
    fontSize: f36,
    whiteSpace: "nowrap",
    color: ink.second,
    background: ground.page,
  },
  why: { marginTop: "auto", fontSize: f40, color: ink.main },
});
