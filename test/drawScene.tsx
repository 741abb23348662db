import { RouterScenes } from "@app/root/RouterScenes";
import { RootLayer } from "@platform/overlay/rootLayer";
import { router, type SceneRecord } from "@platform/router/Router";
import { RouterView } from "@platform/router/RouterView";
import { createAppStore } from "@store/createAppStore";
import { Provider } from "react-redux";
import { draw, settle } from "./draw";
import { asUser } from "./drawScreen";

/**
 * Opens a scene over an empty first one in the real router, with a fresh store, alerts and toasts. What
 * it opens is drawn too; `router.shown` tells where the user stands.
 */
export async function drawScene(key: string, params: SceneRecord = {}) {
  const store = createAppStore({});
  router.transitionMs = 0;
  router.start([["Opener", async () => ({ default: () => null })], ...RouterScenes]);
  if (!router.has(key)) throw new Error(`no scene "${key}"`);
  await router.prepare(key);
  const screen = await draw(
    <Provider store={store}>
      <RouterView router={router} standIn={(why) => `The scene is ${why}.`} />
      <RootLayer />
    </Provider>,
  );
  await settle(() => router.push(key, params));
  return { ...asUser(screen), store };
}
