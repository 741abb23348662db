/*
 * Walks through three scenes while one request of each stays unanswered, and checks that the
 * user's next choice still reaches the following scene. Every road in the table names a text to
 * wait for, the path to hang, the steps to take and the arrival expected; a single parametrised
 * test runs them all.
 */
import { bend } from "@service/control";
import { carsOf } from "@service/data/users/garages";
import { drawScene } from "@test/drawScene";
import { pick, typeMileage } from "@test/features/maintenance";
import { arrivalAt } from "@test/navigation";
import { recordOf } from "@test/sceneRecords";
import { demoUser, signInDemoUser } from "@test/signIn";
import { expect, test } from "vitest";

interface Road {
  starts: string;
  hangs: string;
  walk: (page: Awaited<ReturnType<typeof drawScene>>) => Promise<void>;
  ends: [key: string, params: object];
}

const STORE = "车小匠快修快保（天河店）";
const ROADS: Record<string, Road> = {
  NSelfMainSelectTimePage: {
    starts: "下单",
    hangs: "maint-mapi/settlement",
    async walk(page) {
      await page.tap("下单 09:00-10:00");
      await page.tap("下单 10:00-11:00");
    },
    ends: ["NSelfMaintainPayment", { performTime: expect.stringContaining("10:00-11:00") }],
  },
  NYearMaintainPage: {
    starts: "10000km",
    hangs: "getBespeakTimes",
    async walk(page) {
      await typeMileage(page, "10000km", "10001");
      for (const step of ["选时段", "社区店", STORE, "选时段"]) await page.tap(step);
    },
    ends: ["SelectTime", { data: { merchant: { name: STORE } } }],
  },
  BeforeMainterance: {
    starts: "12600km",
    hangs: "updateCarByItem",
    // The first press of "去保养" waits for the hung mileage change. Picking the second car drops
    // that wait, so the second press arrives with car 702.
    async walk(page) {
      await typeMileage(page, "12600km", "13000");
      await page.tap("去保养");
      await page.tap("驰岳X5");
      await pick(carsOf(demoUser())[1], true);
      await page.tap("去保养");
    },
    ends: ["MaintainCenter", { car: { id: 702 } }],
  },
};

test.each(Object.entries(ROADS))(
  "%s: while one slot, store or car hangs, another is taken",
  async (key, { starts, hangs, walk, ends: [next, params] }) => {
    signInDemoUser();
    const page = await drawScene(key, recordOf(key));
    await page.shows(starts);
    // Bent only after the page shows its first content, so the requests of the opening are not
    // caught. One request hangs, and a later one to the same path is answered.
    bend({ path: hangs, silent: true, times: 1 });
    await walk(page);
    expect(await arrivalAt(next)).toMatchObject(params);
  },
);
