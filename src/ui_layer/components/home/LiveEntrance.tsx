import type { AdItem } from "@app/services/adverts/adverts";
import { getAds } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

const POSITION = "MA-ZBR-01";

interface LiveEntranceProps {
  /** The page below, which gets the room that its list must leave at its end. */
  children?: (footRoom: number | undefined) => ReactNode;
}

interface State {
  icon: AdItem["imgUrl"];
  entranceData: AdItem["jump"];
}

/** Floats over the home tab while there is something live to enter. */
export class LiveEntrance extends Screen<LiveEntranceProps, State> {
  override state: State = { icon: undefined, entranceData: undefined };

  override componentDidMount() {
    this.getLiveEntranceData();
  }

  /** Asks again whenever its page is drawn anew. */
  override componentDidUpdate(_: LiveEntranceProps, before: State) {
    if (before === this.state) this.getLiveEntranceData();
  }

  async getLiveEntranceData(): Promise<void> {
    const ads = await this.latest("advert", getAds([POSITION]));
    const advert = ads[POSITION]?.items?.[0];
    if (advert) this.setState({ icon: advert.imgUrl, entranceData: advert.jump });
  }

  override render() {
    const { icon, entranceData } = this.state;
    const shown = Boolean(icon && entranceData);
    return (
      <>
        {this.props.children?.(shown ? BOTTOM + SIDE + 2 * MARGIN : undefined)}
        {shown && (
          <Touch style={look.place} label="直播" onPress={() => jumpTo(entranceData)}>
            <Picture source={icon} fit="contain" style={look.picture} />
          </Touch>
        )}
      </>
    );
  }
}

const BOTTOM = scale(270);
const SIDE = scale(180);
const MARGIN = scale(25);
const look = styles({
  place: { position: "absolute", right: scale(42), bottom: BOTTOM, padding: MARGIN },
  picture: { width: SIDE, height: SIDE },
});
