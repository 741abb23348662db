import { globalstyles } from "@globals";
import { styles } from "@platform/view/styles";

const { exchange, f40, f44, f46, textNormal, fc2, lightLine, backGroundColor3, themeColor } = globalstyles;

export const ENTRY_HEIGHT = exchange(150);
const EDGE = exchange(50);

export const SelectCityShopPageStyle = styles({
  page: { flex: 1, minHeight: 0 },
  body: { flex: 1, minHeight: 0, overflow: "hidden" },

  tabs: { height: exchange(140), flexDirection: "row", borderBottom: `1px solid ${lightLine}` },
  tab: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: exchange(12),
    padding: `0 ${exchange(16)}px`,
  },
  tabName: { fontSize: f46, color: textNormal },
  red: { color: themeColor },

  shade: { position: "absolute", inset: 0, background: "rgba(0,0,0,.35)", animation: "appear .2s" },
  window: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    overflow: "hidden",
    background: "#fff",
    transition: "height .2s linear",
  },
  entry: { height: ENTRY_HEIGHT, padding: `0 ${EDGE}px`, justifyContent: "center" },
  entryName: { fontSize: f46, color: textNormal },

  shops: { background: backGroundColor3 },
  shop: { marginTop: exchange(30), background: "#fff" },
  head: {
    flexDirection: "row",
    alignItems: "flex-start",
    gap: exchange(20),
    padding: `${exchange(40)}px ${EDGE}px 0`,
  },
  name: { flex: 1, fontSize: f46, fontWeight: "bold", color: textNormal },
  address: { padding: `${exchange(24)}px ${EDGE}px ${exchange(40)}px`, fontSize: f40, color: fc2 },
  foot: {
    height: exchange(130),
    flexDirection: "row",
    alignItems: "center",
    borderTop: `1px solid ${lightLine}`,
  },
  action: {
    flex: 1,
    height: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: exchange(16),
  },
  actionText: { fontSize: f44, color: fc2 },
  divider: { width: 1, height: exchange(60), background: lightLine },
});
