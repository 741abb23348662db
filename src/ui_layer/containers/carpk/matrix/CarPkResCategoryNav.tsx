/*
 * Shows a panel of category names and reports the one that is tapped. The parent opens it by
 * calling open on a reference, and a tap then runs through pick, which marks the name, tells the
 * parent and closes the panel. The mark is this component's own state; the parent only hears the
 * name.
 */
import { f40, ground, ink, scale, space } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef } from "react";

interface CarPkResCategoryNavProps {
  navData: readonly string[];
  onPress: (category: string) => void;
}

/** The categories to jump to. Opened through a reference. */
export class CarPkResCategoryNav extends Component<CarPkResCategoryNavProps, { tapped?: string }> {
  /**
   * Holds a name and not a place, so the mark stays on the right button when the list changes.
   */
  override state: { tapped?: string } = {};
  private readonly box = createRef<ModalBox>();

  open = (): void => this.box.current?.open();

  private pick(tapped: string) {
    // Kept after closing, so the panel shows the last choice when it opens again.
    this.setState({ tapped });
    this.props.onPress(tapped);
    this.box.current?.close();
  }

  override render() {
    const { tapped } = this.state;
    return (
      <ModalBox ref={this.box} style={look.box}>
        <Scroll contentStyle={look.grid}>
          {this.props.navData.map((name) => (
            <Touch
              key={name}
              style={[look.button, name === tapped && look.tapped]}
              onPress={() => this.pick(name)}
            >
              <Text lines={1} style={[look.name, name === tapped && look.white]}>
                {name}
              </Text>
            </Touch>
          ))}
        </Scroll>
      </ModalBox>
    );
  }
}

/**
 * The row gap is 44 less the button's own scale(100), so rows follow each other every 44. If
 * scale(100) came to 36, the gap would be 8.
 */
const look = styles({
  box: { width: scale(890), height: scale(818), borderRadius: 12, background: ground.card },
  grid: {
    padding: `${space.edge}px ${scale(38)}px`,
    flexDirection: "row",
    flexWrap: "wrap",
    gap: `${44 - scale(100)}px ${space.block}px`,
  },
  button: {
    width: scale(250),
    minHeight: scale(100),
    ...centred,
    borderRadius: 6,
    background: ground.page,
  },
  tapped: { background: "#ff7800" },
  name: { fontSize: f40, color: ink.main },
  white: { color: ink.onColour },
});
