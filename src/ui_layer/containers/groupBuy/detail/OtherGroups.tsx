/*
 * Fetches other group buys and shows them as a strip of cards. The strip loads on its own, apart
 * from the group above it, so the page needn't wait for it. Until the answer is in, a placeholder
 * holds its spot.
 */
import { earlyPictures } from "@assets/fixedpricecar";
import { CarStrip, CarStripCard } from "@components/newCar/CarStrip";
import { cardText } from "@components/newCar/channel/cards";
import { each } from "@components/newCar/channel/sections";
import { PriceText } from "@components/prices/PriceText";
import { Coming } from "@components/states/Coming";
import { HelperUtils } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, type SentList } from "@network/read";
import { Screen } from "@platform/Screen";

const CARD_CLICK = 81;
/** The service is asked for this one, wherever the user is. */
const CITY_ID = 27833;

interface GroupBuyGuessItem {
  name?: string;
  /** With its unit. */
  price?: string;
  /**
   * When missing or empty, the card shows the general car picture instead.
   */
  imgUrl?: string;
}

/** A strip of other group buys; nothing without any. */
export class OtherGroups extends Screen {
  /**
   * The list may be the answer's data itself or lie deeper inside it. An array is taken as it is,
   * anything else is unpacked by dataOf first.
   */
  private readonly others = this.opensWith(() =>
    HttpClient.get<SentList<GroupBuyGuessItem>>(
      addressOf(ApiEndpoints.GROUPBUY_GUESS, { cityId: CITY_ID }),
    ).then((answer) => listOf(Array.isArray(answer.data) ? answer.data : dataOf(answer))),
  );

  override render() {
    if (this.others.awaited) return <Coming />;
    // Without data the strip gets an empty list, so a failed request doesn't disturb the rest of
    // the page.
    return <CarStrip title="为您推荐">{each(this.others.data ?? [], card)}</CarStrip>;
  }
}

const card = ({ name, price, imgUrl }: GroupBuyGuessItem) => (
  <CarStripCard
    picture={imgUrl || earlyPictures.car}
    name={name}
    label="团购价:"
    price={<PriceText inline yuan={price} containerStyle={[cardText.note, cardText.figure]} />}
    onPress={() => HelperUtils.uploadAction(CARD_CLICK)}
  />
);
