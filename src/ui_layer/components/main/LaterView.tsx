import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure, type NetFailureProps } from "@components/states/NetFailure";
import { LogErr } from "@globals";
import { bringAhead } from "@platform/ahead";
import { loadAgain, Outdated } from "@platform/appCode";
import { events } from "@platform/events";
import { Screen } from "@platform/Screen";
import type { ComponentType } from "react";

interface LaterViewProps {
  load: () => Promise<{ default: ComponentType }>;
  /** The tab whose page this is. Without one nothing stands in for the view. */
  tab?: number;
}

interface State {
  View: ComponentType | undefined;
  failure: NetFailureProps["netFailure"] | undefined;
  /** The tab was chosen while the code was on the way. */
  chosen: boolean;
}

/** The first screen has the line and the processor to itself for so long. */
const FIRST_SCREEN_MS = 2000;

/** A view whose code is loaded once the first screen stands, or when its tab is chosen. */
export class LaterView extends Screen<LaterViewProps, State> {
  override state: State = { View: undefined, failure: undefined, chosen: false };

  override componentDidMount() {
    this.later(FIRST_SCREEN_MS, () => this.until(bringAhead(this.load)));
    this.listen("tabInitClick", (tab) => {
      if (tab !== this.props.tab || this.state.View) return;
      this.setState({ chosen: true });
      this.load();
    });
  }

  override componentDidUpdate(_: LaterViewProps, before: State) {
    const { View, chosen } = this.state;
    const { tab } = this.props;
    // The page could not hear this.
    if (chosen && !before.View && View && tab !== undefined) events.emit("tabInitClick", tab);
  }

  private load = () => {
    const code = this.props.load();
    this.show(code);
    return code;
  };
  private loadAgain = () => this.show(loadAgain(this.props.load));

  private async show(code: ReturnType<LaterViewProps["load"]>) {
    if (this.state.View) return;
    this.setState({ failure: undefined });
    try {
      const { default: View } = await this.latest("code", code);
      this.setState({ View });
    } catch (error) {
      LogErr("LaterView", error);
      this.setState({ failure: error instanceof Outdated ? 2 : 0 });
    }
  }

  override render() {
    const { View, failure, chosen } = this.state;
    if (View) return <View />;
    if (!chosen) return null;
    return failure === undefined ? (
      <LoadingPage />
    ) : (
      <NetFailure netFailure={failure} onReload={this.loadAgain} />
    );
  }
}
