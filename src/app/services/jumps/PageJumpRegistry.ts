import { LogInfo } from "@globals";
import { clock } from "@platform/clock";
import type { JumpRecord } from "./JumpRecord";
import { actions, forSignedIn, pages, type Step } from "./jumpTargets";
import { openTarget } from "./openTarget";

type Opener = (key: string, record: JumpRecord) => boolean;

const handlers = new Map<string, Step>();

/**
 * Opens what a record names, on the next display frame: a caller that closes its own screen is done by then.
 * `open` decides which scenes the record's sender may open.
 */
export function jumpTo(record?: JumpRecord | null, open: Opener = openTarget): void {
  if (!record) return;
  clock.frame(() => {
    if (record.pageId) goToPage(String(record.pageId), record, open);
    else if (record.actionName) act(String(record.actionName), record, open);
    else LogInfo("componentName不存在", record);
  });
}
export default jumpTo;

/** Lets a mounted screen open a page id in place of the id's own scene. Unknown ids are ignored. */
export function addHandler(pageId: string, handler: Step): void {
  if (Object.hasOwn(pages, pageId)) handlers.set(pageId, handler);
}

export function removeHandler(pageId: string): void {
  handlers.delete(pageId);
}

function goToPage(pageId: string, record: JumpRecord, open: Opener): void {
  LogInfo("pageId", pageId);
  const target = Object.hasOwn(pages, pageId) ? pages[pageId] : undefined;
  const handler = handlers.get(pageId);
  if (typeof target === "function") target(record);
  else if (handler) handler(record);
  else openScene(target, record, open);
}

function act(name: string, record: JumpRecord, open: Opener): void {
  LogInfo("actionName", name);
  const action = Object.hasOwn(actions, name) ? actions[name] : undefined;
  const step = action ?? (() => openScene(name, record, open));
  if (record.needLogin) forSignedIn(step)(record);
  else step(record);
}

function openScene(key: string | undefined, record: JumpRecord, open: Opener): void {
  if (!key || !open(key, record)) LogInfo("componentName.pageId--->不存在", record);
}
