/*
 * Draws one reply with its author and time, and quotes the comment it answers. Whether the reply
 * carries an article decides the rest: with one, the quote gains a link that opens it, and a
 * button below calls `onAnswer`. That button needs the article, since the reply box takes the
 * article's id from the same field. Both texts are cut to a limit before they are shown.
 */
import { openArticle } from "@app/services/discover/openArticle";
import { cutText, longTimeText } from "@app/services/discover/texts";
import type { CommentHistoryItem } from "@app/services/message/messages";
import { messageIcons } from "@assets/message";
import { Portrait } from "@components/discover/pictures";
import { givenText, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { layout, type } from "../parts";

const LONGEST_REPLY = 500;
const LONGEST_QUOTE = 95;

/** A reply, above the user's comment that it answers. */
export const ReplyRow = ({ reply, onAnswer }: { reply: CommentHistoryItem; onAnswer: () => void }) => (
  <Box style={look.row}>
    <Portrait uri={reply.customerImage} size={90} />
    <Box style={layout.wide}>
      <Box style={[layout.line, look.head]}>
        <Text lines={1} style={[type.text, layout.wide]}>
          {givenText(reply.customerNickName)}
        </Text>
        <Text style={type.note}>{longTimeText(reply.commetTime)}</Text>
      </Box>
      <Text style={look.reply}>{cutText(reply.commetContent, LONGEST_REPLY)}</Text>
      <Quote {...reply} />
      {reply.headlinesVo && (
        <Touch style={look.answer} onPress={onAnswer}>
          <Icon source={messageIcons.reply} size={scale(52)} color={ink.second} />
          <Text style={type.text}>回复</Text>
        </Touch>
      )}
    </Box>
  </Box>
);

/**
 * Gets the whole reply by spread. Only the first entry of `replyList` is quoted, and a missing or
 * empty list hands `cutText` undefined.
 */
const Quote = ({ replyList, headlinesVo: article }: CommentHistoryItem) => (
  <Box style={[look.quote, !article && look.last]}>
    <Box style={look.arrow} />
    <Box style={look.own}>
      <Text style={type.note}>我的评论</Text>
      <Text style={type.text}>{cutText(replyList?.[0]?.commetContent, LONGEST_QUOTE)}</Text>
    </Box>
    {article && (
      <Touch style={look.article} onPress={() => openArticle(article, "commentHistory")}>
        <Text lines={2} style={type.text}>
          回复于<Text style={look.link}>《{givenText(article.title)}》</Text>
        </Text>
      </Touch>
    )}
  </Box>
);

/**
 * `arrow` is a square of 8 by 8, turned by 45 degrees and coloured like the quote. At `top: -4`
 * half of it stands above the quote's edge and forms a tip pointing at the reply. Changing its
 * size means changing that offset with it.
 */
const look = styles({
  row: {
    padding: `${scale(40)}px ${space.edge}px 0`,
    flexDirection: "row",
    gap: space.block,
    borderBottom: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  head: { minHeight: scale(90) },
  reply: { fontSize: scale(46), color: ink.main },
  quote: { marginTop: scale(36), padding: `0 ${space.block}px`, borderRadius: 6, background: ground.page },
  last: { marginBottom: scale(40) },
  arrow: {
    position: "absolute",
    top: -4,
    left: 16,
    width: 8,
    height: 8,
    background: ground.page,
    transform: "rotate(45deg)",
  },
  own: { padding: `${space.block}px 0`, gap: space.tight },
  article: {
    minHeight: 44,
    padding: `${space.tight}px 0`,
    justifyContent: "center",
    borderTop: `1px solid ${stroke.outline}`,
  },
  link: { color: ink.link },
  answer: { minHeight: 44, alignSelf: "flex-end", ...inRow, gap: space.tight },
});
