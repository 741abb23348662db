import { Component, type ComponentType, type ReactNode, useSyncExternalStore } from "react";
import { clock } from "../clock";
import { isConnected } from "../device";
import { throwLater } from "../faults";
import { loadAgain } from "../loadAgain";
import type { Stop } from "../stop";
import type { Router, Scene, SceneLoader } from "./Router";
import { SceneContext, type SceneHandle } from "./SceneContext";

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
              shown={scene.id === router.shown?.id}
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
  /** Only the shown scene takes taps. */
  shown: boolean;
}

interface SceneLayerState {
  Screen: ComponentType<object> | undefined;
  absence: Absence | undefined;
}

/** So long a scene may stay blank while its code is on the way. */
const BLANK_MS = 300;

const loaded = new WeakMap<SceneLoader, ComponentType<object>>();

class SceneLayer extends Component<SceneLayerProps, SceneLayerState> {
  static getDerivedStateFromError = (): Partial<SceneLayerState> => ({ absence: "broken" });

  override state: SceneLayerState = { Screen: this.held, absence: undefined };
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
  private get held(): ComponentType<object> | undefined {
    return this.loader && loaded.get(this.loader);
  }

  override componentDidMount() {
    this.open = true;
    if (this.state.Screen) return;
    this.load();
    this.stopWaiting = clock.after(BLANK_MS, () => this.setState({ absence: "coming" }));
  }

  override shouldComponentUpdate(next: SceneLayerProps, state: SceneLayerState) {
    const { scene, covered, shown } = this.props;
    return next.scene !== scene || next.covered !== covered || next.shown !== shown || state !== this.state;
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
      const screen = await (again ? loadAgain(loader) : loader());
      loaded.set(loader, screen.default);
      this.arrive({ Screen: screen.default, absence: undefined });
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

  override render() {
    const { scene, covered, shown, router, standIn } = this.props;
    const { Screen, absence } = this.state;
    // React keeps these two names for itself; a link from outside could send them.
    const { key: _key, ref: _ref, ...params } = scene.params;
    return (
      <section
        className={`layer ${covered ? "covered" : scene.phase}`}
        style={{ "--transition": `${router.transitionMs}ms` }}
        data-scene={scene.key}
        inert={!shown}
      >
        <SceneContext value={this.handle}>
          {absence ? standIn(absence, this.retry) : Screen && <Screen {...params} />}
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
