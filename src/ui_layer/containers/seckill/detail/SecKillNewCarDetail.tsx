/*
 * Loads the sale that the scene's parameters name and passes it to SaleOnOffer, while Loaded
 * covers the time before there is one. A sale that arrives is reported to the statistics, and the
 * message of a failure is shown in an alert. The event HAS_POPTO_REFRESH runs the same load again.
 */
import { NewCarDetailViewMessage } from "@app/services/statistics/NewCarDetailViewMessage";
import { askForSale, type SecKillNewCarDetailParams } from "@components/seckill/flashSale";
import { Loaded } from "@components/states/Loaded";
import { ground, HelperUtils } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { viewMessageOf } from "./handOvers";
import { SaleOnOffer } from "./SaleOnOffer";

/** The page of a car in a flash sale: it loads the offer, and again after an order. */
export default class SecKillNewCarDetail extends Screen<SecKillNewCarDetailParams> {
  /**
   * The props are read inside the function, so a reload asks with the ids that are current at that
   * moment.
   */
  private readonly sale = this.opensWith(() => askForSale(this.props), {
    onData: (sale) => NewCarDetailViewMessage.action(viewMessageOf(sale)),
    tell: ({ message }) => HelperUtils.alert(message),
  });

  override componentDidMount() {
    this.listen("HAS_POPTO_REFRESH", this.sale.load);
  }

  override render() {
    return (
      <Box style={look.page}>
        <Loaded from={this.sale} title={this.sale.failure ? "限时抢购" : "正在加载"}>
          {(sale) => <SaleOnOffer sale={sale} />}
        </Loaded>
      </Box>
    );
  }
}

const look = styles({ page: { flex: 1, background: ground.page } });
