/*
 * Holds the styles that the developer screens share, so that their pages, texts, fields and
 * buttons look alike; a screen adds its own differences after them in a style list.
 */
import { ground, ink, scale, space, stroke } from "@globals";
import { hairline } from "@platform/device";
import { styles } from "@platform/view/styles";

export const common = styles({
  page: { flex: 1, background: ground.card },
  content: { padding: space.edge, gap: space.block },
  text: { fontSize: scale(44), color: ink.main },
  field: {
    height: 44,
    padding: `0 ${space.block}px`,
    border: `${hairline}px solid ${stroke.outline}`,
    borderRadius: 5,
    fontSize: scale(44),
    color: ink.main,
  },
  button: { margin: 0 },
});
