/*
 * Shows the user's help tasks as a paged list that is not mounted until someone wants it. The
 * first reload() or a login notice sets wanted, and from then on PagedList holds the rows and the
 * paging. Later renewals go through its ref: after helpTasksChanged, when the page is selected
 * while it has no rows, and when a countdown runs out.
 */
import { PagedList } from "@components/lists/PagedList";
import { givenId } from "@globals";
import { Screen } from "@platform/Screen";
import { isSecondTap } from "@platform/view/doubleTap";
import { createRef } from "react";
import { getTasks, type HelpTask, pagesOf, type TaskPage } from "../requests";
import { ActHelpAdverHeader } from "./ActHelpAdverHeader";
import { kindOfTask, TaskRow } from "./cards";
import type { TaskReport } from "./clicks";
import { EmptyLines, ListFoot } from "./listParts";

const ActHelpMineEmptyView = () => <EmptyLines lines={["还未有领取的商品哦", "众多0元商品等您领取~"]} />;

/** The page "我的领取". It asks for nothing until it is wanted, or a user signs in. */
export class ActHelpMine extends Screen<{ onClick?: (...report: TaskReport) => void }, { wanted: boolean }> {
  override state = { wanted: false };
  private readonly list = createRef<PagedList<HelpTask, TaskPage>>();
  private readonly advert = createRef<ActHelpAdverHeader>();
  /**
   * Each page request also gives the advert header another try; on the first one its ref may still
   * be empty.
   */
  private readonly fetchList = pagesOf((pageNo) => {
    this.advert.current?.retry();
    return getTasks(pageNo);
  });

  override componentDidMount() {
    this.listen("HAS_LOGIN_NOTIFY", () => this.setState({ wanted: true }));
    // Before the list is mounted there is nothing to renew, so the event passes without effect.
    this.listen("helpTasksChanged", () => this.list.current?.reload());
  }

  /** Loads while there are no rows. */
  reload(): void {
    // The first call only mounts the list. Later calls spare rows that are already there, and a
    // quick second tap starts nothing.
    if (!this.list.current) this.setState({ wanted: true });
    else if (this.list.current.isBare && !isSecondTap()) this.list.current.reload();
  }

  /**
   * Skips while a request runs, so several countdowns that end together do not each start a
   * reload.
   */
  private refresh = () => this.list.current?.isAsking || this.list.current?.reload();

  override render() {
    const { onClick } = this.props;
    // Keeps the list ref empty, which is how reload() tells that the page has not been wanted yet.
    if (!this.state.wanted) return null;
    return (
      <PagedList<HelpTask, TaskPage>
        ref={this.list}
        ofUser
        failsWhole
        load={this.fetchList}
        rows={(page) => page.helpGoodsList}
        shows={(task) => kindOfTask(task) !== undefined}
        rowKey={({ taskId }, place) => givenId(taskId) ?? place}
        header={
          <ActHelpAdverHeader
            ref={this.advert}
            apCode="MA-ZLHD-02"
            onClick={() => onClick?.("CLICK_SHOW_RULE")}
          />
        }
        row={(task) => (
          <TaskRow task={task} onClick={(kind) => onClick?.(kind, task)} onTimeOver={this.refresh} />
        )}
        foot={(paging) => <ListFoot {...paging} empty={<ActHelpMineEmptyView />} />}
      />
    );
  }
}
