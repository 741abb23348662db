/*
 * Tests the invoice page at two levels. The checks and the starting values are tested as plain
 * functions, fed with partial invoices. The rest opens the page, fills it in by hints and looks at
 * the invoice that the callback receives. Several tests hold back or fail a request, to show which
 * source wins when a stored contact, the user's own data and typed text meet.
 */
import type { InvoiceInfo, InvoiceSetParams } from "@components/address/InvoiceInfo";
import { storedContact, storedInvoice } from "@components/address/storedRecords";
import { firstFailure } from "@components/forms/checks";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { bend, hold } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { signInDemoUser } from "@test/signIn";
import { beforeEach, expect, it, vi } from "vitest";
import { invoiceChecks } from "./invoiceChecks";
import { startOf } from "./invoiceEntries";

/**
 * In these records the county stands under the key country, next to one text that joins all three
 * names.
 */
const region = { province: "广东省", city: "广州市", country: "天河区", provincename: "广东省广州市天河区" };
const paper = {
  invoiceType: 0,
  payeeName: "李娜",
  userPhone: "13900139000",
  Address: "龙口西路82号",
  ...region,
} as const;
const unit = { selectHeadIndex: 2, company: "远帆贸易", identification: "91440106" } as const;
const contact = {
  mobile: "13700137000",
  name: "王芳",
  address: "阅江中路380号",
  province: "广东省",
  city: "广州市",
  county: "海珠区",
  street: "琶洲街道",
};

beforeEach(signInDemoUser);

async function open(params: InvoiceSetParams) {
  const callback = vi.fn<(invoice: InvoiceInfo, isSet: true) => void>();
  const form = await drawScene("InvoiceSetPage", { ...params, callback });
  const field = (hint: string) => form.place.querySelector<HTMLInputElement>(`[placeholder="${hint}"]`);
  async function save() {
    await form.tap("保存");
    // Gives undefined when no invoice has been handed over yet, for instance because a check
    // refused the entries.
    return callback.mock.lastCall?.[0];
  }
  return { ...form, callback, field, save };
}

// With false a paper invoice passes without a receiver, yet an address that is too long is still
// refused. Rows without an invoiceType are checked as electronic ones, so a phone alone is stopped
// at the mail.
it.each<[Partial<InvoiceInfo>, boolean, string | undefined]>([
  [{ ...paper, ...unit, company: "" }, true, "请填写单位名称"],
  [{ invoiceType: 1, ...unit, identification: "" }, true, "请填写纳税人识别码"],
  [{ ...paper, payeeName: "" }, true, "请填写收票人姓名"],
  [{ ...paper, userPhone: "02088886666" }, true, "请输入正确的手机号码"],
  [{ ...paper, provincename: "", Address: "" }, true, "请选择所在地区"],
  [{ ...paper, Address: "" }, true, "请填写详细地址"],
  [{ ...paper, Address: "\u3000" }, true, "详细地址不能为空格"],
  [{ ...paper, Address: "路".repeat(36) }, false, '抱歉！您输入的"详细地址"文字过长！'],
  [{ ...paper, ...unit, company: "  " }, true, "请填写正确的单位名称"],
  [{ invoiceType: 0 }, false, undefined],
  [{}, false, "填写的收票人信息不能为空"],
  [{ userPhone: "139" }, false, "请输入正确的邮箱"],
  [{ userMail: "li.na@example.com" }, false, "请输入正确的邮箱"],
  [{ userMail: "lina@example.com" }, false, undefined],
])("checks %j (receiver needed: %s)", (invoiceInfo, fictitious, message) => {
  expect(firstFailure(invoiceChecks(fictitious), startOf({ invoiceInfo }))).toBe(message);
});

// The last two rows differ only in invoiceMess. Without it the given type 0 and content 2 are
// kept; with "设置发票信息" they count for nothing and the start falls back to 1 and 1. When the user
// cannot choose, that start has type 0 instead.
it.each<[InvoiceSetParams, number, number]>([
  [{}, 1, 1],
  [{ canChoose: false, invoiceMess: "设置发票信息" }, 0, 1],
  [{ invoiceInfo: { invoiceType: 0, selectContentIndex: 2 } }, 0, 2],
  [{ invoiceInfo: { invoiceType: 0, selectContentIndex: 2 }, invoiceMess: "设置发票信息" }, 1, 1],
])("starts from %j with type %i and content %i", (params, invoiceType, selectContentIndex) => {
  expect(startOf(params)).toMatchObject({ invoiceType, selectContentIndex });
});

it("keeps a unit for each type, and stores the invoice for this user only", async () => {
  const form = await open({ invoiceInfo: { ...paper, ...unit } });
  await form.tap("电子发票");
  // The paper invoice's 远帆贸易 must not be carried over to the electronic one.
  expect(form.field("请填写单位名称")?.value).toBe("");
  await form.fill({ 请填写单位名称: "司".repeat(26) });
  expect(form.field("请填写单位名称")?.value).toBe("司".repeat(25));
  await form.fill({
    请填写单位名称: "星河科技",
    请填写纳税人识别码: "9144X",
    请填写邮箱号码: "lina@example.com",
  });
  await form.tap("汽车用品");
  const invoice = await form.save();
  // The title comes from the electronic unit, while the phone in the content was given for the
  // paper invoice, since both types share that field.
  expect(invoice).toMatchObject({
    title: "星河科技",
    identification: "9144X",
    invoiceType: 1,
    invoiceInfo: "电子（单位-星河科技）",
    content: "汽车用品,13900139000,lina@example.com",
    cityname: "",
  });
  expect(form.callback.mock.calls).toEqual([[invoice, true]]);
  expect(await storedInvoice.load()).toEqual(invoice);

  // The contact is stored while the user is still signed in. Finding neither record after the
  // sign-out then shows that both are tied to the user.
  storedContact.save(contact);
  SessionStore.clearLoginInfo();
  expect([await storedInvoice.load(), await storedContact.load()]).toEqual([undefined, undefined]);
});

it.each([
  [undefined, "13800138000"],
  ["13600136000", "13600136000"],
])(
  "fills in the last contact; the user's own mobile replaces it, but not a typed %s",
  async (typed, phone) => {
    storedContact.save(contact);
    // Holding the customer's data fixes the order: the stored contact's 13700137000 is seen first,
    // and only the release brings the user's own 13800138000.
    const release = hold({ path: "custInfo" });
    const form = await open({ canChoose: false });
    await form.shows("广东省广州市海珠区", "琶洲街道");
    expect(form.field("请填写电话号码")?.value).toBe(contact.mobile);
    // Typed while the request is still out, so the answer meets a field that the user has changed
    // and must leave it alone.
    if (typed) await form.fill({ 请填写电话号码: typed });
    await settle(release);
    await vi.waitFor(() => expect(form.field("请填写电话号码")?.value).toBe(phone));
    expect(await form.save()).toMatchObject({
      invoiceInfo: "纸质（个人）",
      payeeName: "王芳",
      userPhone: phone,
      country: "海珠区",
      cityname: "琶洲街道",
    });
  },
);

it("takes the region that the wheels open on, with the ids of its first street", async () => {
  const form = await open({
    invoiceInfo: { invoiceType: 0, payeeName: "李娜", userPhone: "13900139000", Address: "建国路1号" },
  });
  await form.tap("所在地区");
  await form.shows("天津");
  await form.tap("确定");
  await form.shows("北京北京市朝阳区", "建外街道");
  // The ids of the higher levels come from a further request after the street is shown. Saving
  // before that has settled could miss them.
  await settle();
  expect(await form.save()).toMatchObject({
    provinceId: 110000,
    cityId: 110100,
    countryId: 110105,
    streetId: 110105001,
  });
});

it("keeps no id of the former region when the new one's cannot be had", async () => {
  const ids = { provinceId: 440000, cityId: 440100, countryId: 440106, streetId: 440106005 };
  const form = await open({ invoiceInfo: { ...paper, ...ids, cityname: "石牌街道" } });
  // With no list of streets for the new county, no street is taken and no ancestry is fetched. The
  // old ids can therefore only vanish because the change of region itself clears them.
  bend({ path: "getChildRegion", status: 500 });
  await form.tap("定位");
  const addressDetail = {
    province: "上海市",
    city: "上海市",
    district: "徐汇区",
    streetName: "",
    streetNumber: "",
  };
  await settle(() =>
    events.emit("onGetReverseGeoCodeResult", {
      code: 0,
      address: "",
      latitude: 0,
      longitude: 0,
      addressDetail,
    }),
  );
  expect(await form.save()).toMatchObject({
    country: "徐汇区",
    cityname: "",
    provinceId: undefined,
    cityId: undefined,
    countryId: undefined,
    streetId: undefined,
  });
});

it("cuts a receiver's name that is too long when its field is left", async () => {
  const form = await open({ invoiceInfo: paper });
  // Leaving a field that never had the focus fires no blur event, so the cut would not be tried.
  form.field("请填写姓名")?.focus();
  await form.fill({ 请填写姓名: "李".repeat(21) });
  await settle(() => form.field("请填写姓名")?.blur());
  expect(await form.told()).toBe("名字最多20个字");
  expect(form.field("请填写姓名")?.value).toBe("李".repeat(20));
});
