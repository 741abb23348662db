/*
 * Shows how many panels are chosen and, when unfolded, a list in which each can be removed. It
 * holds no state: the parent owns both the choice and `open`, and hears of each tap through a
 * callback. Names and prices are looked up from `skus` on each draw, so the list follows when the
 * store's items change. `Arrow` is exported for other folding rows.
 */
import type { ServiceSku } from "@app/services/city/ServiceStore";
import { sprayIcons } from "@assets/carSprayPrint";
import { icons } from "@assets/icons";
import { Fold } from "@components/basics/Fold";
import { PriceText } from "@components/prices/PriceText";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { ground, ink, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { shownAs } from "./panels";

interface ChosenPanelsProps {
  chosen: readonly string[];
  skus: readonly ServiceSku[];
  open: boolean;
  /** Stands in the list while nothing is chosen. */
  emptyText?: string;
  /** What the list's buttons are made of. */
  Button?: typeof Touch;
  /**
   * The row itself calls this, open or closed, while the arrow at the foot of the list calls
   * `onClose`.
   */
  onToggle: () => void;
  onClose: () => void;
  onRemove: (code: string) => void;
}

export const Arrow = ({ up }: { up: boolean }) => (
  <Icon source={up ? icons.up : icons.down} size={16} color={ink.note} />
);

/** The row that counts the chosen panels, and their list, which drops down over what follows. */
export function ChosenPanels(props: ChosenPanelsProps) {
  const { chosen, skus, open, emptyText, Button = Touch, onToggle, onClose, onRemove } = props;
  const line = (code: string) => {
    // A code can be chosen although the store has no price for it. The line then stays, with a
    // text in place of the price, and can still be removed.
    const { name, price } = shownAs(code, skus);
    return (
      <Box key={code} role="listitem" style={look.line}>
        <Button style={look.remove} label={`删除${name}`} onPress={() => onRemove(code)}>
          <Icon source={sprayIcons.remove} size={20} color={ink.red} />
        </Button>
        <Text style={[rowText.entry, look.name]}>{name}</Text>
        <Text style={look.price}>
          {price ? <PriceText inline yuan={price} sign="￥" /> : "该门店暂不支持"}
        </Text>
      </Box>
    );
  };
  // While nothing is chosen the title turns into a prompt and `emptyText` fills the list. The fold
  // stays mounted and is steered by `open` alone.
  return (
    <Box style={look.anchor}>
      <InfoRow
        icon={sprayIcons.panels}
        title={chosen.length > 0 ? `已选 ${chosen.length} 个部位` : "请选择部位"}
        end={<Arrow up={open} />}
        onPress={onToggle}
      />
      <Fold open={open} style={look.dropDown}>
        <Scroll style={look.list} indicator>
          <Box role="list">{chosen.map(line)}</Box>
          {chosen.length === 0 && <Text style={[rowText.hint, look.empty]}>{emptyText}</Text>}
        </Scroll>
        <Button style={look.close} label="收起" onPress={onClose}>
          <Arrow up />
        </Button>
      </Fold>
    </Box>
  );
}

/**
 * The height of a line and of the buttons. The list's limit derives from it: 44 * 4.5 = 198, which
 * is four lines and half of the fifth, so a change here moves both together.
 */
const LINE = 44;
const RULE = `1px solid ${stroke.divider}`;
/**
 * The list is placed absolutely at 100% of the anchor's height, so it covers what follows and
 * doesn't push it down. For that the anchor must stay `relative`, and its `zIndex` lifts the list
 * over later siblings. `Math.max` keeps the left padding from going negative when the edge space
 * is under 13.
 */
const look = styles({
  anchor: { position: "relative", zIndex: 2 },
  dropDown: {
    position: "absolute",
    inset: "100% 0 auto",
    background: ground.card,
    boxShadow: "0 8px 12px rgba(0,0,0,.12)",
  },
  // Half a line shows that there is more.
  list: { flex: "none", maxHeight: LINE * 4.5 },
  line: {
    height: LINE,
    padding: `0 ${space.edge}px 0 ${Math.max(0, space.edge - 13)}px`,
    ...inRow,
    borderTop: RULE,
  },
  remove: { width: LINE, height: LINE, ...centred },
  name: { flex: 1 },
  price: { ...rowText.entry, color: ink.red },
  empty: { padding: space.edge * 2, textAlign: "center", borderTop: RULE },
  close: { height: LINE, ...centred, borderTop: RULE },
});
