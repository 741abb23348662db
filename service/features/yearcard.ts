/*
 * Serves year cards and sub cards: the user's cards and bookings, the cars and offers they cover,
 * the buyer's data for the order pages, and the order itself. Both sorts of card come from the
 * same offers, which skusFor parts by kind; the lists of brands and sub card cars are derived from
 * it once, at load. The car for a sub card is shared state: saveCarInfo records it per user and
 * subCardBuyerOf reads it, falling back to the default car. The year card's buyer data always use
 * the default car.
 */
import {
  BookingStatus,
  type CardCustInfo,
  SUB_CARD,
  type SubCardSupportedBrand,
  type UserCarInfo,
} from "@components/yearcard/records";
import type { MyCar } from "@store/slices/mycar";
import { bookingDetailOf, bookingRowOf, cardRecordOf } from "../data/cards/answer";
import {
  bookingsOf,
  expiredCards,
  makeDefault,
  unknownCard,
  validCardById,
  validCards,
} from "../data/cards/cards";
import { allSeries, cardOffersFor, skuOf } from "../data/cards/offers";
import { orderCard } from "../data/cards/purchase";
import { afterBrand } from "../data/cards/record";
import { drawCardStores } from "../data/cards/stores";
import { type CarModel, carBrands, carModelById } from "../data/carSales/cars";
import { verifyCodeOf } from "../data/orders/answer";
import { readCodesFrom } from "../data/orders/codes";
import { orderById } from "../data/orders/orders";
import { carsOf, defaultCarOf } from "../data/users/garages";
import { pictureOfUser } from "../data/users/profiles";
import { pageOf } from "../paging";
import { ofEachUser, type User } from "../state";
import { type AdPositions, ok, type Routes, refuse, signedIn } from "../types";

const YEAR = "/life-main-mapp/annualcard-mapi";
const SUB = "/life-main-mapp/normal-annualcard-mapi";
const MINE = "/life-main-mapp/myAnnualcard-mapi";

// Registers at load how a code is found from a user and an order id; an order that isn't found
// gives undefined.
readCodesFrom(9, (user, id) => {
  const order = orderById(user, id);
  return order && verifyCodeOf(order);
});

/**
 * The path must match the stores.svg routes below, which draw these pictures. YJ_ORIGIN is read
 * once, when the module loads.
 */
const storesAt = (path: string) => [
  { imgUrl: `${process.env.YJ_ORIGIN ?? ""}${path}/stores.svg`, jump: { pageId: "1500" } },
];
export const adverts: AdPositions = {
  "MA-ZCM-01": { name: "年卡支持门店", items: storesAt(YEAR) },
  "MA-CKY-06": { name: "次卡支持门店", items: storesAt(SUB) },
};
/**
 * Returns a handler. Its answer has a text field, which makes service/index.ts send the drawing
 * itself with this type instead of JSON.
 */
const storesPicture = (title: string, colour: string) => () => ({
  type: "image/svg+xml",
  text: drawCardStores(title, colour),
});

/**
 * The comparison with ofSubCards keeps sub cards for true and all other kinds for false.
 */
const skusFor = (seriesId: unknown, ofSubCards: boolean) =>
  cardOffersFor(seriesId)
    .filter(({ kind }) => (kind.type === SUB_CARD) === ofSubCards)
    .map(skuOf);

/** Its prices are shown to whoever has named no car yet. */
const PLAIN_SERIES = 392;

/**
 * A series without an offer of the wanted sort is left out, so no choice leads to an empty list of
 * cards.
 */
const seriesOf = (brandId: unknown, ofSubCards: boolean) =>
  allSeries.filter(
    (one) => one.brandId === Number(brandId) && skusFor(one.carSerialId, ofSubCards).length > 0,
  );
const coveredBrands = carBrands.filter(({ id }) => seriesOf(id, false).length > 0);

/**
 * Starts from coveredBrands, so a brand listed here has a year card offer as well as a sub card
 * offer.
 */
const subCardCars: SubCardSupportedBrand[] = coveredBrands
  .map(({ id }) => ({
    brandId: id,
    carSeriesModels: seriesOf(id, true).map(({ carSerialId, carSerialName }) => ({
      carSeriesId: carSerialId,
      carSeriesName: carSerialName,
      annualcarCardModels: skusFor(carSerialId, true),
    })),
  }))
  .filter(({ carSeriesModels }) => carSeriesModels.length > 0);

/** Tells of a car, if it is one of the catalogue. */
function ofCar<T>(
  car: Partial<MyCar> | undefined,
  tell: (model: CarModel, plate: PlateParts) => T,
): T | undefined {
  // Without a catalogue model tell isn't called and the result is undefined. The plate is rebuilt
  // with exactly three parts in a fixed order, which subCardBuyerOf relies on when it joins them.
  const model = carModelById(car?.carModelId);
  const { plateNumP = "", plateNumC = "", plateNum = "" } = car ?? {};
  return model && tell(model, { plateNumP, plateNumC, plateNum });
}
type PlateParts = Pick<MyCar, "plateNumP" | "plateNumC" | "plateNum">;

const yearCardBuyerOf = (user: User): CardCustInfo => ({
  customer: { imgUrl: pictureOfUser(user), name: user.nickname, mobile: user.mobile },
  car: ofCar(defaultCarOf(user), (model, plate) => ({
    carBrand: { id: model.brandId, name: model.brandName, logo: model.brandImgUrl },
    carSerial: { id: model.carSerialId, name: afterBrand(model, model.carSerialName) },
    car: { id: model.id, name: model.name },
    ...plate,
  })),
});

/** The car that an offer page has named for a sub card. It need not be one of the user's. */
const onRecord = ofEachUser<{ car?: Partial<MyCar> | undefined }>(
  () => ({}),
  () => ({}),
);

/** Without a model the default car counts again. */
const saveCarInfo = signedIn(({ user, body }) => {
  const record = onRecord.get(user);
  const model = carModelById(body.carModelId);
  // A model that is named but unknown is refused before anything changes; a request without one
  // goes on with model undefined.
  if (body.carModelId && !model) return refuse("MYCAR0001", "该车型不存在");
  const fitting = carsOf(user).filter(({ carModelId }) => carModelId === model?.id);
  // Prefers the default car if it is of this model, then the user's first car of the model, and
  // else makes up a car that is kept in the record alone.
  const car =
    fitting.find(({ myDefault }) => myDefault) ??
    fitting[0] ??
    (model && { carModelId: model.id, plateNumP: "粤", plateNumC: "A" });
  // Takes the plate apart by characters: "粤b12345" becomes "粤", "B" and "12345". With no plate
  // given, the car keeps the one it has.
  const [plateNumP, plateNumC, ...rest] = String(body.plateNumber ?? "").toUpperCase();
  if (car && plateNumP) Object.assign(car, { plateNumP, plateNumC, plateNum: rest.join("") });
  // The default car is not recorded as such, so that if the user later picks another default, the
  // sub card follows it.
  record.car = car === defaultCarOf(user) ? undefined : car;
  return ok(true);
});

function subCardBuyerOf(user: User): UserCarInfo {
  // The values of plate are joined in the order ofCar gives them, so "粤", "B" and "12345" make
  // "粤B12345".
  const car = ofCar(onRecord.get(user).car ?? defaultCarOf(user), (model, plate) => ({
    brandId: model.brandId,
    brandName: model.brandName,
    logo: model.brandImgUrl,
    carSeriesId: model.carSerialId,
    carSeriesName: afterBrand(model, model.carSerialName),
    carModelId: model.id,
    carModelName: model.name,
    ...plate,
    plateNumber: Object.values(plate).join(""),
  }));
  const customer = { imgUrl: pictureOfUser(user), name: user.nickname, phone: user.mobile };
  // The page takes a list, which holds one car, or none if the car is not in the catalogue.
  return { customer, carinfo: car ? [car] : [] };
}

/**
 * Searches this user's bookings only, so the id of someone else's booking counts as unknown.
 */
const bookingById = (user: User, id: unknown) => bookingsOf(user).find((one) => one.id === String(id));
const unknownBooking = () => refuse("CLMAN3008", "预约单不存在");

export const routes: Routes = {
  [`GET ${MINE}/myCardList`]: signedIn(({ user, query }) => {
    const expired = query.get("type") === "2";
    const cards = expired ? expiredCards(user) : validCards(user);
    // An empty list is a refusal for expired cards only; without valid cards the answer is an
    // empty page.
    if (expired && cards.length === 0) return refuse("CLMAN3004", "暂无过期保养卡");
    return ok(pageOf(cards, query.get("start"), query.get("size")).map((card) => cardRecordOf(user, card)));
  }),
  [`GET ${SUB}/setDefault`]: signedIn(({ user, query }) => {
    const card = validCardById(user, query.get("cardId"));
    if (!card) return unknownCard();
    makeDefault(user, card);
    return ok(true);
  }),

  [`GET ${YEAR}/getAnnualcardAppointList`]: signedIn(({ user, query }) =>
    ok(pageOf(bookingsOf(user), query.get("start"), query.get("size")).map(bookingRowOf)),
  ),
  [`GET ${MINE}/getAnnualcarAppointDetail`]: signedIn(({ user, query }) => {
    const booking = bookingById(user, query.get("appointId"));
    return booking ? ok(bookingDetailOf(booking)) : unknownBooking();
  }),
  [`POST ${YEAR}/annualcarAppoint/cancel`]: signedIn(({ user, body }) => {
    const booking = bookingById(user, body.annualcardAppointId);
    if (!booking) return unknownBooking();
    // Cancelling is possible from WAITING alone, so a second cancel of the same booking is refused
    // too.
    if (booking.status !== BookingStatus.WAITING) return refuse("CLMAN3009", "预约已进入审核，无法取消");
    booking.status = BookingStatus.CANCELLED;
    return ok(true);
  }),

  [`GET ${YEAR}/getCarBrands`]: () =>
    ok(coveredBrands.map(({ id, name, logoUrl }) => ({ id, name, logo: logoUrl }))),
  [`GET ${YEAR}/getCarSerialsByCarBrandId`]: ({ query }) =>
    ok(
      seriesOf(query.get("carBrandId"), false).map((one) => ({
        id: one.carSerialId,
        name: afterBrand(one, one.carSerialName),
      })),
    ),
  [`GET ${SUB}/getsupportcarinfo`]: () => ok(subCardCars),
  [`GET ${YEAR}/stores.svg`]: storesPicture("养车年卡，全国门店通用", "#27335a"),
  [`GET ${SUB}/stores.svg`]: storesPicture("超值小保养，就近到店", "#17689a"),

  [`GET ${MINE}/custInfo`]: signedIn(({ user }) => ok(yearCardBuyerOf(user))),
  // Only an absent carSerialId falls back to PLAIN_SERIES; the sub card route further down has no
  // such fallback.
  [`GET ${YEAR}/cardList`]: ({ query }) => ok(skusFor(query.get("carSerialId") ?? PLAIN_SERIES, false)),
  [`GET ${SUB}/getusercarinfo`]: signedIn(({ user }) => ok(subCardBuyerOf(user))),
  [`GET ${SUB}/findCardBySeries`]: ({ query }) => ok(skusFor(query.get("carSerialId"), true)),
  [`POST ${SUB}/savecarinfo`]: saveCarInfo,
  "POST /transaction-mapp/order-mapi/annualCard/submit": signedIn(({ user, body }) => orderCard(user, body)),
};
