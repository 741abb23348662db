/*
 * Walks through adding a company's head, finding it in the list and marking it, and then signs in
 * as another user. The steps build on each other: the head saved first is the one looked for
 * later.
 */
import { SessionStore } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { hold } from "@service/control";
import { signIn } from "@service/state";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, expect, it, vi } from "vitest";

beforeEach(signInDemoUser);

it("adds a company's head, which the list shows to this user only", async () => {
  const callback = vi.fn();
  const screen = await drawScene("InvoiceAddPage", { callback });
  await screen.tap("单位");
  await screen.tap("保存");
  expect(await screen.told()).toBe("请输入发票抬头");
  await screen.fill({ 请输入单位名称: "星河科技" });
  await screen.tap("保存");
  await screen.shows("保存成功!");
  await screen.tap("OK");
  expect(callback.mock.calls).toEqual([[{ title: "星河科技", invoiceType: 2, content: "明细" }]]);
  expect(router.shown?.key).toBe("Opener");

  await settle(() => router.push("InvoiceListPage"));
  await screen.shows("星河科技");
  await screen.tap("设为默认");
  expect(
    screen.place.querySelector("[aria-checked=true]")?.closest("[role=listitem]")?.textContent,
  ).toContain("星河科技");

  // Holds back the list's answer, so that the next check sees the page while it waits. The former
  // user's rows must be gone by then, and not only once the new list has come.
  const release = hold({ path: "invoice-mapi/list" });
  await settle(() => SessionStore.saveLoginInfo(signIn({ id: "2", mobile: "", password: "", nickname: "" })));
  expect(screen.text()).not.toContain("星河科技");
  release();
  await screen.shows("暂无发票信息");
});
