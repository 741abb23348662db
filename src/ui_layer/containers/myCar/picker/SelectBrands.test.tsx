/*
 * Checks that the brand list names the cause when it gets no brands, and that brands loaded
 * afterwards are kept in the store.
 */
import { bend } from "@service/control";
import { ok, refuse } from "@service/types";
import { createAppStore } from "@store/createAppStore";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { allowQuickTaps } from "@test/taps";
import { Provider } from "react-redux";
import { expect, it } from "vitest";
import SelectBrands from "./SelectBrands";

// One answer is a refusal; the other succeeds but holds no usable brand.
it.each([
  [refuse("9999", "系统繁忙"), "系统繁忙"],
  [ok({ A: {}, B: "驰岳", C: [null] }), "暂无品牌数据"],
])("tells why there are no brands, and keeps those that come then: %j", async (answer, cause) => {
  allowQuickTaps();
  // Bent once only, so the reload gets the real brands.
  bend({ path: "brand-mapi", refuse: answer, times: 1 });
  const sent = watchRequests();
  const store = createAppStore({});
  const open = () =>
    drawScreen(
      <Provider store={store}>
        <SelectBrands />
      </Provider>,
    );
  const first = await open();
  await first.shows(cause);
  await first.tap("重新加载");
  await first.shows("驰岳");
  await (await open()).shows("驰岳");
  // The bent request and the reload; the second opening draws from the store and sends none.
  expect(sent).toHaveLength(2);
});
