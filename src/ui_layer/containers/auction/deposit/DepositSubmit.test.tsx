/*
 * Fills in the deposit form and checks when the cashier opens. The first test covers bad entries
 * and auctions that take no deposit; the second covers consent, a late account and a double tap,
 * with the service's answers held back to fix the order of events.
 */
import { router } from "@platform/router/Router";
import { hold } from "@service/control";
import { itemIdOf } from "@service/data/auctions/auctions";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { auctionThat } from "@test/features/auctions";
import { signInDemoUser } from "@test/signIn";
import { expect, it, vi } from "vitest";

/**
 * Placeholders that find the inputs. The first is also the toast for a missing name.
 */
const [NAME, PHONE] = ["请输入您的真实姓名", "请输入您的手机号码"];

/**
 * Passes no deposit to the scene, which the last test relies on.
 */
async function open(which: keyof typeof auctionThat) {
  signInDemoUser();
  const itemId = itemIdOf(auctionThat[which]());
  return { ...(await drawScene("DepositSubmit", { itemId, from: "AuctionNewCarDetail" })), itemId };
}

// A name of nothing but an emoji counts as empty. The last two rows have good entries, so the
// state of the auction is what stops them.
it.each([
  ["heHasNotJoined", "😀", "13900139000", NAME],
  ["heHasNotJoined", "林晓", "23900139000", "请输入正确的手机号码"],
  ["heBidsIn", "林晓", "13900139000", "保证金已支付，请不要重复提交!"],
  ["wentUnsold", "林晓", "13900139000", "当前竞拍已结束，您可以选择其他竞拍商品!"],
] as const)("no cashier opens in an auction that %s for %s, %s", async (which, name, phone, toast) => {
  const { fill, tap, shows } = await open(which);
  await fill({ [NAME]: name, [PHONE]: phone });
  await tap("交纳保证金");
  await shows(toast);
  expect(router.shown?.key).toBe("DepositSubmit");
});

it("one cashier opens, with the typed phone, and a missing deposit stays missing", async () => {
  // Held until the phone is typed, to show that the account's late answer doesn't overwrite it.
  const account = hold({ path: "customer" });
  const { fill, tap, itemId } = await open("heHasNotJoined");
  await fill({ [NAME]: "林晓", [PHONE]: "13900139000" });
  await settle(account);
  // Consent is given at the start, so this tap withdraws it, and the stack must stay at two
  // scenes.
  await tap("我已阅读并同意");
  await tap("交纳保证金");
  expect(router.stack).toHaveLength(2);

  await tap("我已阅读并同意");
  const check = hold({ path: "deposit/check" });
  // Both taps fall while the check is still open, yet one cashier may follow.
  await tap("交纳保证金");
  await tap("交纳保证金");
  await settle(check);
  await vi.waitFor(() => expect(router.stack.map(({ key }) => key).slice(2)).toEqual(["ConfirmPay"]));
  // `toEqual` treats an undefined fee like a missing one, but a fee of 0 would fail.
  expect(router.shown?.params.order).toEqual({
    targetId: itemId,
    fee: undefined,
    returnUrl: "",
    type: "4",
    from: "AuctionNewCarDetail",
    linkman: "林晓",
    mobile: "13900139000",
  });
});
