/*
 * Lays out a cashier as one scrolling page: the amount, a heading, the payment methods, the button
 * and a note on the time limit. It keeps no state. The screen around it puts method rows between
 * the heading and the button, says which of them is checked and handles the presses. Where no
 * methods could be had, that screen can put a single reload row in their place. The row styles are
 * shared, so that a screen drawing rows of its own keeps them in line with these.
 */
import { cashierPictures } from "@assets/cashier";
import { Tick } from "@components/shelf/Tick";
import { givenText, globalstyles, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { APPLE_PAY, type PayMethod } from "./paymentRequests";

/**
 * The amount and the button are nodes, so that a live cashier can pass a price component and a
 * busy button, and a sample one plain text.
 */
interface CashierSheetProps {
  amount: ReactNode;
  heading: string;
  /** The methods. */
  children: ReactNode;
  button: ReactNode;
  /**
   * Goes into the sentence below as it stands, so it has to bring its unit, such as "30分钟".
   */
  timeLimit: string;
}

/** What a cashier shows under its title bar. */
export const CashierSheet = ({ amount, heading, children, button, timeLimit }: CashierSheetProps) => (
  <Scroll style={cashierLook.page}>
    <Box style={[cashierLook.row, look.amountRow]}>
      <Text style={cashierLook.name}>订单金额</Text>
      <Text style={look.amount}>{amount}</Text>
    </Box>
    <Box style={[cashierLook.row, look.headingRow]}>
      <Box style={look.marker} />
      <Text style={look.heading}>{heading}</Text>
    </Box>
    {children}
    <Box style={look.button}>{button}</Box>
    <Text style={look.note}>
      订单提交成功 ！请在<Text style={look.limit}>{timeLimit}</Text>内完成付款，否则您的订单将自动取消。
    </Text>
  </Scroll>
);

interface MethodRowProps {
  method: PayMethod;
  checked: boolean;
  onPress: () => void;
}

/**
 * The whole row is the target of the press, and the tick merely mirrors `checked`. Apple Pay is
 * drawn by its wide logo without a name beside it, so the label is what still names that row.
 */
export function MethodRow({ method, checked, onPress }: MethodRowProps) {
  const name = givenText(method.name);
  // An empty logo address falls back to the bundled picture too, which `??` would let through.
  const logo = method.logoUrl || cashierPictures.logo;
  return (
    <Touch
      style={cashierLook.row}
      role="radio"
      label={name}
      checked={checked}
      feedback="underlay"
      onPress={onPress}
    >
      {method.methodCode === APPLE_PAY ? (
        <Picture source={logo} fit="contain" style={look.wideLogo} />
      ) : (
        <>
          <Picture source={logo} fit="contain" style={look.logo} />
          <Text style={cashierLook.name}>{name}</Text>
        </>
      )}
      <Tick on={checked} />
    </Touch>
  );
}

/**
 * A press anywhere on the row loads again, not just one on the coloured words.
 */
export const NoMethods = ({ onReload }: { onReload: () => void }) => (
  <Touch style={cashierLook.row} onPress={onReload}>
    <Text style={[cashierLook.name, look.failure]}>支付方式加载失败</Text>
    <Text style={look.reload}>重新加载</Text>
  </Touch>
);

const { f36, f46, f50 } = globalstyles;
/**
 * Both style tables stand below the components using them, which works because they are read only
 * on drawing. A row never gets lower than 48: were scale(180) to give 40 on a narrow screen, it
 * would still be 48 high.
 */
export const cashierLook = styles({
  page: { flex: 1, background: ground.page },
  row: {
    minHeight: Math.max(48, scale(180)),
    paddingInline: space.edge,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: scale(36),
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  name: { flex: 1, fontSize: f50, color: ink.main },
});
/**
 * The amount and heading rows lay their entries over `cashierLook.row`, to drop its top line and
 * set their own heights.
 */
const look = styles({
  amountRow: { minHeight: scale(220), borderTop: "none" },
  amount: { fontSize: scale(72), fontWeight: 600, color: ink.red },
  headingRow: { minHeight: 44, marginTop: space.block, gap: space.near, borderTop: "none" },
  marker: { width: 3, height: 14, borderRadius: 2, background: "#ff7800" },
  heading: { flex: 1, fontSize: f46, color: ink.second },
  logo: { width: scale(100), height: scale(100) },
  wideLogo: { width: scale(650), height: scale(300) },
  failure: { fontSize: f46, color: ink.note },
  reload: { fontSize: f46, color: ink.link },
  button: { marginTop: scale(80) },
  note: {
    padding: `${space.edge}px ${space.near}px`,
    fontSize: f36,
    color: ink.note,
    textAlign: "center",
    textWrap: "balance",
  },
  limit: { color: ink.red },
});
