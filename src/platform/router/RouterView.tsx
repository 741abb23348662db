import { Component, type ComponentType, createRef, type ReactNode, useSyncExternalStore } from "react";
import { loadAgain, Outdated } from "../appCode";
import { clock } from "../clock";
import { isConnected } from "../device";
import { throwLater } from "../faults";
import { beginInteraction } from "../interactions";
import { type Stop, stopAll } from "../stop";
import { holdPictures } from "../view/Picture";
import { focusTitle } from "./focusTitle";
import type { Router, Scene, SceneLoader, SceneRecord } from "./Router";
import { SceneContext, type SceneHandle } from "./SceneContext";
import { screenOf } from "./sceneCode";

/** Why a scene has no screen to show: its code is slow to come, could not be loaded, is of a new version, or broke. */
export type Absence = "coming" | "missing" | "outdated" | "broken";

interface RouterViewProps {
  router: Router;
  standIn: (why: Absence, retry: () => void) => ReactNode;
}

/** Draws the stack. Covered scenes stay mounted and keep their layout. */
export function RouterView({ router, standIn }: RouterViewProps) {
  const scenes = useSyncExternalStore(router.watch, () => router.scenes);
  return (
    <>
      {scenes.map(
        (scene, place) =>
          scene.phase !== "waiting" && (
            <SceneLayer
              key={scene.id}
              router={router}
              scene={scene}
              pose={poseAt(scenes, place)}
              standIn={standIn}
            />
          ),
      )}
      {/* Nobody can aim at what moves. */}
      {scenes.some((scene) => scene.phase !== "resting") && <div className="over" />}
    </>
  );
}

/** A resting scene recedes while another one comes over it, and returns while that one leaves. */
type Pose = Scene["phase"] | "covered" | "receding" | "returning";

function poseAt(scenes: readonly Scene[], place: number): Pose {
  const [own, ...above] = scenes.slice(place).map(({ phase }) => phase);
  if (above.includes("resting")) return "covered";
  if (own !== "resting") return own ?? "covered";
  if (above.includes("entering")) return "receding";
  return above.includes("leaving") ? "returning" : own;
}

interface SceneLayerProps extends RouterViewProps {
  scene: Scene;
  pose: Pose;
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
  private readonly element = createRef<HTMLElement>();
  private overlay: HTMLDivElement | null = null;
  private open = false;
  private stopWaiting: Stop | undefined;

  private readonly handle: SceneHandle = {
    key: this.props.scene.key,
    params: this.props.scene.params,
    close: () => void this.props.router.close(this.props.scene.id),
    isLeaving: () => !this.props.router.stack.some(({ id }) => id === this.props.scene.id),
    isShown: () => this.props.router.shown?.id === this.props.scene.id,
    overlay: () => this.overlay,
  };

  private get loader(): SceneLoader | undefined {
    return this.props.router.loader(this.props.scene.key);
  }

  override componentDidMount() {
    this.open = true;
    if (!this.state.Screen) this.load();
  }

  override shouldComponentUpdate(next: SceneLayerProps, state: SceneLayerState) {
    const { scene, pose } = this.props;
    return next.scene !== scene || next.pose !== pose || state !== this.state;
  }

  /** Only once it rests: giving the focus forces a layout, which neither the tap nor the slide can spare. */
  override componentDidUpdate(before: SceneLayerProps, state: SceneLayerState) {
    const { pose } = this.props;
    const isNew = pose !== before.pose || state !== this.state;
    if (isNew && pose === "resting" && this.element.current) focusTitle(this.element.current);
  }

  override componentWillUnmount() {
    this.open = false;
    this.stopWaiting?.();
  }

  override componentDidCatch(error: unknown) {
    throwLater(error);
  }

  private async load(again = false) {
    const { router, scene } = this.props;
    const prepare = () => router.prepare(scene.key);
    this.stopWaiting = stopAll(
      // What nobody waits for leaves the line to this.
      beginInteraction(),
      holdPictures(),
      clock.after(BLANK_MS, () => this.setState({ absence: "coming" })),
    );
    try {
      await (again ? loadAgain(prepare) : prepare());
      const Screen = screenOf(this.loader);
      this.arrive({ Screen, absence: undefined });
    } catch (error) {
      const isOutdated = error instanceof Outdated;
      // Nor is it anybody's fault without a connection.
      if (isConnected() && !isOutdated) throwLater(error);
      this.arrive({ Screen: undefined, absence: isOutdated ? "outdated" : "missing" });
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
    const { scene, pose, router, standIn } = this.props;
    const { Screen, absence } = this.state;
    return (
      <section
        ref={this.element}
        className={`layer ${pose}`}
        style={{ "--transition": `${router.transitionMs}ms` }}
        data-scene={scene.key}
        inert={pose === "covered"}
        tabIndex={-1}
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
