/*
 * Makes a floor's picture tappable, with optional content below it inside the same touch area. A
 * tap hands floor, item and place on to `tapFloor`.
 */
import { ThumbnailImage } from "@components/pictures/ThumbnailImage";
import { scale } from "@globals";
import type { Style } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import type { FloorProps } from "./CmsPage";
import { type Tapped, tapFloor } from "./tapFloor";

interface FloorCellProps {
  floor: FloorProps;
  item: Tapped;
  /** What a tap reports, counted from 0. */
  place: number;
  /** Of the picture, in design pixels. */
  size: readonly [width: number, height: number];
  fitted?: boolean | undefined;
  style?: Style;
  /** Below the picture. */
  children?: ReactNode;
}

/** A floor's picture that opens something. */
export function FloorCell({ floor, item, place, size, fitted, style, children }: FloorCellProps) {
  const [width, height] = size;
  // `name` steps in only when `text` is missing. An empty `text` stays empty, and the label then
  // falls to "查看详情", or to none when there are children, which can speak for the cell.
  const { name, text = name } = item.renderData ?? {};
  return (
    <Touch
      style={style}
      label={text || (children ? undefined : "查看详情")}
      onPress={() => tapFloor(floor, item, place)}
    >
      <ThumbnailImage
        source={{ uri: item.img }}
        fit={fitted ? "contain" : "cover"}
        style={{ width: scale(width), height: scale(height) }}
      />
      {children}
    </Touch>
  );
}
