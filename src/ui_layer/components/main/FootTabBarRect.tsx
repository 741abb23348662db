/*
 * Draws the tab bar of the main screen and decides what the choice of a tab sets going. Taps,
 * `mainScreenSelect` and, by name, `footTabBaronPress` all end in `onSelect`, which announces the
 * choice at once and moves the selection a frame later. On the discover tab a reload of the news
 * may come before the announcement or replace it. The bar also keeps the shared cart count up to
 * date by events, and swaps its built-in drawings for the operators' pictures once these have
 * loaded.
 */
import { getAds } from "@app/services/adverts/adverts";
import { PageFlowTracker } from "@app/services/statistics/PageFlowTracker";
import {
  backTo,
  fc2,
  globalstyles,
  isAndroid,
  LogInfo,
  phoneBars,
  STORAGE,
  sc1,
  scale,
  setCartNum,
} from "@globals";
import { clock } from "@platform/clock";
import { hairline } from "@platform/device";
import { events } from "@platform/events";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type MainTabName, mainTabs } from "./mainTabs";
import { serverIconsOf } from "./serverIcons";

declare module "@platform/events" {
  interface EventPayloads {
    /** Selects a tab by its name and closes what lies over the main screen. */
    footTabBaronPress: MainTabName;
    /** A tab was chosen. Pages that wait for their first choice begin to load. */
    tabInitClick: number;
    /** The discover tab has news to load. */
    YJ_UPDATE_NEWS: true;
    /** How many messages the user has not read. */
    YJ_UNREDCOUNT_NOTICE: number;
  }
}

interface FootTabBarRectProps {
  /** Shows the page of a tab. */
  onPress: (index: number) => void;
}

interface State {
  selectedIndex: number;
  isShowNewsPoint: boolean;
  isShowPoint: boolean;
}

/**
 * Looked up by name, so the tabs may change their order without touching the rule for news.
 */
const DISCOVER = mainTabs.findIndex(({ name }) => name === "discover");
const DOUBLE_TAP_MS = 1000;
const ICONS_DELAY_MS = 1000;
const NORMAL_ICONS = "MA-SYX-33";
const SELECTED_ICONS = "MA-SYX-32";
/** The operators' icons are the same everywhere. */
const ICONS_CITY = "广州市";

export class FootTabBarRect extends Screen<FootTabBarRectProps, State> {
  override state: State = {
    selectedIndex: 0,
    isShowNewsPoint: false,
    isShowPoint: false,
  };
  /** The operators' icons, once all of them are there. */
  private readonly serverIcons = this.loads(async () => {
    const ads = await getAds([SELECTED_ICONS, NORMAL_ICONS], { cityName: ICONS_CITY });
    return serverIconsOf(ads[NORMAL_ICONS], ads[SELECTED_ICONS]);
  });
  getFootBarIcon = this.serverIcons.load;
  private lastBackPressed = 0;

  override componentDidMount() {
    this.listen("mainScreenSelect", this.onSelect);
    this.listen("footTabBaronPress", this.selectByName);
    // The bar hears its own announcement too: the stored count that `announceCartCount` emits
    // reaches `setCartNum` this way.
    this.listen("YJ_CART_COUNT_CHANGED", setCartNum);
    this.listen("YJ_UNREDCOUNT_NOTICE", (count) => this.setState({ isShowPoint: count > 0 }));
    this.listen("YJ_CHECK_NEWS", (isShowNewsPoint) => this.setState({ isShowNewsPoint }));
    // The request waits for an idle moment and then another second, which keeps it out of the way
    // of the first drawing.
    this.whenIdle(() => this.later(ICONS_DELAY_MS, this.getFootBarIcon));
    this.announceCartCount();
  }

  onSelect = (index: number): void => {
    if (!mainTabs[index]) return;
    // The page that the tab shows begins to build before it comes into view.
    const shown = this.until(
      clock.frame(() => {
        // `shown` has its value only after `clock.frame` has returned. The callback must therefore
        // come later: run at once, it would throw a ReferenceError here.
        shown();
        this.show(index);
      }),
    );
    // Only the announcement is left out: the frame is booked already. Whoever taps discover,
    // another tab and discover again within a second gets a reload, and discover is still
    // selected.
    if (index === DISCOVER && this.reloadsNews()) return;
    events.emit("tabInitClick", index);
  };

  private show(index: number) {
    // `onPress` and the tracker hear of moves only. Tab 0 is selected from the start, so no call
    // is made for it.
    if (this.state.selectedIndex === index) return;
    this.setState({ selectedIndex: index });
    this.props.onPress(index);
    PageFlowTracker.channel = index;
  }

  /** News are loaded when there are some, and by a double tap, which is no choice of the tab. */
  private reloadsNews(): boolean {
    const now = clock.now();
    const doubleTap = !this.state.isShowNewsPoint && now - this.lastBackPressed <= DOUBLE_TAP_MS;
    // The point goes out with the tap, without waiting for the news to load.
    if (this.state.isShowNewsPoint) this.setState({ isShowNewsPoint: false });
    else if (!doubleTap) {
      // Only a tap that counts as a plain choice sets the time. With taps at 0, 400 and 800 ms the
      // second and the third both reload, each being within 1000 ms of the first.
      this.lastBackPressed = now;
      return false;
    }
    events.emit("YJ_UPDATE_NEWS", true);
    // After a double tap `onSelect` stays silent. With the point showing this is false, so
    // `tabInitClick` follows the reload.
    return doubleTap;
  }

  private selectByName = (name: MainTabName) => {
    const index = mainTabs.findIndex((tab) => tab.name === name);
    // The type holds at compile time only. An unknown name at run time is logged, and neither the
    // selection nor the open scenes change.
    if (index < 0) {
      LogInfo("not find tab named by ", name);
      return;
    }
    this.onSelect(index);
    backTo("MainScreen");
  };

  private async announceCartCount() {
    const count = await this.latest(
      "cart",
      STORAGE.load<unknown>({ key: "CartCount" }).catch(() => 0),
    );
    // A failed read, 0 or something that is no number sends nothing, so the count known so far
    // stays. A stored "7" goes out as the number 7.
    if (Number(count)) events.emit("YJ_CART_COUNT_CHANGED", Number(count));
  }

  private hasPoint(name: MainTabName): boolean {
    const { isShowNewsPoint, isShowPoint } = this.state;
    // The news point goes out when its tab is chosen; the other stays until an unread count of 0
    // arrives.
    return (name === "discover" && isShowNewsPoint) || (name === "usercenter" && isShowPoint);
  }

  override render() {
    const { selectedIndex } = this.state;
    const serverIcons = this.serverIcons.data;
    return (
      <Box style={look.bar} role="tablist">
        {mainTabs.map(({ name, title, icon, selected }, index) => {
          const isSelected = index === selectedIndex;
          // Before the icons have loaded both are undefined, and the built-in drawing is used,
          // which doesn't need them.
          const [normal, chosen] = serverIcons?.[index] ?? [];
          return (
            <Touch
              key={name}
              style={look.tab}
              role="tab"
              label={title}
              checked={isSelected}
              feedback="none"
              onPress={() => this.onSelect(index)}
            >
              {serverIcons ? (
                <Picture source={isSelected ? chosen : normal} fit="contain" style={look.icon} />
              ) : (
                <BuiltInIcon
                  drawing={isSelected ? selected : icon}
                  name={title}
                  color={isSelected ? sc1 : fc2}
                />
              )}
              {this.hasPoint(name) && <Box style={look.point} label="有新内容" />}
            </Touch>
          );
        })}
      </Box>
    );
  }
}

/** A drawing over the tab's name, as the operators' pictures have both. */
const BuiltInIcon = ({ drawing, name, color }: { drawing: string; name: string; color: string }) => (
  <Box style={look.icon}>
    <Icon source={drawing} size={ICON * 0.62} color={color} />
    <Text style={[look.name, { color }]}>{name}</Text>
  </Box>
);

const { isIPhoneX } = globalstyles;
const ICON = isAndroid ? 30 : 34;
const BAR_HEIGHT = 50;
/** Room for the home indicator. */
const LIFT = `max(${isIPhoneX ? 24 : 0}px, ${phoneBars.bottom})`;
/** What the bar takes of the screen. */
export const tabBarSpace = `calc(${BAR_HEIGHT}px + ${LIFT})`;

/**
 * The point's middle lies on the icon's right edge: half the icon's width from the tab's centre,
 * less half its own. With an icon of 34 in a bar of 50, the icon begins 8 from the top, and the
 * point `scale(4)` above that.
 */
const look = styles({
  bar: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: LIFT,
    height: BAR_HEIGHT,
    flexDirection: "row",
    background: "#fff",
    boxShadow: `0 -${hairline}px 0 #ddd`,
  },
  tab: { flex: 1, ...centred },
  icon: { width: ICON, height: ICON, alignItems: "center", justifyContent: "space-between" },
  name: { fontSize: ICON / 3, lineHeight: ICON * 0.34 },
  point: {
    position: "absolute",
    left: `calc(50% + ${ICON / 2 - scale(10)}px)`,
    top: (BAR_HEIGHT - ICON) / 2 - scale(4),
    width: scale(20),
    height: scale(20),
    borderRadius: scale(10),
    background: sc1,
  },
});
