/*
 * Shows the way to all orders and, below it, five shortcuts by state. It holds no state and loads
 * nothing: the presses go straight to the shared targets, which send a guest to sign in instead.
 * The shortcuts are drawn from one table, in its order.
 */
import { icons } from "@assets/icons";
import { tileIcons } from "@assets/user/tileIcons";
import { f40, f48, fc1, fc2, fc3, ink, lightLine, scale } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { targets } from "./targets";

/**
 * The first four open the order list on tabs 1 to 4, while the bar above opens it on 0; the last
 * has a page of its own. Labels serve as React keys and must differ.
 */
const states = [
  { label: "待服务", icon: tileIcons.waitService, open: targets.waitService },
  { label: "待付款", icon: tileIcons.waitPay, open: targets.waitPay },
  { label: "待收货", icon: tileIcons.waitReceive, open: targets.waitReceive },
  { label: "待评价", icon: tileIcons.waitRate, open: targets.waitRate },
  { label: "退换/售后", icon: tileIcons.afterSale, open: targets.afterSale },
];

export const OrderBlock = () => (
  <Box style={look.block}>
    <Touch style={look.bar} feedback="underlay" onPress={targets.allOrders}>
      <Text style={look.title}>我的订单</Text>
      <Text style={look.all}>查看全部订单</Text>
      <Icon source={icons.next} size={scale(50)} color={fc3} />
    </Touch>
    <Box style={look.states}>
      {states.map(({ label, icon, open }) => (
        <Touch key={label} style={look.state} onPress={open}>
          <Icon source={icon} size={scale(84)} color={fc1} />
          <Text style={look.label}>{label}</Text>
        </Touch>
      ))}
    </Box>
  </Box>
);

/**
 * A state is 20% wide because there are five of them; another entry in the table needs another
 * width.
 */
const look = styles({
  block: { background: "#fff" },
  bar: {
    height: scale(140),
    minHeight: 44,
    padding: `0 ${scale(36)}px 0 ${scale(50)}px`,
    ...inRow,
    borderBottom: `${hairline}px solid ${lightLine}`,
  },
  title: { flex: 1, fontSize: f48, fontWeight: "bold", color: fc1 },
  all: { fontSize: f40, color: ink.note },
  states: { height: scale(255), flexDirection: "row" },
  state: { width: "20%", ...centred, gap: scale(20) },
  label: { fontSize: f40, color: fc2 },
});
