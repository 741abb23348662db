import { globalstyles } from "@globals";
import { styles } from "@platform/view/styles";

const { exchange } = globalstyles;

/** What the picture carousels start from. */
export const SwiperSliderStyles = styles({
  container: { flex: 1 },
  text: { color: "#fff" },
  page: { width: exchange(1242), height: exchange(912) },
});
