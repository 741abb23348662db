/*
 * Joins the goods page and the task page of the campaign into one screen and decides what a tap on
 * either does. The pages send up a click kind with its row or task, and the handlers here turn it
 * into a launch, an invitation, a card or another scene. The React state holds just the selected
 * index; the cards, the task list and the launch are driven through refs, so each such call is
 * skipped while its target is not mounted. Scenes and cards opened from a row go through turnTo,
 * which first cancels what an earlier tap still waits for.
 */
import { gotoOrderDetail } from "@app/services/order/OrderRouting";
import { giftIcon, giftIconLit, tasksIcon, tasksIconLit } from "@assets/actHelp";
import { icons } from "@assets/icons";
import { BarButton } from "@components/bars/BarButton";
import { SharePopup, type SharePopupHandle } from "@components/share/SharePopup";
import { givenList, givenText, type Id, LogInfo, openScene } from "@globals";
import { dataOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { createRef } from "react";
import type { ClosableCard } from "../ClosableCard";
import { tellTasksChanged } from "../common";
import { ForEachUser } from "../ForEachUser";
import { HelpLaunch, LOG } from "../launch/HelpLaunch";
import { MANNERS } from "../launch/manners";
import { getRule, type HelpActivityGoods, type HelpTask } from "../requests";
import { campaignShare } from "../shares";
import { countEvent } from "../statistics";
import { ActHelpHomeRuleModal } from "./ActHelpHomeRuleModal";
import { ActHelpList } from "./ActHelpList";
import { ActHelpMine } from "./ActHelpMine";
import type { GoodsClick, GoodsReport, TaskClick, TaskReport } from "./clicks";
import { HelpPages } from "./HelpPages";
import { ModalHelpDetail } from "./ModalHelpDetail";

interface ActHelpMainScrollParams {
  /** 1: the user's tasks; else the goods. */
  tabIndex?: Id;
  title?: string;
}

/**
 * These numbers are also the positions of the tabs in HelpPages and of the icon pairs below, so
 * all three must keep the same order.
 */
const [GOODS, TASKS] = [0, 1];
/**
 * Lit before unlit, in tab order: the selected task tab reads entry 2 * 1 = 2, the unselected one
 * entry 3.
 */
const TAB_ICONS = [giftIconLit, giftIcon, tasksIconLit, tasksIcon];

/**
 * Compares as a number, so the text "1" selects the tasks as well; a missing or unreadable value
 * falls to the goods.
 */
const pageNamed = (tabIndex: unknown): number => (Number(givenText(tabIndex)) === TASKS ? TASKS : GOODS);

/** The home of the friends-help campaign: today's goods, and the user's tasks. */
export default class ActHelpMainScroll extends Screen<ActHelpMainScrollParams, { selectedIndex: number }> {
  override state = { selectedIndex: pageNamed(this.props.tabIndex) };
  private readonly activityRule = this.loads(async () => givenText(dataOf(await getRule())) ?? "");
  private readonly tasks = createRef<ActHelpMine>();
  private readonly rules = createRef<ClosableCard>();
  private readonly friends = createRef<ModalHelpDetail>();
  private readonly launch = createRef<HelpLaunch>();
  private readonly share = createRef<SharePopupHandle>();

  override componentDidMount() {
    // onSelect runs although the index is already in the state, because it also counts the visit
    // and wakes the task page, which renders nothing before its first reload.
    this.whenIdle(() => {
      this.activityRule.load();
      this.onSelect(this.state.selectedIndex);
    });
  }

  override componentDidUpdate({ tabIndex }: ActHelpMainScrollParams) {
    // Compares the raw parameter, not the page on show. Opened with 1 and then turned to the goods
    // by hand, the screen stays there through further renders until a different tabIndex arrives.
    if (tabIndex !== this.props.tabIndex) this.onSelect(pageNamed(this.props.tabIndex));
  }

  /**
   * Also runs for a tap on the tab already selected; ActHelpMine.reload decides whether that leads
   * to a request.
   */
  private onSelect = (selectedIndex: number) => {
    countEvent(selectedIndex === TASKS ? "tasksPage" : "goodsPage");
    if (selectedIndex === TASKS) this.tasks.current?.reload();
    this.setState({ selectedIndex });
  };

  private showRule(): void {
    // Only a failed load is repeated. The card opens without waiting for it, and the text reaches
    // it through ruleContent on a later render.
    if (this.activityRule.failure) this.activityRule.load();
    this.turnTo(() => this.rules.current?.open());
  }

  /**
   * The rest tuple ties the row to the kind: CLICK_SHOW_RULE comes without a row, hence the
   * optional access in the log, and after that test the compiler knows that a row is there.
   */
  private onGoodsClick = (...[kind, row]: GoodsReport): void => {
    LogInfo(LOG, kind, row?.applyId);
    if (kind === "CLICK_SHOW_RULE") this.showRule();
    else this.actOnOffer(kind, row);
  };

  private actOnOffer(kind: GoodsClick, { applyId, goodsSkus }: HelpActivityGoods): void {
    // The merchant is known only from the first SKU, so an offer without SKUs reacts to no tap.
    const [sku] = givenList(goodsSkus);
    if (!sku) return;
    const offer = { applyId, merchantId: sku.merchantId };
    countEvent(kind === "CLICK_ZERO_GET" ? "launchFromRow" : "offer");
    // start needs no turnTo, since its own check replaces an answer that is still awaited.
    if (kind === "CLICK_ZERO_GET") this.launch.current?.start(offer);
    else this.turnTo(() => openScene("ActHelpDetail", offer));
  }

  /** A launch that still waits for its check must not open its sheet over or behind what comes now. */
  private turnTo(open: () => unknown): void {
    this.launch.current?.dropAnswers();
    open();
  }

  /**
   * The Record type makes the compiler demand a handler for every TaskClick, so onTaskClick can
   * look one up without a fallback.
   */
  private readonly taskClicks: Record<TaskClick, (task: HelpTask) => void> = {
    CLICK_GET_AGAIN: ({ applyId, merchantId }) => {
      countEvent("launchAgain");
      this.launch.current?.start({ applyId, merchantId });
    },
    CLICK_SHARE_AGAIN: ({ applyId }) => this.launch.current?.fetchShareInfo(applyId),
    CLICK_VIEW_ORDER_DETAIL: ({ orderMallType, orderType, orderId = "" }) =>
      this.turnTo(() => gotoOrderDetail(orderMallType, orderType, orderId)),
    CLICK_VIEW_HELP_DETAIL: ({ taskId }) => this.turnTo(() => this.friends.current?.open(taskId)),
  };

  private onTaskClick = (...[kind, task]: TaskReport): void => {
    LogInfo(LOG, kind, task?.taskId);
    if (kind === "CLICK_SHOW_RULE") this.showRule();
    else this.taskClicks[kind](task);
  };

  private shareCampaign = () => this.share.current?.show(0, false, undefined, campaignShare());

  override render() {
    const { selectedIndex } = this.state;
    return (
      <HelpPages
        title={this.props.title}
        rightButton={
          selectedIndex === GOODS && (
            <BarButton icon={icons.share} label="分享" onPress={this.shareCampaign} />
          )
        }
        tabsIcons={TAB_ICONS}
        selectedIndex={selectedIndex}
        onSelect={this.onSelect}
        goods={<ActHelpList onClick={this.onGoodsClick} />}
        tasks={<ActHelpMine ref={this.tasks} onClick={this.onTaskClick} />}
      >
        <ActHelpHomeRuleModal ref={this.rules} ruleContent={this.activityRule.data} />
        <SharePopup ref={this.share} />
        <ForEachUser>
          <ModalHelpDetail ref={this.friends} onClosed={tellTasksChanged} />
          <HelpLaunch ref={this.launch} manner={MANNERS.home} />
        </ForEachUser>
      </HelpPages>
    );
  }
}
