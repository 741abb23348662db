/*
 * Draws the part of a review form that belongs to one order line, and keeps no state of its own.
 * The opinion comes in from the parent, and each edit goes back as a change that holds just the
 * edited field. Getting a new photo is left to the parent, while taking one away is settled here
 * by the callback given to the viewing scene.
 */
import { PhotoStrip } from "@components/pictures/PhotoStrip";
import { StarRating } from "@components/review/StarRating";
import { rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { openScene, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import type { PictureSource } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { DescriptionInput } from "../DescriptionInput";
import { LinePicture, lineText } from "../GoodsLine";
import { cleaned, type Opinion } from "./reviewDraft";

interface SkuCommentEditorProps {
  title: string;
  picture: PictureSource;
  opinion: Opinion;
  /**
   * The parent must merge the change into its opinion. Replacing the opinion by `{ text }` would
   * lose the score and the photos.
   */
  onChange: (change: Partial<Opinion>) => void;
  /**
   * Carries no photo: the new address has to come back in `opinion.photos`.
   */
  onAddPhoto: () => void;
}

const MOST_PHOTOS = 6;

/** Stars, words and photos for one line of an order. */
export function SkuCommentEditor({ title, picture, opinion, onChange, onAddPhoto }: SkuCommentEditorProps) {
  const { score, text = "", photos = [] } = opinion;
  // The count below is of the cleaned text, so " 好 " counts as 1.
  const onTextChange = (typed: string) => onChange({ text: cleaned(typed) });
  const view = (place: number) =>
    openScene("oprateSingleView", {
      data: photos[place] ?? "",
      // Goes by position and not by address: with "a", "b", "a", removing place 0 leaves "b", "a".
      callback: () => onChange({ photos: photos.filter((_, other) => other !== place) }),
    });
  return (
    <Section>
      <Box style={look.head}>
        <LinePicture picture={picture} />
        <Box>
          <Text style={look.title}>{title}</Text>
          <StarRating name={title} score={score} onChange={(given) => onChange({ score: given })} />
        </Box>
      </Box>
      <DescriptionInput
        placeholder="写下购买体会和使用感受来帮助其他小伙伴~"
        count={text.length}
        onChangeText={onTextChange}
      />
      <PhotoStrip uris={photos} most={MOST_PHOTOS} onAdd={onAddPhoto} tap={{ verb: "查看", onPress: view }}>
        <Text style={[lineText.note, photos.length > 0 && look.ownLine]}>
          {photos.length > 0 ? "您最多添加5张照片" : "有照片更真实哦～"}
        </Text>
      </PhotoStrip>
    </Section>
  );
}

const look = styles({
  head: {
    padding: `${scale(36)}px 0 ${scale(36)}px ${space.edge}px`,
    ...inRow,
    gap: space.tight,
    borderBottom: `1px solid ${stroke.divider}`,
  },
  /** In line with the first star. */
  title: { ...rowText.entry, paddingLeft: 12 },
  ownLine: { width: "100%" },
});
