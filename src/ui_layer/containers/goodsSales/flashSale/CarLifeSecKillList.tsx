/*
 * Lists the goods of one flash-sale period, with tabs to change the period, banners and a
 * countdown. The chosen period is kept in a field that the activity's loader reads, so it must be
 * set before a reload. Changing the tab, pulling down, the end of the countdown and a finished
 * order go through the same reload. The answer carries the period it was asked for, by which a
 * failure can tell whether the goods still shown belong to the chosen tab.
 */
import { hideLoading, showLoading } from "@app/services/AppSpinner";
import type { JumpRecord } from "@app/services/jumps/JumpRecord";
import { TitledPage } from "@components/bars/TitledPage";
import { Coming } from "@components/states/Coming";
import { EmptyListView } from "@components/states/EmptyListView";
import { Loaded } from "@components/states/Loaded";
import { givenId, HelperUtils, type Id, openScene, prepareScenes, sameId } from "@globals";
import { toastFailure } from "@platform/Load";
import { inTime } from "@platform/patience";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { saleLook } from "../saleParts";
import { FlashSaleSkuRow, isSoldOut } from "./FlashSaleSkuRow";
import { CountdownStrip, FlashSalePeriodTabs, SaleBanners } from "./listHead";
import { getActivity, getBanners } from "./requests";
import {
  type FlashSaleActivity,
  type FlashSalePeriod,
  type FlashSaleSku,
  getTimeStatus,
  preselectedPeriod,
} from "./timeStatus";

interface Params {
  /** Names the goods to show first. */
  jump?: JumpRecord | undefined;
}

/**
 * Moves the first match to the front and keeps the others in order: A, B, C with B wanted gives B,
 * A, C. Without a match the list is returned as it came.
 */
function withFirst(skus: readonly FlashSaleSku[], skuId: Id | undefined): readonly FlashSaleSku[] {
  const first = skus.find(({ goodsSkuId }) => sameId(goodsSkuId, skuId));
  return first ? [first, ...skus.filter((sku) => sku !== first)] : skus;
}

/** The goods of the day's two flash sales. */
export default class CarLifeSecKillList extends Screen<Params> {
  /**
   * The period last asked for. While a load runs it can differ from activity.data.period, to which
   * the goods on screen belong.
   */
  private period = preselectedPeriod();
  /**
   * Holds the tabs back until the first load has ended, whether with goods or with a failure.
   */
  private answered = false;
  /**
   * True while this scene has the app's spinner up, so that only a spinner it raised itself is
   * taken down.
   */
  private covered = false;

  /**
   * Loaded apart from the goods, so the list needn't wait for the banners: its header shows a
   * placeholder until they have come.
   */
  private readonly banners = this.opensWith(() => inTime(getBanners()));
  /**
   * The period is read before the await, so the result is marked with the period that was asked
   * for even if another tab is chosen meanwhile.
   */
  private readonly activity = this.opensWith(
    async () => ({ period: this.period, ...(await getActivity(this.period)) }),
    {
      onData: () => this.arrived(),
      onFailure: (failure) => {
        this.arrived();
        // The other period's goods must not stand under this tab.
        if (this.activity.data?.period !== this.period) this.activity.drop(failure);
      },
      tell: toastFailure,
    },
  );

  override componentDidMount() {
    this.until(prepareScenes("CarLifeSecKillDetail"));
    this.until(() => this.arrived());
  }

  /**
   * May run more than once for a load, as the spinner is hidden only while covered is set.
   */
  private arrived() {
    if (this.covered) hideLoading();
    this.covered = false;
    this.answered = true;
  }

  /** The app's spinner would lie over whichever scene is shown. */
  private reload = () => {
    // A first load has no goods to cover, and a reload beneath another scene, such as after an
    // order, must run without a spinner.
    if (this.activity.data && this.context?.isShown()) {
      this.covered = true;
      showLoading();
    }
    this.activity.load();
  };

  private select = (period: FlashSalePeriod) => {
    // Must precede the reload, whose request is built from this field.
    this.period = period;
    this.reload();
  };

  /**
   * A sold-out row leads to the ordinary goods page rather than the sale's. Other rows pass reload
   * along, so a finished order refreshes this list.
   */
  private open(sku: FlashSaleSku, activity: FlashSaleActivity) {
    if (!HelperUtils.checkQuick()) return;
    if (isSoldOut(sku, getTimeStatus(activity)))
      openScene("GoodsDetailsPage", { merchantId: sku.merchantId, skuId: sku.goodsSkuId, msg: true });
    else
      openScene("CarLifeSecKillDetail", {
        secKillItem: sku,
        activityId: activity.id,
        onRefreshList: this.reload,
      });
  }

  /**
   * The key ties the list to its period: on another period's goods React builds it anew, so
   * neither scroll position nor countdown carries over. The time status is worked out once and
   * shared by the strip and the rows.
   */
  private sale = (activity: FlashSaleActivity & { period: FlashSalePeriod }) => {
    const timeStatus = getTimeStatus(activity);
    return (
      <Box key={activity.period.time} style={saleLook.page}>
        <CountdownStrip timeStatus={timeStatus} onEnd={this.reload} />
        <List
          header={this.banners.awaited ? <Coming /> : <SaleBanners banners={this.banners.data} />}
          items={withFirst(activity.skus ?? [], givenId(this.props.jump?.goodsSkuId))}
          rowKey={(sku, place) => `${sku.goodsSkuId} ${place}`}
          row={(sku) => (
            <FlashSaleSkuRow sku={sku} timeStatus={timeStatus} onPress={() => this.open(sku, activity)} />
          )}
          rowHeight={130}
          empty={<EmptyListView contextText="本场暂无秒杀商品" />}
          refreshLabel="下拉刷新"
          onRefresh={this.reload}
        />
      </Box>
    );
  };

  override render() {
    return (
      <TitledPage title="天天秒杀">
        {this.answered && <FlashSalePeriodTabs selected={this.period} onSelect={this.select} />}
        <Loaded from={this.activity}>{this.sale}</Loaded>
      </TitledPage>
    );
  }
}
