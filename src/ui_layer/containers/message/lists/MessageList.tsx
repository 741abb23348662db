/*
 * Pages through the user's messages of one kind; the `member` it is given settles title, row, page
 * size and whether rows can be deleted. A long press stores a message's id, which opens the
 * confirm dialog, and confirming sends the deletion and then updates the list. Since a deletion
 * shifts the pages that follow, later pages wait for it. On leaving, the opener's `callBack` runs
 * if anything was deleted.
 */
import type { MessageRecord } from "@app/services/message/messages";
import { unsureIfLost } from "@app/services/SentOnce";
import { TitledPage } from "@components/bars/TitledPage";
import { ConfirmPop } from "@components/dialogs/ConfirmPop";
import { PagedList } from "@components/lists/PagedList";
import { callGiven, givenId, givenText, type Id, space } from "@globals";
import { isSuccess, wordless } from "@network/envelope";
import { alertRefusal } from "@network/refusals";
import { events } from "@platform/events";
import { Screen } from "@platform/Screen";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import type { KindParams } from "../centre/kinds";
import { MessageApi } from "../MessageApi";
import { NoMessages } from "../parts";
import type { Member } from "./members";

interface State {
  /** The message whose deletion is in question. Rows may move meanwhile. */
  chosen: Id | undefined;
}

/** The user's messages of one kind, page by page. */
export class MessageList extends Screen<KindParams & { member: Member }, State> {
  override state: State = { chosen: undefined };
  private readonly list = createRef<PagedList<MessageRecord>>();
  /**
   * The latest deletion, kept after it ends, since awaiting a settled promise barely delays a
   * page.
   */
  private deletion: Promise<unknown> | undefined;
  /**
   * Ids whose deletion is under way. They bar a second request for the same message, while
   * different messages can be deleted side by side.
   */
  private readonly deleting = new Set<Id>();
  private hasDeleted = false;

  override componentDidMount() {
    if (this.props.member.tellsUserCentre) events.emit("YJ_UPDATE_USER_INFO_NOTIFY", {});
    // The message in question belongs to the former user, so the dialog closes when the user
    // changes.
    this.listen("userChanged", this.dismiss);
    this.followClock();
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    if (this.hasDeleted) callGiven(this.props.parms?.callBack);
  }

  private loadPage = async (page: number) => {
    const { kind, pageSize } = this.props.member;
    // Until a deletion is answered, nobody knows where the service's pages begin.
    if (page > 1) await this.deletion;
    return MessageApi.page(kind, page, pageSize);
  };

  private dismiss = () => this.setState({ chosen: undefined });

  private onDeleteMsg = async () => {
    const { chosen } = this.state;
    // Compares with undefined, so an id of 0 still counts as chosen.
    if (chosen === undefined || this.deleting.has(chosen)) return;
    this.deleting.add(chosen);
    const deletion = MessageApi.remove(chosen);
    // Stored before the first `await`, so that a page asked for in the meantime already finds it.
    this.deletion = deletion;
    const answer = await this.answer(deletion);
    this.deleting.delete(chosen);
    // Without an answer the rows stay as they are. The id has left the set by now, so the user can
    // try again.
    if (!answer) return;
    // Success alone isn't enough: an answer that succeeds with `data: false` counts as not
    // deleted.
    const gone = isSuccess(answer) && Boolean(answer.data);
    if (gone) this.hasDeleted = true;
    else alertRefusal(wordless(unsureIfLost(answer)), "删除失败");
    // Rows are keyed by text, so id 42 is passed as "42". The list also learns whether the message
    // is really gone.
    this.list.current?.remove(String(chosen), gone);
    // After a failed deletion the list loads again, to show what the service still holds.
    if (!gone) this.list.current?.reload();
  };

  private row = (message: MessageRecord) => {
    const { Row, open, deletable } = this.props.member;
    // A message without an id leaves `chosen` undefined, and the dialog stays shut. Where
    // `deletable` is falsy, `choose` isn't attached at all.
    const choose = () => this.setState({ chosen: givenId(message.id) });
    return (
      <Touch onPress={() => open(message)} onLongPress={deletable && choose}>
        <Row {...message} />
      </Touch>
    );
  };

  override render() {
    return (
      <TitledPage title={this.props.member.title}>
        <PagedList<MessageRecord>
          ref={this.list}
          ofUser
          askAgain
          quiet
          load={this.loadPage}
          rowKey={({ id }, place) => givenText(id) ?? `row ${place}`}
          row={this.row}
          empty={<NoMessages />}
          end={null}
          endStays
          contentStyle={look.rows}
        />
        <ConfirmPop
          showSharePop={this.state.chosen !== undefined}
          context="确定要删除这条消息吗？"
          commit={this.onDeleteMsg}
          dismissSharePop={this.dismiss}
        />
      </TitledPage>
    );
  }
}

const look = styles({ rows: { paddingBottom: space.edge } });
