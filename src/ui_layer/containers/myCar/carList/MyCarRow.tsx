/*
 * Draws one car of the list as a card: its title, and below it, when `managed`, a bar for making
 * the car the default one, editing it or deleting it. The row hands its props on whole to the
 * card, and neither holds state, so what is shown follows the car record and the flags alone.
 * Outside Android the card also sits in a swipe row, whose button deletes through a callback of
 * its own.
 */
import { icons } from "@assets/icons";
import { carIcons } from "@assets/myCar";
import { SwipeRow } from "@components/lists/SwipeRow";
import { f36, f40, fc2, fc4, isAndroid, lightLine, scale, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { MyCar } from "@store/slices/mycar";
import { CarTitle } from "../CarTitle";

interface MyCarRowProps {
  car: MyCar;
  /** A tap on the row picks the car; marks at its end show the default one. */
  picks: boolean;
  /** Shows what can be done with the car. */
  managed: boolean;
  /** Fades while the service is dealing with the car. */
  busy: boolean;
  /**
   * Called by a tap on the title while `picks` is set, and by the bar's default switch whatever
   * `picks` says. It gets no argument that tells the two apart.
   */
  onPick: () => void;
  onEdit: () => void;
  /** From the bar the user is asked first, from behind the row not. */
  onDelete: () => void;
  onSwipeDelete: () => void;
}

export function MyCarRow(props: MyCarRowProps) {
  // Built once for both branches, so the platforms differ in the wrapping alone.
  const card = <CarCard {...props} />;
  return (
    <Box style={look.row}>
      {isAndroid ? (
        card
      ) : (
        <SwipeRow text="删除" onPress={props.onSwipeDelete}>
          {card}
        </SwipeRow>
      )}
    </Box>
  );
}

/**
 * `busy` changes the opacity and disables nothing, so whether a tap counts meanwhile is up to the
 * callbacks. The default switch is disabled by `car.myDefault`, as the default car has nothing to
 * switch.
 */
const CarCard = ({ car, picks, managed, busy, onPick, onEdit, onDelete }: MyCarRowProps) => (
  <Box style={[look.card, busy && look.busy]}>
    <Touch feedback="underlay" disabled={!picks} onPress={onPick}>
      <CarTitle car={car}>{picks && <PickMarks isDefault={car.myDefault} />}</CarTitle>
    </Touch>
    {managed && (
      <Box style={look.bar}>
        <Touch style={look.action} disabled={car.myDefault} onPress={onPick}>
          <Mark on={car.myDefault} />
          <Text style={car.myDefault ? look.red : look.text}>
            {car.myDefault ? "已设为默认" : "设为默认"}
          </Text>
        </Touch>
        <Box style={look.space} />
        <Action icon={carIcons.pen} text="编辑" onPress={onEdit} />
        <Action icon={icons.bin} text="删除" onPress={onDelete} />
      </Box>
    )}
  </Box>
);

const PickMarks = ({ isDefault }: { isDefault: boolean }) => (
  <Box style={look.marks}>
    {isDefault && <Text style={look.badge}>默认</Text>}
    <Mark on={isDefault} />
  </Box>
);

const Mark = ({ on }: { on: boolean }) => (
  <Icon source={on ? carIcons.done : carIcons.open} size={scale(60)} color={on ? themeColor : fc4} />
);

interface ActionProps {
  icon: string;
  text: string;
  onPress: () => void;
}

const Action = ({ icon, text, onPress }: ActionProps) => (
  <Touch style={look.action} onPress={onPress}>
    <Icon source={icon} size={scale(54)} color={fc2} />
    <Text style={look.text}>{text}</Text>
  </Touch>
);

const look = styles({
  row: { marginBottom: 10 },
  card: { background: "#fff", transition: "opacity .3s" },
  busy: { opacity: 0.4 },
  bar: {
    height: scale(140),
    minHeight: 44,
    padding: `0 ${scale(50)}px`,
    flexDirection: "row",
    gap: scale(60),
    borderTop: `1px solid ${lightLine}`,
  },
  space: { flex: 1 },
  action: { ...inRow, gap: scale(16) },
  text: { fontSize: f40, color: fc2 },
  red: { fontSize: f40, color: themeColor },
  marks: { ...inRow, gap: scale(24) },
  badge: {
    padding: `${scale(6)}px ${scale(16)}px`,
    fontSize: f36,
    color: themeColor,
    border: `1px solid ${themeColor}`,
    borderRadius: scale(8),
  },
});
