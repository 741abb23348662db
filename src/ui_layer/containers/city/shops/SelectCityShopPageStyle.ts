/*
 * Holds the look of the shop list and of its rows in one table. The zero minimum height lets the
 * page shrink to its parent, so that the list can scroll inside it.
 */
import { f40, f44, f46, fc2, globalstyles, lightLine, scale, textNormal } from "@globals";
import { inRow, styles } from "@platform/view/styles";

const { backGroundColor3 } = globalstyles;

/**
 * The head and the address share this inset, which keeps their left and right edges in line.
 */
const EDGE = scale(50);

export const SelectCityShopPageStyle = styles({
  page: { flex: 1, minHeight: 0 },

  shops: { background: backGroundColor3 },
  shop: { marginTop: scale(30), background: "#fff" },
  head: {
    flexDirection: "row",
    alignItems: "flex-start",
    gap: scale(20),
    padding: `${scale(40)}px ${EDGE}px 0`,
  },
  name: { flex: 1, fontSize: f46, fontWeight: "bold", color: textNormal },
  address: { padding: `${scale(24)}px ${EDGE}px ${scale(40)}px`, fontSize: f40, color: fc2 },
  foot: { height: scale(130), ...inRow, borderTop: `1px solid ${lightLine}` },
  action: {
    flex: 1,
    height: "100%",
    ...inRow,
    justifyContent: "center",
    gap: scale(16),
  },
  actionText: { fontSize: f44, color: fc2 },
  divider: { width: 1, height: scale(60), background: lightLine },
});
