/*
 * Lays out the older user centre as one scrolling page on top of a base class that brings the
 * user, summary and card data, and adds a numeric keyboard for the car's mileage. The car block
 * gets an editor object whose first function opens the keyboard with a text. What is typed goes
 * back to the mileage field through a ref, and hiding the keyboard closes the edit there.
 */
import { NumericKeyboard } from "@components/forms/NumericKeyboard";
import { Coming } from "@components/states/Coming";
import { sc9, scale } from "@globals";
import { events } from "@platform/events";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { bindUserCentre, UserCentrePage } from "../centre/UserCentrePage";
import { CarBlock } from "./CarBlock";
import CarLifeMoreGoods from "./CarLifeMoreGoods";
import { Counters } from "./Counters";
import { OlderHeader } from "./OlderHeader";
import { ToolGrid } from "./ToolGrid";
import { YearCardBlock } from "./YearCardBlock";

/**
 * With six digits the mileage can reach 999999.
 */
const MOST_DIGITS = 6;

/** The older user centre, a screen of its own. */
class UserCenter extends UserCentrePage {
  private readonly keyboard = createRef<NumericKeyboard>();

  /**
   * Fills in a hook of the base class: the news goes out as an app event, with no data in it.
   */
  protected override tellOfNewCar = () => events.emit("YJ_UPDATE_USER_INFO_NOTIFY", {});

  /**
   * Made once per screen, so the car block gets the same object at every draw. The keyboard ref is
   * still empty when this field is set, which is why it is read only inside the function.
   */
  private readonly editor = {
    showKeyboard: (text: string) => this.keyboard.current?.show(text),
    callback: this.updateMyCarInfoWithMileage,
  };

  /**
   * The card slot has three states: the block once there is a status, a waiting sign while one is
   * awaited, and nothing when neither holds.
   */
  override render() {
    const { refreshing } = this.summary;
    const { summary, known, yearCard } = this.user;
    const { mycar, getcount, saveMyCar } = this.props;
    return (
      <Box style={look.page}>
        <Scroll contentStyle={look.blocks} refreshing={refreshing} onRefresh={this.pullDown}>
          <Box>
            <OlderHeader summary={summary} />
            <Counters summary={summary} known={known} visits={getcount.historyCount} />
            <CarBlock
              car={mycar.data}
              known={known}
              openCars={this.openCars}
              saveMyCar={saveMyCar}
              mileage={this.mileage}
              editor={this.editor}
            />
          </Box>
          {!yearCard && this.yearCard.awaited && <Coming />}
          {yearCard && <YearCardBlock {...yearCard} />}
          <ToolGrid />
          <CarLifeMoreGoods />
        </Scroll>
        <NumericKeyboard
          ref={this.keyboard}
          maxLength={MOST_DIGITS}
          callbackFun={(text) => this.mileage.current?.setText(text)}
          hideKeyboard={() => this.mileage.current?.closeEdit()}
        />
      </Box>
    );
  }
}
export default bindUserCentre<object>(UserCenter);

const look = styles({
  page: { flex: 1, background: sc9 },
  blocks: { gap: scale(30) },
});
