import { demandSignIn } from "@app/services/account/demandSignIn";
import { ArticleApi } from "@app/services/discover/ArticleApi";
import type { ArticleComment } from "@app/services/discover/articles";
import { f46, f50, globalstyles, ground, HelperUtils, type Id, ink, phoneBars, scale, space } from "@globals";
import { isDone, messageOf } from "@network/envelope";
import { SessionStore } from "@network/SessionStore";
import { ModalBox } from "@platform/overlay/ModalBox";
import { showToast } from "@platform/overlay/toast";
import { Screen } from "@platform/Screen";
import { unchanged } from "@platform/unchanged";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";

/** The comment that is answered. */
type CommentTarget = Pick<ArticleComment, "articleId" | "commentId" | "commentParentid">;

export interface CommentInputProps {
  /** Where it is left out, the target names the article. */
  articleId?: Id;
  title?: string;
  /** After a comment that was taken. */
  clickToComment?: () => void;
  /** After every attempt, however it ended. */
  refreshCommentList?: () => void;
}

interface Attempt {
  comment: string;
  target: CommentTarget | undefined;
  /** Which opening of the box it was sent from. */
  opening: number;
}

const LONGEST = 500;
const wordsOf = ({ comment, opening }: Attempt) => [comment, opening];

/** The panel in which a comment or a reply is written and sent. A guest is led to sign in. */
export class CommentInput extends Screen<CommentInputProps, { draft: string }> {
  override state = { draft: "" };
  private readonly box = createRef<ModalBox>();
  private readonly field = createRef<TextField>();
  private target: CommentTarget | undefined;
  private openings = 0;
  /** The last opening by a user who has left since. */
  private formersLast = 0;

  override componentDidMount() {
    this.listen("userChanged", ({ formerLeft }) => {
      if (!formerLeft) return;
      this.formersLast = this.openings;
      this.target = undefined;
      this.setState({ draft: "" });
    });
  }

  /** Opens for a reply, or for a comment on the article. */
  showInputArea = (target?: CommentTarget): void => {
    if (HelperUtils.isLogin()) this.target = target;
    this.showCommentArea();
  };

  /** Opens as it was left: a reply that has failed is still that reply. */
  showCommentArea = (): void => {
    this.openings += 1;
    if (demandSignIn()) this.box.current?.open();
  };

  private onChangeText = (typed: string) => this.setState({ draft: HelperUtils.emojiFilter(typed.trim()) });
  private close = () => this.box.current?.close();
  private forgetTarget = () => {
    this.target = undefined;
  };

  private sendComment = () => {
    const comment = this.state.draft.trim().replace(/\s{2,}/g, "  ");
    if (!comment) return showToast("不能发送空白评论");
    this.send({ comment, target: this.target, opening: this.openings });
  };

  private send = this.onceFor(wordsOf, async (attempt: Attempt) => {
    const { comment, target } = attempt;
    const { articleId = target?.articleId, clickToComment, refreshCommentList } = this.props;
    const ids = { replyId: target?.commentId ?? 0, commentParentid: target?.commentParentid ?? 0 };
    const isSameUser = unchanged(SessionStore.session);
    const answer = await ArticleApi.comment({ articleId, comment, ...ids });
    const taken = isDone(answer);
    // He had to sign in: the box stays as it is.
    if (!taken && !messageOf(answer)) return;
    // Another user must not send it again.
    const isFormers = () => attempt.opening <= this.formersLast;
    // A box that was opened anew meanwhile holds another comment.
    if (attempt.opening === this.openings && !isFormers()) {
      this.close();
      this.target = taken ? undefined : target;
      if (taken) this.setState({ draft: "" });
    }
    refreshCommentList?.();
    const offerRetry = () => this.offerRetry(attempt, answer.msg);
    if (!taken) {
      if (!this.context?.isLeaving?.()) return this.whenShown(() => isFormers() || offerRetry());
      // A closed page doesn't hear who has signed in since.
      return isSameUser() && offerRetry();
    }
    clickToComment?.();
    showToast("提交成功！");
  });

  private offerRetry(attempt: Attempt, cause: string | undefined): void {
    HelperUtils.confirmToLeaveFreeButton({
      title: "评论失败！",
      message: cause || "评论失败，请重试",
      cancleText: "确定",
      sureText: "重试",
      sureAction: () => this.send(attempt),
    });
  }

  override render() {
    const { draft } = this.state;
    return (
      <ModalBox
        ref={this.box}
        place="bottom"
        backdrop="rgba(0,0,0,.4)"
        style={look.panel}
        onOpened={() => this.field.current?.focus()}
        onClosing={this.forgetTarget}
      >
        <Box style={look.head}>
          <Touch style={look.action} onPress={this.close}>
            <Text style={look.cancel}>取消</Text>
          </Touch>
          <Text style={look.title}>{this.props.title}</Text>
          <Touch style={look.action} onPress={this.sendComment}>
            <Text style={[look.send, !draft.trim() && look.idle]}>发送</Text>
          </Touch>
        </Box>
        <TextField
          ref={this.field}
          multiline
          submitKey="next"
          label="评论内容"
          startText={draft}
          maxLength={LONGEST}
          style={look.field}
          onChangeText={this.onChangeText}
        />
      </ModalBox>
    );
  }
}

const { sc10 } = globalstyles;
const look = styles({
  panel: { width: "100%", minHeight: scale(400), borderRadius: "12px 12px 0 0", background: ground.card },
  head: { ...inRow, justifyContent: "space-between" },
  action: { minHeight: 44, padding: `0 ${space.edge}px`, justifyContent: "center" },
  cancel: { fontSize: f46, color: ink.second },
  title: { fontSize: f50, fontWeight: "bold", color: ink.main },
  send: { fontSize: f46, fontWeight: "bold", color: ink.main },
  idle: { color: sc10 },
  field: {
    width: "auto",
    height: 84,
    margin: `0 ${space.edge}px calc(${space.edge}px + ${phoneBars.bottom})`,
    padding: 10,
    borderRadius: 8,
    fontSize: f46,
    color: ink.main,
    background: ground.page,
  },
});
