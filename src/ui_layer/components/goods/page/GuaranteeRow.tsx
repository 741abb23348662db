/*
 * Draws one row of equally wide cells, each a red icon beside a short text. A caller's `texts`
 * replace the built-in list as a whole, and an empty array leaves an empty row of the same minimum
 * height.
 */
import { guaranteeIcon } from "@assets/goodsPage";
import { f36, ground, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/**
 * Each text is also the React key of its cell, so no two texts in a list may be equal.
 */
const GUARANTEES = ["原厂配件", "品质保证", "急速物流", "优质服务"];

/** What the shop promises for all its goods, or for its cars. */
export const GuaranteeRow = ({ texts = GUARANTEES }: { texts?: readonly string[] }) => (
  <Box style={look.row}>
    {texts.map((text) => (
      <Box key={text} style={look.item}>
        <Icon source={guaranteeIcon} size={14} color={ink.red} />
        <Text style={look.text}>{text}</Text>
      </Box>
    ))}
  </Box>
);

const look = styles({
  row: { minHeight: scale(116), flexDirection: "row", background: ground.inset },
  item: { flex: 1, ...inRow, justifyContent: "center", gap: 3 },
  text: { fontSize: f36, color: ink.second },
});
