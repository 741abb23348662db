/*
 * Holds the booking's checks and the form to their rules. The table runs `registrantChecks`
 * through `firstFailure` on one good registrant with a few changes, without drawing anything. The
 * form's tests draw `PlateRegistrantForm` for a signed-in demo user, type and tap by the visible
 * hints and labels, and read the result through `getSubmitVlaue` on a ref.
 */
import { firstFailure } from "@components/forms/checks";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { signInDemoUser } from "@test/signIn";
import { createRef } from "react";
import { describe, expect, it, vi } from "vitest";
import { registrantChecks } from "./checks";
import { PlateRegistrantForm } from "./PlateRegistrantForm";
import { COMPANY, NO_TEXTS, PERSON, type RegistrantFormValues } from "./values";

/**
 * Passes as either kind, so the changed fields alone decide the message of a case.
 */
const good: RegistrantFormValues = {
  ...NO_TEXTS,
  userName: "陈伟",
  mobile: "13800138000",
  idCard: "44010619900512001X",
  signName: "陈伟",
  companyName: "远帆贸易",
  linkmanMobile: "13900139000",
  license: "91440106MA59ABCD1X",
  comSignName: "李娜",
  selectPersonage: PERSON,
  selectSign: 0,
  isGenEContract: true,
};

// The first failure is the one told, so two empty fields give one message. An ID number of 18
// characters falls into 6+4+2+2+3+1: in 440106 1990 13 12 001 2 the month 13 fails, yet a month
// and day of 00 pass. A licence takes no letter O, hence MO fails where MA passes.
it.each<[Partial<RegistrantFormValues>, string | undefined]>([
  [{}, undefined],
  [{ userName: "", mobile: "" }, "请输入上牌人姓名"],
  [{ userName: "买买提·艾力", signName: "𠮷田" }, undefined],
  [{ userName: "陈伟（先生）" }, "请输入正确的上牌人姓名"],
  [{ mobile: "23800138000" }, "请输入正确的手机号码"],
  [{ idCard: "440106900512001" }, undefined],
  [{ idCard: "440106199000000012" }, undefined],
  [{ idCard: "440106199013120012" }, "身份证号码格式不正确"],
  [{ idCard: "440106199005320012" }, "身份证号码格式不正确"],
  [{ idCard: "44010619900512001x" }, "身份证号码格式不正确"],
  [{ signName: "" }, "请输入经办人姓名"],
  [{ signName: "", isGenEContract: undefined }, undefined],
  [{ selectPersonage: COMPANY, userName: "", companyName: "远帆（广州）贸易" }, undefined],
  [{ selectPersonage: COMPANY, license: "91440106MO59ABCD1X" }, "营业执照注册号格式不正确"],
  [{ selectPersonage: COMPANY, comSignName: "李?" }, "请输入正确的经办人姓名"],
])("a registrant with %j is told %s", (changes, message) => {
  const values = { ...good, ...changes };
  expect(firstFailure(registrantChecks[values.selectPersonage], values)).toBe(message);
});

describe("the form", () => {
  async function open(isGenEContract = true) {
    signInDemoUser();
    const form = createRef<PlateRegistrantForm>();
    const screen = await drawScreen(<PlateRegistrantForm ref={form} isGenEContract={isGenEContract} />);
    return { ...screen, values: () => form.current?.getSubmitVlaue() };
  }

  it("lets the signer follow the registrant until an agent signs, and keeps both kinds' entries", async () => {
    const { fill, tap, values } = await open();
    await fill({ 请输入上牌人姓名: "陈 伟" });
    // Waits, as `signMobile` is filled in only once the account's data has come.
    await vi.waitFor(() => expect(values()).toMatchObject({ signName: "陈伟", signMobile: "13800138000" }));
    await tap("代他人签约购车");
    expect(values()?.signName).toBe("");
    await fill({ 请输入经办人姓名: "李娜" });
    await tap("公司");
    // The two 1s are `COMPANY` and `AGENT_SIGNS`; the change of tab has left the signer alone.
    expect(values()).toMatchObject({ selectPersonage: 1, selectSign: 1, userName: "陈伟", signName: "李娜" });
    await tap("个人");
    await tap("本人签约购车");
    expect(values()?.signName).toBe("陈伟");
  });

  it("takes the ID card from its keypad, and asks for no signer without a contract", async () => {
    const { tap, values, text } = await open(false);
    await tap("请输入身份证号码");
    // The first 0 is refused, and no valid ID number starts with one; the later 0 is taken, which
    // leaves 40X.
    for (const key of ["0", "4", "0", "X", "确定"]) await tap(key);
    expect(values()?.idCard).toBe("40X");
    expect(text()).not.toMatch(/签约|电子合同/);
  });

  it.each([
    ["请输入上牌人姓名", "陈 伟", "输入内容不能有空格"],
    ["请输入上牌人姓名", "陈!", "请输入正确的提车人姓名"],
    ["请输入手机号码", "138", "请输入正确的手机号码"],
  ])("warns when %s is left with %s", async (hint, typed, warning) => {
    const { place, fill, shows } = await open();
    const field = place.querySelector<HTMLElement>(`[placeholder="${hint}"]`);
    // The field must have focus first, else `blur` raises no event and no warning comes.
    await settle(() => field?.focus());
    await fill({ [hint]: typed });
    await settle(() => field?.blur());
    await shows(warning);
  });
});
