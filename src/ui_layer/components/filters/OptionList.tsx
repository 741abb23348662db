import { icons } from "@assets/icons";
import { f46, ink, space, stroke } from "@globals";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useLayoutEffect, useRef } from "react";

interface OptionListProps<T> {
  options: readonly T[];
  nameOf: (option: T) => string;
  /** The place of the ticked option; -1 for none. */
  chosen: number;
  onPick: (option: T, index: number) => void;
}

/** So many options stay in view above the ticked one. */
const ABOVE = 3;

/** One of several, in a drop-down or a sheet. As high as its options, where there is room. */
export function OptionList<T>({ options, nameOf, chosen, onPick }: OptionListProps<T>) {
  const list = useRef<Scroll>(null);
  const first = useRef(chosen);
  useLayoutEffect(() => list.current?.scrollToChild(first.current - ABOVE, false), []);
  return (
    <Scroll ref={list} style={look.list} indicator>
      {options.map((option, index) => (
        <Touch
          key={index}
          role="radio"
          checked={index === chosen}
          feedback="underlay"
          style={look.option}
          onPress={() => onPick(option, index)}
        >
          <Text lines={1} style={[look.name, index === chosen && look.chosen]}>
            {nameOf(option)}
          </Text>
          {index === chosen && <Icon source={icons.check} size={18} color={ink.red} />}
        </Touch>
      ))}
    </Scroll>
  );
}

const look = styles({
  list: { flex: "0 1 auto" },
  option: { height: 46, padding: `0 ${space.edge}px`, ...inRow, borderBottom: `1px solid ${stroke.divider}` },
  name: { flex: 1, fontSize: f46, color: ink.main },
  chosen: { color: ink.red },
});
