/*
 * Resizes the window or covers its edges and checks that nothing the user needs ends up beyond
 * reach. The measuring is done by functions that run on the page and return the labels of
 * offenders, so an empty list means all is well and a failure names the button or text. They look
 * at the last scene that isn't inert, which is the one on top.
 */
import { expect, it } from "vitest";
import { runningApp } from "./app.js";
import { openScene } from "./phone.js";

const app = runningApp();

const TABS = ["首页", "新车", "发现", "养车", "我的"];
const SCENES = ["SelectCarCore", "HomePageSearch", "UserLogin", "SelectCityV2"];
const GOODS = { goodsId: 80002, merchantId: 11, skuId: 90002 };
const upright = { width: 390, height: 844 };
const lying = { width: 844, height: 390 };
const folded = { width: 360, height: 780 };
const unfolded = { width: 720, height: 800 };

/** Runs on the page: the buttons of the shown screen that no finger gets at, not by scrolling either. */
function outOfReach() {
  const isWithin = ({ left, right }) => left > -2 && right < innerWidth + 2;
  // Judged by the middle, as `top + bottom` is twice that: in a window 844 high, a button from 820
  // to 860 gives 1680, below 1688, and counts as reachable.
  const isOnHeight = ({ top, bottom }) => top + bottom > 0 && top + bottom < 2 * innerHeight;
  // The elements around a button from the inside out, ending before the scene itself.
  const around = (one) => (one.matches("[data-scene]") ? [] : [one, ...around(one.parentElement)]);
  // A box that cuts off or scrolls its content excuses a button outside the window, but only if it
  // lies within the window's width itself; otherwise no finger could scroll it.
  const hides = (one, axis) =>
    getComputedStyle(one)[axis] !== "visible" && isWithin(one.getBoundingClientRect());
  const screen = [...document.querySelectorAll("[data-scene]:not([inert])")].at(-1);
  const lost = [...screen.querySelectorAll("[role=button], [role=tab], input")].filter((button) => {
    const box = button.getBoundingClientRect();
    const scrolls = (axis) => around(button.parentElement).some((one) => hides(one, axis));
    const isShown = box.width * box.height > 0 && getComputedStyle(button).visibility === "visible";
    // The two axes are judged apart: a button off to the side needs a box that scrolls sideways,
    // one below needs a box that scrolls up and down.
    return isShown && !((isWithin(box) || scrolls("overflowX")) && (isOnHeight(box) || scrolls("overflowY")));
  });
  return lost.map((button) => button.ariaLabel ?? button.textContent);
}

it.each([
  ["turned upright", lying, upright],
  ["laid on its side", upright, lying],
  ["folded", unfolded, folded],
])("has every button in the window of a phone that is %s", async (_, first, then) => {
  await app.bend();
  const { page, tab, press, back } = await app.phone(first);
  // Each tab is drawn at the first size, so that later it has to adapt and not merely start at the
  // new one.
  for (const name of TABS) await tab(name);
  await openScene(page, "GoodsDetailsPage", GOODS);
  await page.getByText("立即购买").waitFor();

  await page.setViewportSize(then);
  // A scene that has just been opened is still coming in.
  const look = (name) => expect.poll(() => page.evaluate(outOfReach), name).toEqual([]);
  await look("GoodsDetailsPage");
  await press("立即购买");
  await page.getByRole("dialog").getByLabel("关闭").last().tap();
  await back();
  for (const name of TABS) {
    await tab(name);
    await look(name);
  }
  for (const key of SCENES) {
    await openScene(page, key);
    await page.locator(`[data-scene=${key}] :is(input, [role=button])`).first().waitFor();
    await look(key);
  }
});

it("leaves an island and a home indicator free", async () => {
  await app.bend();
  const { page, tab } = await app.phone();
  const session = await page.context().newCDPSession(page);
  const insets = { top: 59, topMax: 59, bottom: 34, bottomMax: 34 };
  // Goes through the browser's debugging session, since a page can't set these insets itself.
  await session.send("Emulation.setSafeAreaInsetsOverride", { insets });
  const covered = () =>
    page.evaluate(() => {
      const screen = [...document.querySelectorAll("[data-scene]:not([inert])")].at(-1);
      const words = [...screen.querySelectorAll(".text, input")].filter((one) => one.checkVisibility());
      // Text that has scrolled wholly above the window is no matter; what counts is text reaching
      // into the upper 59px.
      const isCovered = ({ top, bottom, height }) => height > 0 && bottom > 0 && top < 59;
      return words.filter((one) => isCovered(one.getBoundingClientRect())).map((one) => one.textContent);
    });
  for (const name of TABS) {
    await tab(name);
    expect(await covered(), name).toEqual([]);
  }
  // The tab must begin above 766, which leaves 44px for it over the indicator's 34.
  expect((await page.getByRole("tab", { name: "首页" }).boundingBox()).y).toBeLessThan(844 - 34 - 44);
  for (const key of ["GoodsDetailsPage", ...SCENES]) {
    await openScene(page, key, key === "GoodsDetailsPage" ? GOODS : {});
    await page.locator(`[data-scene=${key}] :is(input, [role=button])`).first().waitFor();
    expect(await covered(), key).toEqual([]);
  }
});

it("shows a panel's price where the panel was tapped, on an unfolded phone too", async () => {
  await app.bend();
  const { page, shown } = await app.phone(unfolded);
  const skus = [{ id: 1, skuNumber: "left_front_door", name: "左前门", ecPrice: "360.00" }];
  await openScene(page, "PrintCarThereView", { touchIndex: 0, printCarTyp: "3", skus });
  const door = shown().getByRole("checkbox", { name: "左前门" });
  await door.tap();
  const middle = async (found) => {
    const { x, width } = await found.boundingBox();
    return x + width / 2;
  };
  // With a precision of -1 the middles may differ by less than 5px.
  expect(await middle(shown().getByText("左前门 ￥360.00"))).toBeCloseTo(await middle(door), -1);
});
