/*
 * Puts the card page and the self-service page on top of each other and shows one at a time, as
 * the tab bar tells. The chosen road and the city live in this screen's state and go down to the
 * bar and the self-service page. A new city also reloads that page through its ref, while the card
 * page is left alone.
 */
import NYearMaintainPage from "@components/maintenance/card/NYearMaintainPage";
import { cityToStartIn, type MaintenanceEntryParams } from "@components/maintenance/entry";
import { Refresh } from "@components/maintenance/items/ItemsScreen";
import NSelfMainTainPage from "@components/maintenance/items/NSelfMainTainPage";
import { pickCarLifeCity } from "@components/maintenance/NightBar";
import type { Id } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { pageLook } from "../pageLook";
import { MaintainCenterTabBar, type Road } from "./MaintainCenterTabBar";

interface MaintainCenterParams extends MaintenanceEntryParams {
  annualcardId?: Id | undefined;
}

interface State {
  road: Road;
  /** The self-service page is drawn when it is first shown, and kept from then on. */
  selfSeen: boolean;
  cityName: string;
}

const KEY = "MaintainCenter";

/** Both ways to book a service, for whoever holds a card. */
export default class MaintainCenter extends Screen<MaintainCenterParams, State> {
  override state: State = { road: "card", selfSeen: false, cityName: cityToStartIn(this.props.cityName) };
  /**
   * Empty until the self-service page has been shown once.
   */
  private readonly selfPage = createRef<NSelfMainTainPage>();

  /**
   * selfSeen never goes back to false. From card to self and back it reads false, true, true, so
   * the page stays mounted and keeps what the user did there.
   */
  private show = (road: Road) => this.setState({ road, selfSeen: this.state.selfSeen || road === "self" });

  private pickCity = () =>
    pickCarLifeCity((cityName) => {
      this.setState({ cityName });
      // The city goes along as an argument besides being set in the state. The optional call
      // covers a page that is not mounted.
      this.whenIdle(() => this.selfPage.current?.chooseForRefresh(Refresh.CITY, undefined, cityName));
    });

  override render() {
    // entry still holds the cityName of the params, so the props written after its spread must
    // stay after it, or the starting city would replace the picked one.
    const { annualcardId = "", from, title = "自助保养", ...entry } = this.props;
    const { road, selfSeen, cityName } = this.state;
    return (
      <Box style={pageLook.grey}>
        <MaintainCenterTabBar road={road} cityName={cityName} onRoad={this.show} onCity={this.pickCity} />
        <Box style={pageLook.grey}>
          <Box style={[look.page, road !== "self" && look.hidden]}>
            {selfSeen && (
              <NSelfMainTainPage
                {...entry}
                ref={this.selfPage}
                title={title}
                cityName={cityName}
                from={from || KEY}
                noTitleBar
                hasYearCard
              />
            )}
          </Box>
          <Box style={[look.page, road !== "card" && look.hidden]}>
            <NYearMaintainPage key={annualcardId} annualcardId={annualcardId} from={KEY} />
          </Box>
        </Box>
      </Box>
    );
  }
}

/**
 * Both pages fill the same area. The one not shown stays mounted and laid out, which removing it
 * would undo.
 */
const look = styles({
  page: { position: "absolute", inset: 0 },
  hidden: { visibility: "hidden" },
});
