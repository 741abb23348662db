import { isOpenToOutside } from "@app/globals/navigation";
import { RouterScenes } from "@app/root/RouterScenes";
import { router, type SceneRecord } from "@platform/router/Router";
import { type Bend, bend } from "@service/control";
import { afterAll, beforeAll, describe, expect, it, onTestFinished, vi } from "vitest";
import { unknownRequests } from "../service";
import { settle } from "./draw";
import { drawScene } from "./drawScene";
import { recordOf, records, rest } from "./sceneRecords";
import { signInDemoUser } from "./signIn";

/** The scenes of each feature's folder. */
export const lists = import.meta.glob<Record<string, object>>("../src/ui_layer/containers/*/scenes.ts", {
  eager: true,
});
const featureOf = (key: string) =>
  Object.entries(lists)
    .find(([, exported]) => Object.values(exported).some((list) => key in list))?.[0]
    .split("/")
    .at(-2);

interface Trial {
  /** What a link could bring in place of the scene's record. */
  link?: (record: SceneRecord) => SceneRecord;
  service?: Omit<Bend, "path">;
}

const WAY_OUT = /^(返回|关闭|取消|跳过)/;
const NONSENSE = /undefined|NaN|null|\[object /;
const FAILURE = /加载失败|网络异常|重新加载|点击重试/;
const MOCK_UPS = ["NewCarOrderManage", "NewCartEnquiryPage", "OrderStateDetailPage"];
const CHANNEL_PAGES = [
  "FixPriceChannelPage",
  "InquiryBasePriceChannel",
  "SecKillNewCarChannel",
  "GroupChannelPage",
  "DuobaoChannelPage",
];
/** Left by the tabs or the back key: the main screen's pages, floors without a title, a cart without `needBack`. */
const WITHOUT_BAR = [
  ...MOCK_UPS,
  "MainScreen",
  "HomePage",
  "NewUserCentre",
  "UserCenter",
  "CCommonPage",
  "CommonPage",
  "BuyCar",
  "CommonProblem",
  "ScrollTest",
  "ScrollTest2",
  "SanCarLeftSprayPrint",
  "SanCarRightSprayPrint",
  "SuvCarLeftSprayPrint",
  "SuvCarRightSprayPrint",
  ...CHANNEL_PAGES,
];

const seen = (place: Element, selector: string) =>
  [...place.querySelectorAll(selector)].filter(
    // The spinner above a list that can be pulled always turns, out of sight.
    (one) => !one.closest("[inert], .pull") && getComputedStyle(one).visibility !== "hidden",
  );

/** What a screen reader says: a label, or all that stands in it. */
const nameOf = (one: Element): string =>
  one.getAttribute("aria-label") ??
  [
    one.textContent,
    ...[...one.querySelectorAll("[aria-label], [alt]")].map(
      (part) => part.ariaLabel ?? part.getAttribute("alt"),
    ),
  ]
    .join("")
    .trim();

/** An alert outlives its scene, and its "取消" would pass for the way out of all that follow. */
async function closeAlerts(place: Element): Promise<void> {
  const button = () => place.querySelector<HTMLElement>("[role=alertdialog] [role=button]");
  for (let left = 5; left > 0 && button(); left -= 1) {
    await settle(() => button()?.click());
    await settle(() => vi.advanceTimersByTimeAsync(300));
  }
}

/** Puts every scene through these trials. One feature or scene: -t myCar, -t CarInfo */
export function tryEveryScene(trials: Record<string, Trial>): void {
  beforeAll(() => {
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] });
  });
  afterAll(() => void vi.useRealTimers());

  router.start(RouterScenes);
  for (const [key] of RouterScenes) if (records[key] !== null) tryScene(key, trials);
}

function tryScene(key: string, trials: Record<string, Trial>): void {
  const takesLinks = isOpenToOutside(key);
  const own = Object.entries(trials).filter(([, { link }]) => takesLinks || !link);
  if (own.length === 0) return;

  describe(`${featureOf(key)} ${key}`, () => {
    it.each(own)("%s", async (_name, { link, service }) => {
      signInDemoUser();
      unknownRequests.length = 0;
      if (service) bend({ path: "/", ...service });
      const { place, text } = await drawScene(key, link ? link(recordOf(key)) : recordOf(key));
      onTestFinished(() => closeAlerts(place));
      await rest();

      expect(unknownRequests, "requests without a route").toEqual([]);
      expect(text()).not.toMatch(NONSENSE);
      const isAnswered = !service || service.rewrite;
      if (!link && isAnswered && key !== "NetFailure") expect(text()).not.toMatch(FAILURE);
      // A scene that has closed itself has found its way out.
      if (router.stack.length === 1) return;
      // Web pages don't load here.
      if (!place.querySelector("iframe"))
        expect(seen(place, "[role=progressbar]").length, "spinners").toBe(0);
      const buttons = seen(place, ".touch").map(nameOf);
      if (!service) expect(buttons, "buttons that need a `label`").not.toContain("");
      if (WITHOUT_BAR.includes(key)) return;
      expect(buttons, "a way out").toContainEqual(expect.stringMatching(WAY_OUT));
    });
  });
}
