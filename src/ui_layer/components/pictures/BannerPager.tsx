import { Picture } from "@platform/view/Picture";
import type { Style } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { type ReactNode, useState } from "react";
import { Carousel } from "./Carousel";
import { SwiperSliderStyles } from "./SwiperSliderStyles";

interface BannerPagerProps {
  /** Records with a picture each. Their pages turn by themselves, endlessly where there are several. */
  imgSet?: readonly object[] | undefined;
  /** The field of a record that holds its picture's address. */
  imageKey?: string;
  /** In place of records: addresses, whose pages only a finger turns. */
  imgArray?: readonly string[] | undefined;
  pageStyle?: Style;
  /** For addresses: draws the page dots; false draws none. */
  renderPageIndicator?: false | ((shown: number, count: number) => ReactNode);
  onPress?: ((index: number) => void) | undefined;
}

/** The banners of a channel page: those it was created with, whatever comes later. */
export function BannerPager(props: BannerPagerProps) {
  const { imgSet, pageStyle = SwiperSliderStyles.page, renderPageIndicator = true, onPress } = props;
  const [pages] = useState(() => pagesOf(props));
  return (
    <Carousel
      items={pages}
      loop={imgSet && imgSet.length > 1}
      autoPlay={imgSet !== undefined}
      dots={imgSet ? true : renderPageIndicator}
      page={(address, index) => (
        <Touch label={`第${index + 1}张图片`} onPress={onPress && (() => onPress(index))}>
          <Picture source={address} style={pageStyle} />
        </Touch>
      )}
    />
  );
}
/** @public */
export default BannerPager;

function pagesOf({ imgSet, imageKey = "imgUrl", imgArray = [] }: BannerPagerProps): readonly string[] {
  return imgSet ? imgSet.map((record) => String(Reflect.get(record, imageKey) ?? "")) : imgArray;
}
