import type { drawScene } from "../drawScene";

type Scene = Awaited<ReturnType<typeof drawScene>>;

export const LICENSE = "91440106MA59ABCD1X";

/** Enters a company as the registrant of a new car: it needs no keypad. */
export async function registerCompany({ tap, fill }: Scene): Promise<void> {
  await tap("公司");
  await fill({
    请输入公司名称: "远帆 贸易",
    请输入手机号码: "13900139000",
    请输入营业执照注册号: LICENSE,
    请输入经办人姓名: "李娜",
  });
}
