import { TitleBar } from "@components/bars/TitleBar";
import { ground, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";

/** The place that an inquiry's detail had before `FloorPriceOrderDetail`. It shows nothing. */
export default function FloorPriceDetail() {
  return (
    <Box style={FloorPriceDetailStyles.page}>
      <TitleBar title="询价单详情" />
      <Box style={FloorPriceStatusStyles.area} />
    </Box>
  );
}

/** @public */
export const FloorPriceDetailStyles = styles({ page: { flex: 1, background: ground.card } });
/** @public */
export const FloorPriceStatusStyles = styles({ area: { padding: space.edge } });
