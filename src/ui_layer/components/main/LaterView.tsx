import { LoadingPage } from "@components/LoadingPage";
import { NetFailure } from "@components/NetFailure";
import { LogErr } from "@globals";
import { events } from "@platform/events";
import { loadAgain } from "@platform/loadAgain";
import { Screen } from "@platform/Screen";
import type { ComponentType } from "react";

export interface LaterViewProps {
  load: () => Promise<{ default: ComponentType }>;
  /** The tab whose page this is. Without one nothing stands in for the view. */
  tab?: number;
}

interface State {
  View: ComponentType | undefined;
  failed: boolean;
}

/** The first screen has the line and the processor to itself for so long. */
const FIRST_SCREEN_MS = 1000;

/** A view whose code is loaded once the first screen stands, or when its tab is chosen. */
export class LaterView extends Screen<LaterViewProps, State> {
  override state: State = { View: undefined, failed: false };
  private chosen = false;

  override componentDidMount() {
    this.later(FIRST_SCREEN_MS, () => this.whenIdle(this.load));
    this.listen("tabInitClick", (tab) => {
      if (tab !== this.props.tab || this.state.View) return;
      this.chosen = true;
      this.load();
    });
  }

  override componentDidUpdate(_: LaterViewProps, before: State) {
    const { tab } = this.props;
    // The page could not hear this while its code was on the way.
    if (this.chosen && !before.View && this.state.View && tab !== undefined) events.emit("tabInitClick", tab);
  }

  private load = () => this.show(this.props.load());
  private loadAgain = () => this.show(loadAgain(this.props.load));

  private async show(code: ReturnType<LaterViewProps["load"]>) {
    if (this.state.View) return;
    try {
      const { default: View } = await this.latest("code", code);
      this.setState({ View, failed: false });
    } catch (error) {
      LogErr("LaterView", error);
      this.setState({ failed: true });
    }
  }

  override render() {
    const { View, failed } = this.state;
    if (View) return <View />;
    if (this.props.tab === undefined) return null;
    return failed ? <NetFailure onReload={this.loadAgain} /> : <LoadingPage />;
  }
}
