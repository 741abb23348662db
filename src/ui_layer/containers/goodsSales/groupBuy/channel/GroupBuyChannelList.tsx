/*
 * Shows the paged list of group buys under a banner, with pull to refresh, loading at the end and
 * retry after a failure. The rows, the page number and the loading flags live in the store, while
 * the component keeps the failure and whether the user pulled. `getDatum` is the one way to ask
 * for offers: the first load, a pull, the list's end and a retry all pass through it. Its answer
 * callback records success or failure, and `render` and `footer` choose what to show from both
 * sources.
 */
import { type AdItem, getAds } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { FooterRow } from "@components/lists/FooterRow";
import { Coming } from "@components/states/Coming";
import { EmptyListView } from "@components/states/EmptyListView";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { ground, HelperUtils, isAndroid, prepareScenes, scale } from "@globals";
import { isDone } from "@network/envelope";
import { Refusal } from "@network/read";
import { inTime } from "@platform/patience";
import { Screen } from "@platform/Screen";
import { List } from "@platform/view/List";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { fetchCarLiveGroupPurchaseChannel } from "@store/actions/GroupPurchaseActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { listedOffers, OfferRow } from "./OfferRow";

const POSITION = "MA-CPT-01";
const PAGE_SIZE = 10;
/**
 * A banner leading to this page id reports the click number before it jumps.
 */
const COUNTED_PAGE = { pageId: "3003", click: 251 };

const bind = bindStore(["carLiveGroupPurchaseChannel"], { fetchCarLiveGroupPurchaseChannel });

/**
 * Without an advert the result is an empty item, for which `GroupBuyChannelBanner` draws nothing.
 */
const getBanner = async (): Promise<AdItem> => {
  const channel = isAndroid ? "NCAR_ANDROID" : "DODU_DIZ";
  return (await getAds([POSITION], { isCache: 2, channel }))[POSITION]?.items?.[0] ?? {};
};

interface State {
  /**
   * True while a refresh begun by the user's pull is running, so that the first load and further
   * pages do not show the pull indicator.
   */
  pulled: boolean;
  /** Why the last page could not be had. */
  failure?: Refusal | undefined;
}

/** Its rows lie in the store, so that the next visit has something to show at once. */
class ChannelList extends Screen<BoundTo<typeof bind>, State> {
  override state: State = { pulled: false };
  /**
   * Loaded apart from the offers, so a slow or failed banner does not hold back the rows.
   */
  private readonly banner = this.loads(() => inTime(getBanner()));
  /**
   * Lets `retry` repeat the kind of request that failed: a refresh, or one more page.
   */
  private lastWasRefresh = true;

  override componentDidMount() {
    this.until(prepareScenes("CarLiveGroupPurchaseDetail"));
    this.getDatum(true);
    // A failure that needs the user is tried again through the same `retry` as a tap.
    this.awaitUser(() => this.state.failure?.needsUser === true, this.retry);
  }

  private getDatum(refresh: boolean, pulled = false) {
    const { refreshing, canLoadMore, pageNumber } = this.props.carLiveGroupPurchaseChannel.listData;
    // Every refresh, the first load included, also renews the banner; a further page leaves it
    // alone.
    if (refresh) this.banner.load();
    // A refresh is asked whatever hangs: the list in the store outlives the page that asked for it.
    if (!refresh && (refreshing || !canLoadMore)) return;
    // Set after the guard, so a dropped request for more does not change what `retry` repeats.
    this.lastWasRefresh = refresh;
    // Clears the old failure before asking, which takes the retry row away while the new request
    // runs.
    this.setState({ pulled, failure: undefined });
    this.props.fetchCarLiveGroupPurchaseChannel(
      { pageNumber: pageNumber + 1, pageSize: PAGE_SIZE },
      refresh,
      (answer) => this.setState({ pulled: false, failure: isDone(answer) ? undefined : new Refusal(answer) }),
    );
  }

  private more = () => this.getDatum(false);
  private retry = () => this.getDatum(this.lastWasRefresh);

  private footer() {
    // Loading comes before failure, and failure before the end text. The text stays empty while
    // more pages can be had.
    const { refreshing, canLoadMore } = this.props.carLiveGroupPurchaseChannel.listData;
    if (refreshing) return <FooterRow style={look.footer} busy text="正在加载中..." />;
    if (!this.state.failure)
      return <FooterRow style={look.footer} text={canLoadMore ? "" : "抱歉没有更多内容"} />;
    return (
      <Touch onPress={this.retry}>
        <FooterRow style={look.footer} text="加载出错，点击重试" />
      </Touch>
    );
  }

  override render() {
    const { list, refreshing, pageNumber } = this.props.carLiveGroupPurchaseChannel.listData;
    // May be shorter than `list`, because offers without a SKU are dropped.
    const rows = listedOffers(list);
    // With no rows and page number 0, the whole page shows loading or the failure. With a later
    // page number, an empty result keeps the banner and shows the empty view.
    if (rows.length === 0 && pageNumber === 0)
      return refreshing ? (
        <LoadingPage />
      ) : (
        <NetFailure cause={this.state.failure?.reason} onReload={this.retry} />
      );
    // `items` and `rows` share their order, so `place` finds the SKU belonging to an offer. The
    // place in the key keeps rows apart if an id occurs twice. `onEndReached` tests the raw
    // `list`, so further pages can be asked for even when none of its offers could be shown.
    return (
      <List
        header={this.banner.awaited ? <Coming /> : <GroupBuyChannelBanner {...this.banner.data} />}
        items={rows.map(({ offer }) => offer)}
        rowKey={({ id }, place) => `${id} ${place}`}
        row={(_, place) => rows[place] && <OfferRow {...rows[place]} />}
        watch={[]}
        rowHeight={310}
        empty={<EmptyListView contextText="暂时没有拼团商品哦" />}
        footer={rows.length > 0 && this.footer()}
        refreshing={refreshing && this.state.pulled}
        onRefresh={() => this.getDatum(true, true)}
        onEndReached={() => list.length > 0 && this.more()}
        endReachedWithin={100}
      />
    );
  }
}

export const GroupBuyChannelList = bind<object>(ChannelList);

function GroupBuyChannelBanner({ imgUrl, jump }: AdItem) {
  const follow = () => {
    if (jump?.pageId === COUNTED_PAGE.pageId) HelperUtils.uploadAction(COUNTED_PAGE.click);
    if (jump) jumpTo(jump);
  };
  return imgUrl ? (
    <Touch style={look.banner} label="活动" onPress={follow}>
      <Picture source={imgUrl} fit="contain" style={look.picture} />
    </Touch>
  ) : null;
}

const look = styles({
  banner: { paddingBottom: scale(30), background: ground.card },
  picture: { width: "100%", height: scale(440) },
  footer: { height: 44 },
});
