/*
 * Turns a layout, and a caption if there is one, into a floor's entry: its height, whether it is
 * gapless, and its view. The height depends on the number of items alone, and the view works it
 * out by the same call, so the entry and the drawing agree. The layout gives each cell's rectangle
 * in design units, which are scaled only when the cell is drawn.
 */
import { DESIGN_WIDTH, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import type { CmsFloorItem, FloorEntry, FloorProps } from "./CmsPage";
import { FloorCell } from "./FloorCell";
import { FloorFrame } from "./FloorFrame";
import { type FloorLayout, layoutHeight } from "./layouts";

/** What stands below a cell's picture, and the picture's own size. */
export interface Caption {
  /**
   * Goes to the cell in place of the rectangle's width and height; the cell itself still fills its
   * rectangle.
   */
  size: readonly [width: number, height: number];
  draw: (item: CmsFloorItem) => ReactNode;
}

/** A floor that shows its items' pictures in one of the fixed layouts. */
export function pictureFloor(layout: FloorLayout, caption?: Caption): FloorEntry {
  return {
    height: ({ data }) => layoutHeight(layout, data.length),
    gapless: layout.gapless,
    view: (floor) => <PictureFloor floor={floor} layout={layout} caption={caption} />,
  };
}

interface PictureFloorProps {
  floor: FloorProps;
  layout: FloorLayout;
  caption: Caption | undefined;
}

function PictureFloor({ floor, layout, caption }: PictureFloorProps) {
  // Without `place` a cell hands on its own index. `radius` rounds each cell but the first.
  const { title, cells, fitted, place = (index: number) => index, ground, radius = 0, gapless } = layout;
  const { data } = floor;
  const height = layoutHeight(layout, data.length);
  // With no items a bare frame stays only if the layout has a height for 0 items; otherwise
  // `false` draws nothing.
  if (data.length === 0) return height > 0 && <FloorFrame floor={floor} style={{ height: scale(height) }} />;
  return (
    <FloorFrame floor={floor} title={title} gapless={gapless}>
      <Box style={{ width: scale(DESIGN_WIDTH), height: scale(height - title), background: ground }}>
        {cells(data.length).map(([left, top, width, high], index) => {
          // Undefined where the layout has more cells than there are items. Such a cell is drawn
          // with an empty item and no caption.
          const item = data[index];
          return (
            <FloorCell
              key={index}
              floor={floor}
              item={item ?? {}}
              place={place(index)}
              size={caption?.size ?? [width, high]}
              fitted={fitted}
              style={[
                look.cell,
                { left: scale(left), top: scale(top), width: scale(width), height: scale(high) },
                index > 0 && { borderRadius: scale(radius) },
              ]}
            >
              {item && caption?.draw(item)}
            </FloorCell>
          );
        })}
      </Box>
    </FloorFrame>
  );
}

const look = styles({ cell: { position: "absolute", ...centred, overflow: "hidden", background: "#fff" } });
