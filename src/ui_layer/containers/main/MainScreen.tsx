import { AdvertisementService } from "@app/services/adverts/AdvertisementService";
import { cityRobot } from "@app/services/city/CityRobot";
import { takeCarLifeEntries } from "@app/services/jumps/carLifeEntries";
import { FootTabBarRect, tabBarSpace } from "@components/main/FootTabBarRect";
import { LaterView } from "@components/main/LaterView";
import { SpinnerOverlay } from "@components/states/SpinnerOverlay";
import { HelperUtils } from "@globals";
import { onAppState } from "@platform/device";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { tabbarOnSelect } from "@store/actions/MainScreenActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { createRef, type ReactNode } from "react";
import HomePage from "./HomePage";

/** By tab. A page is drawn once and stays: a switch only brings another one into view. */
const pages: readonly ReactNode[] = [
  <HomePage key="home" />,
  <LaterView key="newcar" tab={1} load={() => import("./NewCarTabPage")} />,
  <LaterView key="discover" tab={2} load={() => import("@containers/discover/tab/DiscoverPage")} />,
  <LaterView key="carlife" tab={3} load={() => import("./CarLifeTabPage")} />,
  <LaterView key="usercenter" tab={4} load={() => import("@containers/user/centre/NewUserCentre")} />,
];
const overlays = <LaterView load={() => import("./MainOverlays")} />;

const FIRST_CLICK_CODE = 300;
const FIRST_SELECT_MS = 100;

const bind = bindStore(["mainScreenRedu"], { tabbarOnSelect });

class MainScreen extends Screen<BoundTo<typeof bind>, { shown: number }> {
  override state = { shown: 0 };
  private readonly spinner = createRef<SpinnerOverlay>();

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
    this.listen("loadingListener", (visible) =>
      visible ? this.spinner.current?.show() : this.spinner.current?.hide(),
    );
    this.offerLocatedCity();
  }

  private async offerLocatedCity() {
    const located = await this.latest("city", cityRobot.location(1));
    if (located.extra_code !== 0 || !located.extra_ifSupportNewCar) return;
    const { name } = located;
    showAlert({
      title: "提示",
      message: `davo定位到你在${name},是否切换到${name}?`,
      buttons: [{ text: "确定", onPress: () => cityRobot.cacheNewCarCity(located) }, { text: "取消" }],
    });
  }

  onSelect = (index: number): void => {
    if (!pages[index]) return;
    HelperUtils.uploadAction(FIRST_CLICK_CODE + index);
    if (index === this.state.shown) return;
    this.setState({ shown: index });
    if (this.props.mainScreenRedu.mainLoadBoo[index] === false) return;
    this.later(FIRST_SELECT_MS, () => this.props.tabbarOnSelect(index));
  };

  override render() {
    const { shown } = this.state;
    return (
      <>
        {pages.map((page, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place
          <Box key={index} style={[look.page, index !== shown && look.away]}>
            {page}
          </Box>
        ))}
        <FootTabBarRect onPress={this.onSelect} />
        <SpinnerOverlay ref={this.spinner} />
        {overlays}
      </>
    );
  }
}
export default bind<object>(MainScreen);

const look = styles({
  page: { position: "absolute", inset: `0 0 ${tabBarSpace}` },
  /** Keeps its layout and its scroll position, and costs nothing. */
  away: { visibility: "hidden", contentVisibility: "hidden" },
});
