/*
 * Builds the request that starts a help task from the launch and the confirmed info.
 * `launchRequestOf` settles who performs and whether there is an invoice, then adds the delivery,
 * reservation or customer part according to what the info holds. Delivery addresses and invoice
 * receivers both pass through `mailingOf`; an invoice's own address is first brought into the
 * shape of a delivery address by `receiverOf`. The functions here only compute values and keep no
 * state, so they can be called in any order.
 */
import { carLifeChannel } from "@app/services/statistics/PageFlowTracker";
import { type InvoiceInfo, InvoiceType } from "@components/address/InvoiceInfo";
import type { CustomerInfo, ReserveInfo } from "@components/checkout/buyer";
import { type InvoiceTemplate, invoiceTemplateOf } from "@components/checkout/ordering";
import type { Id } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";
import type { HelpConfirmInfo, HelpUserInfo } from "./confirmInfo";
import { type HelpGoods, type HelpSkuChoice, isServedAtStore } from "./helpGoods";

type Mailing = ReturnType<typeof mailingOf>;

/** Starts a help task. With the last friend's help it becomes the order. */
export interface HelpLaunchRequest {
  applyId: Id;
  goodsSkuId: Id;
  channel: string;
  shoppingType: number;
  isInvoice: boolean;
  /**
   * A tuple, since a help task is started for a single SKU.
   */
  orderItems: [{ skuId: Id; skuName: string; performMerchantId: Id | undefined; quantity: number }];
  deliveryInfo?: Mailing;
  reserveInfo?: ReserveInfo;
  customerInfo?: CustomerInfo;
  /**
   * The mailing part is partial because an electronic invoice carries just `mobileNum` of it.
   */
  invoiceInfo?: InvoiceTemplate & Partial<Mailing>;
}

/**
 * Renames an address to the request's keys, for example `county` to `countyName` and `name` to
 * `contacts`. Parts that the address lacks stay undefined.
 */
const mailingOf = (to: Partial<DeliveryAddress>) => ({
  provinceId: to.provinceId,
  provinceName: to.province,
  cityId: to.cityId,
  cityName: to.city,
  countyId: to.countyId,
  countyName: to.county,
  streetName: to.street,
  streetId: to.streetId,
  postcode: to.postcode,
  address: to.address,
  contacts: to.name,
  mobileNum: to.mobile,
});

/**
 * Maps the invoice's own spelling to address keys, so that `mailingOf` serves both: `country` is
 * the county and `cityname` the street. An invoice holds no postcode, hence the empty text.
 */
const receiverOf = (invoice: Partial<InvoiceInfo>): Partial<DeliveryAddress> => ({
  provinceId: invoice.provinceId,
  province: invoice.province,
  cityId: invoice.cityId,
  city: invoice.city,
  countyId: invoice.countryId,
  county: invoice.country,
  street: invoice.cityname,
  streetId: invoice.streetId,
  postcode: "",
  address: invoice.Address,
  name: invoice.payeeName,
  mobile: invoice.userPhone,
});

/** A paper invoice travels with the goods; that of a service goes to its own address. */
function invoiceOf({ invoiceInfo, address }: HelpConfirmInfo): HelpLaunchRequest["invoiceInfo"] {
  // The presence of the key is tested, not its text: the empty object of a form without an invoice
  // yields no template, and so no invoice in the request.
  const template = "title" in invoiceInfo ? invoiceTemplateOf(invoiceInfo) : undefined;
  if (!template) return undefined;
  // The delivery address takes precedence over the invoice's own. For delivered goods, even an
  // electronic invoice therefore gets the phone number of that address.
  const mailing = mailingOf(address ?? receiverOf(invoiceInfo));
  return {
    ...template,
    ...(template.invoiceType === InvoiceType.paper ? mailing : { mobileNum: mailing.mobileNum }),
  };
}

/**
 * Name and phone are missing when the goods did not ask for them; the defaults turn that into
 * empty texts.
 */
const reserveInfoOf = (
  shop: HelpSkuChoice["shopData"],
  { name = "", phone = "" }: HelpUserInfo,
): ReserveInfo => ({
  merchantId: shop.merchantId,
  merchantName: shop.merchantName,
  contactPhone: phone,
  contactName: name,
  merchantAddress: shop.address,
  merchantMobile: shop.mobile,
});

/**
 * `join` treats missing parts as empty: "粤", "A" and "12345" give "粤A12345", and a service that
 * asked for no plate gives an empty text.
 */
const customerInfoOf = (user: HelpUserInfo): CustomerInfo => ({
  customerName: user.name ?? "",
  mobile: user.phone ?? "",
  plateNumber: [user.province, user.city, user.plateNum].join(""),
  address: user.address,
  prevMaintailMileage: user.mile,
  carModelName: user.carModelName,
});

export interface Launch {
  applyId: Id;
  goods: HelpGoods;
  /** Who performs, unless a store does. */
  merchantId: Id | undefined;
  choice: HelpSkuChoice;
}

/**
 * An address leads to `deliveryInfo`; user info leads to `reserveInfo` for a service at a store
 * and to `customerInfo` for any other. Parts that do not apply are left out as keys, because
 * spreading `false` or `undefined` adds nothing.
 */
export function launchRequestOf(launch: Launch, info: HelpConfirmInfo): HelpLaunchRequest {
  const { applyId, goods, merchantId, choice } = launch;
  const { skuData, shopData, count } = choice;
  const { address, userInfo } = info;
  const atStore = isServedAtStore(goods);
  // At a store the chosen shop performs, so the launch's own `merchantId` is passed over.
  const performMerchantId = atStore ? shopData.merchantId : merchantId;
  // Worked out once and used for both `isInvoice` and the invoice part, so the flag and the part
  // cannot disagree.
  const invoiceInfo = invoiceOf(info);
  return {
    applyId,
    goodsSkuId: skuData.id,
    channel: carLifeChannel,
    shoppingType: goods.goodsDetailVo.shoppingType || 1,
    isInvoice: invoiceInfo !== undefined,
    orderItems: [
      { skuId: skuData.id ?? "", skuName: skuData.name ?? "", performMerchantId, quantity: count },
    ],
    ...(address && { deliveryInfo: mailingOf(address) }),
    ...(userInfo && atStore && { reserveInfo: reserveInfoOf(shopData, userInfo) }),
    ...(userInfo && !atStore && { customerInfo: customerInfoOf(userInfo) }),
    ...(invoiceInfo && { invoiceInfo }),
  };
}
