import { scale } from "@globals";
import { styles } from "@platform/view/styles";

/** What the picture carousels start from. */
export const SwiperSliderStyles = styles({
  container: { flex: "none" },
  text: { color: "#fff" },
  page: { width: scale(1242), height: scale(912) },
});
