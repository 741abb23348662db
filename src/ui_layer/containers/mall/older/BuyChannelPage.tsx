/*
 * Draws the mall from what readFloors brings: the channels fill the strip, the display fills the
 * window of fixed-price cars. The page and its body each hold their own floors, so neither hands
 * data to the other. What passes between them is the end of a drag, which the body reports through
 * onDragEnd; the page turns it into stripShown, and that sets the height of the strip.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { ChannelPage } from "@components/newCar/channel/ChannelPage";
import { Loaded } from "@components/states/Loaded";
import { deviceWidth, openScene } from "@globals";
import { Screen } from "@platform/Screen";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { ChannelStrip } from "../channels/ChannelStrip";
import { FixedPriceWindow } from "../channels/fixedPrice/FixedPriceWindow";
import { type BuyChannelItem, readFloors } from "./buyChannelFloors";
import { SearchIcon } from "./SearchIcon";

const STRIP_HEIGHT = deviceWidth * 0.22;
const MANNER = { featuredLeft: "剩余:", tileLeft: "剩余", buttonOnly: true };

/** The older mall: fixed prices only, under a strip that folds away while the user reads on. */
export default class BuyChannelPage extends Screen<object, { stripShown: boolean }> {
  override state = { stripShown: true };
  private readonly floors = this.opensWith(readFloors);

  /**
   * A positive distance folds the strip away; zero or a negative one brings it back. A drag of 200
   * gives the height 0, a drag of 0 gives STRIP_HEIGHT.
   */
  private followDrag = (scrolled: number) => this.setState({ stripShown: scrolled <= 0 });

  override render() {
    return (
      <TitledPage title="新车商城" rightButton={<SearchIcon onPress={() => openScene("SearchReact")} />}>
        <Loaded from={this.floors}>
          {({ channels }) => (
            <>
              <BuyChannelBar dataArray={channels} height={this.state.stripShown ? STRIP_HEIGHT : 0} />
              <BuyChannelBody onDragEnd={this.followDrag} />
            </>
          )}
        </Loaded>
      </TitledPage>
    );
  }
}

/**
 * An id here is the channel's place in the list, so ids stay distinct even where texts repeat, and
 * selectId 0 marks the first channel. A channel without a text gets an empty label.
 */
const BuyChannelBar = ({ dataArray, height }: { dataArray: readonly BuyChannelItem[]; height: number }) => (
  <ChannelStrip
    items={dataArray.map(({ text = "", imgUrl }, id) => ({
      id,
      text,
      icon: <Picture source={imgUrl} style={look.icon} />,
    }))}
    order="chosenFirst"
    selectId={0}
    height={height}
    itemStyle={look.item}
  />
);

class BuyChannelBody extends Screen<{ onDragEnd: (scrolled: number) => void }> {
  private readonly floors = this.opensWith(readFloors);

  override render() {
    return (
      <ChannelPage from={this.floors} onDragEnd={this.props.onDragEnd}>
        {({ display }) => <FixedPriceWindow display={display} manner={MANNER} />}
      </ChannelPage>
    );
  }
}

const look = styles({
  item: { width: deviceWidth * 0.22, minHeight: deviceWidth * 0.18 },
  icon: { width: deviceWidth * 0.1, height: deviceWidth * 0.1 },
});
