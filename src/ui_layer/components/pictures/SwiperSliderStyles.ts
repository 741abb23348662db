import { scale } from "@globals";
import { styles } from "@platform/view/styles";

/** What the picture carousels start from. */
export const SwiperSliderStyles = styles({
  container: { flex: 1 },
  text: { color: "#fff" },
  page: { width: scale(1242), height: scale(912) },
});
