/*
 * Loads one offer by its applyId and hands the goods to OfferPage, or shows EmptyView where the
 * load ends in null. Mounting and a change of applyId both go through begin, which counts the
 * visit and restarts the load. The Load object itself is passed down as well, so OfferPage can
 * reload without knowing how an offer is fetched.
 */
import { type HelpGoods, helpGoodsIn } from "@components/actHelp/helpGoods";
import { Loaded } from "@components/states/Loaded";
import { givenId, type Id } from "@globals";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import { isGone, Refusal } from "@network/read";
import { toastRefusal } from "@network/refusals";
import type { Load } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { actGoodsDetailFetchData } from "@store/actions/ActHelpDetailActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { HelpGoodsDetail } from "@store/slices/actHelpDetail";
import { page } from "../common";
import { countEvent } from "../statistics";
import { EmptyView } from "./contentViews";
import { OfferPage } from "./OfferPage";

export interface ActHelpDetailParams {
  applyId?: Id;
  merchantId?: Id | undefined;
  /** The SKU that is shown first; links name it in either way. */
  skuId?: Id;
  id?: Id;
}

const bind = bindStore([], { actGoodsDetailFetchData });

/** One offer of the help campaign. It keeps its own answer: another offer may be opened above it. */
class ActHelpDetail extends Screen<ActHelpDetailParams & BoundTo<typeof bind>> {
  private readonly offer: Load<HelpGoods | null> = this.loads(() => this.fetchOffer());

  override componentDidMount() {
    this.begin();
  }

  /**
   * A new merchantId or skuId alone starts no request; only another applyId does.
   */
  override componentDidUpdate({ applyId }: ActHelpDetailParams) {
    if (applyId !== this.props.applyId) this.begin();
  }

  private begin(): void {
    countEvent("offer");
    this.offer.restart();
  }

  private get ids() {
    return { applyId: givenId(this.props.applyId) ?? "", merchantId: givenId(this.props.merchantId) ?? 1 };
  }

  /** Null where there is no such offer. */
  private async fetchOffer(): Promise<HelpGoods | null> {
    // The fallback that ids gives for an absent applyId ends here, before any request.
    if (this.ids.applyId === "") return null;
    const answer = await this.answer(
      new Promise<ApiEnvelope<HelpGoodsDetail>>((hear) => this.props.actGoodsDetailFetchData(this.ids, hear)),
    );
    if (isSuccess(answer)) return helpGoodsIn(answer.data);
    // Null is returned only when the offer is gone and no goods are held yet. With goods in hand
    // even that answer is thrown, so a failed reload does not turn them into null.
    if (this.offer.data || !isGone(answer)) throw new Refusal(answer);
    toastRefusal(answer);
    return null;
  }

  override render() {
    // The older or newer name may be used: id counts only where skuId yields nothing.
    const skuId = givenId(this.props.skuId) || givenId(this.props.id);
    return (
      <Box style={page}>
        <Loaded from={this.offer} title={this.offer.failure ? "商品详情" : "正在加载.."}>
          {(goods) =>
            goods ? <OfferPage {...this.ids} skuId={skuId} goods={goods} load={this.offer} /> : <EmptyView />
          }
        </Loaded>
      </Box>
    );
  }
}

export default bind<ActHelpDetailParams>(ActHelpDetail);
