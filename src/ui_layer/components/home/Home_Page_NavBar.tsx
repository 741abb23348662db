import { AgencyCitySelector } from "@components/city/AgencyCitySelector";
import { HomeHeaderBar } from "./HomeHeaderBar";

/** The home header as a floor of a content page. It scrolls with the page and keeps its look. */
export const Home_Page_NavBar = ({ keySearchWord }: { keySearchWord?: string | undefined }) => (
  <HomeHeaderBar keySearchWord={keySearchWord} isTop city={<AgencyCitySelector TextColorWhite />} />
);
