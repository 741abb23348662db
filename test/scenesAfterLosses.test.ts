import { RouterScenes } from "@app/root/RouterScenes";
import { clock } from "@platform/clock";
import { router } from "@platform/router/Router";
import { setTransport, type TransportRequest } from "@platform/transport";
import { reset } from "@service/state";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { settle } from "./draw";
import { drawScene } from "./drawScene";
import { inProcess } from "./inProcess";
import { recordOf, records, rest } from "./sceneRecords";
import { signInDemoUser } from "./signIn";
import { allowQuickTaps } from "./taps";

/** What acts is never sent twice. */
const ACTS =
  /statistics|createPayment|cart-mapi\/(addCar|saveAddress)|getMessageVerifyCode|updateVisits|looker/i;
const RANDOM = /[\da-f]{32}/g;
/** The last part of a time that runs: what came a second later may count from another moment. */
const SECONDS = /(?<=^|[:分])\d\d(?=秒|$)/gm;
const AGAIN = /重新加载|重试/;

/** `TROUBLE=twice` loses two answers to a question, `TROUBLE=refused` refuses the first. */
const { TROUBLE } = process.env;
const TIMES = TROUBLE === "twice" ? 2 : 1;
const REFUSAL = JSON.stringify({ code: "9999", msg: "系统繁忙" });

const questionOf = ({ url, method, body }: TransportRequest) =>
  `${method} ${url.slice(new URL(url).origin.length)} ${typeof body === "string" ? body : ""}`
    .replace(RANDOM, "…")
    .trim();

/** The texts, labels, fields and pictures of a scene, in their order. */
function partsOf(scene: Element | null): string {
  const parts: (string | null)[] = [];
  const add = (node: Node) => {
    if (node instanceof Text) parts.push(node.data);
    if (node instanceof Element) parts.push(node.getAttribute("aria-label"), node.getAttribute("src"));
    if (node instanceof HTMLInputElement) parts.push(node.value);
    node.childNodes.forEach(add);
  };
  if (scene) add(scene);
  return parts.filter(Boolean).join("\n").replace(RANDOM, "…").replace(SECONDS, "…");
}

/**
 * What a scene shows at first, after a tap on the button that tells of a failure, and when the user is back from
 * another scene. The line loses the first answer to one question.
 */
async function* looksOf(key: string, asked: Set<string>, lost?: string) {
  // What the service holds is dated by its first day.
  vi.setSystemTime("2026-06-10T10:00:00+08:00");
  reset();
  localStorage.clear();
  clock.forget();
  signInDemoUser();
  let left = TIMES;
  setTransport(async (request) => {
    const question = questionOf(request);
    asked.add(question);
    if (question !== lost || left === 0) return inProcess(request);
    left -= 1;
    if (TROUBLE === "refused") return { ...(await inProcess(request)), text: REFUSAL };
    throw new TypeError("Failed to fetch");
  });
  const { place, close } = await drawScene(key, recordOf(key));
  const scene = () => place.querySelector(`[data-scene="${key}"]`);
  try {
    await rest();
    yield partsOf(scene());

    const buttons = [...(scene()?.querySelectorAll<HTMLElement>(".touch") ?? [])];
    await settle(() => buttons.find(({ textContent }) => AGAIN.test(textContent ?? ""))?.click());
    await rest();
    yield partsOf(scene());

    await settle(() => router.push("Opener"));
    await rest();
    await settle(() => router.pop());
    await rest();
    yield partsOf(scene());
  } finally {
    await close();
  }
}

async function take(count: number, looks: AsyncIterable<string>): Promise<string[]> {
  const taken: string[] = [];
  for await (const look of looks) if (taken.push(look) === count) break;
  return taken;
}

beforeAll(() => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date"] });
});
afterAll(() => void vi.useRealTimers());

router.start(RouterScenes);
const keys = RouterScenes.map(([key]) => key).filter((key) => records[key] !== null);

it.each(keys)("%s shows all, though one answer was lost", async (key) => {
  allowQuickTaps();
  const asked = new Set<string>();
  const [healthy] = await take(1, looksOf(key, asked));
  let later: string[] | undefined;
  const missed: string[] = [];
  for (const question of asked) {
    if (ACTS.test(question)) continue;
    if ((await take(1, looksOf(key, new Set(), question)))[0] === healthy) continue;
    // Few losses need more than the first look.
    later ??= await take(3, looksOf(key, new Set()));
    const looks = await take(3, looksOf(key, new Set(), question));
    if (!looks.some((look, place) => look === later?.[place])) missed.push(question);
  }
  expect(missed).toEqual([]);
});
