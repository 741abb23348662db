import { Component, type ComponentType, type ReactNode, useSyncExternalStore } from "react";
import { throwLater } from "../faults";
import type { Router, Scene, SceneLoader } from "./Router";
import { SceneContext, type SceneHandle } from "./SceneContext";

interface RouterViewProps {
  router: Router;
  /** Stands in for a screen that broke or could not be loaded. */
  fault: (retry: () => void) => ReactNode;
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
  broken: boolean;
}

const loaded = new WeakMap<SceneLoader, ComponentType<object>>();

class SceneLayer extends Component<SceneLayerProps, SceneLayerState> {
  static getDerivedStateFromError = () => ({ broken: true });

  override state: SceneLayerState = { Screen: this.held, broken: false };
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

  private load = async () => {
    const { loader } = this;
    if (!loader) return;
    try {
      const screen = await loader();
      loaded.set(loader, screen.default);
      if (this.open) this.setState({ Screen: screen.default, broken: false });
    } catch (error) {
      throwLater(error);
      if (this.open) this.setState({ broken: true });
    }
  };

  private retry = () => {
    this.setState({ broken: false });
    if (!this.state.Screen) this.load();
  };

  override render() {
    const { scene, covered, shown, router, fault } = this.props;
    const { Screen, broken } = this.state;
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
          {broken ? fault(this.retry) : Screen && <Screen {...params} />}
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
