/*
 * Lays out one customer review: masked name, stars or time, text, pictures and the shop's reply.
 * Both exported components go through `Review` and differ only in what they put beside and below
 * the name, so a change there shows in both. Parts without content are left out, and a tap on a
 * picture opens it in a scene of its own.
 */
import { Thumbnail } from "@components/pictures/Thumbnail";
import { f36, f40, f44, givenText, ground, ink, openScene, scale, space, stroke } from "@globals";
import { textsOf } from "@network/read";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { SkuComment } from "@store/GoodsDetail";
import type { ReactNode } from "react";
import { Stars } from "./Stars";

/**
 * Keeps the first and last letter: "Anna" becomes "A***a". An empty or one-letter name comes back
 * as it is.
 */
function maskedName(name = ""): string {
  // Spreading splits by code point, so a character outside the basic plane is not cut in half, as
  // indexing the string would do.
  const letters = [...name];
  return letters.length < 2 ? name : `${letters[0]}***${letters.at(-1)}`;
}

/** A review on the goods page. */
export const GoodsCommentItem = ({ data }: { data: SkuComment }) => (
  <Review data={data} besideName={starsOf(data)} />
);

/** A review in the list of all: its time takes the place of the stars, which stand below. */
export const SkuCommentRow = ({ data }: { data: SkuComment }) => (
  <Review
    data={data}
    besideName={<Text style={look.time}>{data.commentTime}</Text>}
    belowName={starsOf(data)}
  />
);

/**
 * A score that is missing or no number becomes 0, which leaves all stars pale. The components
 * above may use this constant because they read it only when they are drawn.
 */
const starsOf = ({ commentScore }: SkuComment) => <Stars score={Number(commentScore) || 0} />;

interface ReviewProps {
  data: SkuComment;
  /**
   * Shares the head line with the name.
   */
  besideName: ReactNode;
  belowName?: ReactNode;
}

function Review({ data, besideName, belowName }: ReviewProps) {
  // `isReply` goes through `Boolean` below, since React would write a bare 0 as text.
  const { customerName, commentContent, isReply, merchantReply } = data;
  const pictures = textsOf(data.commentImages);
  return (
    <Box style={look.review}>
      <Box style={look.head}>
        <Text style={look.name}>{maskedName(givenText(customerName))}</Text>
        {besideName}
      </Box>
      {belowName}
      {commentContent && <Text style={look.text}>{commentContent}</Text>}
      {pictures.length > 0 && <Pictures addresses={pictures} />}
      {Boolean(isReply) && (
        <Box style={look.reply}>
          <Box style={look.pointer} />
          <Text lines={2} style={look.replyText}>
            商家回复:{"\n"}
            {merchantReply}
          </Text>
        </Box>
      )}
    </Box>
  );
}

/**
 * The place serves as key because the same address may occur twice. It counts from zero, so the
 * label adds one: the first picture is "查看第1张图片".
 */
const Pictures = ({ addresses }: { addresses: string[] }) => (
  <Box style={look.pictures}>
    {addresses.map((data, place) => (
      <Touch
        key={place}
        style={look.frame}
        label={`查看第${place + 1}张图片`}
        onPress={() => openScene("checkSingleView", { data })}
      >
        <Thumbnail source={{ uri: data }} style={look.picture} />
      </Touch>
    ))}
  </Box>
);

/**
 * `frame` may shrink but not grow, so a few pictures keep their size and many still share one row.
 * `pointer` is an 8 pixel square, turned by 45 degrees and raised by 4, so that its upper half
 * looks out of the reply box as a small arrow.
 */
const look = styles({
  review: {
    padding: `${scale(36)}px ${space.edge}px`,
    gap: space.near,
    borderBottom: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  head: { ...inRow, gap: space.near },
  name: { fontSize: f40, color: ink.second },
  time: { marginLeft: "auto", fontSize: f36, color: ink.note },
  text: { fontSize: f44, lineHeight: "1.5", color: ink.main },
  pictures: { flexDirection: "row", gap: scale(28) },
  frame: { flex: `0 1 ${scale(206)}px` },
  picture: { width: "100%", aspectRatio: "1", borderRadius: 4 },
  reply: { marginTop: 4, padding: space.near, borderRadius: 4, background: ground.page },
  pointer: {
    position: "absolute",
    top: -4,
    left: 16,
    width: 8,
    height: 8,
    background: ground.page,
    transform: "rotate(45deg)",
  },
  replyText: { fontSize: f40, lineHeight: "1.5", color: ink.second },
});
