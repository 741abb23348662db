import { themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { type Style, styles } from "@platform/view/styles";

interface CarouselDotsProps {
  shown: number;
  count: number;
  /** Laid over the usual look: of the row, of each dot, and of the shown page's dot. */
  style?: Style;
  dotStyle?: Style;
  activeStyle?: Style;
}

/** Which page of how many is shown. One page needs no dots. */
export function CarouselDots({ shown, count, style, dotStyle, activeStyle }: CarouselDotsProps) {
  if (count < 2) return null;
  return (
    <Box style={[look.row, style]}>
      {Array.from({ length: count }, (_, place) => (
        <Box key={place} style={[look.dot, dotStyle, place === shown && [look.active, activeStyle]]} />
      ))}
    </Box>
  );
}

const look = styles({
  row: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 10,
    flexDirection: "row",
    justifyContent: "center",
    gap: 6,
    pointerEvents: "none",
  },
  dot: {
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: "rgba(255,255,255,.75)",
    boxShadow: "0 0 2px rgba(0,0,0,.35)",
    transition: "width .2s, background-color .2s",
  },
  active: { width: 16, backgroundColor: themeColor },
});
