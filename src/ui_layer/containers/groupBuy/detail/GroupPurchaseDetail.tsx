/*
 * Loads one group buy and keeps the user's choice of shop and payment beside it. The record feeds
 * the head, the tabs and the foot bar, and their presses come back here to open the options, the
 * cashier, the loan page or the bargaining page. Joining runs from the options sheet, whose choice
 * is stored, to the cashier, and after payment to the bargaining page. Closing that page loads the
 * group again. Callbacks read the group and the choice when they are called, not when they were
 * handed over.
 */
import { NewCarDetailViewMessage } from "@app/services/statistics/NewCarDetailViewMessage";
import { TitleBar } from "@components/bars/TitleBar";
import type { BuyOptionsSelection } from "@components/buyOptions/BuyOptions";
import { CarPageFrame } from "@components/carDetail/page/CarPageFrame";
import {
  askForGroupBuy,
  type NewCarGroupBuyActivity as Group,
  type GroupPurchaseDetailParams,
  pictureOfGroup,
} from "@components/groupBuy/activity";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { givenId, givenList, ground, HelperUtils, openScene, prepareScenes } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import {
  bargainShareOf,
  checkPurchasePaid,
  GROUP_SHARING,
  openBargaining,
  productShareOf,
  type SharedGroup,
} from "../bargaining";
import { GroupFootBar, hasPlaces } from "./GroupFootBar";
import { GroupPurchaseDetailHead } from "./GroupPurchaseDetailHead";
import { draftOf, groupPriceOf, loanPlansOf, optionsOf, tabsOf, viewMessageOf } from "./handOvers";

const CLICKS = { share: 74, city: 79, pay: 87 };

interface State {
  /** The last choice of the options sheet. It outlasts reloads. */
  selectData?: BuyOptionsSelection;
}

/** The page of one group buy, and the roads from it: to join, to a loan, to friends who bargain. */
export default class GroupPurchaseDetail extends Screen<GroupPurchaseDetailParams, State> {
  override state: State = {};
  /**
   * Must stay above activity: fields are set from top to bottom, and the request reads these ids.
   */
  private readonly ids = {
    activityApplyId: givenId(this.props.activityApplyId),
    goodsSkuId: givenId(this.props.goodsSkuId),
  };
  private readonly activity = this.opensWith(() => askForGroupBuy(this.ids).then(withDealersPictures), {
    onData: (group) => NewCarDetailViewMessage.action(viewMessageOf(group)),
  });

  override componentDidMount() {
    // A deposit may be paid without the bargaining page following: after a loan, or from the user's list.
    this.listen("YJ_ORDER_CONFIRM_CONPLETE", () => this.activity.load());
    // The two scenes on the way to joining, prepared while the user is still reading.
    this.until(prepareScenes("NormalSelectCity", "GroupPurchase"));
  }

  /** The newest record: what the sheet and the cashier call comes long after they were opened. */
  private get group(): Group {
    // Empty until the first answer, so whoever reads it must cope with missing fields.
    return this.activity.data ?? {};
  }

  /**
   * Put together anew at each reading, so a card carries the bargained amount of the latest load.
   */
  private get shared(): SharedGroup {
    const { group } = this;
    const goodsName = group.activitySku?.goodsName;
    return { ...this.ids, goodsName, picture: pictureOfGroup(group), bargainPrice: group.bargainPrice };
  }

  private jumpToSelectCity = () => {
    HelperUtils.uploadAction(CLICKS.city);
    // The press is counted even when the group is full or not running, but nothing opens then.
    if (!hasPlaces(this.group)) return;
    openScene("NormalSelectCity", {
      ...optionsOf(this.group, this.state.selectData, groupPriceOf(this.group)),
      callback: this.selectCallBack,
      jumpToBook: this.toPay,
      // Wrapped, so that an argument passed by the sheet can't end up as fromDetail, which is set
      // for the foot bar's loan button alone.
      goloan: () => this.goloan(),
    });
  };

  /**
   * A shallow copy: if the sheet later sets fields on its own object, the state doesn't change
   * with it.
   */
  private selectCallBack = (selection: BuyOptionsSelection) =>
    this.setState({ selectData: { ...selection } });

  private toPay = () => {
    HelperUtils.uploadAction(CLICKS.pay);
    const { selectData } = this.state;
    // The cashier needs a shop to collect the car from. Without one the user goes to the options
    // first, which counts as a press there as well.
    if (!selectData?.shop) this.jumpToSelectCity();
    else openScene("GroupPurchase", { data: draftOf(this.group, selectData), paySuccess: this.paySuccess });
  };

  /**
   * Opened with canshare, unlike a plain visit. The reload on closing fetches what friends have
   * bargained off by then.
   */
  private paySuccess = () => openBargaining(this.shared, this.activity.load, { canshare: 1 });

  /**
   * Works without a choice too, as the foot bar offers a loan before the options were ever opened.
   */
  private goloan(fromDetail?: true) {
    openScene("CommonLoanPageOld", { ...loanPlansOf(this.group, this.state.selectData), fromDetail });
  }

  /**
   * Asks at the moment of sharing rather than on load, so a deposit paid while the page was open
   * counts. Those who paid send the call for help, the others and guests the product page.
   */
  private shareCard = async () => {
    const paid = await this.latest("paid", checkPurchasePaid(this.ids));
    return paid ? bargainShareOf(this.shared) : productShareOf(this.shared);
  };

  override render() {
    return (
      <Box style={look.page}>
        <Loaded from={this.activity} title={this.activity.failure ? "团购" : "正在加载"}>
          {this.renderGroup}
        </Loaded>
      </Box>
    );
  }

  /**
   * An arrow field, because it is handed to Loaded as a bare function and still needs this.
   */
  private renderGroup = (group: Group) => {
    const { load, refresh, refreshing } = this.activity;
    const title = group.activitySku?.goodsName || "暂无数据";
    // An answer can succeed and yet hold no group. The missing id tells that apart from a failed
    // load, which Loaded handles.
    if (!group.id) return <NoGroup title={title} />;
    return (
      <CarPageFrame
        title={title}
        share={{ ...GROUP_SHARING, shareHint: " ", click: CLICKS.share, ask: this.shareCard }}
        pull={{ onRefresh: refresh, refreshing }}
        tabs={tabsOf(group)}
        foot={
          <GroupFootBar
            group={group}
            onJoin={this.jumpToSelectCity}
            onLoan={() => this.goloan(true)}
            onLeave={this.closeScene}
          />
        }
      >
        <GroupPurchaseDetailHead
          carData={group}
          selectData={this.state.selectData}
          jumpToSelectCity={this.jumpToSelectCity}
          onFresh={load}
        />
      </CarPageFrame>
    );
  };
}

const NoGroup = ({ title }: { title: string }) => (
  <>
    <TitleBar title={title} />
    <EmptyListView contextText="暂无团购信息" />
  </>
);

/**
 * The dealer's own pictures replace the general ones altogether, they aren't mixed. With none, the
 * record passes through unchanged.
 */
function withDealersPictures(group: Group): Group {
  const own = givenList(group.activitySku?.merchantImgList).map(({ url }) => url);
  return own.length > 0 ? { ...group, goodImages: own } : group;
}

const look = styles({ page: { flex: 1, background: ground.page } });
