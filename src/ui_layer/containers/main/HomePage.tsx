import { CityFloors } from "@components/floors/CityFloors";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";

export default function HomePage() {
  return (
    <Box style={look.page}>
      <CityFloors pageId={1001} cityType={1} />
    </Box>
  );
}

const look = styles({ page: { flex: 1 } });
