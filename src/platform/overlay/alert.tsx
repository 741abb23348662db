import { catchBack } from "../backKey";
import { events } from "../events";
import { router } from "../router/Router";
import { type Stop, stopAll } from "../stop";
import { Box } from "../view/Box";
import { centred, styles } from "../view/styles";
import { Text } from "../view/Text";
import { Touch } from "../view/Touch";
import { showAbove } from "./rootLayer";

export interface AlertButton {
  text: string;
  onPress?: (() => void) | undefined;
}

interface AlertOptions {
  title?: string;
  message?: string;
  /** In this order. Left out: one that closes the alert. */
  buttons?: readonly AlertButton[];
  /** Also closes by the back key and a tap beside it. An alert without buttons always does. */
  dismissable?: boolean;
  /** A question about the shown scene: it closes when another one is shown or its user leaves. */
  ofScene?: boolean;
  /** It has closed without a button, or was over before it could come up. */
  onDismiss?: (() => void) | undefined;
}

interface Waiting extends AlertOptions {
  scene: number | undefined;
}

const waiting: Waiting[] = [];
let closeShown: Stop | undefined;

/** Asks or tells the user something, above every screen. Several alerts wait for each other. */
export function showAlert(options: AlertOptions): void {
  waiting.push({ ...options, scene: options.ofScene ? router.shown?.id : undefined });
  showNext();
}

/** For tests: a question that one has left open must not keep the next ones waiting. */
export function closeAlerts(): void {
  waiting.length = 0;
  closeShown?.();
}

const isPast = ({ scene }: Waiting): boolean => scene !== undefined && scene !== router.shown?.id;

function showNext(): void {
  if (closeShown) return;
  const options = waiting.shift();
  if (!options) return;
  if (isPast(options)) {
    options.onDismiss?.();
    showNext();
    return;
  }
  const { buttons = [{ text: "确定" }], dismissable = true } = options;
  const closable = dismissable || buttons.length === 0;
  const close = (answer?: () => void) => {
    stopHearing();
    shown.close();
    closeShown = undefined;
    answer?.();
    showNext();
  };
  const dismiss = () => close(options.onDismiss);
  const stopHearing = stopAll(
    catchBack(() => void (closable && dismiss())),
    router.watch(() => isPast(options) && dismiss()),
    events.on("userChanged", ({ formerLeft }) => void (formerLeft && options.ofScene && dismiss())),
  );
  closeShown = dismiss;
  const shown = showAbove(
    <AlertBox
      // A service's words may be anything: here they would take the whole app down.
      title={String(options.title ?? "")}
      message={String(options.message ?? "")}
      buttons={buttons}
      onBackdrop={closable ? dismiss : undefined}
      onButton={(button) => close(button.onPress)}
    />,
  );
}

interface AlertBoxProps extends Required<Pick<AlertOptions, "title" | "message" | "buttons">> {
  onBackdrop: (() => void) | undefined;
  onButton: (button: AlertButton) => void;
}

function AlertBox({ title, message, buttons, onBackdrop, onButton }: AlertBoxProps) {
  const main = buttons.findLastIndex(({ text }) => text !== "取消");
  return (
    <div className="over" role="alertdialog" aria-modal="true" aria-label={title || message}>
      <Touch style={look.backdrop} feedback="none" label="关闭" onPress={onBackdrop} />
      <Box style={look.box}>
        <Box style={look.words}>
          {title !== "" && <Text style={look.title}>{title}</Text>}
          {message !== "" && <Text style={title ? look.message : look.lone}>{message}</Text>}
        </Box>
        <Box style={buttons.length === 2 ? look.pair : undefined}>
          {buttons.map((button, place) => (
            <Touch
              key={button.text}
              style={[
                look.button,
                buttons.length === 2 && look.half,
                buttons.length === 2 && place === 1 && look.second,
              ]}
              feedback="underlay"
              onPress={() => onButton(button)}
            >
              <Text style={place === main ? look.main : look.other}>{button.text}</Text>
            </Touch>
          ))}
        </Box>
      </Box>
    </div>
  );
}

const LINE = "1px solid #ececec";
const look = styles({
  backdrop: { position: "absolute", inset: 0, background: "rgba(0,0,0,.45)", cursor: "default" },
  box: {
    margin: "auto",
    width: "76%",
    maxWidth: 320,
    borderRadius: 12,
    background: "#fff",
    overflow: "hidden",
  },
  words: { padding: "22px 20px", alignItems: "center", gap: 8, maxHeight: "60vh", overflow: "auto" },
  title: { fontSize: 17, fontWeight: 600, color: "#333", textAlign: "center" },
  message: { fontSize: 14, lineHeight: 21, color: "#666", textAlign: "center", textWrap: "balance" },
  lone: { fontSize: 16, lineHeight: 24, color: "#333", textAlign: "center", textWrap: "balance" },
  pair: { flexDirection: "row" },
  button: { minHeight: 48, padding: "0 8px", ...centred, borderTop: LINE },
  half: { flex: 1 },
  second: { borderLeft: LINE },
  main: { fontSize: 16, fontWeight: 500, color: "#f32e37" },
  other: { fontSize: 16, color: "#666" },
});
