/*
 * Shows wide pictures, alone or as a carousel, and follows the link of the one tapped. `Banners`
 * builds each page from a `WidePicture`: several go into the carousel, a single one stands by
 * itself, and an empty list draws nothing.
 */
import type { JumpRecord } from "@app/services/jumps/JumpRecord";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { Carousel } from "@components/pictures/Carousel";
import { scale } from "@globals";
import { Picture } from "@platform/view/Picture";
import { type Style, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

/**
 * Design pixels. `strip` keeps the proportions of 1254 by 300 at a width of 1242, which makes
 * about 297.
 */
export const bannerHeights = { usual: 450, tall: 530, strip: (1242 * 300) / 1254 } as const;

interface WidePictureProps {
  source: string | undefined;
  /** Design pixels. */
  height?: number;
  onPress?: (() => void) | undefined;
  label?: string;
  style?: Style;
}

/** A picture from edge to edge. */
export function WidePicture({
  source,
  height = bannerHeights.usual,
  onPress,
  label,
  style,
}: WidePictureProps) {
  // The height stands last, so `height` decides it and not `style`.
  const picture = <Picture source={source} style={[look.wide, style, { height: scale(height) }]} />;
  if (!onPress) return picture;
  return (
    <Touch label={label ?? "查看活动"} onPress={() => onPress()}>
      {picture}
    </Touch>
  );
}

export interface ChannelBanner {
  image?: string;
  linkObj?: JumpRecord;
}

/** Banners that follow their links. Only a finger turns them. */
export function Banners({ banners, dots }: { banners: readonly ChannelBanner[]; dots?: boolean }) {
  // Without a link no handler is passed, and the banner is a plain picture that takes no taps.
  const page = ({ image, linkObj }: ChannelBanner) => (
    <WidePicture source={image} onPress={linkObj && (() => jumpTo(linkObj))} />
  );
  if (banners.length > 1) return <Carousel items={banners} page={page} dots={dots} />;
  return banners[0] ? page(banners[0]) : null;
}

const look = styles({ wide: { width: "100%" } });
