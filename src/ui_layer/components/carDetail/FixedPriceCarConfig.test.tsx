/*
 * Checks the parameter tab by the requests it sends and the text it draws. The cases cover the
 * choice of the key, the layout of sections, empty and failed answers, and the view of a model at
 * a glance. `bend` sets the answer for a path, and `alert` is watched because failures must show
 * inside the tab.
 */
import { HelperUtils } from "@globals";
import { bend, straighten } from "@service/control";
import { ok, refuse } from "@service/types";
import { draw } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { watchRequests } from "@test/requests";
import { allowQuickTaps } from "@test/taps";
import { createRef } from "react";
import { beforeEach, expect, it, vi } from "vitest";
import { FixedPriceCarConfig, type FixedPriceCarConfigProps } from "./FixedPriceCarConfig";

const alert = vi.fn();
beforeEach(() => {
  // The mock is shared by the whole file, so calls from an earlier test must be cleared.
  alert.mockReset();
  vi.spyOn(HelperUtils, "alert").mockImplementation(alert);
  allowQuickTaps();
});

const PARAMS = "/carparams";
const answerWith = (data: unknown) => bend({ path: PARAMS, refuse: ok(data) });

// An empty `productId` counts as missing, so goods and merchant are used, with the slash of "a/b"
// escaped. A `carModelId` of 0 is passed over, while 30102 beats both the product and the 9 in
// `carInfo`. That 9 picks the highlights but not the parameters. Without a usable key nothing is
// sent.
it.each<[FixedPriceCarConfigProps, string[]]>([
  [{ car: { productId: 30101, goodsId: 1, merchantId: 2 } }, ["carparams/productId/30101"]],
  [{ car: { productId: "", goodsId: "a/b", merchantId: 2 } }, ["carparams/goodsId/a%2Fb/mid/2"]],
  [{ car: { productId: 30101 }, carModelId: 0, carInfo: {} }, ["carparams/productId/30101"]],
  [
    { car: { productId: 30101 }, carModelId: 30102, carInfo: { carModelId: 9 } },
    ["getCarModel?carModelIds=30102", "carparams/carmodel/30102"],
  ],
  [
    { car: { productId: 30101 }, carInfo: { carModelId: 9 } },
    ["getCarModel?carModelIds=9", "carparams/productId/30101"],
  ],
  [{ car: { goodsId: 1, merchantId: "" } }, []],
  [JSON.parse('{ "car": { "productId": {} }, "carModelId": [], "carInfo": { "carModelId": {} } }'), []],
])("asks by the first key that its page knows: %j", async (props, asked) => {
  const sent = watchRequests();
  await draw(<FixedPriceCarConfig {...props} />);
  // Cuts off the host and leading path. The order counts too: highlights are asked for before
  // parameters.
  expect(sent.map(({ url }) => url.replace(/.*\/(?=getCarModel|carparams)/, ""))).toEqual(asked);
});

it.each<[object, string]>([
  [{ productId: "30102" }, "/productId/30102"],
  [{ goodsId: "7", merchantId: "8" }, "/goodsId/7/mid/8"],
  [{ carModelId: "30102" }, "/carmodel/30102"],
])("opened by a link, asks for the car that %j names", async (ids, asked) => {
  const sent = watchRequests();
  await drawScene("FixedPriceCarConfig", { ...ids });
  // The last request is the one to look at, since a model id also asks for highlights.
  await expect.poll(() => sent.at(-1)?.url).toContain(PARAMS + asked);
});

it("keeps parameters of one name apart by their sections", async () => {
  // 加热 is in both sections, and 方向盘 is a section as well as a row, so names alone cannot serve as
  // keys across the list.
  answerWith({ params: { 方向盘: { data: { 加热: "-" } }, 座椅: { data: { 加热: "●", 方向盘: "真皮" } } } });
  const { text } = await draw(<FixedPriceCarConfig car={{ productId: 1 }} />);
  expect(text().replaceAll("标配选配无 -", "|")).toBe("方向盘|加热-座椅|加热●方向盘真皮");
});

it("says that there are no parameters for a car without a key", async () => {
  const { text } = await draw(<FixedPriceCarConfig car={{}} />);
  expect(text()).toBe("该车型暂无相关参数!");
});

it("tells a car without parameters from a list without rows", async () => {
  for (const data of [undefined, null, {}]) {
    answerWith(data);
    const { text } = await draw(<FixedPriceCarConfig car={{ productId: 1 }} />);
    expect(text()).toBe("该车型暂无相关参数!");
    straighten();
  }
  // A table with a name is not empty, so its null `params` give a list of no rows and no message.
  answerWith({ name: "驰岳X5", params: null });
  const { text } = await draw(<FixedPriceCarConfig car={{ productId: 1 }} />);
  expect(text()).toBe("");
});

it.each([
  ["a refusal with its reason", { refuse: refuse("1", "商品已下架") }, "商品已下架"],
  ["a lost connection", { status: 502, times: 2 }, "网络异常"],
  ["a broken table", { refuse: ok({ params: { 车身: null } }) }, "数据异常"],
])("shows %s without an alert, and loads again when asked", async (_, answer, message) => {
  // `answer` is spread last, so the 502 is given twice and the others once. After that the usual
  // table comes back for the reload to find.
  bend({ path: PARAMS, times: 1, ...answer });
  const { text, tap } = await draw(<FixedPriceCarConfig car={{ productId: 30101 }} />);
  await vi.waitFor(() => expect(text()).toContain(message));
  expect(alert).not.toHaveBeenCalled();
  await tap("重新加载");
  expect(text()).toContain("驰岳汽车");
});

it("shows a model at a glance, whatever becomes of its parameters", async () => {
  answerWith({});
  const highlights = {
    anquanqinang: { weight: 0, unit: "个" },
    donglixingneng: {
      unit: "秒",
      carParamsConfigSubModels: [{ paramsChiName: "功率", parentId: 185, unit: "kW" }],
    },
  };
  bend({ path: "getCarModel", refuse: ok({ carParamDetails: { 7: highlights } }) });
  const tab = createRef<FixedPriceCarConfig>();
  const appearanceSize = { chezhang: { attr: "4695", unit: "mm" }, zhouju: { attr: "", unit: "mm" } };
  const { text } = await draw(
    <FixedPriceCarConfig ref={tab} carModelId="7" carInfo={{ carColorArray: [], appearanceSize }} />,
  );
  // With `carInfo` no list is drawn, so this must do nothing rather than throw.
  tab.current?.scrollToTop();
  // A weight of 0 leaves just the unit 个, a missing weight in 动力性能 shows "--" before 秒, and an
  // empty `attr` becomes a dash that keeps its mm.
  expect(text()).toBe(
    "外部尺寸-最小离地间隙-车高-车宽4695mm车长-mm轴距" +
      "安全配置安全气囊数个综合油耗实测每100公里油耗" +
      "动力性能加速时间官方0-100公里--秒功率185kW车内体验体验指数",
  );
});
