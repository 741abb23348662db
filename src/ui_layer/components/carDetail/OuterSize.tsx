/*
 * Draws a car from the front and from the side and sets its sizes around the two pictures.
 * Clearance, height and width belong to the front view, length and wheelbase to the side view. The
 * brackets between figure and picture are plain boxes with one border left out, and their lengths
 * repeat the scaled measures of the pictures.
 */
import { carDetailPictures } from "@assets/carDetail";
import { f36, f46, f50, fc1, globalstyles, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/**
 * Number and unit come apart and are joined without a space: "4695" and "mm" read 4695mm.
 */
interface Measure {
  attr?: string;
  unit?: string;
}

export interface AppearanceSize {
  /** Length. */
  chezhang?: Measure;
  /** Wheelbase. */
  zhouju?: Measure;
  /** Width. */
  chekuan?: Measure;
  /** Height. */
  chegao?: Measure;
  /** Ground clearance. */
  zuixiaolidijianxi?: Measure;
}

/** A car from two sides, with its sizes where they are taken. */
export function OuterSize({ sizes }: { sizes: AppearanceSize }) {
  const { chezhang, zhouju, chekuan, chegao, zuixiaolidijianxi } = sizes;
  return (
    <Box style={look.block}>
      <Text style={look.title}>外部尺寸</Text>
      <Box style={look.front}>
        <Box style={[look.side, look.atGround]}>
          <Size name="最小离地间隙" of={zuixiaolidijianxi} />
          <Box style={[look.bracket, look.clearance]} />
        </Box>
        <Picture source={carDetailPictures.carFront} style={look.frontPicture} />
        <Box style={look.side}>
          <Box style={[look.bracket, look.height]} />
          <Size name="车高" of={chegao} />
        </Box>
      </Box>
      <Box style={[look.bracket, look.below, look.width]} />
      <Size name="车宽" of={chekuan} />
      <Box style={look.gap} />
      <Size name="车长" of={chezhang} />
      <Box style={[look.bracket, look.above, look.length]} />
      <Picture source={carDetailPictures.carSide} style={look.sidePicture} />
      <Box style={[look.bracket, look.below, look.wheelbase]} />
      <Size name="轴距" of={zhouju} />
    </Box>
  );
}

/**
 * An empty `attr` turns into a dash just as a missing one does, but the unit stays: "" with mm
 * reads "-mm". A size that is missing altogether reads "-" and keeps its place in the drawing.
 */
const Size = ({ name, of: size }: { name: string; of: Measure | undefined }) => (
  <Box style={look.size}>
    <Text style={look.figure}>{`${size?.attr || "-"}${size?.unit ?? ""}`}</Text>
    <Text style={look.name}>{name}</Text>
  </Box>
);

const { lineDarkColor } = globalstyles;
/** A line with a turned end at each side. */
const line = `1px solid ${lineDarkColor}`;
/**
 * Each variant of `bracket` drops the border that faces the picture: `below` has no top, `above`
 * no bottom, `clearance` no right and `height` no left. It must follow `bracket` in the style
 * array to override it. Resize them with the pictures: 630 by 450 in front, 880 at the side. The
 * right margin of 52 moves the centred wheelbase 26 to the left.
 */
const look = styles({
  block: { alignItems: "center", paddingTop: scale(80), paddingBottom: scale(80) },
  title: { fontSize: f50, fontWeight: "bold", color: fc1 },
  front: { width: "100%", height: scale(450), marginTop: scale(60), flexDirection: "row" },
  frontPicture: { width: scale(630), height: scale(450) },
  side: { flex: 1, ...inRow, justifyContent: "center", gap: scale(16) },
  atGround: { alignItems: "flex-end" },
  bracket: { width: scale(20), border: line },
  clearance: { height: scale(60), borderRight: 0 },
  height: { height: scale(450), borderLeft: 0 },
  above: { height: scale(20), marginBottom: scale(20), borderBottom: 0 },
  below: { height: scale(20), marginTop: scale(20), borderTop: 0 },
  width: { width: scale(630) },
  length: { width: scale(880) },
  sidePicture: { width: scale(880), height: scale(281) },
  // From wheel to wheel of the drawing.
  wheelbase: { width: scale(534), marginRight: scale(52) },
  gap: { height: scale(60) },
  size: { alignItems: "center" },
  figure: { fontSize: f46, fontWeight: "bold", color: fc1 },
  name: { fontSize: f36, color: ink.note },
});
