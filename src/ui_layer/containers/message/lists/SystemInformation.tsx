/*
 * Shows the notices list by handing its member and the caller's parameters to `MessageList`.
 */
import type { KindParams } from "../centre/kinds";
import { MessageList } from "./MessageList";
import { members } from "./members";

export default function SystemInformation({ parms }: KindParams) {
  return <MessageList member={members.notices} parms={parms} />;
}
