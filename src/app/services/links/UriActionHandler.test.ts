/*
 * Checks that query text with `act=gowebview` opens the web page scene with its address and title
 * decoded.
 */
import { linked } from "@globals";
import { router } from "@platform/router/Router";
import { expect, it } from "vitest";
import { UriActionHandler } from "./UriActionHandler";

it("opens a web page by its encoded address", () => {
  const screen = linked(async () => ({ default: () => null }));
  router.start([
    ["MainScreen", screen],
    ["YJWebPage", screen],
  ]);
  // Every object inherits `valueOf`, but it is no own key of the handlers, so this adds nothing to
  // the stack.
  UriActionHandler.uriAction("act=valueOf");
  UriActionHandler.uriAction("act=gowebview&weburl=https%3A%2F%2Fm.example%2F%3Fa%3D1&webtitle=%E8%BD%A6");
  expect(router.stack.map((scene) => scene.params)).toEqual([
    {},
    { sourceUrl: "https://m.example/?a=1", barTitle: "车", byLink: true },
  ]);
});
