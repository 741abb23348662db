/*
 * Shows a row with a logo at the left and a vertical, looping carousel of headlines beside it. The
 * logo emits an event that names the "discover" tab, while a headline goes through `tapFloor` with
 * a callback that opens its article. The view is imported directly, not loaded later as the goods
 * grid is.
 */
import { icons } from "@assets/icons";
import { Carousel } from "@components/pictures/Carousel";
import { f44, fc1, fc3, globalstyles, openScene, sc1, scale } from "@globals";
import { events } from "@platform/events";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { CmsFloorItem, FloorEntry, FloorProps } from "./CmsPage";
import { FloorFrame } from "./FloorFrame";
import { tapFloor } from "./tapFloor";

/**
 * The row, the carousel and each headline share this height, and the entry reports it too, so the
 * place held for the floor fits what is drawn.
 */
const HEIGHT = 120;
/**
 * Each headline stands for five seconds.
 */
const TURN_MS = 5000;

/** Headlines that roll by, one at a time. */
export const HeadlineTickerFloor: FloorEntry = {
  height: ({ data }) => (data.length > 0 ? HEIGHT : 0),
  view: Ticker,
};

function Ticker(floor: FloorProps) {
  // Goes with the height of 0 above: without headlines not even the logo is drawn.
  if (floor.data.length === 0) return null;
  const open = (item: CmsFloorItem, place: number) => {
    // The article's id comes from `renderData`, not from the item's own `id`.
    const { articleId } = item.renderData;
    tapFloor(floor, item, place, () => openScene("NewsDetailPage", { title: "vu头条", articleId }));
  };
  // No `title` is passed, so the frame adds no picture band and `HEIGHT` is all but the gap below.
  // In the carousel only the headline at place 0 carries the "热" mark.
  return (
    <FloorFrame floor={floor} style={look.row}>
      <Touch label="vu头条" onPress={() => events.emit("footTabBaronPress", "discover")}>
        <Text lines={1} style={look.logo}>
          vu<Text style={look.badge}>头条</Text>
        </Text>
      </Touch>
      <Box style={look.line} />
      <Carousel
        items={floor.data}
        vertical
        loop
        autoPlay={TURN_MS}
        style={look.ticker}
        page={(item, place) => (
          <Touch style={look.headline} onPress={() => open(item, place)}>
            <Text lines={1} style={look.text}>
              {place === 0 && <Text style={look.hot}>热 </Text>}
              {item.renderData.text}
            </Text>
            <Icon source={icons.next} size={scale(39)} color={fc3} />
          </Touch>
        )}
      />
    </FloorFrame>
  );
}

const { sc8 } = globalstyles;
const look = styles({
  row: { ...inRow, height: scale(HEIGHT), padding: `0 ${scale(40)}px 0 ${scale(50)}px` },
  logo: { minWidth: scale(214), fontSize: scale(56), fontWeight: 800, color: "#2b2f36" },
  badge: {
    marginLeft: scale(4),
    padding: `${scale(2)}px ${scale(8)}px`,
    borderRadius: scale(12),
    background: sc1,
    color: "#fff",
  },
  line: { width: 1, height: scale(50), margin: `0 ${scale(30)}px`, background: sc8 },
  ticker: { flex: 1, height: scale(HEIGHT) },
  headline: { height: scale(HEIGHT), ...inRow },
  text: { flex: 1, fontSize: f44, color: fc1 },
  hot: { fontWeight: "bold", color: sc1 },
});
