/*
 * Draws a row inside a sideways scroller, followed by one or two buttons that a push brings into
 * view. The variable `aside` is shared by all rows on the device: a row that leaves offset 0 first
 * sends back the one remembered there, then takes its place. A press on a button clears it too,
 * before the button's own action runs.
 */
import { deviceWidth, f48, ground, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll, type ScrollPlace } from "@platform/view/Scroll";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type ReactNode, useRef } from "react";

interface SwipeButton {
  text: string;
  onPress: () => void;
}

export interface SwipeRowProps extends SwipeButton {
  /** An orange button before the red one. */
  second?: SwipeButton;
  children: ReactNode;
}

/** The row that was pushed aside last. */
let aside: Scroll | null = null;

export function bringRowBack(): void {
  aside?.scrollTo(0);
  aside = null;
}

/** A row of the screen's width that can be pushed aside, to a red button. One stands aside at a time. */
export function SwipeRow({ second, children, ...last }: SwipeRowProps) {
  const area = useRef<Scroll>(null);
  const moved = ({ offset }: ScrollPlace) => {
    // One push sends many scroll events. Without the second test the row would send itself back at
    // its next one.
    if (offset === 0 || aside === area.current) return;
    bringRowBack();
    aside = area.current;
  };
  return (
    <Scroll ref={area} horizontal style={look.area} onScroll={moved}>
      <Box style={look.row}>{children}</Box>
      {second && <Button {...second} style={look.second} />}
      <Button {...last} style={look.last} />
    </Scroll>
  );
}

function Button({ text, onPress, style }: SwipeButton & { style: Style }) {
  const press = () => {
    // The row goes back first, so `aside` no longer holds it if the action deletes the row or
    // opens another scene.
    bringRowBack();
    onPress();
  };
  return (
    <Touch style={[look.button, style]} onPress={press}>
      <Text style={look.text}>{text}</Text>
    </Touch>
  );
}

const look = styles({
  area: { scrollSnapType: "x mandatory" },
  row: { width: deviceWidth, scrollSnapAlign: "start" },
  button: { width: scale(232), ...centred },
  second: { background: ground.orange },
  last: { background: ground.red, scrollSnapAlign: "end" },
  text: { fontSize: f48, color: ink.onColour, textAlign: "center" },
});
