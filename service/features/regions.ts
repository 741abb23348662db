/*
 * Looks up regions for address forms, by name or by id, without needing a signed-in user.
 */
import { cityById } from "../data/places/cities";
import { countiesOf, countyNamed, streetsOf, streetWithId } from "../data/places/regions";
import { ok, type Routes, refuse } from "../types";

export const routes: Routes = {
  "GET /customer-main-mapp/address-mapi/getChildRegion": ({ query }) => {
    const named = (field: string) => query.get(field) ?? "";
    const county = countyNamed(named("province"), named("cityName"), named("countyName"));
    // A county that is not found gives an empty list, not a refusal. The parent id is added here
    // from the county.
    return ok(county ? streetsOf(county).map(({ id, name }) => ({ id, name, parentId: county.id })) : []);
  },
  "GET /customer-main-mapp/address-mapi/getCountyByCity": ({ query }) =>
    ok(countiesOf(query.get("cityName")).map(({ id, name }) => ({ id, name }))),
  "GET /life-main-mapp/cart-mapi/parentId": ({ query }) => {
    // Cities are tried first, so an id known as both would be answered as a city.
    const city = cityById(query.get("regionId"));
    if (city) return ok({ id: city.id, name: city.name });
    const street = streetWithId(Number(query.get("regionId")));
    return street ? ok(street) : refuse("ADDR0004", "该地区不存在");
  },
};
