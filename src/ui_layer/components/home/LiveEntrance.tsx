import { type AdItem, getAds } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { scale } from "@globals";
import type { Load } from "@platform/Load";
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

/** Floats over the home tab while there is something live to enter. */
export class LiveEntrance extends Screen<LiveEntranceProps> {
  private readonly advert: Load<AdItem | undefined> = this.opensWith(
    async () => (await getAds([POSITION]))[POSITION]?.items?.[0] ?? this.advert.data,
  );
  getLiveEntranceData = this.advert.load;

  /** Asks again whenever its page is drawn anew. */
  override componentDidUpdate(before: LiveEntranceProps) {
    if (before !== this.props) this.advert.load();
  }

  override render() {
    const { imgUrl, jump } = this.advert.data ?? {};
    const shown = Boolean(imgUrl && jump);
    return (
      <>
        {this.props.children?.(shown ? BOTTOM + SIDE + 2 * MARGIN : undefined)}
        {shown && (
          <Touch style={look.place} label="直播" onPress={() => jumpTo(jump)}>
            <Picture source={imgUrl} fit="contain" style={look.picture} />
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
