/*
 * Lays out an order for both tabs: seller and status on top, the goods in the middle, time and
 * buttons below. It decides nothing about orders; the rows pass in finished words, colours and
 * handlers. Parts without content are left out where that would leave an empty strip, as with the
 * status and the bar of buttons.
 */
import { shop } from "@assets/order/detailIcons";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { CommonStyle } from "@components/order/CommonStyle";
import { ButtonBar, OrderOperationButton } from "@components/order/OrderOperationBar";
import { f36, f44, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

export interface CardButton {
  /**
   * Also serves as the button's key, so two buttons on one card need different texts.
   */
  text: string;
  /**
   * Turns the highlight off; a button that leaves it out is highlighted.
   */
  plain?: boolean;
  onPress: () => void;
}

interface PurchaseCardProps {
  seller: string | undefined;
  /**
   * Undefined leaves the status out altogether, as for car goods with an unknown status.
   */
  status: { text: string | undefined; color: string } | undefined;
  picture: string | undefined;
  /**
   * A node and not just text, because car goods put a badge with the group's size before the name.
   */
  name: ReactNode;
  /** Below the name. */
  children: ReactNode;
  /**
   * Answers taps on the picture and the words; the head and the bar of buttons lie outside it.
   */
  onPress: () => void;
  /** Stands before the buttons. */
  time?: string | undefined;
  /**
   * May be empty. The bar is still drawn if there is a `time`, and it is missing only when there
   * is neither.
   */
  buttons: readonly CardButton[];
}

/** A row of either tab: who sells, what was bought, and what its status allows. */
export const PurchaseCard = ({
  seller,
  status,
  picture,
  name,
  children,
  onPress,
  time,
  buttons,
}: PurchaseCardProps) => (
  <Box style={look.card}>
    <Box style={[CommonStyle.row, look.head]}>
      <Icon source={shop} size={scale(54)} color={ink.second} />
      <Text lines={1} style={look.seller}>
        {seller}
      </Text>
      {status && <Text style={[look.status, { color: status.color }]}>{status.text}</Text>}
    </Box>
    <Touch style={look.body} feedback="underlay" onPress={onPress}>
      <GoodsPicture uri={picture} imgType="i240" style={look.picture} />
      <Box style={look.words}>
        <Text lines={2} style={look.name}>
          {name}
        </Text>
        {children}
      </Box>
    </Touch>
    {(buttons.length > 0 || time) && (
      <ButtonBar>
        <Text style={look.time}>{time}</Text>
        {buttons.map(({ text, plain, onPress }) => (
          <OrderOperationButton key={text} desc={text} needHighlight={!plain} onButtonPress={onPress} />
        ))}
      </ButtonBar>
    )}
  </Box>
);

/**
 * `seller` and `time` take the free width of their rows. This keeps the status and the buttons at
 * the right edge, even when `time` is empty.
 */
const look = styles({
  card: { marginTop: space.block, background: ground.card },
  head: { borderBottom: CommonStyle.hairline },
  seller: { flex: 1, fontSize: f44, fontWeight: 500, color: ink.main },
  status: { fontSize: scale(42) },
  body: { padding: `${space.block}px ${space.edge}px`, ...inRow, gap: scale(36) },
  picture: { width: scale(300), height: scale(300), borderRadius: 6, background: ground.inset },
  words: { flex: 1, gap: space.tight },
  name: { fontSize: f44, lineHeight: "1.45", color: ink.main },
  time: { flex: 1, padding: `0 ${space.near}px 0 ${space.edge}px`, fontSize: f36, color: ink.note },
});
