import { Component, type ReactNode } from "react";
import { createPortal } from "react-dom";
import { catchBack } from "../backKey";
import { clock } from "../clock";
import { type EventPayloads, events } from "../events";
import { beginInteraction } from "../interactions";
import { type KeyboardSpace, NO_KEYBOARD, onKeyboard } from "../keyboard";
import { SceneContext } from "../router/SceneContext";
import { type Stop, stopAll } from "../stop";
import { draw, type Style } from "../view/styles";
import { Touch } from "../view/Touch";

export interface ModalBoxProps {
  /** At the bottom it stands on the soft keyboard. */
  place?: "center" | "bottom" | "top";
  /** Colour of the layer behind the box. */
  backdrop?: string;
  /** A tap beside the box and the back key close it; or only the key; or neither. */
  closable?: boolean | "byBackKey";
  /** Dragging the box away closes it. */
  swipeCloses?: boolean;
  /** False: it comes and goes at once. Taps reach the screen again as late as otherwise. */
  animated?: boolean;
  onOpened?: () => void;
  /** Before every close, whoever closes the box. */
  onClosing?: (() => void) | undefined;
  /** After every close, whoever closed the box. */
  onClosed?: () => void;
  style?: Style;
  children?: ReactNode;
}

const CLOSE_MS = 200;
const SWIPE = 80;

interface State {
  phase: "closed" | "open" | "closing";
  keyboardSpace: KeyboardSpace;
}

/**
 * A box over the screen that holds it, opened and closed through a reference. It lives in its
 * screen's own layer: a scene opened from it covers it, and it is there again on the way back.
 */
export class ModalBox extends Component<ModalBoxProps, State> {
  static override contextType = SceneContext;
  declare context: React.ContextType<typeof SceneContext>;

  override state: State = { phase: "closed", keyboardSpace: NO_KEYBOARD };
  private stopCatching: Stop | undefined;
  private timer: Stop | undefined;
  private from = 0;

  get isOpen(): boolean {
    return this.state.phase === "open";
  }

  open = (): void => {
    if (this.stopCatching) return;
    this.timer?.();
    this.stopCatching = stopAll(
      catchBack(this.catchBack),
      onKeyboard(this.makeRoom),
      events.on("userChanged", this.leaveWithUser),
    );
    this.setState({ phase: "open" }, this.props.onOpened);
  };

  close = (): void => {
    if (!this.stopCatching) return;
    this.stopCatching();
    this.stopCatching = undefined;
    this.props.onClosing?.();
    const end = beginInteraction();
    this.setState({ phase: "closing" });
    const stop = clock.after(CLOSE_MS, () => {
      end();
      this.setState({ phase: "closed" }, this.props.onClosed);
    });
    // A box that is opened again, or goes, while it closes must not hold up what waits for it.
    this.timer = () => {
      stop();
      end();
    };
  };

  override componentWillUnmount() {
    this.stopCatching?.();
    this.timer?.();
  }

  private catchBack = (): boolean => {
    if (this.context && !this.context.isShown()) return false;
    if (this.props.closable !== false) this.close();
    return true;
  };

  /** What it asks about may be the former user's. Who signs in within the box itself goes on there. */
  private leaveWithUser = ({ formerLeft, elsewhere }: EventPayloads["userChanged"]) => {
    const isElsewhere = elsewhere || this.context?.isShown() === false;
    if (formerLeft && isElsewhere && this.props.closable !== false) this.close();
  };

  private makeRoom = (keyboardSpace: KeyboardSpace) => {
    if (this.props.place === "bottom") this.setState({ keyboardSpace });
  };

  private swipeEnd = (to: number) => {
    const away = this.props.place === "top" ? this.from - to : to - this.from;
    if (this.props.swipeCloses && away > SWIPE) this.close();
  };

  override render() {
    const { phase, keyboardSpace } = this.state;
    if (phase === "closed") return null;
    const {
      place = "center",
      backdrop = "rgba(0,0,0,.5)",
      closable = true,
      animated = true,
      style,
      children,
    } = this.props;
    const motion = `${phase === "closing" ? " closing" : ""}${animated ? "" : " still"}`;
    const room = { paddingTop: keyboardSpace.top, paddingBottom: keyboardSpace.bottom };
    const box = (
      <div className={`over${motion}`} style={room} role="dialog" aria-modal="true">
        <div className="backdrop" style={{ background: backdrop }}>
          <Touch
            style={BACKDROP}
            feedback="none"
            label="关闭"
            disabled={closable !== true}
            onPress={this.close}
          />
        </div>
        <div
          {...draw(`sheet ${place}`, [PLACES[place], style])}
          // A second tap on its buttons must not answer twice.
          inert={phase === "closing"}
          onTouchStart={(event) => {
            this.from = event.touches[0]?.clientY ?? 0;
          }}
          onTouchEnd={(event) => this.swipeEnd(event.changedTouches[0]?.clientY ?? 0)}
        >
          {children}
        </div>
      </div>
    );
    const layer = this.context?.overlay();
    return layer ? createPortal(box, layer) : box;
  }
}

const BACKDROP: Style = { position: "absolute", inset: 0, cursor: "default" };
const PLACES = {
  center: { margin: "auto" },
  bottom: { marginTop: "auto" },
  top: { marginBottom: "auto" },
} satisfies Record<string, Style>;
