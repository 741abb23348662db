import { AdvertisementService } from "@app/services/adverts/AdvertisementService";
import { readJumpRecord } from "@app/services/jumps/JumpRecord";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { guidePictures } from "@assets/shell/guide";
import { HelperUtils, isAndroid, LogErr } from "@globals";
import { SettingStorage } from "@network/SettingStorage";
import { catchBack } from "@platform/backKey";
import { events } from "@platform/events";
import { hidePagePicture } from "@platform/launch";
import { nativeModule } from "@platform/native/registry";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import { readLaunchMessage } from "./readLaunchMessage";

declare module "@platform/events" {
  interface EventPayloads {
    /** The guide or the launch advert has ended. */
    YJ_APP_LOAD_COMPLETE: Record<string, never>;
  }
}

/** A new marker shows the guide once more on every device. */
const GUIDE_MARKER = "2016-11-19 14:51:90";

const FADE_MS = 200;
/** A store that never answers must not lock the app behind the cover. */
const PATIENCE_MS = 5000;
/** A slow picture may come later than the ground that it stands on. */
const PICTURE_PATIENCE_MS = 1000;

interface LaunchOverlayState {
  /** Until the first picture stands, the overlay is a plain cover. */
  phase: "deciding" | "loading" | "shown" | "leaving" | "gone";
  /** The guide or the launch advert. */
  view: ReactNode;
}

/** Covers the app at its start: with the guide the first time, later with the advert kept from the last run. */
export class LaunchOverlay extends Screen<object, LaunchOverlayState> {
  override state: LaunchOverlayState = { phase: "deciding", view: null };

  override componentDidMount() {
    this.decide().catch(this.showNothing);
    this.later(PATIENCE_MS, this.showNothing);
    this.until(catchBack(this.goBack));
    AdvertisementService.downloadAdPage();
  }

  private async decide() {
    const view = await ((await isGuideDue()) ? this.guide() : this.advert());
    if (this.state.phase !== "deciding") return;
    this.setState({ phase: "loading", view });
    this.later(PICTURE_PATIENCE_MS, this.show);
  }

  private async guide() {
    const { GuidePager } = await import("./GuidePager");
    return <GuidePager startImage={guidePictures} onPageLoadEnd={this.show} onGuideEnd={this.end} />;
  }

  private async advert() {
    const { imgUrl } = await AdvertisementService.getAdvertisementData();
    const { LaunchAdView } = await import("./LaunchAdView");
    return (
      <LaunchAdView adImage={imgUrl} onAdLoadEnd={this.show} onAdClick={this.openAdvert} onAdEnd={this.end} />
    );
  }

  private showNothing = () => {
    if (this.state.phase !== "deciding") return;
    this.setState({ phase: "gone" }, hideSplashScreen);
    readLaunchMessage();
  };

  private show = () => {
    if (this.state.phase !== "loading") return;
    this.setState({ phase: "shown" }, hideSplashScreen);
  };

  private end = () => {
    if (this.state.phase === "leaving") return;
    this.setState({ phase: "leaving" });
    this.later(FADE_MS, () => this.setState({ phase: "gone" }));
    events.emit("YJ_APP_LOAD_COMPLETE", {});
  };

  /** The back key ends what covers the screens, and never closes one that can't be seen. */
  private goBack = (): boolean => {
    if (this.state.phase === "shown") this.end();
    return this.state.phase !== "gone";
  };

  private openAdvert = async () => {
    this.end();
    jumpTo(readJumpRecord(await AdvertisementService.readAdvertisementJumpData().catch(() => null)));
  };

  override render() {
    const { phase, view } = this.state;
    if (phase === "gone") return null;
    return (
      <Box style={[look.window, phase === "leaving" && look.leaving]}>
        {phase !== "deciding" && <Box style={[look.view, phase === "loading" && look.unseen]}>{view}</Box>}
        {phase === "leaving" && <Box style={look.shield} />}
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
  hidePagePicture();
  try {
    if (isAndroid) HelperUtils.getDeviceInfo().appLoadComplete?.();
    nativeModule("SplashScreen")?.hide?.();
  } catch (error) {
    LogErr("SplashScreen", error);
  }
}

const look = styles({
  window: { position: "absolute", inset: 0, background: "#fff" },
  view: { flex: 1, animation: "appear .2s" },
  unseen: { visibility: "hidden", animation: "none" },
  leaving: { animation: `vanish ${FADE_MS}ms forwards` },
  /** Takes the second tap of a hasty finger, which would hit the app below. */
  shield: { position: "absolute", inset: 0 },
});
