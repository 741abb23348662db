/*
 * Opens the profile screen for the signed-in demo user and checks what it shows and sends: the
 * record, names the service takes or refuses, two names in a row, and a picked birthday. The name
 * scene is not drawn; the tests take its callback from the router's params and call it as that
 * scene would. The last test checks the birthday helpers without a screen.
 */
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { hold } from "@service/control";
import { createAppStore } from "@store/createAppStore";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { birthdayWheels, readBirthday, withoutZeros, writeBirthday } from "./birthdays";
import PersonalInfo from "./PersonalInfo";

async function open() {
  router.start([
    ["MainScreen", vi.fn()],
    ["ChangeName", vi.fn()],
  ]);
  const view = await drawScreen(
    <Provider store={createAppStore({})}>
      <PersonalInfo />
    </Provider>,
  );
  const shows = (text: string) =>
    vi.waitFor(async () => {
      // Settling within each try lets pending updates draw before the text is read.
      await settle();
      expect(view.text()).toContain(text);
    });
  // Waits for the record, so that no test acts on a page that is still loading.
  await shows("昵称云车主");
  return { ...view, shows };
}

beforeEach(signInDemoUser);

it("shows the user's record, and tells the app when it closes", async () => {
  const { text, close } = await open();
  // The stored birthday keeps its zeros, the car reads -- while it is not yet known, and the phone
  // number hides its middle digits.
  expect(text()).toMatch(/1990 \/ 05 \/ 12.*我的爱车--.*138\*{4}8000/);
  const changed = vi.fn();
  // Listening starts after the opening, so the one call counted below comes from the closing.
  events.on("YJ_UPDATE_USER_INFO_NOTIFY", changed);
  await close();
  expect(changed).toHaveBeenCalledTimes(1);
});

it("takes a new name only when the service does", async () => {
  const { tap, text, shows } = await open();
  await tap("云车主");
  const { username, changeNameFun } = router.shown?.params ?? {};
  expect(username).toBe("云车主");
  const change = (name: string) => settle(() => typeof changeNameFun === "function" && changeNameFun(name));
  // The service refuses this name, so the old one must stay on the page beside the message.
  await change("小客服");
  await shows("昵称包含敏感词，请重新输入");
  expect(text()).toContain("昵称云车主");
  await change("老王");
  await shows("昵称老王");
  await shows("修改昵称成功!");
});

it("shows the newest of two names, whichever answer is late", async () => {
  const { tap, text, shows } = await open();
  await tap("云车主");
  const { changeNameFun } = router.shown?.params ?? {};
  if (typeof changeNameFun !== "function") throw new Error("nobody waits for a name");
  // With one answer held, the second name is sent while the first still waits, and the late answer
  // must not bring the older name back.
  const release = hold({ path: "/custinfo-mapi/update", times: 1 });
  for (const name of ["老王", "小王"]) await settle(() => void changeNameFun(name));
  await settle(release);
  await shows("昵称小王");
  expect(text()).not.toContain("老王");
});

it("sends a picked birthday with its zeros", async () => {
  const { tap, shows } = await open();
  // No wheel is turned before confirming, so the date sent is the one the wheels opened on.
  await tap("1990 / 05 / 12");
  const sent = watchRequests();
  await tap("确定");
  await shows("1990 / 5 / 12");
  expect(sent.map(({ body }) => body)).toEqual(['{"birthday":"1990-05-12"}']);
});

it("knows the days of every month, and a birthday for who has none", () => {
  // The day wheel depends on year and month: February has 28 days in 1990 and 29 in the leap year
  // 1992.
  const days = birthdayWheels[2];
  expect(
    [
      ["1990", "2"],
      ["1992", "2"],
      ["1992", "4"],
      ["1992", "12"],
    ].map((date) => days?.(date).length),
  ).toEqual([28, 29, 30, 31]);
  expect([readBirthday(""), withoutZeros(["2001", "02", "10"]), writeBirthday(["2001", "2", "10"])]).toEqual([
    ["2016", "8", "8"],
    ["2001", "2", "10"],
    "2001-02-10",
  ]);
});
