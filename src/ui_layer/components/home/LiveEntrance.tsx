import type { AdItem } from "@app/services/adverts/adverts";
import { getAds } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { globalstyles } from "@globals";
import { Screen } from "@platform/Screen";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

const POSITION = "MA-ZBR-01";

interface State {
  icon: AdItem["imgUrl"];
  entranceData: AdItem["jump"];
}

/** Floats over the home tab while there is something live to enter. */
export class LiveEntrance extends Screen<object, State> {
  override state: State = { icon: undefined, entranceData: undefined };

  override componentDidMount() {
    this.getLiveEntranceData();
  }

  /** Asks again whenever its page is drawn anew. */
  override componentDidUpdate(_: object, before: State) {
    if (before === this.state) this.getLiveEntranceData();
  }

  async getLiveEntranceData(): Promise<void> {
    const ads = await this.latest("advert", getAds([POSITION]));
    const advert = ads[POSITION]?.items?.[0];
    if (advert) this.setState({ icon: advert.imgUrl, entranceData: advert.jump });
  }

  override render() {
    const { icon, entranceData } = this.state;
    if (!icon || !entranceData) return null;
    return (
      <Touch style={look.place} label="直播" onPress={() => jumpTo(entranceData)}>
        <Picture source={icon} fit="contain" style={look.picture} />
      </Touch>
    );
  }
}

const { exchange } = globalstyles;
const look = styles({
  place: { position: "absolute", right: exchange(42), bottom: exchange(270), padding: exchange(25) },
  picture: { width: exchange(180), height: exchange(180) },
});
