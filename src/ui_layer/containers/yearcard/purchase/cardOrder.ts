/*
 * Turns a picked offer, the car, the plate and the invoice into the flat body of a card order and
 * sends it. Both kinds of card share it; where they differ, the deal adds its own fields.
 */
import { submitOrder } from "@app/services/order/OrderApi";
import type { InvoiceInfo } from "@components/address/InvoiceInfo";
import type { SubCardCarChoice, YearCardSku } from "@components/yearcard/records";
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import type { BoundCar, CardDeal } from "./CardDeal";

/**
 * A missing part is sent as 0 or an empty string, so the keys are present even for an empty car.
 * Saving the sub card's plate uses the same fields.
 */
export const carFieldsOf = ({ brand, series, model }: BoundCar): SubCardCarChoice => ({
  brandId: brand?.id ?? 0,
  brandName: brand?.name ?? "",
  carSeriesId: series?.id ?? 0,
  carSeriesName: series?.name ?? "",
  carModelId: model?.id ?? 0,
  carModelName: model?.name ?? "",
});

interface CardOrder {
  offer: YearCardSku;
  car: BoundCar;
  plateNumber: string;
  invoice: InvoiceInfo | undefined;
}

const invoiceFieldsOf = ({ invoiceType, title, content }: InvoiceInfo) => ({
  invoiceType,
  invoiceTitle: title,
  invoiceDetail: content,
});

/**
 * The deal's fields come after the common ones and would win over them on a shared key. Without an
 * invoice type the three invoice keys are left out altogether, not sent empty.
 */
export const sendCardOrder = (deal: CardDeal, { offer, car, plateNumber, invoice }: CardOrder) =>
  submitOrder<{ oid?: Id } | undefined>(ApiEndpoints.YEARCARD_SUBMIT, {
    annualCardName: offer.skuName,
    goodsSkuId: offer.goodsSkuId,
    ...carFieldsOf(car),
    plateNumber,
    extendInfo: car.brand?.logo ?? "",
    spuId: offer.spuId,
    amount: offer.price,
    privilege: 0,
    dealAmount: offer.price,
    quantity: 1,
    ...deal.ownFields(offer),
    ...(invoice?.invoiceType ? invoiceFieldsOf(invoice) : {}),
  });
