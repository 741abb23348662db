/*
 * Draws one brand's row in the list of flagship stores: its mark, its name and a wide banner, all
 * of which open the brand's home. The mark is measured after mounting, because its width has to
 * follow from the picture's own proportions within fixed limits of height.
 */
import { ThumbnailImage } from "@components/pictures/ThumbnailImage";
import { RowArrow } from "@components/rows/RowArrow";
import { f50, ground, ink, openScene, scale, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Picture, pictureSize } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { FlagshipFloor } from "./channel";

/** One brand in the entrance to all of them. */
export const BrandFloor = ({ brandId, name, bannerLogo, bannerBmp }: FlagshipFloor) => (
  <Touch style={look.floor} feedback="underlay" onPress={() => openScene("BrandDetailsList", { brandId })}>
    <Box style={look.line}>
      {bannerLogo && <BrandLogoImage imageName={bannerLogo} />}
      <Text lines={1} style={look.name}>
        {name}
      </Text>
      <RowArrow />
    </Box>
    <ThumbnailImage source={{ uri: bannerBmp }} style={look.banner} />
  </Touch>
);

// Design pixels.
const LOWEST = 90;
const HIGHEST = 120;
const WIDEST = 350;

/**
 * Brings the height into the range from 90 to 120 and scales the width along with it. A mark of
 * 200 by 60 is drawn 90 high and 300 wide; one of 800 by 60 would be 1200 wide and is held at 350.
 * Where both sides are 0 the division gives NaN, which becomes 0.
 */
function logoWidthOf({ width, height }: { width: number; height: number }): number {
  const drawn = Math.min(Math.max(height, LOWEST), HIGHEST);
  return drawn === height ? width : Math.min((width * drawn) / height || 0, WIDEST);
}

/** Marks differ in shape: each is as wide as its own asks. */
class BrandLogoImage extends Screen<{ imageName: string }, { width: number }> {
  /**
   * No width until the size is known, so the mark is not seen in a wrong shape first. This object
   * also goes straight into the style list, so whatever is added to it becomes a style.
   */
  override state = { width: 0 };

  override async componentDidMount() {
    // Without a size the width stays 0, and the row shows the name alone.
    const size = await this.answer(pictureSize(this.props.imageName));
    if (size) this.setState({ width: scale(logoWidthOf(size)) });
  }

  override render() {
    return <Picture source={this.props.imageName} fit="contain" style={[look.logo, this.state]} />;
  }
}

const look = styles({
  floor: { marginTop: space.block, padding: `0 ${space.edge}px ${space.edge}px`, background: ground.card },
  line: { height: Math.max(44, scale(170)), ...inRow, gap: space.near },
  logo: { minHeight: scale(LOWEST), maxHeight: scale(HIGHEST) },
  name: { flex: 1, fontSize: f50, fontWeight: "bold", color: ink.main },
  banner: { width: "100%", height: scale(440), borderRadius: 6 },
});
