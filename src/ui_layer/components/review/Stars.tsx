/*
 * Draws a score as a row of coloured and pale stars, and lends its star numbers and colour to the
 * rating row.
 */
import { icons } from "@assets/icons";
import { stroke } from "@globals";
import { Icon } from "@platform/view/Icon";
import { draw, styles } from "@platform/view/styles";

export const STARS = [1, 2, 3, 4, 5] as const;
export const STAR_COLOUR = "#ff9a1f";

interface StarsProps {
  /**
   * Only whole stars are coloured: 3.5 colours three, though the label still says 3.5.
   */
  score: number;
  size?: number;
  /** Fewer than five stars. */
  count?: number | undefined;
}

/** A score of 0 to 5. */
export const Stars = ({ score, size = 13, count }: StarsProps) => (
  <div {...draw("box", look.row)} role="img" aria-label={`${score}星`}>
    {STARS.slice(0, count).map((star) => (
      <Icon
        key={star}
        source={icons.favorite}
        size={size}
        color={star <= score ? STAR_COLOUR : stroke.outline}
      />
    ))}
  </div>
);

const look = styles({ row: { flexDirection: "row", gap: 2 } });
