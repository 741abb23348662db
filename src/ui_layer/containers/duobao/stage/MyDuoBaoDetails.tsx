/*
 * Loads one stage, shows it above the paged list of its purchases and keeps the two in step. A
 * refresh from the header or from a purchase goes to the list, whose first page loads the stage
 * again before it fetches the purchases; the new stage then reaches the header, the foot bar and
 * the buying form. `reloaded` and `listed` carry the stage's id between these steps. A change of
 * user wipes the user's own figures at once, and a sign-in loads them anew.
 */
import type { ShareObject } from "@app/services/ShareService";
import { icons } from "@assets/icons";
import { BarButton } from "@components/bars/BarButton";
import { TitleBar } from "@components/bars/TitleBar";
import { PagedList } from "@components/lists/PagedList";
import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { Loaded } from "@components/states/Loaded";
import { callGiven, customerid, givenId, givenText, ground, type Id, shareIcon, space } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import type { LoadFailure } from "@platform/Load";
import { showAlert } from "@platform/overlay/alert";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { SharePurchase } from "../buying/SharePurchase";
import { type Arrived, type LotteryParticipation, type LotteryStage, picturesOf } from "../lottery";
import { getPurchases, getStage } from "../lotteryApi";
import { lotteryText } from "../parts";
import { LotteryParticipationRow } from "./LotteryParticipationRow";
import { LotteryStageHeader } from "./LotteryStageHeader";
import { StageFootBar } from "./StageFootBar";

export interface LotteryDetailParams {
  /** With a `stageId` the screen stays on that stage. */
  lottery?: { stageId?: Id | undefined; linkObj?: { activityId?: Id | undefined } };
  /** Called when the screen closes. */
  refresh?: () => void;
  /**
   * Exactly true has the buying form start open.
   */
  isShowBuy?: boolean;
  /** 1: the winner has left his contact. */
  isInfoSumbitted?: "1" | "0" | 1 | 0;
  /** Called after each purchase. */
  addSuccess?: () => void;
}

const AFTER_SIGN_IN_MS = 500;

/**
 * Takes away the former user's shares and win without a request. Spreading an undefined
 * lotteryInfo is allowed and leaves just `win: 0`.
 */
const withoutOwnShares = (stage: Arrived<LotteryStage>) => ({
  ...stage,
  myJoinCount: 0,
  lotteryInfo: { ...stage.lotteryInfo, win: 0 },
});

/** One stage of a lottery, with all its purchases. Here its shares are bought. */
export default class MyDuoBaoDetails extends Screen<LotteryDetailParams> {
  /**
   * Without a link the activity is 0, and the requests then carry that.
   */
  private readonly activityId = givenId(this.props.lottery?.linkObj?.activityId) ?? 0;
  private readonly list = createRef<PagedList<LotteryParticipation>>();
  private readonly purchase = createRef<SharePurchase>();
  private readonly share = createRef<SharePopupHandle>();
  /** The stage that a reload stays on, and the one whose purchases are listed. */
  private reloaded: Id | undefined;
  /**
   * Undefined until a first page has been asked for. By it getListData tells the first listing of
   * a stage from a repeated one.
   */
  private listed: { stageId: Id | undefined } | undefined;

  /**
   * The ids are read at each load, not once. A stage named in the params wins over `reloaded`;
   * with neither, getStage is asked with the activity alone.
   */
  private readonly stage = this.loads(
    () => getStage(this.activityId, givenId(this.props.lottery?.stageId) || this.reloaded),
    { tell: (failure) => this.tellFailedReload(failure) },
  );

  override componentDidMount() {
    this.getData();
    this.listen("userChanged", () => this.stage.change(withoutOwnShares));
    // This getData has no id, so a stage held by an earlier reload is let go and another may come,
    // unless the params name one.
    this.listen("HAS_LOGIN_NOTIFY", () => this.later(AFTER_SIGN_IN_MS, () => this.getData()));
    this.until(() => callGiven(this.props.refresh));
  }

  private getData(stageId?: Id): Promise<void> {
    // Must be set before the load, which reads it. A call without an id clears it.
    this.reloaded = stageId;
    return this.stage.load();
  }

  private tellFailedReload({ message }: LoadFailure): void {
    const buttons = [
      { text: "退出", onPress: this.closeScene },
      { text: "重试", onPress: () => this.getData() },
    ];
    showAlert({ title: "错误", message, buttons });
  }

  /**
   * The stage isn't loaded here, because getListData does that for page 1. While no list is
   * mounted the ref is null and nothing happens.
   */
  private doRefreshData = () => this.list.current?.reload();

  /** Whenever the list begins anew, as after a pull, the stage is brought up to date first. */
  private getListData = async (pageNo: number) => {
    // Taken before the wait, so the id noted in `listed` and the purchases asked for belong to the
    // same stage, even if another one arrives meanwhile.
    const stageId = this.stage.data?.stageId;
    // A stage's first listing follows its load, so the stage isn't loaded a second time. For stage
    // 7 just shown, `listed` is undefined or names another stage, and the purchases are fetched
    // directly. The next page 1 finds 7 in `listed` and loads the stage first; page 2 doesn't.
    if (pageNo === 1 && this.listed && this.listed.stageId === stageId) await this.getData(stageId);
    this.listed = { stageId };
    return getPurchases(this.activityId, stageId, pageNo);
  };

  /**
   * A stage without an id is shared as 0, and one without pictures gets the common share icon.
   */
  private getShareObj = (stage: LotteryStage): ShareObject => ({
    title: "十元得好车 赶快用红包钱来试一试吧",
    tagName: "一元夺宝",
    description: "不含糊，车价直接划掉了4位数，只能帮你到这了",
    url: addressOf(ApiEndpoints.DUO_BAO_SHARE, { activityId: this.activityId, stageId: stage.stageId ?? 0 }),
    thumbImage: picturesOf(stage)[0] ?? shareIcon,
  });

  /**
   * The list is keyed by stage, so another stage gets a new list, while a reload of the same one
   * keeps it. The header is keyed by user, so what it knows of countdown and claim doesn't pass to
   * the next user.
   */
  private renderStage = (stage: Arrived<LotteryStage>) => (
    <>
      <TitleBar
        title={givenText(stage.name)}
        rightButton={<BarButton icon={icons.share} label="分享" onPress={() => this.share.current?.show()} />}
      />
      <PagedList<LotteryParticipation>
        key={stage.stageId}
        ref={this.list}
        header={
          <LotteryStageHeader
            key={customerid}
            carData={stage}
            isInfoSumbitted={this.props.isInfoSumbitted}
            onRefresh={this.doRefreshData}
          />
        }
        load={this.getListData}
        rowKey={({ id }, index) => id ?? index}
        row={(rowData) => <LotteryParticipationRow rowData={rowData} />}
        watch={[]}
        empty={<Text style={[lotteryText.note, look.nobody]}>还没有人参与本期夺宝</Text>}
        askAgain
        quiet
      />
      <StageFootBar stage={stage} onJoin={() => this.purchase.current?.open()} onLeave={this.closeScene} />
      <SharePurchase
        ref={this.purchase}
        activityId={this.activityId}
        stage={stage}
        startsOpen={this.props.isShowBuy === true}
        onBought={() => callGiven(this.props.addSuccess)}
        onRefresh={this.doRefreshData}
      />
      <SharePopup ref={this.share} type="floorPrice" shareObj={this.getShareObj(stage)} />
    </>
  );

  override render() {
    return (
      <Box style={look.page}>
        <Loaded from={this.stage} title="一元夺宝">
          {this.renderStage}
        </Loaded>
      </Box>
    );
  }
}

const look = styles({
  page: { flex: 1, background: ground.card },
  nobody: { padding: space.edge, textAlign: "center" },
});
