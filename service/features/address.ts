import type { DeliveryAddress } from "@network/UserAddressService";
import { ofEachUser } from "../state";
import { ok, type Routes, refuse, signedIn } from "../types";

const home = (): DeliveryAddress => ({
  id: 501,
  name: "陈伟",
  mobile: "13800138000",
  province: "广东省",
  city: "广州市",
  county: "天河区",
  street: "石牌街道",
  address: "龙口西路82号8栋1203房",
  default: true,
});
const office = (): DeliveryAddress => ({
  id: 502,
  name: "陈伟",
  mobile: "13800138000",
  province: "广东省",
  city: "广州市",
  county: "海珠区",
  street: "琶洲街道",
  address: "新港东路1088号6楼前台",
  default: false,
});

/** The address book of each user. */
const books = ofEachUser<DeliveryAddress[]>(
  () => [home(), office()],
  () => [],
);
let lastId = 600;

const unknown = () => refuse("ADDR0001", "该地址不存在");

export const routes: Routes = {
  "GET /customer-main-mapp/address-mapi/list": signedIn(({ user }) => ok(books.get(user))),
  "GET /customer-main-mapp/address-mapi/setDefault/:id": signedIn(({ user, params }) => {
    const book = books.get(user);
    if (!book.some(({ id }) => id === Number(params.id))) return unknown();
    for (const address of book) address.default = address.id === Number(params.id);
    return ok();
  }),
  "GET /customer-main-mapp/address-mapi/delete/:id": signedIn(({ user, params }) => {
    books.set(
      user,
      books.get(user).filter(({ id }) => id !== Number(params.id)),
    );
    return ok();
  }),
  "POST /customer-main-mapp/address-mapi/create": signedIn(({ user, body }) => {
    const book = books.get(user);
    lastId += 1;
    book.push({ ...(body as Omit<DeliveryAddress, "id">), id: lastId, default: book.length === 0 });
    return ok();
  }),
  "POST /customer-main-mapp/address-mapi/update": signedIn(({ user, body }) => {
    const address = books.get(user).find(({ id }) => id === Number(body.id));
    if (!address) return unknown();
    Object.assign(address, body, { id: address.id });
    return ok();
  }),
};
