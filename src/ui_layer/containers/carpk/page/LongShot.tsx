import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { LogErr } from "@globals";
import { os } from "@platform/device";
import { canCapture, captureView } from "@platform/native/ViewShot";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { Spinner } from "@platform/view/Spinner";
import { centred, styles } from "@platform/view/styles";
import { createRef, type ReactNode } from "react";

interface LongShotProps {
  loadingColor: string;
  /** After every attempt, when the page has its usual height again. */
  onEnd: () => void;
  /** The web page, which must not scroll by itself while it is laid out whole. */
  children: (isscroll: boolean) => ReactNode;
}

interface State {
  isscroll: boolean;
  /** "unseen": it still takes the touches, while the phone draws what it sees. */
  cover?: "dark" | "unseen" | undefined;
}

const COVER_MS = 1500;
/** By then the whole page is painted. */
const CAPTURE_MS = { android: 4000, ios: 2500 };

/** Holds a web page, takes a picture of its whole length, and offers that for sharing. */
export class LongShot extends Screen<LongShotProps, State> {
  override state: State = { isscroll: true };
  private readonly container = createRef<HTMLDivElement>();
  private readonly sharePanel = createRef<SharePopupHandle>();
  private pageHeight: number | undefined;

  setHeight(told: unknown): void {
    const height = Number(told);
    if (Number.isFinite(height) && height > 0) this.pageHeight = height;
  }

  snapshot = this.onceFor([], async (height: unknown) => {
    this.setHeight(height);
    if (!canCapture()) {
      showToast("当前版本不支持此功能");
      this.props.onEnd();
      return;
    }
    showToast("正在截取长图...");
    const imgPath = await this.capture().catch((error) => void LogErr("snapshot", error));
    this.setState({ isscroll: true, cover: undefined }, this.props.onEnd);
    if (imgPath) this.sharePanel.current?.show(0, false, undefined, { imgPath });
  });

  private async capture(): Promise<string> {
    this.setState({ isscroll: false });
    this.later(COVER_MS, () => this.setState({ cover: "dark" }));
    await new Promise<void>((painted) => this.later(CAPTURE_MS[os], painted));
    await new Promise<void>((drawn) => this.setState({ cover: "unseen" }, () => this.afterFrame(drawn)));
    const file = await this.answer(captureView(this.container.current));
    return os === "android" ? file.replace(/^file:\/\//, "") : file;
  }

  override render() {
    const { loadingColor, children } = this.props;
    const { isscroll, cover } = this.state;
    const whole = !isscroll && this.pageHeight !== undefined && { flex: "none", height: this.pageHeight };
    return (
      <>
        <Scroll contentStyle={look.fill}>
          <Box ref={this.container} style={[look.fill, whole]}>
            {children(isscroll)}
          </Box>
        </Scroll>
        {cover && (
          <Box style={[look.cover, cover === "unseen" && look.unseen]}>
            <Spinner size="large" color={loadingColor} />
          </Box>
        )}
        <SharePopup ref={this.sharePanel} />
      </>
    );
  }
}

const look = styles({
  fill: { flexGrow: 1 },
  cover: { position: "absolute", inset: 0, ...centred, background: "rgba(0,0,0,.4)" },
  unseen: { opacity: 0 },
});
