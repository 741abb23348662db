import { draw, settle } from "@test/draw";
import { expect, it } from "vitest";
import { Picture } from "./Picture";

it("shows a picture that a lost line has kept back once the line is there again", async () => {
  const view = await draw(<Picture source="/pictures/car.svg" standIn="/none.svg" />);
  const picture = () => view.place.querySelector("img");
  await settle(() => picture()?.dispatchEvent(new Event("error")));
  expect(picture()?.getAttribute("src")).toBe("/none.svg");
  await settle(() => window.dispatchEvent(new Event("online")));
  expect(picture()?.getAttribute("src")).toBe("/pictures/car.svg");
});
