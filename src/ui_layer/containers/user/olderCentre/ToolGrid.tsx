/*
 * Lays out the tools of the user centre four to a row, with a line after each full row. A table
 * pairs each label and icon with the function that a tap calls. These functions also serve as
 * marks: the loan tool is hidden and the cart badge placed by comparing them, so wrapping one in a
 * new function would break the match.
 */
import { tileIcons } from "@assets/user/tileIcons";
import { f40, fc1, HelperUtils, lightLine, netConfigs, scale, themeColor } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Fragment } from "react";
import { targets } from "../centre/targets";
import { CartBadge } from "./CartBadge";

const CART_CODE = 198;
/**
 * Reports the action before the cart opens.
 */
const openCart = () => {
  HelperUtils.uploadAction(CART_CODE);
  targets.cart();
};

const tools = [
  { label: "购物车", icon: tileIcons.cart, open: openCart },
  { label: "我的订单", icon: tileIcons.orders, open: targets.allOrders },
  { label: "我的分期", icon: tileIcons.loan, open: targets.loans },
  { label: "我的团购", icon: tileIcons.groupBuys, open: targets.groupBuys },
  { label: "我的询底价", icon: tileIcons.inquiries, open: targets.inquiries },
  { label: "我的竞拍", icon: tileIcons.auction, open: targets.auctions },
  { label: "vu客服", icon: tileIcons.service, open: targets.service },
  { label: "邀请有礼", icon: tileIcons.invite, open: targets.invite },
];
/**
 * Goes with the 25% width of a tool. Places are counted after hiding, so eight tools get lines
 * after places 3 and 7, while seven get just the one after place 3.
 */
const IN_ROW = 4;

export function ToolGrid() {
  // Read at each render, so a changed setting counts from the next drawing on.
  const loansHidden = netConfigs.finance_visible === "1";
  return (
    <Box style={look.grid}>
      {tools
        .filter(({ open }) => !(loansHidden && open === targets.loans))
        .map(({ label, icon, open }, place) => (
          <Fragment key={label}>
            <Touch style={look.tool} onPress={open}>
              <Icon source={icon} size={scale(90)} color={themeColor} />
              <Text style={look.label}>{label}</Text>
              {open === openCart && <CartBadge />}
            </Touch>
            {place % IN_ROW === IN_ROW - 1 && <Box style={look.line} />}
          </Fragment>
        ))}
    </Box>
  );
}

const look = styles({
  grid: { flexDirection: "row", flexWrap: "wrap", background: "#fff" },
  tool: { width: "25%", height: scale(280), ...centred, gap: scale(20) },
  line: { width: "100%", height: hairline, background: lightLine },
  label: { fontSize: f40, color: fc1 },
});
