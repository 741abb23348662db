/*
 * Asks for the costs of one fixed car as the screen opens and shows them in a sheet at the bottom.
 * The sheet is the screen's whole content, so closing it closes the scene as well.
 */
import { FixedPriceCarApi } from "@app/services/carDetail/FixedPriceCarApi";
import { ground, isRecord, LogInfo, space } from "@globals";
import { TOKEN_REFUSED } from "@network/envelope";
import { LoadFailure } from "@platform/Load";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { CalcTitle } from "../calculator/CarInfoCalcPop";
import { CostTabs, type PriceCalcResult } from "../calculator/CostTabs";

const car = { name: "安澜L5 2025款 1.5L 精英型" };

/**
 * The reason can be of any shape, so it is checked before its code is read. Only a refused token
 * marks the failure as needing the user.
 */
const whyNot = (reason: unknown) =>
  new LoadFailure("网络异常", { needsUser: isRecord(reason) && reason.code === TOKEN_REFUSED });

/**
 * Wraps the callback API in a promise, as opensWith expects; a refusal is rejected as a
 * LoadFailure.
 */
const askForCosts = () =>
  new Promise<PriceCalcResult>((ok, fail) =>
    FixedPriceCarApi.getCarPriceCalc(car, ok, (reason) => fail(whyNot(reason))),
  );

/** The older calculator, for one sample car. Without an answer its figures stay at zero. */
export default class CarInfoCalc extends Screen {
  private readonly costs = this.opensWith(askForCosts, {
    onData: () => LogInfo("请求成功"),
    onFailure: () => LogInfo("请求失败"),
  });
  private readonly layer = createRef<ModalBox>();

  override componentDidMount() {
    // The ref is filled only once the sheet is mounted, so it can't be opened any earlier.
    this.layer.current?.open();
  }

  override render() {
    // CostTabs is drawn before the answer too, with an undefined result.
    return (
      <Box style={look.page}>
        <ModalBox ref={this.layer} place="bottom" style={look.layer} onClosed={this.closeScene}>
          <CalcTitle />
          <Scroll>
            <CostTabs name={car.name} result={this.costs.data} />
          </Scroll>
        </ModalBox>
      </Box>
    );
  }
}

const look = styles({
  page: { flex: 1, background: ground.page },
  layer: { height: "80%", paddingTop: space.edge, borderRadius: "12px 12px 0 0", background: ground.card },
});
