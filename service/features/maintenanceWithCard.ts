// Maintenance that a card has paid for.

import { now, timeText } from "../clock";
import { bookWithCard, defaultCardOf, lastMileageOf, unknownCard, validCardById } from "../data/cards/cards";
import { CARD_SERVICE } from "../data/cards/record";
import { storeById, storeRecordOf, storesIn, streetAddressOf } from "../data/serviceStores/serviceStores";
import { pictureOf } from "../pictures";
import { ok, type Routes, refuse, signedIn } from "../types";

/**
 * The sku of a card service serves both as the id of the work and as the id of its part, so one
 * value leads back to the service.
 */
const templates = () =>
  CARD_SERVICE.map(({ skuId, name, part, picture }) => ({
    maintenanceModelId: skuId,
    maintenanceModelName: name,
    selectedImageUrl: pictureOf(picture),
    maintenanceItems: [{ maintenancePart: { partsId: skuId, partsName: part } }],
  }));

const cardIndex = signedIn(({ user, query, headers }) => {
  const id = query.get("annualcardId");
  // An id that names no valid card is refused; the default card is used only when no id is sent.
  const card = id ? validCardById(user, id) : defaultCardOf(user);
  if (!card) return unknownCard();
  const { model, plate } = card;
  const covered = {
    car: {
      mileage: lastMileageOf(user, card),
      carModelId: model.id,
      carModelName: model.name,
      logoImgUrl: model.brandImgUrl,
      brandName: model.brandName,
      carsName: model.carSerialName,
      carLicence: plate,
    },
    maintenanceTemplates: templates(),
  };
  // Opening hours run from the start of the first slot to the end of the last: 08:00-09:00 up to
  // 17:00-18:00 gives 08:00-18:00. This needs the slots to stand in order of time.
  const merchants = storesIn(query.get("cityName"))
    .filter(({ takesYearCard }) => takesYearCard)
    .map((store) => ({
      ...storeRecordOf(store, headers),
      address: streetAddressOf(store),
      mobile: store.phone,
      businessHours: `${store.slots[0]?.slice(0, 5)}-${store.slots.at(-1)?.slice(6)}`,
    }));
  // The refusal still carries the car and the templates, so the app has them even where no store
  // takes the card.
  if (merchants.length === 0) return refuse("merchant_has_no", "该城市暂无支持年卡的门店", covered);
  return ok({ ...covered, merchants });
});

export const routes: Routes = {
  "GET /life-main-mapp/annualcard-mapi/maintenanceAnnualcardIndex": cardIndex,
  "GET /life-main-mapp/annualcard-mapi/getBespeakTimes": ({ query }) => {
    const store = storeById(query.get("merchantId"));
    // An unknown store and one that does not take the card get the same answer.
    if (!store?.takesYearCard) return refuse("CLMAN3003", "该门店暂不支持年卡保养");
    return ok({ list: store.slots, dateTime: timeText(now()) });
  },
  "POST /transaction-mapp/settlement-mapi/createBespeak": signedIn(({ user, body }) =>
    bookWithCard(user, body),
  ),
};
