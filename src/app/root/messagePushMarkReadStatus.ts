import { anybody } from "@app/services/jumps/anybody";
import type { JumpRecord } from "@app/services/jumps/JumpRecord";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { wordsOf } from "@app/services/jumps/wordsOf";
import { HelperUtils } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { events } from "@platform/events";

export interface PushMessage extends JumpRecord {
  /** The message's id in the message centre. */
  msgId?: string | number;
}

/** Opens a push message's target and marks the message as read. */
export function messagePushMarkReadStatus(opened: PushMessage): void {
  const message: PushMessage = wordsOf(parseJson(opened));
  jumpTo(message, anybody);
  if (!message.msgId || !HelperUtils.isLogin()) return;
  // Whoever counts the unread ones asks only when the service knows.
  HttpClient.getOnce(addressOf(ApiEndpoints.MESSAGE_PUSH_READ_STATUS, message.msgId)).finally(() =>
    events.emit("YJ_USER_MSG_PUSH_RECEIVE", { msg: message, type: 1 }),
  );
}

/** Push services carry flat records: a record inside one comes as JSON text. */
function parseJson(message: PushMessage): PushMessage {
  const read = (value: unknown): unknown =>
    typeof value === "string" && value.startsWith("{") ? JSON.parse(value) : value;
  try {
    return Object.fromEntries(Object.entries(message).map(([name, value]) => [name, read(value)]));
  } catch {
    return message;
  }
}
