// How a card is ordered. The payment makes the card out of the order.
import { OrderType } from "@app/services/order/OrderModel";
import { SUB_CARD } from "@components/yearcard/records";
import { pictureOf } from "../../pictures";
import type { User } from "../../state";
import { type Call, type Envelope, ok, refuse } from "../../types";
import { carModelById } from "../carSales/cars";
import { placeOrder } from "../orders/orders";
import { sellerOf } from "../orders/record";
import { invoiceInfoOf } from "../settlements/invoices";
import { issueCard } from "./cards";
import { cardOffersFor } from "./offers";

const OWN_SHOP = 11;

/** It costs what its SKU costs, whatever amounts the phone has sent. */
export function orderCard(user: User, body: Call["body"]): Envelope {
  const model = carModelById(body.carModelId);
  // Looks among the offers for the model's own series, so a SKU of another series, or a kind that
  // does not cover the car, is not found. SKU 7003922 is series 392 at place 2, the sub card. An
  // unknown model yields no offers.
  const offer = cardOffersFor(model?.carSerialId).find(({ skuId }) => skuId === Number(body.goodsSkuId));
  const plate = String(body.plateNumber ?? "").toUpperCase();
  if (!model || !offer) return refuse("CLMAN3006", "该车型不能购买此卡");
  // Seven or eight characters without spaces, as in 粤A12345. A missing plate has become empty text
  // and is refused here too.
  if (!/^\S{7,8}$/.test(plate)) return refuse("CLMAN3007", "车牌号不正确");

  const { skuId, kind, price } = offer;
  const snapshootInfo = {
    imgUrl: pictureOf(`scenes/card-${kind.type === SUB_CARD ? "sub" : "year"}.svg`),
    spuName: kind.name,
    attrs: { 车型: model.carSerialName, 车牌号: plate },
  };
  const order = placeOrder(user, {
    type: OrderType.CAR_LIFE_YEAR_CARD,
    merchant: sellerOf(OWN_SHOP),
    performMerchant: sellerOf(OWN_SHOP),
    items: [{ skuId, skuName: kind.name, salePrice: price, quantity: 1, itemExtendinfo: { snapshootInfo } }],
    orderExtendInfo: body.invoiceType ? { invoiceInfo: invoiceInfoOf(body) } : {},
    // Keeps the kind, model and plate as checked above until the payment. An order that is never
    // paid leaves no card in the book.
    onPaid: () => issueCard(user, { kind, model, plate }),
  });
  return ok({ oid: order.id });
}
