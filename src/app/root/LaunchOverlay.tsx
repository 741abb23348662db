import { AdvertService } from "@app/services/AdvertService";
import { readJumpRecord } from "@app/services/JumpRecord";
import { jumpTo } from "@app/services/PageJumpRegistry";
import { guidePictures } from "@assets/shell";
import { globalstyles, HelperUtils, LogErr } from "@globals";
import { SettingStorage } from "@network/SettingStorage";
import { events } from "@platform/events";
import { nativeModule } from "@platform/native/registry";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { GuidePager } from "./GuidePager";
import { LaunchAdView } from "./LaunchAdView";
import { readLaunchMessage } from "./readLaunchMessage";

declare module "@platform/events" {
  interface EventPayloads {
    /** The guide or the launch advert has ended. */
    YJ_APP_LOAD_COMPLETE: Record<string, never>;
  }
}
declare module "@platform/native/registry" {
  interface NativeModules {
    /** The native launch picture. */
    SplashScreen: { hide?(): void };
  }
}

/** A new marker shows the guide once more on every device. */
const GUIDE_MARKER = "2016-11-19 14:51:90";

interface LaunchOverlayState {
  /** "cover" hides the app until it is known what the start shows. */
  shown: "cover" | "guide" | "advert" | "nothing";
  adImage: string;
  leaving: boolean;
}

const FADE_MS = 200;

/** Covers the app at its start: with the guide the first time, later with the advert kept from the last run. */
export class LaunchOverlay extends Screen<object, LaunchOverlayState> {
  override state: LaunchOverlayState = { shown: "cover", adImage: "", leaving: false };

  override componentDidMount() {
    this.decide();
    AdvertService.downloadAdPage();
  }

  private async decide() {
    try {
      if (await isGuideDue()) {
        this.setState({ shown: "guide" });
        return;
      }
      const { imgUrl } = await AdvertService.getAdvertisementData();
      this.setState({ shown: "advert", adImage: imgUrl });
    } catch {
      this.setState({ shown: "nothing" });
      hideSplashScreen();
      readLaunchMessage();
    }
  }

  private end = () => {
    if (this.state.leaving) return;
    this.setState({ leaving: true });
    this.later(FADE_MS, () => this.setState({ shown: "nothing" }));
    events.emit("YJ_APP_LOAD_COMPLETE", {});
  };

  private openAdvert = async () => {
    this.end();
    jumpTo(readJumpRecord(await AdvertService.readAdvertisementJumpData().catch(() => null)));
  };

  override render() {
    const { shown, adImage, leaving } = this.state;
    if (shown === "nothing") return null;
    return (
      <Box style={[look.window, leaving && look.leaving]}>
        {shown === "guide" && (
          <GuidePager startImage={guidePictures} onPageLoadEnd={hideSplashScreen} onGuideEnd={this.end} />
        )}
        {shown === "advert" && (
          <LaunchAdView
            adImage={adImage}
            onAdLoadEnd={hideSplashScreen}
            onAdClick={this.openAdvert}
            onAdEnd={this.end}
          />
        )}
        {leaving && <Box style={look.shield} />}
      </Box>
    );
  }
}

/** The marker is stored at once: whoever leaves the app during the guide has seen it. */
async function isGuideDue(): Promise<boolean> {
  const stored = await SettingStorage.get("START_FLAG");
  SettingStorage.set("START_FLAG", { flag: GUIDE_MARKER });
  return stored?.flag !== GUIDE_MARKER;
}

function hideSplashScreen(): void {
  try {
    if (globalstyles.isAndroid) HelperUtils.getDeviceInfo().appLoadComplete?.();
    nativeModule("SplashScreen")?.hide?.();
  } catch (error) {
    LogErr("SplashScreen", error);
  }
}

const look = styles({
  window: { position: "absolute", inset: 0, background: "#fff" },
  leaving: { animation: `vanish ${FADE_MS}ms forwards` },
  /** Takes the second tap of a hasty finger, which would hit the app below. */
  shield: { position: "absolute", inset: 0 },
});
