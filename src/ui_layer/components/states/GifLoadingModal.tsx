/*
 * Lays a faint cover with a loading picture over its parent, from `showLoading` until
 * `hideLoading`, both called through a reference. A tap doesn't end it; it only calls `onClick`,
 * if there is one.
 */
import { widgetPictures } from "@assets/widgets";
import { scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { centred, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { Component } from "react";
import { useWayBack } from "./SpinnerOverlay";

/** Takes every touch on its screen while something is under way, and tells of a tap. */
export class GifLoadingModal extends Component<{ onClick?: (() => void) | undefined }, { busy: boolean }> {
  override state = { busy: false };

  showLoading = (): void => this.setState({ busy: true });
  hideLoading = (): void => this.setState({ busy: false });

  override render() {
    return this.state.busy && <Cover onPress={() => this.props.onClick?.()} />;
  }
}

/**
 * A component of its own because `useWayBack` is a hook, which a class can't call, and because its
 * time then starts anew whenever the cover is mounted.
 */
const Cover = ({ onPress }: { onPress: () => void }) => (
  <Box style={look.layer}>
    <Touch style={[look.area, useWayBack()]} feedback="none" label="加载中" onPress={onPress}>
      <Picture source={widgetPictures.loading} style={look.picture} />
    </Touch>
  </Box>
);

/**
 * The layer lets touches through and the area takes them. Once `useWayBack` clips the area, the
 * corner it cuts out is free for the back arrow below.
 */
const look = styles({
  layer: {
    position: "absolute",
    inset: 0,
    zIndex: 10,
    background: "rgba(0, 0, 0, 0.1)",
    pointerEvents: "none",
  },
  area: { flex: 1, ...centred, cursor: "default", pointerEvents: "auto" },
  picture: { width: scale(120), height: scale(120) },
});
