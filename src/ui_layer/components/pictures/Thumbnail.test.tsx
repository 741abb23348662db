/*
 * Fails every load in turn and checks that the address steps from the smaller copy to the picture
 * itself and then to the drawing.
 */
import { widgetPictures } from "@assets/widgets";
import { draw, settle } from "@test/draw";
import { expect, it } from "vitest";
import { Thumbnail } from "./Thumbnail";

it("shows the picture itself where its host keeps no smaller copy, and a drawing where it has neither", async () => {
  const view = await draw(<Thumbnail source={{ uri: "/car.png" }} imgType="i240" />);
  const picture = () => view.place.querySelector("img");
  const shown = [];
  // Each round notes the current address before making it fail.
  for (let failures = 0; failures < 3; failures += 1) {
    shown.push(picture()?.getAttribute("src"));
    await settle(() => picture()?.dispatchEvent(new Event("error")));
  }
  expect(shown).toEqual(["/car_240_240.png", "/car.png", widgetPictures.noPicture]);
});
