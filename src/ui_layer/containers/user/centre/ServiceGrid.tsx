/*
 * Draws the user's services as a grid of tiles, four to a row. The tile list is built anew at each
 * render, since three of the second lines are notes and two of those carry counts from the page.
 * Each tile brings its own target, so the grid itself knows nothing about signing in.
 */
import { tileIcons } from "@assets/user/tileIcons";
import { f36, f40, fc1, globalstyles, ink, lightLine, scale, themeColor } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { targets } from "./targets";

interface ServiceGridProps {
  /** Undefined until the service has answered. */
  coupons: number | undefined;
  visits: number;
}

interface ServiceTile {
  /**
   * Also the React key of the tile, and of the row that it starts, so no two may be alike.
   */
  label: string;
  /** The second line. */
  note?: string;
  /**
   * The icon is drawn in the tile's colour below.
   */
  icon: string;
  colour: string;
  open: () => void;
}

const { sc2 } = globalstyles;
const BLUE = "#2f8fd0";
const GREEN = "#2fb67c";

const tiles = ({ coupons, visits }: ServiceGridProps): ServiceTile[] => [
  { label: "购物车", icon: tileIcons.cart, colour: themeColor, open: targets.cart },
  {
    label: "优惠券",
    icon: tileIcons.coupons,
    colour: sc2,
    open: targets.coupons,
    note: coupons === undefined ? "--" : `${coupons}张未使用`,
  },
  { label: "我的团购", icon: tileIcons.groupBuys, colour: BLUE, open: targets.groupBuys },
  { label: "我的分期", icon: tileIcons.loan, colour: GREEN, open: targets.loans },
  { label: "我的询底价", icon: tileIcons.inquiries, colour: sc2, open: targets.inquiries },
  { label: "我的竞拍", icon: tileIcons.auction, colour: themeColor, open: targets.auctions },
  {
    label: "足迹",
    icon: tileIcons.history,
    colour: GREEN,
    open: targets.history,
    note: `${visits}个浏览历史`,
  },
  {
    label: "收藏",
    icon: tileIcons.favourites,
    colour: themeColor,
    open: targets.favourites,
    note: "商品和资讯",
  },
  { label: "客服", icon: tileIcons.service, colour: BLUE, open: targets.service },
  { label: "邀请有礼", icon: tileIcons.invite, colour: themeColor, open: targets.invite },
];
/**
 * Goes together with the tile width of 25%: change both or neither.
 */
const IN_ROW = 4;

export function ServiceGrid(counts: ServiceGridProps) {
  const all = tiles(counts);
  // The ten tiles give rows of 4, 4 and 2. The last slice takes all that is left, so more than
  // twelve tiles would crowd the third row instead of starting a fourth.
  const rows = [all.slice(0, IN_ROW), all.slice(IN_ROW, 2 * IN_ROW), all.slice(2 * IN_ROW)];
  return (
    <Box style={look.grid}>
      {rows.map((row, place) => (
        <Box key={row[0]?.label} style={[look.row, place > 0 && look.line]}>
          {row.map(({ label, note, icon, colour, open }) => (
            <Touch key={label} style={look.tile} onPress={open}>
              <Icon source={icon} size={scale(90)} color={colour} />
              <Text style={look.label}>{label}</Text>
              <Text style={look.note} lines={1}>
                {note}
              </Text>
            </Touch>
          ))}
        </Box>
      ))}
    </Box>
  );
}

/**
 * The fixed height and top padding keep icons and labels level across a row, whether or not a tile
 * has a note.
 */
const look = styles({
  grid: { background: "#fff" },
  row: { flexDirection: "row" },
  line: { borderTop: `${hairline}px solid ${lightLine}` },
  tile: { width: "25%", height: scale(314), paddingTop: scale(48), alignItems: "center" },
  label: { marginTop: scale(20), fontSize: f40, color: fc1 },
  note: { marginTop: scale(6), fontSize: f36, color: ink.note },
});
