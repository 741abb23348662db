// What the demo user has bought.
import type { OrderStore } from "@app/services/order/OrderDetail";
import { MaintainLine, OrderType } from "@app/services/order/OrderModel";
import { DAY, dayText, now } from "../../clock";
import { pictureOf } from "../../pictures";
import { orderedAuction, winningPriceOf, wonCarOf } from "../auctions/order";
import { carModelById } from "../carSales/cars";
import { groupCarOf } from "../carSales/groupBuysBargains";
import { offerOfModel } from "../carSales/offers";
import { salesOf } from "../carSales/offersOnSale";
import { type CarSale, carOrderOf } from "../carSales/orders";
import { goodsDrawnAs } from "../goods/goods";
import { offeredAs } from "../goods/groupsOffers";
import { usualPlanOf } from "../loans/plans";
import { pickUpStores } from "../places/dealers";
import { orderStoreOf, storesIn } from "../serviceStores/serviceStores";
import { type DraftLine, goodsLine, type OrderDraft, sellerOf } from "./record";

const T = OrderType;
/**
 * Shared by the bookings at stores, the coupon orders and the car contracts.
 */
const contact = { contactName: "陈伟", contactPhone: "13800138000" };
const invoiceInfo = { invoiceType: "1", invoiceTitle: "陈伟", invoiceDetail: "明细" };
const deliveryInfo = {
  contacts: "陈伟",
  mobileNum: "13800138000",
  provinceName: "广东省",
  cityName: "广州市",
  countyName: "天河区",
  streetName: "石牌街道",
  address: "龙口西路82号8栋1203房",
};

/**
 * Both shapes at once, so that one object can be the performing store and also supply the
 * merchant's id and name.
 */
type Store = OrderStore & OrderDraft["merchant"];
/**
 * Throws on an unknown name instead of letting an order go without its store.
 */
function storeNamed(name: string): Store {
  const store = storesIn("广州市").find((one) => one.name === name);
  if (!store) throw new Error(`There is no store ${name}`);
  return orderStoreOf(store);
}
/**
 * The three stores are looked up while the module loads, so a store renamed in the list stops the
 * load at once.
 */
const washShop = storeNamed("davo养车（天河店）");
const workshop = storeNamed("驰安汽车服务中心（天河店）");
const paintShop = storeNamed("davo养车（荔湾店）");

/** Goods by their drawings; a name given twice is two pieces. */
export function goodsOrder(drawings: string, more: Partial<OrderDraft> = {}): OrderDraft {
  // Repeated names stay in this list: "engine-oil wiper wiper air-filter" gives four entries, and
  // the set below makes three lines of them, the wiper with quantity 2. Pieces are matched by
  // identity, so a repeated name must yield the same object.
  const all = goodsDrawnAs(...drawings.split(" "));
  const items = [...new Set(all)].map((one) => goodsLine(one, all.filter((other) => other === one).length));
  // The first goods decide the seller of the whole order; drawings from different shops would
  // still end up in one order.
  const merchant = sellerOf(all[0]?.merchantId ?? 0);
  // `more` comes last and replaces whole fields. A caller that passes `orderExtendInfo` thereby
  // drops both the delivery address and the invoice.
  return {
    type: T.CAR_LIFE_ACTUAL_GOODS,
    merchant,
    performMerchant: merchant,
    items,
    orderReceiverModel: { receiverId: 501 },
    orderExtendInfo: { deliveryInfo, invoiceInfo },
    ...more,
  };
}

/** At the price of its group buy. */
export function groupOrder(drawing: string, type: number = T.CAR_LIFE_GROUP_BUY): OrderDraft {
  // `goodsOrder` still supplies seller and address, but its line at the usual price gives way to
  // one piece at the group price. With the default type `ordersOf` leaves the order out; passing
  // the type for goods makes it an ordinary listed one.
  const { offer, goods } = offeredAs(drawing);
  return goodsOrder(drawing, { type, items: [goodsLine(goods, 1, offer.priceOf(goods))] });
}

/**
 * For services that are priced here and not taken from the goods. The picture is named without its
 * ending.
 */
const line = (skuName: string, salePrice: number, picture: string, attrs = {}): DraftLine => ({
  skuName,
  salePrice,
  quantity: 1,
  itemExtendinfo: { snapshootInfo: { imgUrl: pictureOf(`${picture}.svg`), spuName: skuName, attrs } },
});

/**
 * The seller is cut down to id and name, while the performing store is passed whole.
 */
function atStore(type: number, store: Store, items: DraftLine[], inDays: number): OrderDraft {
  // A negative `inDays` puts the appointment in the past: the wash with -6 belongs to an order
  // placed about seven days ago, so it was booked for the day after.
  const reserveTime = `${dayText(now() + inDays * DAY)} 10:00-11:00`;
  const reserveInfo = { ...contact, reserveTime, merchantName: store.name };
  const merchant = { id: store.id, name: store.name };
  return { type, merchant, performMerchant: store, items, orderExtendInfo: { reserveInfo, invoiceInfo } };
}

export const washOrder = (inDays: number): OrderDraft =>
  atStore(T.CAR_LIFE_WASH_CAR, washShop, [line("精致洗车（五座轿车）", 68, "goods/wash-foam")], inDays);

/**
 * Parts come from the goods at their own prices, labour is priced here. The `type` on each line
 * tells the two apart, and the 30 yuan come off the order as a whole.
 */
export function maintenanceOrder(inDays: number): OrderDraft {
  const parts = goodsDrawnAs("engine-oil", "air-filter").map((one) => goodsLine(one));
  const labour = [line("更换机油机滤", 60, "goods/oil-change"), line("更换空气滤芯", 20, "goods/air-filter")];
  const items = [
    ...parts.map((one) => ({ ...one, type: MaintainLine.GOODS })),
    ...labour.map((one) => ({ ...one, type: MaintainLine.LABOUR })),
  ];
  return { ...atStore(T.CAR_LIFE_MAINTAIN, workshop, items, inDays), discountAmount: 30 };
}

export function sprayOrder(inDays: number): OrderDraft {
  // One line a panel, whose name is also given as an attribute; together they cost 1540.
  const panels = Object.entries({ 前保险杠: 380, 左前翼子板: 320, 左前门: 360, 左后门: 360, 左后视镜: 120 });
  const items = panels.map(([name, price]) => line(name, price, "goods/spray-booth", { 钣喷部位: name }));
  return atStore(T.CAR_LIFE_SPRAY, paintShop, items, inDays);
}

/**
 * The goods' own seller stays the merchant and the wash shop performs. The contact replaces the
 * delivery details, as nothing is sent.
 */
export const couponOrder = (type: number, drawing: string): OrderDraft =>
  goodsOrder(drawing, { type, performMerchant: washShop, orderExtendInfo: { reserveInfo: contact } });

const plainOrder = (type: number, ...items: DraftLine[]): OrderDraft => ({
  type,
  merchant: sellerOf(11),
  performMerchant: sellerOf(11),
  items,
});

/**
 * Asks for a visitor instead of an address. A model that is no longer known leaves its name empty.
 */
export const ticketOrder = (): OrderDraft => ({
  ...plainOrder(T.CAR_LIFE_MESSAGE, ...goodsDrawnAs("show-ticket").map((one) => goodsLine(one))),
  orderExtendInfo: {
    customerInfoModel: {
      customerName: "陈伟",
      mobile: "13800138000",
      carModelName: carModelById(30102)?.name ?? "",
    },
  },
});

export const fuelCardOrder = (): OrderDraft =>
  plainOrder(T.CAR_LIFE_GASOLINE_CARD, ...goodsDrawnAs("fuel-card").map((one) => goodsLine(one)));

export const yearCardOrder = (): OrderDraft =>
  plainOrder(T.CAR_LIFE_YEAR_CARD, line("davo养车年卡", 699, "scenes/card-year"));

/**
 * Each fine names the car it was given to. These lines have no snapshot, so they show no picture.
 */
export function finesOrder(): OrderDraft {
  const fine = (name: string, price: number) => ({
    skuName: name,
    salePrice: price,
    quantity: 1,
    carNumber: "粤A8K62Q",
  });
  return plainOrder(T.CAR_LIFE_PUNISHMENT, fine("违反禁止标线指示", 230), fine("不按规定停放", 230));
}

/** A booked car with its deposit. One on instalments was signed for electronically. */
export function carOrder(type: number, modelId: number, colour: string, onLoan = false): OrderDraft {
  // Any type other than the floor price is looked up among the fixed-price offers.
  const offer = offerOfModel(type === T.NEW_CAR_FLOOR_PRICE ? "floor" : "fixed", modelId);
  const sku = offer?.skus.find(({ exterior }) => exterior === colour);
  // Stops on a model or colour that has left the sale, before an order without a car can be made.
  if (!offer || !sku) throw new Error(`${modelId} is not on offer in ${colour}`);
  return bookedCar({ type, offer, sku }, onLoan);
}

/**
 * The first group sale of this model is taken, so the colour isn't chosen here.
 */
export function groupCarOrder(modelId: number): OrderDraft {
  const sale = salesOf("group").find(({ model }) => model.id === modelId);
  if (!sale) throw new Error(`${modelId} is in no group buy`);
  return bookedCar(groupCarOf(sale), false);
}

/**
 * The price is worked out from the auction itself, so the order agrees with its outcome.
 */
export function wonCarOrder(): OrderDraft {
  const sale = orderedAuction();
  return bookedCar(wonCarOf(sale, winningPriceOf(sale)), false);
}

/**
 * The common end of the three kinds of car order; they differ only in the sale they bring.
 */
function bookedCar(sale: CarSale, onLoan: boolean): OrderDraft {
  const { seller, model, price } = sale.offer;
  // Takes the first pick-up store, or the seller itself when the list is empty.
  const [store = seller] = pickUpStores(seller, model.brandId);
  const contract = {
    customerType: 1,
    linkman: contact.contactName,
    mobile: contact.contactPhone,
    carCode: "440106199005120012",
    isGenEContract: onLoan,
  } as const;
  // `loan` is false for a buyer who pays without instalments, otherwise the usual plan for this
  // price. The same `onLoan` marks the contract as electronic, so the two agree.
  return carOrderOf(sale, { seller, store, contract, loan: onLoan && usualPlanOf(price) });
}
