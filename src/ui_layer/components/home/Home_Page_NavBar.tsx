import { AgencyCitySelector } from "@components/city/AgencyCitySelector";
import { themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { HomeHeaderBar } from "./HomeHeaderBar";

/** The home header as a floor of a content page. It scrolls with the page and keeps its look. */
export default function Home_Page_NavBar({ keySearchWord }: { keySearchWord?: string | undefined }) {
  return (
    <Box style={look.ground}>
      <HomeHeaderBar keySearchWord={keySearchWord} isTop city={<AgencyCitySelector TextColorWhite />} />
    </Box>
  );
}

const look = styles({ ground: { background: themeColor } });
