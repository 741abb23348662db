import { Logo } from "@components/pictures/ownPictures";
import { scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Spinner } from "@platform/view/Spinner";
import { centred, styles } from "@platform/view/styles";

/** Fills a screen that has nothing to show before its first answer. */
export const LogoLoadingView = () => (
  <Box style={look.area}>
    <Spinner />
    <Logo style={look.logo} />
  </Box>
);

const look = styles({
  area: { flex: 1, ...centred, gap: scale(50) },
  logo: { width: scale(860), height: scale(200) },
});
