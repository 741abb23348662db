/*
 * A screen with a text field, a bottom sheet opened through a ref, and a button that makes
 * rendering fail, so typing, overlays and error handling can be tried on a plain Screen.
 */
import { ModalBox } from "@platform/overlay/ModalBox";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";

/** Takes a real screen's place, to try the ground that all of them stand on. */
export default class TrialScreen extends Screen<object, { broken: boolean }> {
  override state = { broken: false };
  private readonly sheet = createRef<ModalBox>();

  override render() {
    // Thrown while rendering and not in the press handler, because React's error boundaries catch
    // the former and not the latter.
    if (this.state.broken) throw new Error("broken on purpose");
    return (
      <Box>
        <TextField placeholder="备注" />
        <Touch onPress={() => this.sheet.current?.open()}>
          <Text>打开面板</Text>
        </Touch>
        <Touch onPress={() => this.setState({ broken: true })}>
          <Text>出错</Text>
        </Touch>
        <ModalBox ref={this.sheet} place="bottom">
          <Text>面板</Text>
        </ModalBox>
      </Box>
    );
  }
}
