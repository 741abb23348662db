import { ground, scale, space } from "@globals";
import { styles } from "@platform/view/styles";

/** What the screens of the cards have in common. */
export const pageLook = styles({
  grey: { flex: 1, minHeight: 0, background: ground.page },
  white: { flex: 1, minHeight: 0, background: ground.card },
  /** Around a full-size face. */
  slot: { paddingTop: space.edge, alignItems: "center" },
  listEnd: { height: scale(60) },
});
