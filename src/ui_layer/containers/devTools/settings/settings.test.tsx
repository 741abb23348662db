/*
 * Drives the DevSetting, Runtime and Setup scenes as a user would, by filling fields and tapping
 * buttons. What they leave behind is then read from the running servers in Cnf and from the text
 * under LocalKey.DEV_SETTING_HTTP. Both are reset before each test.
 */
import { Cnf, HelperUtils, ServerConfigTable, setCnf } from "@globals";
import { LocalKey, LocalStore } from "@network/LocalStore";
import { standIn } from "@platform/native/registry";
import { drawScene } from "@test/drawScene";
import { beforeEach, expect, it, vi } from "vitest";

/**
 * A copy, so that it keeps the first values if a test changes the running block in place.
 */
const OWN = { ...ServerConfigTable.prod };
const FIELD = "请输入Http请求地址端口号";
const stored = () => LocalStore.get(LocalKey.DEV_SETTING_HTTP);
const store = (text: string) => LocalStore.set(LocalKey.DEV_SETTING_HTTP, text);

beforeEach(async () => {
  setCnf(ServerConfigTable.prod);
  await store("");
});

// The first typing must leave both untouched. After the submit, the second one empties
// SHARE_DOMAIN in Cnf while the stored text still holds the submitted value.
it("only submitting changes and stores the servers; from then on typing changes the running ones", async () => {
  const { shows, fill, tap, told } = await drawScene("DevSetting");
  await shows(...Object.keys(OWN));
  await fill({ [FIELD]: "http://one.example" });
  expect([Cnf, await stored()]).toEqual([OWN, ""]);

  await tap("提交修改");
  expect(await told()).toBe("修改成功");
  await fill({ [FIELD]: "" });
  expect(Cnf).toEqual({ ...OWN, SHARE_DOMAIN: "" });
  expect(await stored()).toBe(JSON.stringify({ ...OWN, SHARE_DOMAIN: "http://one.example" }));

  await tap("清空本地");
  expect(await told()).toBe("清空成功，请重新打开app");
  expect([Cnf.SHARE_DOMAIN, await stored()]).toEqual(["", ""]);
});

it("edits a stored override in place of the running servers", async () => {
  await store(JSON.stringify(ServerConfigTable.stressTest));
  const { shows, place } = await drawScene("DevSetting");
  await shows("API_DOMAIN");
  const texts = [...place.querySelectorAll("input")].map(({ value }) => value);
  expect(texts).toEqual(Object.values(ServerConfigTable.stressTest));
});

// Reading fails on all three: the first isn't JSON, the second isn't a record and the third has no
// keys. With no servers read there is nothing to submit, but clearing doesn't depend on the read.
it.each(["{broken", "null", "{}"])("submits nothing over the stored text %s, but clears it", async (text) => {
  await store(text);
  const { tap, told } = await drawScene("DevSetting");
  await tap("提交修改");
  expect([Cnf, await stored()]).toEqual([OWN, text]);
  await tap("清空本地");
  expect([await told(), await stored()]).toEqual(["清空成功，请重新打开app", ""]);
});

it.each([
  ["uat", "override"],
  ["pro-prod", ""],
  ["prod", ""],
])("a switch to %s leaves %j stored", async (mode, left) => {
  const setRuntimeEnv = vi.spyOn(HelperUtils.getDeviceInfo(), "setRuntimeEnv").mockReturnValue();
  // Needn't be JSON, for this scene clears the text without reading it.
  await store("override");
  const { tap, told, text } = await drawScene("Runtime");
  await tap(mode);
  expect(await told()).toBe(`环境已切换为${mode}，请重新启动app`);
  expect([setRuntimeEnv.mock.calls, await stored()]).toEqual([[[mode]], left]);
  // Reads as prod, still the current mode after the tap, followed by the six buttons dev, uat,
  // re-uat, pro-prod, prod and stressTest.
  expect(text()).toMatch(/当前环境：proddevuatre-uatpro-prodprodstressTest$/);
});

it("tells of a saved computer address only when the shell has taken it", async () => {
  const { tap, type, text, told } = await drawScene("Setup");
  await tap("保存地址");
  expect(text()).not.toContain("success!");

  // Answers at once and without an error, which the scene takes as success.
  const invokeCallBack = vi.fn((_record: object, answer: () => void) => answer());
  standIn("NativeBridgeModule", { invokeCallBack });
  await type("10.0.0.2:8081");
  await tap("保存地址");
  expect([await told(), invokeCallBack.mock.lastCall?.[0]]).toEqual(["success!", { ip: "10.0.0.2:8081" }]);
});
