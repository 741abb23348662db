import { SearchField } from "@components/search/SearchField";
import { ground, HelperUtils, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { leaveField } from "@platform/view/tap";

function search(): void {
  // A field that kept the focus would open the search again on the way back.
  leaveField();
  openScene("MsgSearchReact", { callBack: (keyword) => HelperUtils.alert(keyword) });
}

/** Leads to the message search, and shows the word that was chosen there. */
export const MsgSearchBar = () => (
  <Box style={look.band}>
    <SearchField placeholder="搜索" style={look.box} onFocus={search} />
  </Box>
);

const look = styles({
  band: { minHeight: scale(130), padding: `0 ${space.edge}px`, justifyContent: "center" },
  box: { background: ground.card },
});
