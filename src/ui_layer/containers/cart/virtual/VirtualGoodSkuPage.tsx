/*
 * Draws an empty box under an untitled bar and logs each lifecycle step, with a running number for
 * the renders. It takes no data and keeps no state.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { LogInfo, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Component } from "react";

const log = (...step: unknown[]) => LogInfo("VirtualGoodSkuPage", ...step);

/** Holds the place of a variant page for virtual goods: an empty box that logs its life. */
export default class VirtualGoodSkuPage extends Component {
  /**
   * A plain field and not state: it changes during render, where setting state would cause another
   * render without end.
   */
  private draws = 0;

  constructor(props: object) {
    super(props);
    log("constructor");
  }

  /**
   * The logged names leave out the UNSAFE_ prefix, so searching the log needs the short form.
   */
  override UNSAFE_componentWillMount = () => log("componentWillMount");
  override componentDidMount = () => log("componentDidMount");
  override UNSAFE_componentWillReceiveProps = () => log("componentWillReceiveProps");
  override UNSAFE_componentWillUpdate = () => log("componentWillUpdate");
  override componentDidUpdate = () => log("componentDidUpdate");
  override componentWillUnmount = () => log("componentWillUnmount");

  /**
   * Returns true, as the default would, so logging doesn't change when the page redraws.
   */
  override shouldComponentUpdate() {
    log("shouldComponentUpdate", true);
    return true;
  }

  override render() {
    this.draws += 1;
    log("render", this.draws);
    return (
      <TitledPage title="" white>
        <Box style={look.box} />
      </TitledPage>
    );
  }
}

const look = styles({
  box: { marginTop: scale(100), width: scale(200), height: scale(200) },
});
