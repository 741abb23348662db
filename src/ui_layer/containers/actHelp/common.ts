import { ground } from "@globals";
import { events } from "@platform/events";
import { showToast } from "@platform/overlay/toast";
import { styles } from "@platform/view/styles";

declare module "@platform/events" {
  interface EventPayloads {
    /** The user's help tasks may no longer be as they are listed. */
    helpTasksChanged: undefined;
  }
}

export const tellTasksChanged = (): void => events.emit("helpTasksChanged", undefined);

export const CAMPAIGN_RED = "#D0021B";

export const tellSoldOut = (): void => showToast("商品已被抢光啦，请稍后再试或看下其它商品");

export const { page } = styles({ page: { flex: 1, background: ground.page } });
