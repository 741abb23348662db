/*
 * Lays out the bar of actions under an article and passes each press to the page, keeping no state
 * of its own. The field on the left is a button that looks like an input; the writing itself
 * happens wherever the page's callback leads. Keeping the article is left to PageFavorite, which
 * gets the item and the known state.
 */
import type { NewFavorite } from "@app/services/user/favoriteRequests";
import { discoverIcons } from "@assets/discover";
import { icons } from "@assets/icons";
import { FootIcon } from "@components/detail/DetailFootBar";
import { PageFavorite } from "@components/detail/PageFavorite";
import { f44, ground, ink, phoneBars, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface ArticleCommentBarProps {
  commentCount: number;
  collectObj: NewFavorite;
  isFavorite: boolean;
  /**
   * Called by the writing field, not by the comment icon.
   */
  showCommentArea: () => void;
  /**
   * Called by the comment icon that carries the count.
   */
  clickToComment: () => void;
  onShareTap: () => void;
}

/**
 * The texts for a failed adding and a failed removing, handed to PageFavorite.
 */
const FAILURES = { add: "收藏失败，请重试", remove: "取消收藏失败，请重试" };

/** The foot of an article's page: write, read the comments, keep, share. */
export const ArticleCommentBar = (props: ArticleCommentBarProps) => (
  <Box style={look.bar}>
    <Touch style={look.entry} onPress={props.showCommentArea}>
      <Icon source={discoverIcons.write} size={15} color={ink.note} />
      <Text style={look.hint}>写评论...</Text>
    </Touch>
    <FootIcon
      icon={discoverIcons.comment}
      caption="评论"
      count={props.commentCount}
      onPress={props.clickToComment}
    />
    <PageFavorite item={props.collectObj} known={props.isFavorite} failures={FAILURES} />
    <FootIcon icon={icons.share} caption="分享" onPress={props.onShareTap} />
  </Box>
);

/**
 * The field takes the width that the icons leave, and the bottom padding keeps the bar clear of
 * the phone's own bar.
 */
const look = styles({
  bar: {
    position: "relative",
    padding: `0 ${space.tight}px ${phoneBars.bottom} ${space.edge}px`,
    ...inRow,
    boxShadow: `0 -1px 0 ${stroke.divider}`,
    background: ground.card,
  },
  entry: {
    flex: 1,
    minHeight: 34,
    marginRight: space.tight,
    padding: `0 ${scale(40)}px`,
    ...inRow,
    gap: 6,
    borderRadius: 17,
    background: ground.page,
  },
  hint: { fontSize: f44, color: ink.note },
});
