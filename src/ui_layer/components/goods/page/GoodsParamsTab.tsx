/*
 * Lists the parameters of goods as rows of name and value in a scroll view. The groups of
 * `descMap` are taken apart into pairs and set in one list, so a group of two and a group of one
 * give three rows. A name found in two groups gives two rows, which is why rows are keyed by
 * place.
 */
import { f44, givenText, ink, scale, space, stroke } from "@globals";
import { listOf } from "@network/read";
import { Box } from "@platform/view/Box";
import { type RefreshControl, Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { GoodsDetail } from "@store/GoodsDetail";

interface GoodsParamsTabProps {
  goodParam: GoodsDetail["descMap"];
  /**
   * Spread over the scroll view; undefined adds nothing.
   */
  refreshView?: RefreshControl | undefined;
}

/** The tab "产品参数". */
export const GoodsParamsTab = ({ goodParam, refreshView }: GoodsParamsTabProps) => (
  <Scroll {...refreshView}>
    {listOf(goodParam)
      .flatMap((group) => Object.entries(group))
      .map(([name, value], place) => (
        <Box key={place} style={look.row}>
          <Text style={look.name}>{name}</Text>
          <Text style={look.value}>{givenText(value)}</Text>
        </Box>
      ))}
  </Scroll>
);

const look = styles({
  row: {
    margin: `0 ${space.edge}px`,
    padding: "12px 0",
    flexDirection: "row",
    gap: space.edge,
    borderBottom: `1px solid ${stroke.divider}`,
    fontSize: f44,
  },
  name: { width: scale(200), color: ink.note },
  value: { width: scale(782), color: ink.main },
});
