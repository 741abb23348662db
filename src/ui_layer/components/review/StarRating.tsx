/*
 * Takes a rating by tap but keeps none: the tapped star goes to `onChange`, and the row changes
 * only when the holder passes the new `score` back.
 */
import { icons } from "@assets/icons";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { STAR_COLOUR, STARS } from "./Stars";

interface StarRatingProps {
  /** What is rated. */
  name: string;
  /**
   * With 3, stars one to three are filled but only the third is checked; 0 checks none.
   */
  score: number;
  onChange: (score: number) => void;
}

/** Five stars to tap. */
export const StarRating = ({ name, score, onChange }: StarRatingProps) => (
  <Box style={look.row}>
    {STARS.map((star) => (
      <Touch
        key={star}
        style={look.star}
        role="radio"
        checked={star === score}
        label={`${name}${star}星`}
        onPress={() => onChange(star)}
      >
        <Icon source={star <= score ? icons.favorite : icons.noFavorite} size={20} color={STAR_COLOUR} />
      </Touch>
    ))}
  </Box>
);

/**
 * Each 20 pixel icon sits in a 44 pixel square to give a finger room.
 */
const look = styles({
  row: { flexDirection: "row" },
  star: { width: 44, height: 44, ...centred },
});
