/*
 * Stacks the five tab pages in one place, with the tab bar, a spinner and the overlays around
 * them. A press on the bar and a mainScreenSelect event both end in onSelect, which counts the
 * choice, brings the page into view and, for a tab not yet announced, tells the store a little
 * later. The screen also starts the city robot and may offer to switch to the located city.
 */
import { AdvertisementService } from "@app/services/adverts/AdvertisementService";
import { cityRobot } from "@app/services/city/CityRobot";
import { takeCarLifeEntries } from "@app/services/jumps/carLifeEntries";
import { FootTabBarRect, tabBarSpace } from "@components/main/FootTabBarRect";
import { LaterView } from "@components/main/LaterView";
import { HelperUtils } from "@globals";
import { onAppState } from "@platform/device";
import { showAlert } from "@platform/overlay/alert";
import { ScenePage } from "@platform/router/ScenePage";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { later } from "@platform/view/later";
import { styles } from "@platform/view/styles";
import { tabbarOnSelect } from "@store/actions/MainScreenActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { type ReactNode, Suspense } from "react";
import HomePage from "./HomePage";
import type { laterViews } from "./laterViews";

/**
 * Gives back a loader and loads nothing yet. When called, it first imports the table and then runs
 * the entry's own import. The import of laterViews above is for types only, so it does not pull
 * the table in early.
 */
const codeOf = (view: keyof typeof laterViews) => async () => {
  const { laterViews } = await import("./laterViews");
  return laterViews[view]();
};

/** By tab. A page is drawn once and stays: a switch only brings another one into view. */
const pages: readonly ReactNode[] = [
  <HomePage key="home" />,
  <LaterView key="newcar" tab={1} load={codeOf("newcar")} />,
  <LaterView key="discover" tab={2} load={codeOf("discover")} />,
  <LaterView key="carlife" tab={3} load={codeOf("carlife")} />,
  <LaterView key="usercenter" tab={4} load={codeOf("usercenter")} />,
];
/**
 * Created once, like the pages, so React meets the same element on each render and can skip it
 * when only the shown tab or the spinner changes.
 */
const overlays = <LaterView load={codeOf("overlays")} />;
const SpinnerOverlay = later(async () => {
  const { SpinnerOverlay } = await import("@components/states/SpinnerOverlay");
  return { default: SpinnerOverlay };
});

/**
 * The tab's index is added to it: tab 3 is counted as 303.
 */
const FIRST_CLICK_CODE = 300;
const FIRST_SELECT_MS = 100;

const bind = bindStore(["mainScreenRedu"], { tabbarOnSelect });

class MainScreen extends Screen<BoundTo<typeof bind>, { shown: number; busy: boolean }> {
  override state = { shown: 0, busy: false };

  /**
   * Runs before any child mounts, whereas componentDidMount runs after the children's own.
   */
  constructor(props: BoundTo<typeof bind>) {
    super(props);
    cityRobot.start();
    this.until(cityRobot.removeListeners);
    this.until(takeCarLifeEntries());
    this.until(
      onAppState((state) => {
        if (state === "active") AdvertisementService.downloadAdPage();
      }),
    );
  }

  override componentDidMount() {
    this.listen("mainScreenSelect", this.onSelect);
    // Holds the last value heard, so a single false ends the spinner after several trues.
    this.listen("loadingListener", (busy) => this.setState({ busy }));
    this.offerLocatedCity();
  }

  private async offerLocatedCity() {
    const located = await this.latest("city", cityRobot.location(1));
    // Any other code, or a city without new cars, ends here without a word to the user.
    if (located.extra_code !== 0 || !located.extra_ifSupportNewCar) return;
    const { name } = located;
    showAlert({
      title: "提示",
      message: `davo定位到你在${name},是否切换到${name}?`,
      buttons: [{ text: "确定", onPress: () => cityRobot.cacheNewCarCity(located) }, { text: "取消" }],
    });
  }

  /**
   * An arrow field, because it is handed over as a bare function to both the listener and the tab
   * bar.
   */
  onSelect = (index: number): void => {
    // An index without a page, such as 7, leaves before it is counted or shown.
    if (!pages[index]) return;
    // Stands before the check for the shown tab, so choosing the same tab again is counted too.
    HelperUtils.uploadAction(FIRST_CLICK_CODE + index);
    if (index === this.state.shown) return;
    this.setState({ shown: index });
    // Only false means that the tab has been announced. Undefined must pass, or home, which has no
    // flag at first, would never be.
    if (this.props.mainScreenRedu.mainLoadBoo[index] === false) return;
    this.later(FIRST_SELECT_MS, () => this.props.tabbarOnSelect(index));
  };

  override render() {
    // All pages stay in the tree on each render; the shown index only decides which one goes
    // without the away style.
    const { shown, busy } = this.state;
    return (
      <>
        {pages.map((page, index) => (
          <Box key={index} style={[look.page, index !== shown && look.away]}>
            <ScenePage shown={index === shown}>{page}</ScenePage>
          </Box>
        ))}
        <FootTabBarRect onPress={this.onSelect} />
        <Suspense>{busy && <SpinnerOverlay visible />}</Suspense>
        {overlays}
      </>
    );
  }
}
/**
 * The binding supplies the store's state and the action, so the screen is used without props.
 */
export default bind<object>(MainScreen);

const look = styles({
  page: { position: "absolute", inset: `0 0 ${tabBarSpace}` },
  /** Keeps its layout and its scroll position, and costs nothing. */
  away: { visibility: "hidden", contentVisibility: "hidden" },
});
