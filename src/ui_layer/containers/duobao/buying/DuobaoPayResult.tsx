/*
 * Shows how a purchase ended, as one of two pages picked by isPaySuccess. After a success the user
 * goes on to his numbers or to the home tab; after a failure he returns to the scene beneath,
 * whose refresh is started before this one closes.
 */
import { MainTab, showMainTab } from "@app/services/jumps/MainTabs";
import { cashierPictures } from "@assets/cashier";
import { ResultPage } from "@components/states/ResultPage";
import { callGiven, type Id, openScene } from "@globals";
import { Screen } from "@platform/Screen";
import type { LotteryStage } from "../lottery";

interface DuobaoPayResultParams {
  isPaySuccess: boolean;
  /** The stage as it stood before the purchase. */
  carData: LotteryStage;
  buyCount?: number;
  doRefresh?: () => void;
  activityId?: Id | undefined;
  stageId?: Id | undefined;
}

const FRAME = {
  title: "支付结果",
  notice: "注意：davo不会以订单异常，系统升级为由，要求您点击任何链接进行退款操作。",
};

/** Tells whether the shares were bought. */
export default class DuobaoPayResult extends Screen<DuobaoPayResultParams> {
  private showNumbers = () => {
    // carData is older than the purchase, so the bought shares are added here: 12 held and 10
    // bought show as 22. Number() makes the plus add even when the count is text.
    const { carData, buyCount = 0 } = this.props;
    openScene("MyDuoBaoNumber", {
      carData: { ...carData, myJoinCount: Number(carData.myJoinCount ?? 0) + buyCount },
    });
  };

  private payAgain = () => {
    callGiven(this.props.doRefresh);
    this.closeScene();
  };

  override render() {
    return this.props.isPaySuccess ? (
      <ResultPage
        {...FRAME}
        picture={cashierPictures.paid}
        lines={["恭喜您，参与成功", "请等待系统为您揭晓夺宝结果!"]}
        otherButton={{ text: "查看夺宝号码", onPress: this.showNumbers }}
        mainButton={{ text: "回到首页", onPress: () => showMainTab(MainTab.home) }}
      />
    ) : (
      <ResultPage
        {...FRAME}
        picture={cashierPictures.failed}
        lines={["非常抱歉！", "您的付款处理出现异常，请重新下单或拨打客服热线咨询。"]}
        mainButton={{ text: "重新支付", onPress: this.payAgain }}
      />
    );
  }
}
