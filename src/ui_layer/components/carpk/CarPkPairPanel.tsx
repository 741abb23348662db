/*
 * Draws one dot for each car and one for the add tile, over a web page that compares the two cars
 * in view. Every mount and update restarts a short wait, and when it runs out the current pair
 * goes to the page as JSON, unless it is the pair sent last. Messages from the page travel the
 * other way, to `showModal`.
 */
import { CommonWebView2 } from "@components/web/CommonWebView2";
import { ground, type Id, scale, settings } from "@globals";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";

interface CarPkPairPanelProps {
  /** The strip's cars. The add tile follows them, and has a dot too. */
  ids: readonly Id[];
  /** The place of the first card in view. */
  first: number;
  showModal?: ((data: unknown) => void) | undefined;
}

const PAIR_AFTER_MS = 500;

/** The strip's dots, and the page that compares the two cars in view. */
export class CarPkPairPanel extends Screen<CarPkPairPanelProps> {
  private readonly page = createRef<CommonWebView2>();
  /**
   * The JSON sent last. It is a plain field because nothing drawn depends on it, and as state it
   * would cause another update and so another wait.
   */
  private sent: string | undefined;
  private stopWaiting: Stop | undefined;

  override componentDidMount() {
    this.setWebView();
  }

  override componentDidUpdate() {
    this.setWebView();
  }

  /**
   * The earlier wait is stopped first, so a quick swipe past several cars sends only the pair it
   * ends on. The props are read when the wait is over, not when it starts.
   */
  private setWebView() {
    this.stopWaiting?.();
    this.stopWaiting = this.later(PAIR_AFTER_MS, () => {
      const { ids, first } = this.props;
      // With ids 7 and 9 and `first` 1 the left car is 9 and the right one null, because only the
      // add tile follows. The null matters: `JSON.stringify` would drop an undefined `paramr`
      // altogether.
      const pair = JSON.stringify({ paraml: ids[first], paramr: ids[first + 1] ?? null });
      if (pair !== this.sent) this.page.current?.sendMessage(pair);
      this.sent = pair;
    });
  }

  override render() {
    // With `first` 1 the dots at places 1 and 2 are lit. The last of them may be the add tile's.
    const { ids, first, showModal } = this.props;
    return (
      <>
        <Box style={look.dots}>
          {[...ids, "add"].map((id, place) => (
            <Text key={id} style={[look.dot, (place === first || place === first + 1) && look.inView]}>
              •
            </Text>
          ))}
        </Box>
        <CommonWebView2
          ref={this.page}
          sourceUrl={settings.webPages.carPair}
          autoHeight
          scrollEnabled={false}
          onMessagePop={(data) => showModal?.(data)}
        />
      </>
    );
  }
}

const look = styles({
  dots: { height: scale(120), flexDirection: "row", justifyContent: "center", background: ground.card },
  dot: { fontSize: scale(85), lineHeight: scale(120), color: "#e2e2e2" },
  inView: { color: "#666" },
});
