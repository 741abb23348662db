import { SkipAdvert } from "@components/shell/SkipAdvert";
import { callGiven } from "@globals";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";

interface AdViewParams {
  visible?: boolean;
  imageURL?: string;
  openADCallBack?: () => void;
  hideCallBack?: () => void;
}

/** An advert as a scene of its own. Its opener closes it when it is told to. */
export default class AdView extends Screen<AdViewParams, { seconds: number }> {
  override state = { seconds: 3 };
  private stop: Stop | undefined;

  override componentDidMount() {
    this.stop = this.every(1000, this.tick);
    // A link may leave out the picture: there would be nothing to see, and no way back.
    if (!this.props.visible || !this.props.imageURL) this.closeScene();
  }

  private tick = () => {
    if (!this.props.visible) return;
    const { seconds } = this.state;
    if (seconds > 0) this.setState({ seconds: seconds - 1 });
    else this.end();
  };

  private end() {
    this.stop?.();
    callGiven(this.props.hideCallBack);
  }

  /** Whoever opened the advert by a link can't close it: the button does. */
  private skip = () => {
    this.end();
    if (typeof this.props.hideCallBack !== "function") this.closeScene();
  };

  override render() {
    const { visible, imageURL, openADCallBack } = this.props;
    if (!visible || !imageURL) return null;
    return (
      <SkipAdvert
        picture={imageURL}
        seconds={this.state.seconds}
        unit="S"
        onPress={() => callGiven(openADCallBack)}
        onSkip={this.skip}
      />
    );
  }
}
