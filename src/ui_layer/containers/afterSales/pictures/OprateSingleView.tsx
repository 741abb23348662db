/*
 * Shows one picture with a delete button in the title bar. The screen removes nothing itself: it
 * tells its opener, who owns the picture, and closes.
 */
import { icons } from "@assets/icons";
import { callGiven, ink, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { type SingleViewParams, WholePicture } from "./SingleView";

/** A picture that can be deleted; `callback` hears of that. */
export default class OprateSingleView extends Screen<SingleViewParams & { callback?: () => void }> {
  /**
   * The opener hears of it before the screen closes. Leaving by any way other than this button
   * doesn't run the callback.
   */
  private remove = () => {
    callGiven(this.props.callback);
    this.closeScene();
  };

  override render() {
    const bin = (
      <Touch style={look.bin} label="删除" onPress={this.remove}>
        <Icon source={icons.bin} size={22} color={ink.main} />
      </Touch>
    );
    return <WholePicture data={this.props.data} button={bin} />;
  }
}

const look = styles({ bin: { padding: `0 ${space.edge}px` } });
