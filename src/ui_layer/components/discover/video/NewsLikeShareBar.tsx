/*
 * Draws a like pill and two share pills, and reports a visit to the article when it mounts. The
 * like count and the reader's own like come from two requests, which are repeated at login and
 * logout, and a successful like updates both from its answer. Sharing runs through a `ShareWatch`,
 * whose outcome goes to the holder by `onShared`.
 */
import { ArticleApi } from "@app/services/discover/ArticleApi";
import type { ShareObject } from "@app/services/ShareService";
import { discoverIcons } from "@assets/discover";
import { ShareWatch } from "@components/share/ShareWatch";
import { cardFor, type ShareTarget, shareTargets } from "@components/share/shareTargets";
import { type Id, ink, scale, space, stroke } from "@globals";
import { isDone } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface NewsLikeShareBarProps {
  articleId: Id;
  shareObj: ShareObject;
  /**
   * `done` is true in each call; whether the share worked is told by `success`.
   */
  onShared: (done: true, success: boolean, target: string) => void;
}

interface State {
  liked: boolean;
  /**
   * Undefined until a count has come; the pill then shows 赞 in place of a number, and its label
   * says 0.
   */
  likeCount: number | undefined;
}

/**
 * Taken by position, so a new order in `shareTargets` would swap the two pills' icons and targets
 * but not their texts.
 */
const [friend, moments] = shareTargets;

/** Like and share, below a video. It counts the visit too. */
export class NewsLikeShareBar extends Screen<NewsLikeShareBarProps, State> {
  override state: State = { liked: false, likeCount: undefined };
  /**
   * Reads the props when the outcome arrives, so a callback that the holder has replaced meanwhile
   * is the one called.
   */
  private readonly watch = new ShareWatch((success, target) => this.props.onShared(true, success, target));

  override async componentDidMount() {
    this.until(this.watch.giveUp);
    // Both listeners stand before the first await, so a login during the visit request is not
    // missed.
    this.listen("HAS_LOGIN_NOTIFY", this.askForLikes);
    this.listen("HAS_LOGOUT_NOTIFY", this.askForLikes);
    await this.answer(ArticleApi.countVisit(this.props.articleId));
    this.askForLikes();
  }

  private askForLikes = async () => {
    const { articleId } = this.props;
    // Both requests start together. Asks from mounting, login and logout share the key "likes",
    // since they can overlap.
    const asked = Promise.all([ArticleApi.counts(articleId), ArticleApi.likeState(articleId)]);
    const [counts, own] = await this.latest("likes", asked);
    // The two answers are judged apart, so a failed count keeps the old number while the reader's
    // own like can still change.
    if (isDone(counts)) this.setState({ likeCount: counts.data?.likeCount });
    // Missing data or a missing `myLike` counts as not liked.
    if (isDone(own)) this.setState({ liked: own.data?.myLike === true });
  };

  /**
   * The count is not raised here but taken from the answer, so it can grow by more than one when
   * others have liked meanwhile.
   */
  private onPressLike = this.once(async () => {
    if (this.state.liked) return showToast("您已经点过赞");
    const answer = await this.answer(ArticleApi.like(this.props.articleId));
    if (isDone(answer)) this.setState({ liked: true, likeCount: answer.data?.likeCount });
  });

  private onPressShare(target: ShareTarget): void {
    // The watch is started and told its target before `share` runs, so that an outcome can be
    // matched to a target.
    this.watch.startShareListener(target === moments);
    this.watch.target = target.name;
    // The spread hands over a copy, which keeps the holder's `shareObj` from gaining or losing
    // fields of its own.
    target.share(cardFor(target, undefined, { ...this.props.shareObj }));
  }

  override render() {
    const { liked, likeCount } = this.state;
    return (
      <Box style={look.bar}>
        <Pill
          icon={liked ? discoverIcons.liked : discoverIcons.like}
          color={ink.red}
          text={likeCount ?? "赞"}
          label={`${liked ? "已赞" : "点赞"} ${likeCount ?? 0}`}
          onPress={this.onPressLike}
        />
        <Pill
          icon={moments.icon}
          color={moments.color}
          text="分享朋友圈"
          onPress={() => this.onPressShare(moments)}
        />
        <Pill
          icon={friend.icon}
          color={friend.color}
          text="分享微信"
          onPress={() => this.onPressShare(friend)}
        />
      </Box>
    );
  }
}

interface PillProps {
  icon: string;
  color: string;
  text: string | number;
  label?: string;
  onPress: () => void;
}

/**
 * What is left after the three drawn props, `label` and `onPress`, goes straight to the `Touch`.
 */
const Pill = ({ icon, color, text, ...touch }: PillProps) => (
  <Touch style={look.pill} {...touch}>
    <Icon source={icon} size={16} color={color} />
    <Text lines={1}>{text}</Text>
  </Touch>
);

const look = styles({
  bar: { padding: space.edge, flexDirection: "row", gap: space.near },
  pill: {
    flex: 1,
    minHeight: 34,
    ...inRow,
    justifyContent: "center",
    gap: 4,
    border: `1px solid ${stroke.outline}`,
    borderRadius: 17,
    fontSize: scale(40),
    color: ink.main,
  },
});
