/*
 * Shows the price calculator in a bottom sheet. The costs are asked for through opensWith, with
 * the car taken from the props, and the result goes down to CostTabs, which picks the figures.
 * CostTabs reports each tab change back, and that report alone decides whether the sheet's foot
 * holds the loan button. Closing the sheet calls dismissSharePop, so the host decides when the
 * component goes.
 */
import { carIcons } from "@assets/buyItNow";
import { MainButton } from "@components/buttons/MainButton";
import { BottomSheet } from "@components/dialogs/BottomSheet";
import { type Amount, callGiven, givenId, givenText, HelperUtils, type Id, ink, space } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { CostTabs, type PriceCalcResult } from "./CostTabs";

export interface CarInfoCalcPopProps {
  /** `displacement`: litres; `price`: yuan. */
  car?: { goodId?: Id; goodModel?: string; displacement?: Id; seat?: Id; price?: Amount };
  /** Open from the start. */
  showSharePop?: boolean;
  /** The sheet has closed: its host removes it. */
  dismissSharePop?: () => void;
  onLoan?: () => void;
}

async function askForCosts({ car }: CarInfoCalcPopProps): Promise<PriceCalcResult> {
  // No car means no request. The empty result has neither full nor loan, so CostTabs finds no plan
  // in it.
  if (!car) return {};
  const address = addressOf(ApiEndpoints.NEW_CAR_INFO_CALC, {
    displacement: givenId(car.displacement) ?? "",
    seat: givenId(car.seat) ?? "",
    price: givenId(car.price) ?? "",
  });
  // An answer without data becomes the same empty result as a missing car.
  return dataOf(await HttpClient.get<PriceCalcResult | undefined>(address)) ?? {};
}

/** What a car will cost in the end, paid in full or by instalments. */
export class CarInfoCalcPop extends Screen<CarInfoCalcPopProps, { loanShown: boolean }> {
  /**
   * Must agree with the tab that CostTabs starts on, the full price: onTab is called on a change
   * of tab, not at the start.
   */
  override state = { loanShown: false };
  private readonly sheet = createRef<BottomSheet>();
  private readonly costs = this.opensWith(() => askForCosts(this.props), {
    // A failure with an empty message passes without an alert.
    onFailure: ({ message }) => message && HelperUtils.alert(message),
  });

  override componentDidMount() {
    // React has set the ref by the time this runs, so the sheet can be opened here but not in the
    // constructor.
    if (this.props.showSharePop) this.sheet.current?.open();
  }

  override render() {
    const { car, dismissSharePop, onLoan } = this.props;
    return (
      <BottomSheet
        ref={this.sheet}
        title={<CalcTitle />}
        style={look.sheet}
        foot={this.state.loanShown && <MainButton pinned text="去分期" onPress={() => callGiven(onLoan)} />}
        onClosed={() => callGiven(dismissSharePop)}
      >
        <CostTabs
          name={givenText(car?.goodModel)}
          result={this.costs.data}
          onTab={(loanShown) => this.setState({ loanShown })}
        />
      </BottomSheet>
    );
  }
}

export const CalcTitle = () => (
  <Box style={look.title}>
    <Icon source={carIcons.calculator} size={20} color={ink.orange} />
    <Text style={look.titleText}>购车计算器</Text>
  </Box>
);

const look = styles({
  sheet: { height: "70%" },
  title: { paddingLeft: space.edge, ...inRow, gap: 6 },
  titleText: { fontSize: 16, fontWeight: "bold", color: ink.main },
});
