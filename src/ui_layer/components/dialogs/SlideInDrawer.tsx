import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";

/** A panel that slides in from the right over the whole of its parent. Opened through a reference. */
export class SlideInDrawer extends Screen<{ children?: ReactNode }, { open: boolean }> {
  override state = { open: false };
  private stopCatching: Stop | undefined;

  open = (): void => {
    if (this.stopCatching) return;
    this.stopCatching = this.onBack(() => {
      this.close();
      return true;
    });
    this.setState({ open: true });
  };

  close = (): void => {
    if (!this.stopCatching) return;
    this.stopCatching();
    this.stopCatching = undefined;
    this.setState({ open: false });
  };

  override render() {
    return (
      <Box style={look.frame}>
        <Box style={[look.panel, !this.state.open && look.away]}>{this.props.children}</Box>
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
  away: { transform: "translateX(100%)", visibility: "hidden" },
});
