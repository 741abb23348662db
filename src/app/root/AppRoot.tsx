import { mainScenes } from "@containers/main/scenes";
import { catchBack } from "@platform/backKey";
import { router } from "@platform/router/Router";
import { RouterView } from "@platform/router/RouterView";
import { Component } from "react";

router.start(Object.entries(mainScenes));
catchBack(() => router.pop());

export class AppRoot extends Component {
  override render() {
    return <RouterView router={router} fault={() => null} />;
  }
}
