/*
 * Keeps the address book of the signed-in user: listing, adding, changing, deleting and choosing
 * the default. Adding and changing both read the form through sentAddress and write nothing if it
 * is incomplete. The other routes look after the default mark, so that it moves on when its
 * address goes.
 */
import type { DeliveryAddress } from "@network/UserAddressService";
import { addressBooks, addressWithId, withRegionIds } from "../data/users/addresses";
import { remembered } from "../state";
import { type Call, ok, type Routes, refuse, signedIn } from "../types";

const MOST_ADDRESSES = 20;
/**
 * One counter serves all users; from its first value the next address gets 601.
 */
const ids = remembered(() => ({ last: 600 }));

const unknown = () => refuse("ADDR0001", "该地址不存在");
const incomplete = () => refuse("ADDR0002", "请填写完整的收货地址");

/** What a form has sent, if nothing is missing. */
function sentAddress(body: Call["body"], id: DeliveryAddress["id"]): DeliveryAddress | undefined {
  // Missing fields and mere spaces both become empty text.
  const text = (field: string) => String(body[field] ?? "").trim();
  const needed = {
    name: text("name"),
    mobile: text("mobile"),
    province: text("province"),
    city: text("city"),
    address: text("address"),
  };
  // County and street aren't among the needed fields and may stay empty.
  if (Object.values(needed).includes("")) return undefined;
  return withRegionIds({ ...needed, id, county: text("county"), street: text("street") });
}

export const routes: Routes = {
  "GET /customer-main-mapp/address-mapi/list": signedIn(({ user }) => ok(addressBooks.get(user))),
  "GET /customer-main-mapp/address-mapi/setDefault/:id": signedIn(({ user, params }) => {
    const chosen = addressWithId(user, params.id);
    if (!chosen) return unknown();
    // Goes through the whole book, so the old default loses its mark in the same pass.
    for (const address of addressBooks.get(user)) address.default = address === chosen;
    return ok();
  }),
  "GET /customer-main-mapp/address-mapi/delete/:id": signedIn(({ user, params }) => {
    const gone = addressWithId(user, params.id);
    if (!gone) return unknown();
    const left = addressBooks.get(user).filter((address) => address !== gone);
    // If the default goes, the first address left takes its place; an empty book has none.
    if (gone.default && left[0]) left[0].default = true;
    addressBooks.set(user, left);
    return ok();
  }),
  "POST /customer-main-mapp/address-mapi/create": signedIn(({ user, body }) => {
    const book = addressBooks.get(user);
    if (book.length >= MOST_ADDRESSES) return refuse("ADDR0003", `最多只能保存${MOST_ADDRESSES}个收货地址`);
    // The id is only tried here and counted below, so an incomplete form uses up no number.
    const address = sentAddress(body, ids.last + 1);
    if (!address) return incomplete();
    ids.last += 1;
    book.push({ ...address, default: book.length === 0 });
    return ok();
  }),
  "POST /customer-main-mapp/address-mapi/update": signedIn(({ user, body }) => {
    const address = addressWithId(user, body.id);
    if (!address) return unknown();
    const changed = sentAddress(body, address.id);
    if (!changed) return incomplete();
    // Changes the found address in place. A default sent with the form is ignored, as sentAddress
    // doesn't read it.
    Object.assign(address, changed);
    return ok();
  }),
};
