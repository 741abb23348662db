/*
 * Drives the car form on a drawn screen and checks both what is sent to /updateCar and what ends
 * up in the record that was passed as carInfo. Each test opens the form through edit, types into a
 * field and leaves it, then waits for the save. With bend and hold a chosen answer fails or is
 * kept back, which brings about refusals and answers out of order.
 */
import { bend, hold } from "@service/control";
import { createAppStore } from "@store/createAppStore";
import type { MyCar } from "@store/slices/mycar";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import CarInfo from "./CarInfo";

async function edit(car: Partial<MyCar>) {
  signInDemoUser();
  // Watching starts before the form is drawn, so that a save which the form makes by itself, such
  // as that of a default province, is caught too.
  const requests = watchRequests();
  const form = await drawScreen(
    <Provider store={createAppStore({})}>
      <CarInfo carInfo={car} />
    </Provider>,
  );
  const saved = () =>
    requests.filter(({ url }) => url.endsWith("/updateCar")).map(({ body }) => JSON.parse(String(body)));
  const leave = async (placeholder: string, text: string) => {
    await form.fill({ [placeholder]: text });
    await settle(() => {
      const field = form.place.querySelector<HTMLElement>(`[placeholder="${placeholder}"]`);
      field?.focus();
      field?.blur();
    });
  };
  return { ...form, saved, leave };
}

it("saves a plate with the region that it is shown with, and refuses what is none", async () => {
  const car: Partial<MyCar> = { id: 702 };
  const form = await edit(car);
  // With the letter A this makes AB12345: seven characters, but no D or F in second or last place.
  await form.leave("请输车牌号码", "B12345");
  expect(await form.told()).toBe("请输入正确的车牌号");
  expect([
    form.saved(),
    form.place.querySelector<HTMLInputElement>("[placeholder=请输车牌号码]")?.value,
  ]).toEqual([[], ""]);
  // No plate pattern takes a blank, so the field must have dropped it before the check.
  await form.leave("请输车牌号码", "8K 62Q");
  await vi.waitFor(() => expect(form.saved()).toHaveLength(1));
  expect(form.saved()[0]).toMatchObject({ id: 702, plateNumP: "粤", plateNumC: "A", plateNum: "8K62Q" });
  expect(car.plateNum).toBe("8K62Q");
});

it("takes a car without a plate to be from where the user is, and asks for what its region wants", async () => {
  const form = await edit({ id: 702, plateNumP: "", plateNumC: "B" });
  // Only an empty plateNumP brings this save about. The other tests leave the field out, and there
  // nothing is saved on opening.
  await vi.waitFor(() => expect(form.saved()[0]).toMatchObject({ plateNumP: "粤" }));
  await form.leave("请输入发动机号后4位", "123");
  expect(await form.told()).toBe("请输入发动机号后4位");
  await form.leave("请输入车架号后6位", "A12345");
  await vi.waitFor(() => expect(form.saved()[1]).toMatchObject({ vin: "A12345", engineNumber: "" }));
});

it("says that a change isn't saved, and sends it again on request", async () => {
  const car: Partial<MyCar> = { id: 702 };
  const form = await edit(car);
  bend({ path: "/updateCar", status: 500, times: 1 });
  await form.leave("请输车牌号码", "8K62Q");
  await vi.waitFor(() => expect(form.text()).toContain("保存失败"));
  // toEqual passes over undefined fields, and to undefined is where the plate's fields are put
  // back here.
  expect(car).toEqual({ id: 702 });
  await form.tap("保 存");
  // The second tap sends nothing, as the first one has cleared the unsaved mark.
  await form.tap("保 存");
  expect(form.saved().map(({ plateNum }) => plateNum)).toEqual(["8K62Q", "8K62Q"]);
  expect(car.plateNum).toBe("8K62Q");
});

it("leaves the newest change in the opener's record, whichever answer comes last", async () => {
  const car: Partial<MyCar> = { id: 702 };
  const form = await edit(car);
  const release = hold({ path: "/updateCar", times: 1 });
  await form.leave("请输车牌号码", "8K62Q");
  await form.leave("请输车牌号码", "9K62Q");
  await form.close();
  // The first save is answered last. Its success is noted in held alone, so the record keeps
  // 9K62Q.
  await settle(release);
  expect(car.plateNum).toBe("9K62Q");
});

it("offers the provinces once they can be had", async () => {
  // The first answer never comes.
  hold({ path: "/getAllProvinces", times: 1 });
  bend({ path: "/getAllProvinces", status: 500, times: 1 });
  const form = await edit({ id: 702 });
  for (const _ of ["fails", "comes"]) await form.tap("车牌省份");
  await vi.waitFor(() => expect(form.text()).toContain("京"));
});
