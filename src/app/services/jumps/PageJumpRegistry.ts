import { LogInfo } from "@globals";
import { clock } from "@platform/clock";
import type { JumpRecord } from "./JumpRecord";
import { actions, forSignedIn, pages, type Step } from "./jumpTargets";
import { ourService, type Sender } from "./openTarget";

const handlers = new Map<string, Step>();

/** Opens what a record names, on the next display frame: a caller that closes its own screen is done by then. */
export function jumpTo(record?: JumpRecord | undefined, sender = ourService): void {
  if (!record) return;
  clock.frame(() => {
    if (record.pageId) goToPage(String(record.pageId), record, sender);
    else if (record.actionName) act(String(record.actionName), record, sender);
    else LogInfo("componentName不存在", record);
  });
}
/** @public */
export default jumpTo;

/** Lets a mounted screen open a page id in place of the id's own scene. Unknown ids are ignored. */
export function addHandler(pageId: string, handler: Step): void {
  if (Object.hasOwn(pages, pageId)) handlers.set(pageId, handler);
}

export function removeHandler(pageId: string): void {
  handlers.delete(pageId);
}

function goToPage(pageId: string, record: JumpRecord, sender: Sender): void {
  LogInfo("pageId", pageId);
  const target = Object.hasOwn(pages, pageId) ? pages[pageId] : undefined;
  const handler = handlers.get(pageId);
  if (typeof target === "function") target(record, sender);
  else if (handler) handler(record, sender);
  else openScene(target, record, sender);
}

function act(name: string, record: JumpRecord, sender: Sender): void {
  LogInfo("actionName", name);
  const action = Object.hasOwn(actions, name) ? actions[name] : undefined;
  const step = action ?? (() => openScene(name, record, sender));
  if (record.needLogin) forSignedIn(step)(record, sender);
  else step(record, sender);
}

function openScene(key: string | undefined, record: JumpRecord, sender: Sender): void {
  if (!key || !sender.open(key, record)) LogInfo("componentName.pageId--->不存在", record);
}
