import { globalstyles } from "@globals";
import { catchBack } from "@platform/backKey";
import { type Shown, showAbove } from "@platform/overlay/rootLayer";
import { Box } from "@platform/view/Box";
import { Spinner } from "@platform/view/Spinner";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component, type ReactNode, useEffect, useRef } from "react";

export interface SpinnerOverlayProps {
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

/** Takes every touch while something is under way. */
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
        <SpinnerBox {...this.props} />
      </Box>
    );
    return titleHeight === undefined ? <AboveAll>{layer}</AboveAll> : layer;
  }
}

function SpinnerBox({ color = "white", size = "large", loadingText = "拼命处理中..." }: SpinnerOverlayProps) {
  const spinner = <Spinner size={size === "small" ? "small" : "large"} color={color} />;
  if (!globalstyles.isAndroid) return <Box style={look.bare}>{spinner}</Box>;
  return (
    <Box style={look.box}>
      {spinner}
      <Text style={look.text}>{loadingText}</Text>
    </Box>
  );
}

/** Stands above every screen, and holds the back key, as long as it is drawn. */
function AboveAll({ children }: { children: ReactNode }) {
  const shown = useRef<Shown>(undefined);
  useEffect(() => {
    const sheet = showAbove(null);
    const stopCatching = catchBack(() => true);
    shown.current = sheet;
    return () => {
      stopCatching();
      sheet.close();
    };
  }, []);
  useEffect(() => shown.current?.update(children), [children]);
  return null;
}

const side = globalstyles.deviceWidth / 2.5;
const look = styles({
  layer: {
    position: "absolute",
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: "center",
    justifyContent: "center",
  },
  box: {
    width: side,
    height: side,
    gap: 10,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 10,
    background: "rgba(0, 0, 0, 0.5)",
  },
  // Without a box a white spinner would be lost on a white page.
  bare: { filter: "drop-shadow(0 0 2px rgba(0, 0, 0, 0.55))" },
  text: { color: "#fcfcfc", textAlign: "center" },
});
