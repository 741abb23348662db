/*
 * Shows the transactions list through `MessageList`, without taking or passing on parameters.
 */
import { MessageList } from "./MessageList";
import { members } from "./members";

export default function TransactionLogistics() {
  return <MessageList member={members.transactions} />;
}
