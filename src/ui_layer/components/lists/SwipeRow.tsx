import { globalstyles } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll, type ScrollPlace } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type ReactNode, useRef } from "react";

interface SwipeRowProps {
  /** What the button behind the row says. */
  text: string;
  onPress: () => void;
  children: ReactNode;
}

/** The row that was pushed aside last. */
let aside: Scroll | null = null;

export function bringRowBack(): void {
  aside?.scrollTo(0);
  aside = null;
}

/** A row of the screen's width that can be pushed aside, to a red button. One stands aside at a time. */
export function SwipeRow({ text, onPress, children }: SwipeRowProps) {
  const area = useRef<Scroll>(null);
  const moved = ({ offset }: ScrollPlace) => {
    if (offset === 0 || aside === area.current) return;
    bringRowBack();
    aside = area.current;
  };
  const press = () => {
    bringRowBack();
    onPress();
  };
  return (
    <Scroll ref={area} horizontal style={look.area} onScroll={moved}>
      <Box style={look.row}>{children}</Box>
      <Touch style={look.button} onPress={press}>
        <Text style={look.text}>{text}</Text>
      </Touch>
    </Scroll>
  );
}

const { exchange, deviceWidth, f48, themeColor } = globalstyles;
const look = styles({
  area: { scrollSnapType: "x mandatory" },
  row: { width: deviceWidth, scrollSnapAlign: "start" },
  button: {
    width: exchange(232),
    alignItems: "center",
    justifyContent: "center",
    background: themeColor,
    scrollSnapAlign: "end",
  },
  text: { fontSize: f48, color: "#fff", textAlign: "center" },
});
