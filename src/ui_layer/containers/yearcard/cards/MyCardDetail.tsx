/*
 * Shows the user's valid cards in a strip, with the service code and terms of the one in view.
 * `current` is the shared state: the strip changes it, and the `card` getter combines it with the
 * loaded list for everything else on the page. Turning the strip sends nothing; the choice is
 * saved as the default card when the user books or leaves. An order event reloads the cards
 * without losing the one in view.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { DetailFootBar } from "@components/detail/DetailFootBar";
import { CardQrCodeView } from "@components/order/StoreQrCodeView";
import { Loaded } from "@components/states/Loaded";
import type { YearCard } from "@components/yearcard/records";
import { HelperUtils, type Id, ink, openScene, sameId, scale, space } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { pageLook } from "../pageLook";
import { CardStrip } from "./CardStrip";
import { CardTerms } from "./CardTerms";
import { askForCards, CardListType, setDefaultCard } from "./cardRequests";

interface MyCardDetailParams {
  /** Not read: the page opens at the card that the service holds as the default one. */
  id?: Id;
}

/**
 * The strip asks for a single page of this size and does not ask for a second.
 */
const MOST_CARDS = 30;

/** Of the card that was in view, or else of the default one. */
function placeToShow(cards: YearCard[], viewed: YearCard | undefined): number {
  // Looks for the card by id, as its place may change between loads: if the viewed card moves from
  // place 0 to 1, the result is 1. If it is gone, the card marked `isCheck` is taken, and failing
  // that the first.
  const shown = cards.find(({ id }) => sameId(viewed?.id, id)) ?? cards.find(({ isCheck }) => isCheck);
  return shown ? cards.indexOf(shown) : 0;
}

/** The user's valid cards. The one in view becomes his default card when he books or leaves. */
export default class MyCardDetail extends Screen<MyCardDetailParams, { current: number }> {
  override state = { current: 0 };
  private readonly cards = this.opensWith(() => askForCards(CardListType.VALID, 1, MOST_CARDS), {
    ofUser: true,
    // For the viewed card to be kept, `this.card` must still read the former list at this moment.
    // On the first load there is none, so the default card is chosen.
    onData: (cards) => this.setState({ current: placeToShow(cards, this.card) }),
  });

  override componentDidMount() {
    this.onBack(this.leave);
    this.listen("OrderDeviceEventKey", this.cards.load);
  }

  /**
   * Undefined until the cards have loaded, and also when the list is empty.
   */
  private get card(): YearCard | undefined {
    return this.cards.data?.[this.state.current];
  }

  /**
   * Serves both the system's back and the title bar's button, so either way saves the choice.
   * Closing does not wait for the answer, and without a card the page simply closes.
   */
  private leave = () => {
    if (this.card?.id) setDefaultCard(this.card.id);
    this.closeScene();
  };

  /**
   * Returns before anything is reported or saved when there is no card id. The id is also handed
   * to the next scene, which therefore need not wait for the default to be stored.
   */
  private book = () => {
    const annualcardId = this.card?.id;
    if (!annualcardId) return;
    HelperUtils.uploadAction(269);
    setDefaultCard(annualcardId);
    openScene("MaintainCenter", { annualcardId });
  };

  override render() {
    const { card } = this;
    // Taken from the card in view, so turning the strip swaps the service code along with the
    // terms.
    const service = card?.annualCardAppointOrder;
    return (
      <TitledPage title="我的年/次卡" pressLeft={this.leave} rightButton={<HistoryButton />} white>
        <Box style={pageLook.white}>
          <Loaded from={this.cards}>
            {(cards) => (
              <Scroll>
                <CardStrip
                  cards={cards}
                  current={this.state.current}
                  onTurn={(current) => this.setState({ current })}
                />
                {service && service.verifyCode !== "" && <CardQrCodeView {...service} />}
                <CardTerms card={card} />
              </Scroll>
            )}
          </Loaded>
        </Box>
        <DetailFootBar
          second={{ text: "我的预约单", onPress: () => openScene("MyCardOrderList") }}
          main={{ text: "预约保养", disabled: !card, onPress: this.book }}
        />
      </TitledPage>
    );
  }
}

const HistoryButton = () => (
  <Touch style={look.history} onPress={() => openScene("HistoryCardList")}>
    <Text style={look.historyText}>过期年/次卡</Text>
  </Touch>
);

const look = styles({
  history: { marginRight: space.block },
  historyText: { fontSize: scale(42), whiteSpace: "nowrap", color: ink.second },
});
