import { Component, type ComponentType, type ReactNode, useSyncExternalStore } from "react";
import { clock } from "../clock";
import { isConnected } from "../device";
import { throwLater } from "../faults";
import { loadAgain } from "../loadAgain";
import type { Stop } from "../stop";
import type { Router, Scene, SceneLoader, SceneRecord } from "./Router";
import { SceneContext, type SceneHandle } from "./SceneContext";
import { loadScreen, screenOf } from "./sceneCode";

/** Why a scene has no screen to show: its code is slow to come, could not be loaded, or broke. */
export type Absence = "coming" | "missing" | "broken";

interface RouterViewProps {
  router: Router;
  standIn: (why: Absence, retry: () => void) => ReactNode;
}

/** Draws the stack. Covered scenes stay mounted and keep their layout. */
export function RouterView({ router, standIn }: RouterViewProps) {
  const scenes = useSyncExternalStore(router.watch, () => router.scenes);
  const top = scenes.findLastIndex((scene) => scene.phase === "resting");
  return (
    <>
      {scenes.map(
        (scene, place) =>
          scene.phase !== "waiting" && (
            <SceneLayer
              key={scene.id}
              router={router}
              scene={scene}
              covered={place < top}
              standIn={standIn}
            />
          ),
      )}
      {/* The second tap of a hasty finger must not hit what has just come to lie under it. */}
      {scenes.some((scene) => scene.phase !== "resting") && <div className="over" />}
    </>
  );
}

interface SceneLayerProps extends RouterViewProps {
  scene: Scene;
  covered: boolean;
}

interface SceneLayerState {
  Screen: ComponentType<object> | undefined;
  absence: Absence | undefined;
}

/** So long a scene may stay blank while its code is on the way. */
const BLANK_MS = 300;

class SceneLayer extends Component<SceneLayerProps, SceneLayerState> {
  static getDerivedStateFromError = (): Partial<SceneLayerState> => ({ absence: "broken" });

  override state: SceneLayerState = { Screen: screenOf(this.loader), absence: undefined };
  private overlay: HTMLDivElement | null = null;
  private open = false;
  private stopWaiting: Stop | undefined;

  private readonly handle: SceneHandle = {
    key: this.props.scene.key,
    close: () => void this.props.router.close(this.props.scene.id),
    isShown: () => this.props.router.shown?.id === this.props.scene.id,
    overlay: () => this.overlay,
  };

  private get loader(): SceneLoader | undefined {
    return this.props.router.loader(this.props.scene.key);
  }

  override componentDidMount() {
    this.open = true;
    if (this.state.Screen) return;
    this.load();
    this.stopWaiting = clock.after(BLANK_MS, () => this.setState({ absence: "coming" }));
  }

  override shouldComponentUpdate(next: SceneLayerProps, state: SceneLayerState) {
    const { scene, covered } = this.props;
    return next.scene !== scene || next.covered !== covered || state !== this.state;
  }

  override componentWillUnmount() {
    this.open = false;
    this.stopWaiting?.();
  }

  override componentDidCatch(error: unknown) {
    throwLater(error);
  }

  private async load(again = false) {
    const { loader } = this;
    if (!loader) return;
    try {
      const Screen = await loadScreen(loader, again ? () => loadAgain(loader) : loader);
      this.arrive({ Screen, absence: undefined });
    } catch (error) {
      // Without a connection it is nobody's fault.
      if (isConnected()) throwLater(error);
      this.arrive({ Screen: undefined, absence: "missing" });
    }
  }

  private arrive(outcome: SceneLayerState) {
    this.stopWaiting?.();
    if (this.open) this.setState(outcome);
  }

  private retry = () => {
    this.setState({ absence: this.state.Screen ? undefined : "coming" });
    if (!this.state.Screen) this.load(true);
  };

  /** The same element while its parameters are the same: a scene that is covered draws nothing anew. */
  private screen: { of: SceneRecord; element: ReactNode } | undefined;

  private drawScreen(Screen: ComponentType<object>): ReactNode {
    const { params } = this.props.scene;
    if (this.screen?.of !== params) {
      // React keeps these two names for itself; a link from outside could send them.
      const { key: _key, ref: _ref, ...given } = params;
      this.screen = { of: params, element: <Screen {...given} /> };
    }
    return this.screen.element;
  }

  override render() {
    const { scene, covered, router, standIn } = this.props;
    const { Screen, absence } = this.state;
    return (
      <section
        className={`layer ${covered ? "covered" : scene.phase}`}
        style={{ "--transition": `${router.transitionMs}ms` }}
        data-scene={scene.key}
        inert={covered}
      >
        <SceneContext value={this.handle}>
          {absence ? standIn(absence, this.retry) : Screen && this.drawScreen(Screen)}
        </SceneContext>
        <div
          ref={(element) => {
            this.overlay = element;
          }}
        />
      </section>
    );
  }
}
