/*
 * Shows the user's cards in one of three forms: a note when there are none, a full face for a
 * single card, and a sideways strip of small faces for more. The parent owns which card is
 * current; the strip works out the nearest card while scrolling and reports it through `onTurn`.
 */
import { MiniYearCardFace, YearCardFace } from "@components/yearcard/CardFace";
import type { YearCard } from "@components/yearcard/records";
import { ink, scale, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll, type ScrollPlace } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";

interface CardStripProps {
  cards: readonly YearCard[];
  /** The place of the card in view. */
  current: number;
  onTurn: (place: number) => void;
}

/**
 * One card's width with its left padding. It is both the drawn width and the step for turning
 * offsets into places, so the two cannot drift apart.
 */
const SLOT = scale(1115);
/** The strip ends before its last card has come to the left edge. */
const LAST_SHORT_BY = scale(144);

/** The user's cards side by side. It opens at the current one. */
export class CardStrip extends Screen<CardStripProps> {
  private readonly area = createRef<Scroll>();

  /**
   * Scrolls at mounting only, so a later change of `current` moves nothing and cannot disturb the
   * user's own scrolling.
   */
  override componentDidMount() {
    const { cards, current } = this.props;
    // With three cards and `current` 2, the target before scaling is 1115 × 2 − 144 = 2086, as no
    // card follows. For `current` 1 it is a full 1115.
    if (current > 0)
      this.area.current?.scrollTo(SLOT * current - (cards[current + 1] ? 0 : LAST_SHORT_BY), false);
  }

  private follow = ({ offset }: ScrollPlace) => {
    const { cards, current, onTurn } = this.props;
    // Rounding lets the shortened last stop still count: 2086 / 1115 is about 1.87, which gives
    // place 2.
    const nearest = Math.round(offset / SLOT);
    // Reports a change only, not every scroll event, and ignores places outside the list that
    // overscrolling can yield.
    if (nearest !== current && cards[nearest]) onTurn(nearest);
  };

  override render() {
    const [first, second] = this.props.cards;
    if (!first) return <Text style={look.none}>暂无可用保养卡</Text>;
    if (!second) {
      return (
        <Box style={[look.room, look.alone]}>
          <YearCardFace cardDetail={first} />
        </Box>
      );
    }
    return (
      <Scroll ref={this.area} horizontal contentStyle={look.room} onScroll={this.follow}>
        {this.props.cards.map((card) => (
          <Box key={card.id} style={look.slot}>
            <MiniYearCardFace cardDetail={card} />
          </Box>
        ))}
      </Scroll>
    );
  }
}

const look = styles({
  room: { padding: `${space.edge}px 0 ${scale(60)}px` },
  alone: { alignItems: "center" },
  slot: { width: SLOT, paddingLeft: scale(80) },
  none: { padding: scale(160), fontSize: scale(46), textAlign: "center", color: ink.note },
});
