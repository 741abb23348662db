/*
 * Confirms that the pick-up details were sent and decides where each way out leads. The back key
 * and the title's arrow share `backAction`, which tries `backToAuction` first and closes the scene
 * if that answers false. The button that shows the order goes the same way before it opens the
 * order; the main button goes straight to the main screen.
 */
import { backToAuction } from "@app/services/order/auctionWays";
import { auctionPictures } from "@assets/auction";
import { ResultPage } from "@components/states/ResultPage";
import { backTo, type Id, openScene } from "@globals";
import { Screen } from "@platform/Screen";

/** The winner's order is made. The form below is done with, so every way back leads past it. */
export default class AuctionResult extends Screen<{ orderId?: Id | undefined; from?: string }> {
  override componentDidMount() {
    this.onBack(() => void this.backAction());
  }

  private backAction = (): boolean => {
    const isBack = backToAuction(this.props);
    if (!isBack) this.closeScene();
    return isBack;
  };

  private viewOrder = () => {
    // Going back comes first, so the order opens on top of the auction's screen and not on top of
    // this one.
    if (this.backAction()) openScene("CarOrderDetail", { orderNum: this.props.orderId ?? "" });
  };

  override render() {
    return (
      <ResultPage
        title="提交成功"
        pressLeft={this.backAction}
        picture={auctionPictures.sent}
        lines={["您的提车信息提交成功，请耐心等待客服联系！"]}
        otherButton={{ text: "查看提车信息", onPress: this.viewOrder }}
        mainButton={{ text: "回到首页", onPress: () => backTo("MainScreen") }}
      />
    );
  }
}
