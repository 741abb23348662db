/*
 * Shows the user's lottery records under two tabs, which are two ways of looking at one loaded
 * list. The state holds the chosen tab object itself; its `viewOf` decides both whether a row is
 * shown and which view fills its card, so changing tabs needs no request of its own here. Pressing
 * a card opens the stage, and the button on a won one opens the prize form. A claim made, a
 * countdown run out or the opened scene's `refresh` all end in `reload`.
 */
import { lotteryPictures } from "@assets/duobao";
import { TitledPage } from "@components/bars/TitledPage";
import { PagedList } from "@components/lists/PagedList";
import { EmptyListView } from "@components/states/EmptyListView";
import { TitleTypeTabBar } from "@components/tabs/TitleTypeTabBar";
import { type Id, openScene, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Heading } from "@platform/view/Heading";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { createRef } from "react";
import { type Arrived, isClaimed, isWon, type LotteryRecord } from "../lottery";
import { getRecords } from "../lotteryApi";
import { PrizeForm } from "../PrizeForm";
import { RECORD_VIEWS, RecordCard, Won } from "./recordViews";

type Row = Arrived<LotteryRecord>;

/** Both tabs show rows of the one list; a row without a view is left out. */
const ALL = {
  title: "夺宝记录",
  empty: "您还没有参与记录哦～",
  // A missing status is read as 0. A status that `RECORD_VIEWS` doesn't know gives undefined,
  // which `shows` takes as a row to leave out.
  viewOf: ({ stageStatus = 0 }: Row) => RECORD_VIEWS[stageStatus],
};
const WINS = {
  title: "中奖记录",
  empty: "您暂时没有中奖记录",
  // Goes by the win alone and not by the stage's status, so each row in this tab has the same
  // view.
  viewOf: (row: Row) => (isWon(row) ? Won : undefined),
};

/** The stages that the user has shares of, and those that he has won. */
export default class MyDuoBaoRecord extends Screen<object, { tab: typeof ALL }> {
  override state = { tab: ALL };
  private readonly list = createRef<PagedList<Row>>();
  private readonly prizeForm = createRef<PrizeForm>();
  /** A draw that is late comes with no time left, again and again. */
  private readonly awaited = new Set<Id | undefined>();

  /**
   * A bound property, since it is handed to another scene and to the form. The list may be gone by
   * the time it is called; then nothing happens.
   */
  private reload = () => this.list.current?.reload();

  /**
   * When the countdown of stage 7 ends, the list reloads and 7 is remembered; if 7 comes back with
   * no time left, its next end does nothing. Without the set, the two would drive each other in a
   * loop. Rows that lack a `stageId` share one entry.
   */
  private reloadOnceFor({ stageId }: Row): void {
    if (!this.awaited.has(stageId)) this.reload();
    this.awaited.add(stageId);
  }

  /**
   * A record that doesn't say whether it is claimed is passed as "0", like one that is still open.
   */
  private open = (row: Row) =>
    openScene("MyDuoBaoDetails", {
      lottery: { stageId: row.stageId, linkObj: { activityId: row.id } },
      isInfoSumbitted: isClaimed(row) ? "1" : "0",
      refresh: this.reload,
    });

  private renderRow = (row: Row) => {
    const View = this.state.tab.viewOf(row);
    const claim = () => this.prizeForm.current?.open(row.lotteryInfo?.orderId);
    return (
      <Touch onPress={() => this.open(row)}>
        <RecordCard record={row}>
          {View && <View record={row} onClaim={claim} onDue={() => this.reloadOnceFor(row)} />}
        </RecordCard>
      </Touch>
    );
  };

  override render() {
    const { viewOf, empty } = this.state.tab;
    const tabs = (
      <Heading style={look.title}>
        <TitleTypeTabBar
          types={[ALL.title, WINS.title]}
          viewStyle={look.tabs}
          titleStyle={look.tab}
          callback={(index) => this.setState({ tab: index === 0 ? ALL : WINS })}
        />
      </Heading>
    );
    return (
      <TitledPage titleView={tabs}>
        <PagedList<Row>
          ref={this.list}
          load={getRecords}
          rowKey={({ id, stageId }, index) => `${id}/${stageId ?? index}`}
          row={this.renderRow}
          shows={(row) => viewOf(row) !== undefined}
          empty={<EmptyListView contextText={empty} picture={lotteryPictures.noRecords} />}
          ofUser
        />
        <PrizeForm ref={this.prizeForm} place="records" onClaimed={this.reload} />
      </TitledPage>
    );
  }
}

const look = styles({
  title: { flex: 1 },
  tabs: { width: "100%" },
  tab: { fontSize: scale(54) },
});
