import { developerTool, isForUsers, type ParamsOf } from "@globals";
import type { SceneLoader } from "@platform/router/Router";

/** What developers need while they work on the app. */
export const devToolsScenes = {
  Setup: developerTool(() => import("./settings/Setup")),
  Runtime: developerTool(() => import("./settings/Runtime")),
  DevSetting: developerTool(() => import("./settings/DevSetting")),
  RequestLog: developerTool(() => import("./log/RequestLog")),
  RequestLogDetails: developerTool(() => import("./log/RequestLogDetails")),
  ScrollTest: developerTool(() => import("./testBeds/ScrollTest")),
  ScrollTest2: developerTool(() => import("./testBeds/ScrollTest2")),
  TempSer: developerTool(() => import("./testBeds/TempSer")),
};

/** A test build keeps its menu in every mode, so that it can be switched back. */
export const testMenuScenes: Record<string, SceneLoader> = isForUsers()
  ? {}
  : { TestRouter: developerTool(() => import("./menu/TestRouter")) };

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof devToolsScenes> {}
}
