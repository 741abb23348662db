/*
 * Shows why a flash sale order failed, as an ended sale, a sold-out car or sold-out goods, and
 * offers the way to other sales or to the main screen.
 */
import { seckillPictures } from "@assets/seckill";
import { showAllFlashSales } from "@components/seckill/flashSale";
import { ResultPage } from "@components/states/ResultPage";
import { backTo, givenText, type Id, LogInfo } from "@globals";
import { Screen } from "@platform/Screen";

interface DoOrderFailParams {
  /** The service's refusal. */
  code?: string;
  /** 1 a car; else goods. */
  type?: Id;
}

/**
 * Also the default when no code is given. This code wins over the type, so an ended sale reads the
 * same for cars and goods.
 */
const ENDED = "APGDS15006";
const { ended, soldOut } = seckillPictures;
const CASES = {
  ended: {
    title: "活动已结束",
    picture: ended,
    lines: ["很遗憾，活动已结束", "您可以选择其他限时抢购活动进行购买。"],
  },
  car: { title: "车辆已抢完", picture: soldOut, lines: ["车辆抢完了，下次赶紧来"] },
  goods: { title: "商品已抢完", picture: soldOut, lines: ["商品抢完了，下次赶紧来"] },
};

/** Tells a buyer that he has come too late, and leads him on. */
export default class DoOrderFail extends Screen<DoOrderFailParams> {
  override componentDidMount() {
    LogInfo("DoOrderFail");
  }

  private moreSales = () => {
    // Closes first, so that this page doesn't stay behind the sales it leads to.
    this.closeScene();
    showAllFlashSales();
  };

  override render() {
    const { code = ENDED, type = 1 } = this.props;
    // The type may come as text or number: "1" and 1 both mean a car, and other values mean goods.
    const whatIsGone = Number(givenText(type)) === 1 ? CASES.car : CASES.goods;
    return (
      <ResultPage
        {...(code === ENDED ? CASES.ended : whatIsGone)}
        otherButton={{ text: "更多抢购", onPress: this.moreSales }}
        mainButton={{ text: "回到首页", onPress: () => backTo("MainScreen") }}
      />
    );
  }
}
