/*
 * Draws every scene in `webScenes` with a record of wrongly typed and script-bearing values, and
 * expects the load-failure text with no iframe.
 */
import type { SceneLoader } from "@platform/router/Router";
import { draw } from "@test/draw";
import { expect, it } from "vitest";
import { webScenes } from "./scenes";

/** What a link from outside could write. */
const record: object = {
  sourceUrl: "javascript:alert(1)",
  source: { html: "<script>alert(1)</script>" },
  barTitle: {},
  shareHint: {},
  share: "card",
  canShare: "1",
  isShareOfGroup: true,
  params: 7,
  yjcfFun: "alert(1)",
  pressLeftBack: "alert(1)",
  onMessagePop: {},
};

it.each(Object.entries<SceneLoader>(webScenes))(
  "opens %s with any record, and runs nothing of it",
  async (_key, load) => {
    // A loader resolves to a module, so the component has to be taken from its `default` before it
    // can be drawn.
    const { default: Scene } = await load();
    const { place, text, close } = await draw(<Scene {...record} />);
    expect(text()).toContain("加载失败");
    expect(place.querySelector("iframe")).toBeNull();
    await close();
  },
);
