import { deviceWidth, isAndroid, naviBarHeight, phoneBars } from "@globals";
import { catchBack } from "@platform/backKey";
import { clock } from "@platform/clock";
import { type Shown, showAbove } from "@platform/overlay/rootLayer";
import { PATIENCE_MS } from "@platform/patience";
import { SceneContext } from "@platform/router/SceneContext";
import { stopAll } from "@platform/stop";
import { Box } from "@platform/view/Box";
import { Spinner } from "@platform/view/Spinner";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, type ReactNode, useContext, useEffect, useLayoutEffect, useRef, useState } from "react";

interface SpinnerOverlayProps {
  visible?: boolean;
  loadingText?: string;
  color?: string;
  size?: "small" | "normal" | "large";
  overlayColor?: string;
  /** Covers only its parent from this height down, so that the title bar stays usable. */
  titleHeight?: number;
}

interface State {
  visible: boolean;
  /** The property that `visible` was last taken from. */
  given: boolean;
}

/** Takes every touch while something is under way, and for a while the way back too. */
export class SpinnerOverlay extends Component<SpinnerOverlayProps, State> {
  static getDerivedStateFromProps = ({ visible = false }: SpinnerOverlayProps, { given }: State) =>
    visible === given ? null : { visible, given: visible };

  override state: State = { visible: this.props.visible ?? false, given: this.props.visible ?? false };

  show = (): void => this.setState({ visible: true });
  hide = (): void => this.setState({ visible: false });

  override render() {
    if (!this.state.visible) return null;
    const { overlayColor = "transparent", titleHeight } = this.props;
    const layer = (
      <Box style={[look.layer, { top: titleHeight ?? 0, background: overlayColor }]}>
        {titleHeight ? <Box style={look.cover} /> : <WholeCover />}
        <SpinnerBox {...this.props} />
      </Box>
    );
    return titleHeight === undefined ? <AboveAll>{layer}</AboveAll> : layer;
  }
}

/** Holds the back key for as long as an ordinary answer takes. Then it answers the style that frees the title bar's arrow. */
export function useWayBack(): Style {
  const scene = useContext(SceneContext);
  const [held, setHeld] = useState(true);
  useLayoutEffect(() => {
    if (!held) return;
    return stopAll(
      catchBack(() => scene?.isShown() !== false),
      clock.after(PATIENCE_MS, () => setHeld(false)),
    );
  }, [held, scene]);
  return !held && look.besideArrow;
}

const WholeCover = () => <Box style={[look.cover, useWayBack()]} />;

function SpinnerBox({ color = "white", size = "large", loadingText = "拼命处理中..." }: SpinnerOverlayProps) {
  const spinner = <Spinner size={size === "small" ? "small" : "large"} color={color} />;
  if (!isAndroid) return <Box style={look.bare}>{spinner}</Box>;
  return (
    <Box style={look.box}>
      {spinner}
      <Text style={look.text}>{loadingText}</Text>
    </Box>
  );
}

/** Stands above every screen as long as it is drawn. */
function AboveAll({ children }: { children: ReactNode }) {
  const shown = useRef<Shown>(undefined);
  useEffect(() => {
    const sheet = showAbove(null);
    shown.current = sheet;
    return sheet.close;
  }, []);
  useEffect(() => shown.current?.update(children), [children]);
  return null;
}

const side = deviceWidth / 2.5;
/** The corner in which a title bar has its back arrow. */
const ARROW = { right: "80px", bottom: `calc(${naviBarHeight}px + ${phoneBars.top})` };
const look = styles({
  besideArrow: {
    clipPath: `polygon(${ARROW.right} 0, 100% 0, 100% 100%, 0 100%, 0 ${ARROW.bottom}, ${ARROW.right} ${ARROW.bottom})`,
  },
  layer: {
    position: "absolute",
    right: 0,
    bottom: 0,
    left: 0,
    ...centred,
    pointerEvents: "none",
  },
  cover: { position: "absolute", inset: 0, pointerEvents: "auto" },
  box: {
    width: side,
    height: side,
    gap: 10,
    ...centred,
    borderRadius: 10,
    background: "rgba(0, 0, 0, 0.5)",
  },
  // Without a box a white spinner would be lost on a white page.
  bare: { filter: "drop-shadow(0 0 2px rgba(0, 0, 0, 0.55))" },
  text: { color: "#fcfcfc", textAlign: "center" },
});
