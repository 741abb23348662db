/*
 * Shows a comment's like count as a button and sends the reader's like when it is pressed. An
 * accepted like is kept in state beside the comment object it was given to, and the `likes` getter
 * lays it over the props, so that rendering and the check for a second like read the same values.
 * The comment object itself is not changed.
 */
import { ArticleApi } from "@app/services/discover/ArticleApi";
import type { ArticleComment } from "@app/services/discover/articles";
import { discoverIcons } from "@assets/discover";
import { f40 } from "@globals";
import { isDone, wordless } from "@network/envelope";
import { alertRefusal } from "@network/refusals";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface State {
  /** The like given here. It holds until the comment's record comes anew. */
  given?: { to: ArticleComment; likeCount: number | undefined };
}

/** A comment's likes, and the reader's own, which can't be taken back. */
export class CommentLikeButton extends Screen<{ data: ArticleComment }, State> {
  override state: State = {};

  private get likes(): Pick<ArticleComment, "myLike" | "likeCount"> {
    // Compared by identity: a new object for the same comment, even with equal fields, makes the
    // button read the props again.
    const { given } = this.state;
    return given?.to === this.props.data ? { myLike: true, likeCount: given.likeCount } : this.props.data;
  }

  private changeCommentLikeState = this.once(async () => {
    if (this.likes.myLike) return showToast("您已经点过赞");
    const answer = await this.answer(ArticleApi.likeComment(this.props.data));
    // The count is taken from the answer, not raised by one here. Without `data` it is undefined,
    // and the button then shows 赞 in place of a number.
    if (isDone(answer)) this.setState({ given: { to: this.props.data, likeCount: answer.data?.likeCount } });
    else alertRefusal(wordless(answer), "点赞失败，请重试");
  });

  override render() {
    const { myLike, likeCount } = this.likes;
    return (
      <Touch
        label={`${myLike ? "已赞" : "点赞"} ${likeCount || 0}`}
        style={[look.button, myLike && look.liked]}
        onPress={this.changeCommentLikeState}
      >
        <Icon source={myLike ? discoverIcons.liked : discoverIcons.like} size={17} />
        <Text>{likeCount || "赞"}</Text>
      </Touch>
    );
  }
}

const look = styles({
  button: { ...inRow, gap: 3, fontSize: f40, color: "#999999" },
  liked: { color: "#ff0000" },
});
