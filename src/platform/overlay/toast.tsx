/*
 * Shows one short text above every screen and removes it after its time. The shared `clear`
 * belongs to the toast now shown, and either the timer or the next toast runs it.
 */
import { clock } from "../clock";
import type { Stop } from "../stop";
import { Box } from "../view/Box";
import { styles } from "../view/styles";
import { Text } from "../view/Text";
import { showAbove } from "./rootLayer";

const LASTS = { short: 2000, long: 3500 };
let clear: Stop | undefined;

/** A passing remark that takes no taps. The newest takes the place of the one before. */
export function showToast(text: string, lasts: keyof typeof LASTS = "short"): void {
  // Stops the old timer as well. Otherwise a long toast replaced after 3000 ms would take the new
  // one away 500 ms later.
  clear?.();
  const shown = showAbove(
    <div className="over" style={{ pointerEvents: "none" }} role="status">
      <Box style={look.toast}>
        <Text style={look.text}>{String(text)}</Text>
      </Box>
    </div>,
  );
  const stop = clock.after(LASTS[lasts], () => clear?.());
  clear = () => {
    stop();
    shown.close();
    clear = undefined;
  };
}

const look = styles({
  toast: {
    margin: "auto auto 22%",
    maxWidth: "80%",
    padding: "10px 18px",
    borderRadius: 20,
    background: "rgba(40,40,40,.88)",
    animation: "appear .2s",
  },
  text: { fontSize: 14, lineHeight: 20, color: "#fff", textAlign: "center" },
});
