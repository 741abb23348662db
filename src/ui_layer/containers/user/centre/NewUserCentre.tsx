/*
 * Lays out the header, orders, car and services in one scroll that can be pulled to refresh. The
 * base class loads the data and reacts to notices; this class passes the results down and links
 * the mileage field to the keypad by events. Typed text comes in through one event, and the
 * request to show the keypad goes out through another.
 */
import { sc9, scale } from "@globals";
import { events } from "@platform/events";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { CentreHeader } from "./CentreHeader";
import { MyCarLife } from "./MyCarLife";
import { OrderBlock } from "./OrderBlock";
import { ServiceGrid } from "./ServiceGrid";
import { bindUserCentre, UserCentrePage } from "./UserCentrePage";

/** The user's own tab of the main screen. Its mileage is typed on the main screen's keypad. */
class NewUserCentre extends UserCentrePage {
  override componentDidMount() {
    super.componentDidMount();
    this.listen("editKeyboardText", (text) => this.mileage.current?.setText(text));
    this.listen("hideNumKeyboard", () => this.mileage.current?.closeEdit());
  }

  /**
   * Base class fields are set before these, so the save handler already exists here. One object
   * serves the page for life.
   */
  private readonly editor = {
    showKeyboard: (text: string) => events.emit("showNumKeyboard", text),
    callback: this.updateMyCarInfoWithMileage,
  };

  override render() {
    const { refreshing } = this.summary;
    // While known is false, the coupon count is passed on as undefined rather than 0.
    const { summary, known, yearCard } = this.user;
    const { mycar, getcount } = this.props;
    return (
      <Scroll style={look.page} contentStyle={look.blocks} refreshing={refreshing} onRefresh={this.pullDown}>
        <Box>
          <CentreHeader summary={summary} />
          <OrderBlock />
        </Box>
        <MyCarLife
          car={mycar.data}
          known={known}
          yearCard={yearCard}
          openCars={this.openCars}
          mileage={this.mileage}
          editor={this.editor}
        />
        <ServiceGrid
          coupons={known ? (summary.couponCount ?? 0) : undefined}
          visits={getcount.historyCount}
        />
      </Scroll>
    );
  }
}
export default bindUserCentre<object>(NewUserCentre);

const look = styles({
  page: { background: sc9 },
  blocks: { gap: scale(24), paddingBottom: scale(24) },
});
