/*
 * Checks which stored address a form is offered and when the stored copy may change. Each test
 * starts with a signed-in demo user whose own number is OWN, because getAddress offers only
 * addresses with that number.
 */
import { bend } from "@service/control";
import { ok } from "@service/types";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, expect, test } from "vitest";
import { SessionStore } from "./SessionStore";
import { UserAddressService } from "./UserAddressService";

const { getAddress, updateCacheAddressList } = UserAddressService;
const OWN = "13800138000";
const address = (id: number, mobile: string | number, isDefault = false) => ({
  id,
  mobile,
  default: isDefault,
});
const keep = (...addresses: unknown[]) => SessionStore.saveAddressList(JSON.stringify(addresses));

beforeEach(() => {
  signInDemoUser();
  SessionStore.saveCustInfo(JSON.stringify({ mobile: OWN }));
});

// Numbers are compared as text, so a numeric mobile matches too. Addresses 2 and 3 are both
// default and the first of them wins; the null entry throws while being filtered, which ends as
// code -1.
test.each([
  ["the default one", [address(1, OWN), address(2, Number(OWN), true), address(3, OWN, true)], { id: 2 }],
  ["one with the user's own number", [address(1, "139", true), address(2, OWN)], { id: 2 }],
  ["none of another number", [address(1, "139", true)], undefined],
  ["none of a broken list", [null], undefined],
])("offers %s", async (_, addresses, picked) => {
  keep(...addresses);
  expect(await getAddress()).toEqual(
    picked ? { code: 0, data: expect.objectContaining(picked) } : { code: -1 },
  );
});

test("the copy follows the service, but never empties", async () => {
  await updateCacheAddressList();
  expect(await getAddress()).toMatchObject({ code: 0, data: { id: 501 } });
  // A successful but empty list leaves the copy as it was, so address 501 is still offered.
  bend({ path: "address-mapi/list", refuse: ok([]) });
  await updateCacheAddressList();
  expect(await getAddress()).toMatchObject({ data: { id: 501 } });
});

test("nothing of a former user is offered, not even by a late answer", async () => {
  const late = updateCacheAddressList();
  SessionStore.clearLoginInfo();
  await late;
  expect(await getAddress()).toEqual({ code: -1 });
  signInDemoUser();
  // With the same number back in place, an address saved by the late answer would match and be
  // offered.
  SessionStore.saveCustInfo(JSON.stringify({ mobile: OWN }));
  expect(await getAddress()).toEqual({ code: -1 });
});
