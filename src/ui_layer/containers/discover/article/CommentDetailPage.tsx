/*
 * Pages through the conversation between the writer of a comment and the writer of the first reply
 * in its list. The page keeps no state of its own: the ids come from its parameters, PagedList
 * asks for the pages, and the foot follows the paging state.
 */
import { ArticleApi, type RowsPage } from "@app/services/discover/ArticleApi";
import type { ArticleComment } from "@app/services/discover/articles";
import { longTimeText } from "@app/services/discover/texts";
import { discoverPictures } from "@assets/discover";
import { TitledPage } from "@components/bars/TitledPage";
import { FootLine, NoRows, RETRY } from "@components/discover/lists/feet";
import { Portrait } from "@components/discover/pictures";
import type { PagingState } from "@components/lists/PagedFoot";
import { PagedList } from "@components/lists/PagedList";
import { f40, f46, givenId, givenList, givenText, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** What two commenters have said to each other. Its parameters are a reply of one of them. */
export default function CommentDetailPage(reply: ArticleComment & { title?: string }) {
  // With no replies this is undefined, and the optional access below copes with it.
  const [answered] = givenList(reply.replyList);
  // An id that givenId does not accept turns into an empty list, which flatMap drops. A comment by
  // customer 7 with no reply thus gives [7], not [7, undefined].
  const between = {
    customerIds: [reply.customerId, answered?.customerId].flatMap((id) => givenId(id) ?? []),
    commentParentid: givenId(reply.commentParentid),
  };
  return (
    <TitledPage title={givenText(reply.title) || "历史对话"} white>
      <PagedList<ArticleComment, RowsPage<ArticleComment>>
        load={(page) => ArticleApi.conversation(givenId(reply.articleId) ?? "", between, page)}
        rows={({ data }) => data}
        rowKey={({ commentId }, place) => commentId ?? `at ${place}`}
        row={(comment) => <Saying {...comment} />}
        foot={foot}
      />
    </TitledPage>
  );
}

/**
 * The order of the tests decides what shows when several states hold. A failure comes first, so
 * that the line to tap for another try is not hidden. An empty list is tested before the end, so a
 * conversation with no rows gets the picture and not the line about there being no more.
 */
function foot({ bare, busy, failed, ended, more }: PagingState) {
  if (failed) return <FootLine text={RETRY} onPress={more} />;
  if (busy) return <FootLine text="正在加载" />;
  if (bare) return <NoRows text="没有历史对话消息" picture={discoverPictures.noComments} />;
  return ended ? <FootLine text="没有更多对话了" /> : <FootLine text="加载更多" onPress={more} />;
}

/**
 * One utterance: the portrait on the left, and beside it the name, the time and a speech bubble.
 */
const Saying = ({ customerImage, customerNickName, commetTime, commetContent }: ArticleComment) => (
  <Box style={look.row}>
    <Portrait uri={customerImage} />
    <Box style={look.words}>
      <Box style={look.line}>
        <Text lines={1} style={look.name}>
          {customerNickName}
        </Text>
        <Text>{longTimeText(commetTime)}</Text>
      </Box>
      <Box style={look.bubble}>
        <Box style={look.tip} />
        <Text style={look.text}>{commetContent}</Text>
      </Box>
    </Box>
  </Box>
);

/**
 * The bubble's tip is a square of 8 turned by 45 degrees and set 4 to the left, so half of it
 * sticks out. It must keep the bubble's own background, or the square would show. The zero
 * minWidth lets the column shrink beside the portrait, and overflowWrap breaks long unspaced text.
 */
const look = styles({
  row: { padding: `${space.edge}px ${space.edge}px 0`, flexDirection: "row", gap: scale(36) },
  words: { flex: 1, minWidth: 0, gap: 6 },
  line: { flexDirection: "row", fontSize: f40, color: ink.note },
  name: { flex: 1 },
  bubble: {
    position: "relative",
    alignSelf: "flex-start",
    padding: "9px 12px",
    borderRadius: 8,
    background: ground.page,
  },
  tip: {
    position: "absolute",
    top: 9,
    left: -4,
    width: 8,
    height: 8,
    transform: "rotate(45deg)",
    background: ground.page,
  },
  text: { fontSize: f46, color: ink.main, overflowWrap: "anywhere" },
});
