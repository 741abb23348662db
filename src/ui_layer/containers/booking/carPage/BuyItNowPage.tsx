/*
 * Loads the goods named by the scene's parameters and hands them to CarOnOffer. A pick of another
 * model changes what is wanted and restarts the same load, so the page stays in place. Goods that
 * arrive are noted as a visit; goods that lack what the page needs, or a refusal by the service,
 * close it with a message.
 */
import { noteCarVisit } from "@components/carDetail/page/namedCar";
import type { CarModel } from "@components/myCar/carPicker";
import { Loaded } from "@components/states/Loaded";
import { ground, HelperUtils } from "@globals";
import { messageOf } from "@network/envelope";
import { Refusal } from "@network/read";
import type { LoadFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { saveBrowseCount } from "@store/actions/FavoriteCountActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { CarOnOffer } from "./CarOnOffer";
import { type BuyItNowPageParams, type FixedGoods, getCarData, viewMessageOf, visitOf } from "./fixedGoods";

const bind = bindStore([], { saveBrowseCount });

/** The page of a car at a fixed price: it loads the goods, anew for another model, and notes the visit. */
class BuyItNowPage extends Screen<BuyItNowPageParams & BoundTo<typeof bind>> {
  /**
   * Starts as the props and then departs from them. The load reads it at each start, so it must be
   * set before restart is called.
   */
  private wanted: BuyItNowPageParams = this.props;
  private readonly goods = this.opensWith(() => getCarData(this.wanted), {
    onData: (goods) => (goods ? this.noteVisit(goods) : this.giveUp("无数据")),
    onFailure: (failure) => this.failed(failure),
  });

  private changeCarFun = ({ goodsId }: CarModel) => {
    // The SKU belongs to the former goods and is dropped, so getCarData falls back to the new
    // goods' first one. The merchant stays.
    this.wanted = { ...this.wanted, goodsId, skuId: undefined };
    this.goods.restart();
  };

  private async noteVisit(goods: FixedGoods) {
    this.props.saveBrowseCount(await noteCarVisit(viewMessageOf(goods), visitOf(goods)));
  }

  /** Only the service's own no ends the visit; without an answer the page offers another try. */
  private failed(failure: LoadFailure) {
    // Needs an answer whose success is exactly false. Any other failure leaves message false, and
    // the page stays open.
    const refusal = failure instanceof Refusal && failure.answer.success === false && failure.answer;
    const message = refusal && messageOf(refusal, "数据有误");
    if (message) this.giveUp(message);
  }

  private giveUp(message: string) {
    HelperUtils.alert(message);
    this.closeScene();
  }

  override render() {
    // The key gives goods with another id a new CarOnOffer, whose choices start afresh; without it
    // the old colour indexes would be applied to the new car.
    return (
      <Box style={look.page}>
        <Loaded from={this.goods} title="一口价">
          {(goods) =>
            goods && <CarOnOffer key={goods.goodsId} goods={goods} changeCarFun={this.changeCarFun} />
          }
        </Loaded>
      </Box>
    );
  }
}

export default bind<BuyItNowPageParams>(BuyItNowPage);

const look = styles({ page: { flex: 1, background: ground.page } });
