/*
 * Shows a video in a frame with floating buttons over it, either in the platform's player or as a
 * web page, depending on the address. Full screen is a state of this component beside the
 * platform's own full screen, and the button, the back key, the platform's callback and a message
 * from the page all change it through the same two methods. The measured frame decides whether the
 * picture is drawn on its side. A failure of either kind of player leads to one retry text.
 */
import { foreignHost } from "@app/services/web/foreignHost";
import { isTrustedPage } from "@app/services/web/isTrustedPage";
import { discoverIcons } from "@assets/discover";
import { icons } from "@assets/icons";
import { HostName } from "@components/web/pageTitle";
import { ink, scale } from "@globals";
import { showFullScreen } from "@platform/fullScreen";
import { isPageAddress } from "@platform/links";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { Box } from "@platform/view/Box";
import type { Frame } from "@platform/view/measure";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Video } from "@platform/view/Video";
import { WebFrame } from "@platform/web/WebFrame";
import { createRef } from "react";
import { FloatingButton } from "../FloatingButton";

interface OnlineVideoPlayerProps {
  videoUrl: string;
  /** With it the player has a close button. */
  onVideoClose?: () => void;
}

interface State {
  full: boolean;
  failed: boolean;
  /** Whose page is in view, once somebody has told. */
  owner?: string;
  /** The size of the picture on its side, while the frame is higher than wide. */
  turned?: Pick<Frame, "width" | "height"> | undefined;
}

/** Plays a file itself, and shows any other address as the page of its own player. */
export class OnlineVideoPlayer extends Screen<OnlineVideoPlayerProps, State> {
  override state: State = { full: false, failed: false };
  /**
   * The element that goes full screen; its ref is null until the component has mounted.
   */
  private readonly frame = createRef<HTMLDivElement>();
  private leaveFullScreen: Stop | undefined;

  override componentDidMount() {
    // Returning true tells that the key was used up for leaving full screen; false leaves it to
    // whoever handles it next. `full` is read before the change, so the answer describes the state
    // at the press.
    this.onBack(() => {
      const { full } = this.state;
      if (full) this.changeToPortrait();
      return full;
    });
  }

  private toggleFullScreen = () => {
    // While full, this is the way out. Without a mounted frame nothing can be enlarged, so the
    // state falls back to not full.
    if (this.state.full || !this.frame.current) return this.changeToPortrait();
    // `changeToPortrait` goes along as a callback, so that `full` doesn't stay true when full
    // screen ends by other means than the buttons here.
    this.leaveFullScreen = this.until(showFullScreen(this.frame.current, this.changeToPortrait));
    this.setState({ full: true });
  };

  /**
   * May be called when not full: the stop is optional and setting `full` to false again changes
   * nothing.
   */
  private changeToPortrait = () => {
    this.leaveFullScreen?.();
    this.setState({ full: false });
  };

  /**
   * A frame 400 wide and 800 high gives a picture 800 wide and 400 high, which covers the frame
   * once rotated by 90 degrees. A wide or square frame gives undefined, and the stage keeps its
   * usual size.
   */
  private measure = ({ width, height }: Frame) =>
    this.setState({ turned: height > width ? { width: height, height: width } : undefined });

  private fail = () => this.setState({ failed: true });

  /**
   * Looks for ".mp4" anywhere in the address, so a query after the file name does no harm. The
   * case of the letters counts.
   */
  private get isFile(): boolean {
    return this.props.videoUrl.includes(".mp4");
  }

  private get video() {
    const { videoUrl } = this.props;
    // Comes before the choice of player, so it serves both. The failed player is gone while the
    // text shows, and a tap mounts a new one, which is the retry.
    if (this.state.failed) {
      return (
        <Touch style={look.failure} onPress={() => this.setState({ failed: false })}>
          <Text>视频加载失败，点击重试</Text>
        </Touch>
      );
    }
    if (this.isFile) return <Video address={videoUrl} style={look.video} onFailed={this.fail} />;
    // The page can ask for full screen with the exact text "fullScreen", heeded only when the
    // message is marked as trusted. It toggles, so the same text also leads back.
    return (
      <WebFrame
        source={{ uri: videoUrl }}
        style={look.video}
        trusts={isTrustedPage}
        onOwner={(owner) => this.setState({ owner })}
        onText={({ text, trusted }) => trusted && text === "fullScreen" && this.toggleFullScreen()}
        onFailed={this.fail}
      />
    );
  }

  override render() {
    const { videoUrl, onVideoClose } = this.props;
    // Until the web frame has told an owner, the video's own address stands in for it.
    const { full, turned, owner = videoUrl } = this.state;
    if (!isPageAddress(videoUrl)) return null;
    // A file has no page whose host could be named. Where there is no host, an empty box of the
    // same style keeps the buttons at their ends.
    const host = this.isFile ? undefined : foreignHost(owner);
    return (
      <Box ref={this.frame} style={[look.frame, full && look.full]} onLayout={this.measure}>
        <Box style={[look.stage, full && turned && [look.onItsSide, turned]]}>
          {this.video}
          <Box style={[look.buttons, full && (turned ? look.besideBars : look.belowBars)]}>
            <FloatingButton
              label="返回"
              icon={icons.previous}
              onPress={full ? this.changeToPortrait : this.closeScene}
            />
            {host ? <HostName {...host} style={look.host} /> : <Box style={look.host} />}
            <FloatingButton
              label={full ? "退出全屏" : "全屏"}
              icon={full ? discoverIcons.shrink : discoverIcons.enlarge}
              onPress={this.toggleFullScreen}
            />
            {onVideoClose && <FloatingButton label="关闭视频" icon={icons.close} onPress={onVideoClose} />}
          </Box>
        </Box>
      </Box>
    );
  }
}

/**
 * At least 4px from the edge, and more where the safe area asks for it: an inset of 44px gives
 * 44px, one of 0 gives 4px.
 */
const besideOf = (side: string) => `max(4px, env(safe-area-inset-${side}))`;
/**
 * `onItsSide` centres the stage by its middle before rotating it, since its width and height are
 * those of the frame exchanged. `buttons` ignores the pointer, so that taps between the buttons
 * reach the picture.
 */
const look = styles({
  frame: { position: "relative", height: scale(700), background: "#000" },
  full: { position: "absolute", inset: 0, zIndex: 10, height: "auto" },
  stage: { position: "absolute", width: "100%", height: "100%" },
  // Where the screen could not be turned, the picture turns instead.
  onItsSide: { top: "50%", left: "50%", transform: "translate(-50%, -50%) rotate(90deg)" },
  video: { flex: 1, width: "100%", minHeight: 0, backgroundColor: "#000" },
  failure: { flex: 1, ...centred, fontSize: 14, color: ink.onColour },
  buttons: {
    position: "absolute",
    inset: "env(safe-area-inset-top) 4px auto",
    flexDirection: "row",
    pointerEvents: "none",
  },
  belowBars: { inset: `env(safe-area-inset-top) ${besideOf("right")} auto ${besideOf("left")}` },
  // The picture's left is the phone's top.
  besideBars: { inset: `0 ${besideOf("bottom")} auto ${besideOf("top")}` },
  host: { flex: 1, alignSelf: "center", color: ink.onColour, textShadow: "0 0 3px #000, 0 0 3px #000" },
});
