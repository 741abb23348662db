/*
 * Offers plain lines of text on a choice sheet and gives the host the index of the tapped one. The
 * lines come with each call of `show`, are kept in state and are drawn by the generic sheet, which
 * closes itself before the index is reported. A cancel row takes the place of that sheet's usual
 * close button and reports nothing.
 */
import { ink, scale, textNormal } from "@globals";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Component, createRef } from "react";
import { ChoiceSheet } from "./ChoiceSheet";

interface BottomChoiceSheetProps {
  title?: string;
  /** Hears the place of the chosen line, counted from 0. */
  touchMapApp?: (index: number) => void;
}

/** A few lines to choose from, at the bottom of the screen. Opened through a reference. */
export class BottomChoiceSheet extends Component<BottomChoiceSheetProps, { choices: readonly string[] }> {
  override state = { choices: [] };
  private readonly box = createRef<ChoiceSheet<string>>();

  /**
   * Replaces the lines of the showing before. Called without any, it opens a sheet with no rows,
   * just the title, if there is one, and the cancel row.
   */
  show = (choices: readonly string[] = []): void => {
    this.setState({ choices });
    this.box.current?.open();
  };

  hide = (): void => this.box.current?.close();

  override render() {
    return (
      <ChoiceSheet
        ref={this.box}
        title={this.props.title}
        choices={this.state.choices}
        row={(choice) => (
          <Text lines={1} style={look.text}>
            {choice}
          </Text>
        )}
        rowStyle={look.row}
        onChoose={(_choice, index) => this.props.touchMapApp?.(index)}
        foot={
          <Touch style={look.row} onPress={this.hide}>
            <Text style={[look.text, look.cancel]}>取消</Text>
          </Touch>
        }
      />
    );
  }
}

const look = styles({
  row: { height: scale(170), padding: "0 16px", ...centred },
  text: { fontSize: scale(55), fontWeight: "bold", color: textNormal },
  cancel: { color: ink.note },
});
