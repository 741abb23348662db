/*
 * Loads one group buy by the ids in its props and shows it, or the off-shelf view when the answer
 * holds no offer. The answer stays in this screen's own `offer` loader, which also supplies the
 * reload and pull-to-refresh functions handed to `OfferOnSale`.
 */
import { type GroupOfferIds, offerIdsOf } from "@app/services/goods/groupLinks";
import { offerIn } from "@app/services/goods/groupOffer";
import { GoodsOffShelfView } from "@components/goods/page/GoodsOffShelfView";
import { Loaded } from "@components/states/Loaded";
import { prepareScenes } from "@globals";
import type { ApiEnvelope } from "@network/envelope";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { carLiveGroupPurchaseDetailDatum, clearDetail } from "@store/actions/GroupPurchaseActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { GroupBuyActivity } from "@store/slices/carLiveGroupPurchaseChannel";
import { saleLook } from "../../saleParts";
import { OfferOnSale } from "./OfferOnSale";

export type GroupBuyDetailParams = GroupOfferIds;

const bind = bindStore([], { carLiveGroupPurchaseDetailDatum, clearDetail });

/** One group buy of car goods. It keeps its own answer: another offer may be opened above it. */
class CarLiveGroupPurchaseDetail extends Screen<GroupBuyDetailParams & BoundTo<typeof bind>> {
  /**
   * Worked out once, when the screen is created, so the request and `OfferOnSale` use the same
   * ids.
   */
  private readonly ids = offerIdsOf(this.props);
  private readonly offer = this.opensWith(() =>
    new Promise<ApiEnvelope<GroupBuyActivity>>((hear) => {
      // The action reports through a callback. Wrapping it in a promise lets `offerIn` unpack the
      // envelope; the promise stays pending until `hear` is called.
      this.props.carLiveGroupPurchaseDetailDatum(this.ids, hear);
    }).then(offerIn),
  );

  override componentDidMount() {
    this.until(prepareScenes("RealgoodsSettlement"));
    // The function itself is handed over, not called here.
    this.until(this.props.clearDetail);
  }

  override render() {
    const { load, refresh, refreshing, busy } = this.offer;
    return (
      <Box style={saleLook.page}>
        <Loaded from={this.offer} title={busy ? "正在加载" : "vu拼团"}>
          {(offer) =>
            offer ? (
              <OfferOnSale
                offer={offer}
                ids={this.ids}
                fetchDatum={load}
                onPull={refresh}
                pulled={refreshing}
              />
            ) : (
              <GoodsOffShelfView />
            )
          }
        </Loaded>
      </Box>
    );
  }
}

export default bind<GroupBuyDetailParams>(CarLiveGroupPurchaseDetail);
