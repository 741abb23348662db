/*
 * Draws two floors as looping carousels that differ only in their `Endless` measures: a wide one
 * without title or dots, and a narrow one with both and with smaller neighbours. Each entry gives
 * its height from the number of items and hands its measures to `ScrollFloor`, which turns them
 * into the carousel's page share and gap. Heights and drawing use the same constants, so a change
 * to one has to fit the other.
 */
import { Carousel } from "@components/pictures/Carousel";
import { CarouselDots } from "@components/pictures/CarouselDots";
import { DESIGN_WIDTH, sc1, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import { pictureOf } from "./BannerListFloor";
import type { FloorEntry, FloorProps } from "./CmsPage";
import { FloorCell } from "./FloorCell";
import { FloorFrame, TITLE_HEIGHT } from "./FloorFrame";

interface Endless {
  size: readonly [width: number, height: number];
  /** Shares of the screen's width: of a cell, and from one cell to the next. */
  cell: number;
  /**
   * At least `cell`, as the gap is the difference: for `wide` 0.933 - 0.918 = 0.015 of 1242, about
   * 19 design pixels, and for `narrow` 0.025, about 31.
   */
  step: number;
  besideScale: number;
  dots?: (shown: number, count: number) => ReactNode;
}

/**
 * Counted in the floor's height and given to the dots' box, so both stay equal.
 */
const DOTS_HEIGHT = 85;
const wide: Endless = { size: [DESIGN_WIDTH - 150, 400], cell: 0.918, step: 0.933, besideScale: 1 };
/**
 * `pageDots` may be named before its place because function declarations are hoisted; it reads
 * `look` only when called.
 */
const narrow: Endless = { size: [560, 650], cell: 0.478, step: 0.503, besideScale: 0.8, dots: pageDots };

export const ScrollTwoFloor: FloorEntry = {
  height: ({ data }) => (data.length > 0 ? wide.size[1] : 0),
  view: (floor) => <ScrollFloor floor={floor} endless={wide} />,
};

export const ScrollOneFloor: FloorEntry = {
  // The title, a picture of 650 and the dots' band; 0 without items, where `ScrollFloor` draws
  // nothing either.
  height: ({ data }) => (data.length > 0 ? TITLE_HEIGHT + narrow.size[1] + DOTS_HEIGHT : 0),
  view: (floor) => <ScrollFloor floor={floor} endless={narrow} title={TITLE_HEIGHT} />,
};

/** An endless row of pictures, the shown one in the middle. */
function ScrollFloor({ floor, endless, title }: { floor: FloorProps; endless: Endless; title?: number }) {
  const { size, cell, step, besideScale, dots } = endless;
  if (floor.data.length === 0) return null;
  return (
    <FloorFrame floor={floor} title={title}>
      <Carousel
        items={floor.data}
        loop
        pageShare={cell}
        gap={scale(DESIGN_WIDTH * (step - cell))}
        besideScale={besideScale}
        dots={dots}
        page={(item, place) => (
          <FloorCell
            floor={floor}
            item={{ ...item, img: pictureOf(item) }}
            place={place}
            size={size}
            fitted
            style={look.cell}
          />
        )}
      />
    </FloorFrame>
  );
}

function pageDots(shown: number, count: number): ReactNode {
  return (
    <Box style={look.dots}>
      <CarouselDots
        shown={shown}
        count={count}
        style={look.row}
        dotStyle={look.dot}
        activeStyle={look.active}
      />
    </Box>
  );
}

const look = styles({
  cell: { alignItems: "center" },
  dots: { height: scale(DOTS_HEIGHT), justifyContent: "center" },
  row: { position: "static", gap: scale(20) },
  dot: {
    width: scale(20),
    height: scale(10),
    borderRadius: scale(5),
    backgroundColor: "#c0c0c0",
    boxShadow: "none",
  },
  active: { width: scale(30), backgroundColor: sc1 },
});
