import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface SlideInDrawerProps {
  /** Makes it a white panel of this width; the rest is shaded, and a tap there closes it. */
  width?: number;
  /** The colour of that shade. */
  shade?: string;
  /** At every close, whoever closes it. */
  onClose?: () => void;
  children?: ReactNode;
}

/** A panel that slides in from the right over its parent. Opened through a reference. */
export class SlideInDrawer extends Screen<SlideInDrawerProps, { open: boolean }> {
  override state = { open: false };
  private stopCatching: Stop | undefined;

  open = (): void => {
    if (this.stopCatching) return;
    this.stopCatching = this.onBack(this.close);
    this.setState({ open: true });
  };

  close = (): void => {
    if (!this.stopCatching) return;
    this.stopCatching();
    this.stopCatching = undefined;
    this.setState({ open: false });
    this.props.onClose?.();
  };

  override render() {
    const { width, shade, children } = this.props;
    const { open } = this.state;
    const narrow = width !== undefined;
    return (
      <Box style={look.frame}>
        {narrow && open && (
          <Touch
            style={[look.shade, shade !== undefined && { background: shade }]}
            feedback="none"
            label="关闭"
            onPress={this.close}
          />
        )}
        <Box style={[look.panel, !open && look.away, narrow && [look.narrow, { width }]]}>{children}</Box>
      </Box>
    );
  }
}

const look = styles({
  frame: { position: "absolute", inset: 0, overflow: "hidden", pointerEvents: "none" },
  panel: {
    position: "absolute",
    inset: 0,
    pointerEvents: "auto",
    transition: "transform .2s linear, visibility .2s",
  },
  narrow: { left: "auto", background: "#fff" },
  shade: { flex: 1, pointerEvents: "auto", background: "rgba(0,0,0,.35)", animation: "appear .2s" },
  away: { transform: "translateX(100%)", visibility: "hidden" },
});
