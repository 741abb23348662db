import { mainScenes } from "@containers/main/scenes";
import { restoreUser } from "@network/restoreUser";
import { loadScreen } from "@platform/router/sceneCode";

// Begun while the rest of the app's code loads, so that the first drawing has the main screen in it and
// the first requests need not wait for the device.
restoreUser();
loadScreen(mainScenes.MainScreen);
