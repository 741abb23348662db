/*
 * Draws a spinner that is switched either by the `busy` property or through a reference, with
 * `showBusy` and `hideBusy`.
 */
import { deviceWidth } from "@globals";
import { Box } from "@platform/view/Box";
import { Spinner } from "@platform/view/Spinner";
import { centred, styles } from "@platform/view/styles";
import { Component } from "react";

/** A spinner at the centre of the screen. What lies below can still be used. */
export class BusyIndicator extends Component<{ busy?: boolean }, { busy: boolean }> {
  override state = { busy: false };

  showBusy = (): void => this.setState({ busy: true });
  hideBusy = (): void => this.setState({ busy: false });

  override render() {
    // The property wins whenever it is given: with `busy` set to false, a call of `showBusy` shows
    // nothing.
    if (!(this.props.busy ?? this.state.busy)) return null;
    return (
      <Box style={look.box}>
        <Spinner size="large" />
      </Box>
    );
  }
}

/**
 * Half the side is taken off the middle: on a screen 400 wide, left is (400 - 80) / 2 = 160.
 */
const SIDE = 80;
const look = styles({
  box: {
    position: "absolute",
    top: `calc(50vh - ${SIDE / 2}px)`,
    left: (deviceWidth - SIDE) / 2,
    width: SIDE,
    height: SIDE,
    ...centred,
    pointerEvents: "none",
  },
});
