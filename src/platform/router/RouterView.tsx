import { Component, type ComponentType, type ReactNode, useSyncExternalStore } from "react";
import { isConnected } from "../device";
import { throwLater } from "../faults";
import { loadAgain } from "../loadAgain";
import type { Router, Scene, SceneLoader } from "./Router";
import { SceneContext, type SceneHandle } from "./SceneContext";

export type Fault = "broken" | "missing";

interface RouterViewProps {
  router: Router;
  /** Stands in for a screen that broke, or whose code could not be loaded. */
  fault: (retry: () => void, kind: Fault) => ReactNode;
}

/** Draws the stack. Covered scenes stay mounted and keep their layout. */
export function RouterView({ router, fault }: RouterViewProps) {
  const scenes = useSyncExternalStore(router.watch, () => router.scenes);
  const top = scenes.findLastIndex((scene) => scene.phase === "resting");
  return scenes.map((scene, place) =>
    scene.phase === "waiting" ? null : (
      <SceneLayer
        key={scene.id}
        router={router}
        scene={scene}
        covered={place < top}
        shown={scene.id === router.shown?.id}
        fault={fault}
      />
    ),
  );
}

interface SceneLayerProps extends RouterViewProps {
  scene: Scene;
  covered: boolean;
  /** Only the shown scene takes taps: a second tap never opens another one while the first slides in. */
  shown: boolean;
}

interface SceneLayerState {
  Screen: ComponentType<object> | undefined;
  fault: Fault | undefined;
}

const loaded = new WeakMap<SceneLoader, ComponentType<object>>();

class SceneLayer extends Component<SceneLayerProps, SceneLayerState> {
  static getDerivedStateFromError = (): Partial<SceneLayerState> => ({ fault: "broken" });

  override state: SceneLayerState = { Screen: this.held, fault: undefined };
  private overlay: HTMLDivElement | null = null;
  private open = false;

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
    if (!this.state.Screen) this.load();
  }

  override shouldComponentUpdate(next: SceneLayerProps, state: SceneLayerState) {
    const { scene, covered, shown } = this.props;
    return next.scene !== scene || next.covered !== covered || next.shown !== shown || state !== this.state;
  }

  override componentWillUnmount() {
    this.open = false;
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
      if (this.open) this.setState({ Screen: screen.default });
    } catch (error) {
      // Without a connection it is nobody's fault.
      if (isConnected()) throwLater(error);
      if (this.open) this.setState({ fault: "missing" });
    }
  }

  private retry = () => {
    this.setState({ fault: undefined });
    if (!this.state.Screen) this.load(true);
  };

  override render() {
    const { scene, covered, shown, router } = this.props;
    const { Screen, fault } = this.state;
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
          {fault ? this.props.fault(this.retry, fault) : Screen && <Screen {...params} />}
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
