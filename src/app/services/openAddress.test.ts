/*
 * Checks which addresses `openAddress` and `callPhone` hand on to `openOutside`, and in what form.
 */
import { openOutside } from "@platform/links";
import { expect, it, vi } from "vitest";
import { callPhone, openAddress } from "./openAddress";

// The rest of the module stays real; only the way out is replaced, and it reports success.
vi.mock(import("@platform/links"), async (load) => ({ ...(await load()), openOutside: vi.fn(() => true) }));

it.each([
  [() => openAddress("https://h/?a=1"), "https://h/?a=1"],
  [() => openAddress("weixin://pay"), "weixin://pay"],
  [() => openAddress("javascript:alert(1)"), undefined],
  [() => openAddress("other-app://x"), undefined],
  [() => openAddress("/local"), undefined],
  [() => callPhone("400-000-0000"), "tel:4000000000"],
  [() => callPhone("+86 20-1234"), "tel:+86201234"],
  [() => callPhone("*1#?x=javascript:"), "tel:*1%23"],
])("opens what a phone can open, and no code: %s", (open, opened) => {
  // The mock is shared by the cases, so its calls are counted afresh in each.
  vi.mocked(openOutside).mockClear();
  open();
  expect(vi.mocked(openOutside).mock.calls).toEqual(opened ? [[opened]] : []);
});
