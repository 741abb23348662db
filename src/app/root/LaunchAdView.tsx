/*
 * Shows the advert picture with a count of seconds that starts when the picture's load has ended,
 * and reports taps, skips and the end of the count through the callbacks in its props.
 */
import { SkipAdvert } from "@components/shell/SkipAdvert";
import { Screen } from "@platform/Screen";

interface LaunchAdViewProps {
  adImage: string;
  seconds?: number;
  onAdLoadEnd: () => void;
  onAdClick: () => void;
  onAdEnd: () => void;
}

/** The launch advert: its time starts when the picture stands. */
export class LaunchAdView extends Screen<LaunchAdViewProps, { seconds: number }> {
  override state = { seconds: this.props.seconds ?? 3 };

  private startCountdown = () => {
    this.props.onAdLoadEnd();
    this.every(1000, () => {
      const seconds = this.state.seconds - 1;
      // From 3 the state goes to 2 and 1, and the third tick calls onAdEnd, so 0 is not drawn.
      if (seconds > 0) this.setState({ seconds });
      else this.props.onAdEnd();
    });
  };

  override render() {
    const { adImage, onAdClick, onAdEnd } = this.props;
    return (
      <SkipAdvert
        picture={adImage}
        seconds={this.state.seconds}
        unit="s"
        onPress={onAdClick}
        onSkip={onAdEnd}
        onLoadEnd={this.startCountdown}
      />
    );
  }
}
