/*
 * Shows the camera behind a frame and looks for a code, or reads one from a picture of the album.
 * Both ways end in `handBack`, which passes on a single text and closes the scene. The torch is
 * state because it is drawn; whether a code was read is a plain field. The moving line is
 * decoration and has no part in the reading.
 */
import { afterSalesIcons } from "@assets/afterSales";
import { icons } from "@assets/icons";
import { callGiven, deviceWidth, globalstyles, ink, scale, space } from "@globals";
import { readCode } from "@platform/codes";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { CameraView } from "@platform/view/CameraView";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { pickOrTell } from "../pickOrTell";
import { RoundButton } from "../RoundButton";

interface QRCodeParams {
  /** Hears the text of the first code, once. */
  callback?: (text: string) => void;
}

const { isIPhoneX } = globalstyles;
const FRAME = scale(736);
/**
 * Moves the line from the top of the frame to its bottom, so it has to use the frame's own height.
 */
const SWEEP = [{ transform: "none" }, { transform: `translateY(${FRAME}px)` }];
/** The screen's width in a phone's own pixels: with fewer, the thin bars of a code run together. */
const PHOTO_SIZE = Math.trunc(deviceWidth * 3);

/** Reads one QR or bar code, from the camera or from a picture of the album. */
export default class QRCode extends Screen<QRCodeParams, { torch: boolean }> {
  override state = { torch: false };
  private readonly line = createRef<HTMLDivElement>();
  /**
   * Not state, because `setState` may take effect later, and a second code could slip through in
   * between.
   */
  private hasRead = false;

  override componentDidMount() {
    this.whenIdle(() => {
      // There is no element if the scene was closed before it became idle, hence the optional
      // calls.
      const sweep = this.line.current?.animate(SWEEP, { duration: 2000, iterations: Infinity });
      // Cancelling an animation rejects its `finished` promise, which would otherwise be reported
      // as an unhandled rejection.
      sweep?.finished.catch(() => {});
      // An endless animation keeps its element, and so the whole closed scene, in memory.
      this.until(() => sweep?.cancel());
    });
  }

  /**
   * An arrow function, since the camera view gets it as a bare value and `this` must still be the
   * scene.
   */
  private handBack = (text: string) => {
    // A code seen while the scene is not shown is dropped without setting the flag, so a later one
    // still counts. Without a context the scene is taken as shown.
    if (this.hasRead || this.context?.isShown() === false) return;
    // Set before the callback runs, so a code that arrives during it is ignored.
    this.hasRead = true;
    callGiven(this.props.callback, text);
    this.closeScene();
  };

  private readFromAlbum = async () => {
    const picking = pickOrTell("album", { quality: 0.3, maxWidth: PHOTO_SIZE, maxHeight: PHOTO_SIZE });
    const [photo] = await this.answer(picking);
    // No photo was picked, so there is nothing to read or to add.
    if (!photo) return;
    // A failure is turned into a value, which leaves three cases: a text is handed back, an error
    // shows its message, and undefined, for a picture without a code, shows the default advice.
    const code = await this.answer(readCode(photo.file)).catch((error: Error) => error);
    if (typeof code === "string") this.handBack(code);
    else showToast(code?.message || "请重新选择图片二维码");
  };

  override render() {
    const { torch } = this.state;
    return (
      <Box style={look.screen}>
        <CameraView style={look.camera} torch={torch} onCode={this.handBack} onFailure={showToast} />
        <Box style={look.frame}>
          <Box style={look.corners} />
          <Box ref={this.line} style={look.line} />
        </Box>
        <Text style={look.advice}>将码放入框內，即可自动扫描</Text>
        <Box style={look.bar}>
          <RoundButton icon={icons.previous} label="返回" style={look.back} onPress={this.closeScene} />
          <RoundButton icon={afterSalesIcons.album} label="相册" onPress={this.readFromAlbum} />
          <RoundButton
            icon={torch ? afterSalesIcons.torchOn : afterSalesIcons.torchOff}
            label={torch ? "关掉手电筒" : "打开手电筒"}
            onPress={() => this.setState({ torch: !torch })}
          />
        </Box>
      </Box>
    );
  }
}

/**
 * The larger of the two wins: a base of 20px and an inset of 47px give 47px. It goes into both the
 * height and the top padding of the bar.
 */
const ABOVE_BAR = `max(${isIPhoneX ? scale(60) : 0}px, env(safe-area-inset-top))`;
const BEAM = "#ff4d55";
/**
 * One opaque square of 24px for the mask. Four of them joined let the border show at the corners
 * alone; their colour doesn't matter, just that they are opaque.
 */
const corner = (place: string) => `linear-gradient(#000, #000) ${place} / 24px 24px no-repeat`;
/**
 * The frame's shadow spreads by 100vmax and so dims what lies around the frame but not its inside,
 * and the screen's hidden overflow cuts it off. The advice is positioned and comes later in the
 * tree, so it is painted over that shadow.
 */
const look = styles({
  screen: { flex: 1, ...centred, overflow: "hidden", background: "#222" },
  camera: { position: "absolute", inset: 0, width: "100%", height: "100%" },
  frame: {
    position: "relative",
    width: FRAME,
    height: FRAME,
    outline: "1px solid rgba(255,255,255,.5)",
    boxShadow: "0 0 0 100vmax rgba(0,0,0,.5)",
  },
  corners: {
    position: "absolute",
    inset: -2,
    border: `3px solid ${BEAM}`,
    WebkitMask: ["left top", "right top", "left bottom", "right bottom"].map(corner).join(),
  },
  line: { height: 2, background: `linear-gradient(90deg, transparent, ${BEAM}, transparent)` },
  advice: { position: "relative", marginTop: scale(70), fontSize: scale(44), color: ink.onColour },
  bar: {
    position: "absolute",
    inset: "0 0 auto",
    height: `calc(${scale(200)}px + ${ABOVE_BAR})`,
    padding: `${ABOVE_BAR} ${space.edge}px 0`,
    ...inRow,
    gap: space.edge,
  },
  back: { marginRight: "auto" },
});
