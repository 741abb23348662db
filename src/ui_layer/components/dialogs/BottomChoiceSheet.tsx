import { globalstyles, ink } from "@globals";
import { ModalBox } from "@platform/overlay/ModalBox";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef } from "react";

export interface BottomChoiceSheetProps {
  /** Hears the place of the chosen line, counted from 0. */
  touchMapApp?: (index: number) => void;
}

/** A few lines to choose from, at the bottom of the screen. Opened through a reference. */
export class BottomChoiceSheet extends Component<BottomChoiceSheetProps, { choices: readonly string[] }> {
  override state = { choices: [] };
  private readonly box = createRef<ModalBox>();

  show = (choices: readonly string[] = []): void => {
    this.setState({ choices });
    this.box.current?.open();
  };

  hide = (): void => this.box.current?.close();

  touchItem = (index: number): void => {
    this.hide();
    this.props.touchMapApp?.(index);
  };

  override render() {
    return (
      <ModalBox ref={this.box} place="bottom" backdrop="rgba(0,0,0,.2)" style={look.panel}>
        {this.state.choices.map((choice, index) => (
          <Touch key={choice} style={[look.row, look.line]} onPress={() => this.touchItem(index)}>
            <Text lines={1} style={look.text}>
              {choice}
            </Text>
          </Touch>
        ))}
        <Touch style={look.row} onPress={this.hide}>
          <Text style={[look.text, look.cancel]}>取消</Text>
        </Touch>
      </ModalBox>
    );
  }
}

const { exchange, textNormal, sc11 } = globalstyles;
const look = styles({
  panel: { width: "100%", backgroundColor: "white" },
  row: { height: exchange(170), padding: "0 16px", alignItems: "center", justifyContent: "center" },
  line: { borderBottom: `1px solid ${sc11}` },
  text: { fontSize: exchange(55), fontWeight: "bold", color: textNormal },
  cancel: { color: ink.note },
});
