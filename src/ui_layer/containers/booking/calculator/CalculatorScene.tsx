import { TitleBar } from "@components/bars/TitleBar";
import { callGiven, ground } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { CarInfoCalcPop, type CarInfoCalcPopProps } from "./CarInfoCalcPop";

/** The calculator without a page below it: closing the sheet goes back. */
export default class CalculatorScene extends Screen<CarInfoCalcPopProps> {
  private dismiss = () => {
    callGiven(this.props.dismissSharePop);
    this.closeScene();
  };

  override render() {
    return (
      <Box style={look.page}>
        <TitleBar title="购车计算器" />
        <CarInfoCalcPop {...this.props} showSharePop dismissSharePop={this.dismiss} />
      </Box>
    );
  }
}

const look = styles({ page: { flex: 1, background: ground.page } });
