// Where a new car can be picked up.

import { modelOfProduct } from "../data/carSales/offers";
import { provincesOf, storeRecordOf } from "../data/carSales/offersRecords";
import { cityById } from "../data/places/cities";
import {
  dealerById,
  dealersIn,
  deliveryCentresIn,
  ownShop,
  pickUpStores,
  type Seller,
  sellers,
} from "../data/places/dealers";
import { type Handler, ok, type Routes } from "../types";

/** A dealer that sells by itself hands over in its own city. */
function sellerOf(merchantId: unknown): Seller {
  const dealer = dealerById(merchantId);
  return (
    sellers.find(({ id }) => id === dealer?.id) ?? (dealer ? { ...dealer, cities: [dealer.city] } : ownShop)
  );
}

/** The app books all cars on a loan with this merchant, and names no brand. */
const LENDER = "1";

const stores: Handler = ({ query }) => {
  if (query.get("mid") === LENDER)
    return ok(deliveryCentresIn(cityById(query.get("cityId"))).map(storeRecordOf));
  const seller = sellerOf(query.get("mid"));
  const cityId = query.get("cityId") || seller.city.id;
  return ok(pickUpStores(seller, Number(query.get("brandId")), cityId).map(storeRecordOf));
};

export const routes: Routes = {
  "GET /ncar-main-mapp/car-mapi/getCityList/:mid": ({ params }) =>
    ok(provincesOf(sellerOf(params.mid).cities)),
  "GET /ncar-main-mapp/fixedbuycar-mapi/goods/buycarMerchant": stores,
  "GET /ncar-main-mapp/groupbuy-mapi/goods/buycarMerchant": stores,
  "GET /ncar-main-mapp/c2bbuycar-mapi/getMerchantInfos": ({ query }) => {
    const brandId = modelOfProduct(query.get("productId"))?.brandId ?? query.get("brandId");
    return ok(dealersIn(cityById(query.get("cityId")), brandId).map(storeRecordOf));
  },
};
