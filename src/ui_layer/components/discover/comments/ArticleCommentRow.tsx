/*
 * Draws one comment with portrait, name, text, time and actions, and for a reply also the comment
 * it answers. The quote comes from the record itself, so nothing is loaded here. Liking is left to
 * its own button, while answering and opening the whole talk go to the callbacks of the list.
 */
import type { ArticleComment } from "@app/services/discover/articles";
import { cutText, longTimeText } from "@app/services/discover/texts";
import { discoverIcons } from "@assets/discover";
import { icons } from "@assets/icons";
import { f40, f48, givenList, ground, ink, sameId, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Portrait } from "../pictures";
import { CommentLikeButton } from "./CommentLikeButton";

interface ArticleCommentRowProps {
  data: ArticleComment;
  /**
   * Reachable only from a row that has a quote and belongs to a talk of more than two comments.
   */
  onPressHistory: () => void;
  onPressComment: () => void;
}

const LONGEST_TEXT = 500;
/**
 * Shorter than the limit for the comment itself, so that a quote doesn't outweigh its reply.
 */
const LONGEST_QUOTE = 95;
/** A comment and its answer are all there in the row. */
const SHOWN_OF_TALK = 2;

/** A comment; a reply quotes what it answers. */
export function ArticleCommentRow({ data, onPressHistory, onPressComment }: ArticleCommentRowProps) {
  // A replyId of 0 marks a comment on the article, and its replyList is then ignored. For a reply
  // the first entry is quoted; if the list is empty, quote and link both fall away.
  const [quoted] = sameId(data.replyId, 0) ? [] : givenList(data.replyList);
  // A missing count becomes 0 and gives no link. With 2 there is still none, as both are in the
  // row; with 3 the link names all 3.
  const { historyComenmentCount: talk = 0 } = data;
  return (
    <Box style={look.row}>
      <Portrait uri={data.customerImage} />
      <Box style={look.words}>
        <Text lines={1} style={look.note}>
          {data.customerNickName}
        </Text>
        <Text style={look.text}>{cutText(data.commetContent, LONGEST_TEXT)}</Text>
        {quoted && <Quote {...quoted} />}
        {quoted && talk > SHOWN_OF_TALK && (
          <Touch style={look.link} onPress={onPressHistory}>
            <Text>查看全部{talk}条对话</Text>
            <Icon source={icons.next} size={14} />
          </Touch>
        )}
        <Box style={look.line}>
          <Text style={[look.note, look.time]}>{longTimeText(data.commetTime)}</Text>
          <CommentLikeButton data={data} />
          <Touch label="回复" onPress={onPressComment}>
            <Icon source={discoverIcons.comment} size={17} color={ink.note} />
          </Touch>
        </Box>
      </Box>
    </Box>
  );
}

/**
 * Takes a whole comment but draws just its name and shortened text, so an answer within an answer
 * isn't followed further.
 */
const Quote = ({ customerNickName, commetContent }: ArticleComment) => (
  <Box style={look.quote}>
    <Text style={look.note}>原评论：{customerNickName}</Text>
    <Text style={look.quoted}>{cutText(commetContent, LONGEST_QUOTE)}</Text>
  </Box>
);

/**
 * Both texts may break anywhere, so a long word or address without spaces can't push the row wider
 * than the screen.
 */
const look = styles({
  row: { padding: `${scale(36)}px ${space.edge}px`, flexDirection: "row", gap: space.block },
  words: { flex: 1, minWidth: 0, gap: 6 },
  note: { fontSize: f40, color: ink.note },
  text: { fontSize: f48, lineHeight: scale(74), color: ink.main, overflowWrap: "anywhere" },
  quote: { padding: space.block, gap: 2, borderRadius: 6, background: ground.page },
  quoted: { fontSize: scale(44), color: ink.second, overflowWrap: "anywhere" },
  link: { ...inRow, alignSelf: "flex-start", fontSize: f40, color: ink.link },
  line: { ...inRow, gap: 24 },
  time: { flex: 1 },
});
