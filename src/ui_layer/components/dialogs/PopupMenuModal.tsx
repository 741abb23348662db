/*
 * Shows a list of entries in a modal box and hands the pressed entry the item that the menu was
 * opened with. The entries come from the props and stay the same for each item, while the item
 * itself arrives through open and is kept outside the React state, since the drawing doesn't
 * depend on it.
 */
import { CommonStyleConstants } from "@components/basics/CommonStyleConstants";
import { ModalBox } from "@platform/overlay/ModalBox";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef } from "react";

export interface PopupMenuItem<T> {
  text: string;
  style?: Style;
  textStyle?: Style;
  onPress?: (item: T) => void;
}

/** A menu about one item of a list. Opened through a reference, with the item. */
export class PopupMenuModal<T> extends Component<{ items: readonly PopupMenuItem<T>[] }> {
  private readonly box = createRef<ModalBox>();
  /**
   * Wrapped in an object so that an item such as 0 or an empty string still counts as given.
   */
  private about: { item: T } | undefined;

  open = (item: T): void => {
    this.about = { item };
    this.box.current?.open();
  };

  close = (): void => this.box.current?.close();

  /**
   * Runs the entry's callback first and closes afterwards. An entry without a callback just closes
   * the menu.
   */
  private choose = ({ onPress }: PopupMenuItem<T>) => {
    if (this.about) onPress?.(this.about.item);
    this.close();
  };

  override render() {
    return (
      <ModalBox ref={this.box} style={look.box}>
        {this.props.items.map((item) => (
          <Touch key={item.text} style={[look.button, item.style]} onPress={() => this.choose(item)}>
            <Text lines={1} style={[look.text, item.textStyle]}>
              {item.text}
            </Text>
          </Touch>
        ))}
      </ModalBox>
    );
  }
}

const { borderLightColor, textNormal } = CommonStyleConstants;
const look = styles({
  box: {
    width: 230,
    minHeight: 150,
    padding: "20px 0",
    gap: 10,
    ...centred,
    borderRadius: 10,
    backgroundColor: "white",
  },
  button: {
    width: 200,
    height: 50,
    ...centred,
    border: `1px solid ${borderLightColor}`,
    borderRadius: 10,
  },
  text: { fontSize: 16, color: textNormal },
});
