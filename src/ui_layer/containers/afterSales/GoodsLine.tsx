/*
 * Lays out a picture beside a column of words, and exports the picture and the note's text style
 * for use on their own. The caller passes a face and may add children, which land under the note
 * in the same column.
 */
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { CommonStyle } from "@components/order/CommonStyle";
import { ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture, type PictureSource } from "@platform/view/Picture";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

export interface GoodsFace {
  /**
   * A plain string is drawn as it is; anything else is read for its `uri`.
   */
  picture: PictureSource;
  name: string | undefined;
  note?: string | undefined;
}

/** Goods in any screen of a refund: their picture, name and a note, with more below that. */
export function GoodsLine(props: GoodsFace & { style?: Style; children?: ReactNode }) {
  const { picture, name, note, style, children } = props;
  return (
    <Box style={[look.line, style]}>
      <LinePicture picture={picture} />
      <Box style={look.words}>
        <Text lines={2} style={look.name}>
          {name}
        </Text>
        {note && <Text style={lineText.note}>{note}</Text>}
        {children}
      </Box>
    </Box>
  );
}

/**
 * The type of the source chooses the component. A missing picture also takes the second branch,
 * where `uri` becomes undefined and never null.
 */
export const LinePicture = ({ picture }: Pick<GoodsFace, "picture">) =>
  typeof picture === "string" ? (
    <Picture source={picture} style={look.picture} />
  ) : (
    <GoodsPicture uri={picture?.uri ?? undefined} imgType="i240" style={look.picture} />
  );

/**
 * `pre-wrap` keeps the line breaks inside a note, which would otherwise collapse into spaces.
 */
export const lineText = styles({
  note: { fontSize: scale(38), lineHeight: "1.5", color: ink.note, whiteSpace: "pre-wrap" },
});

/**
 * The picture may not shrink, so a long name wraps within its own column instead of squeezing the
 * square.
 */
const look = styles({
  line: { padding: `${scale(36)}px ${space.edge}px`, flexDirection: "row", gap: scale(36) },
  picture: {
    width: scale(240),
    height: scale(240),
    flexShrink: 0,
    border: CommonStyle.hairline,
    borderRadius: scale(12),
    background: ground.inset,
  },
  words: { flex: 1, gap: space.tight },
  name: { fontSize: scale(44), lineHeight: "1.35em", color: ink.main },
});
