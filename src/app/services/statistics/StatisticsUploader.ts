import { Cnf, LogErr } from "@globals";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { clock } from "@platform/clock";

const PATIENCE_MS = 30_000;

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
      StatisticsUploader.keyFlowId = await sendInTime(messageQueue[0]);
    } catch (error) {
      LogErr("StatisticsUploader", error);
    }
    messageQueue.shift();
  }
}

/** A hanging request must not hold up the queue. */
function sendInTime(message: object): Promise<string | undefined> {
  return new Promise((done, failed) => {
    const stop = clock.after(PATIENCE_MS, () => failed(new Error("statistics took too long")));
    HttpClient.get<string>(`${Cnf.STATISTIC_DOMAIN}/statistics-rest-app/api/statistics`, { ...message })
      .then((answer) => done(isSuccess(answer) ? answer.data : undefined), failed)
      .finally(stop);
  });
}
