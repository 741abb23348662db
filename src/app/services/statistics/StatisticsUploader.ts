import { Cnf, LogErr } from "@globals";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";

/** Sends single statistics messages one after the other. None is kept after its attempt. */
export const StatisticsUploader = {
  /** The first one is being sent. */
  messageQueue: [] as object[],
  /** The last answer's `data`: ties a tap on a search result to its search. */
  keyFlowId: "" as string | undefined,

  inputOneMessage(message: object): void {
    const filled = Object.fromEntries(Object.entries(message).filter(([, value]) => value));
    if (StatisticsUploader.messageQueue.push(filled) === 1) sendAll();
  },
};

async function sendAll(): Promise<void> {
  const { messageQueue } = StatisticsUploader;
  while (messageQueue[0]) {
    try {
      StatisticsUploader.keyFlowId = await send(messageQueue[0]);
    } catch (error) {
      LogErr("StatisticsUploader", error);
    }
    messageQueue.shift();
  }
}

async function send(message: object): Promise<string | undefined> {
  const address = `${Cnf.STATISTIC_DOMAIN}/statistics-rest-app/api/statistics`;
  const answer = await HttpClient.getOnce<string>(address, { ...message });
  return isSuccess(answer) ? answer.data : undefined;
}
