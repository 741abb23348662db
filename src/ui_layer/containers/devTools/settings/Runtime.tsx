/*
 * Lists the names of the configured servers as buttons and hands the tapped name to the device
 * layer as the new run mode. The stored server override is cleared first when the mode counts as
 * production, and stays for the others. The mode drawn at the top comes from RunEnvironment and
 * doesn't move with the tap, hence the request to start the app again.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { HelperUtils, ink, isProdMode, LogErr, RunEnvironment, settings, stroke } from "@globals";
import { hairline } from "@platform/device";
import { showAlert } from "@platform/overlay/alert";
import { Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { common } from "../looks";
import { clearOverride } from "./serverOverride";

/**
 * Clearing the override starts a write and doesn't wait for it; a failure there is logged by
 * serverOverride.
 */
function switchTo(mode: string): void {
  // A test build would go on asking its test server in production too.
  if (isProdMode(mode)) clearOverride();
  try {
    HelperUtils.getDeviceInfo().setRuntimeEnv?.(mode);
  } catch (error) {
    LogErr("setRuntimeEnv", error);
  }
  showAlert({ message: `环境已切换为${mode}，请重新启动app` });
}

/** Chooses the run mode of the next start. */
export default function Runtime() {
  return (
    <TitledPage white>
      <Scroll contentStyle={common.content}>
        <Text style={common.text}>当前环境：{RunEnvironment.mode}</Text>
        {Object.keys(settings.servers).map((mode) => (
          <Touch key={mode} style={look.mode} onPress={() => switchTo(mode)}>
            <Text style={[common.text, look.name]}>{mode}</Text>
          </Touch>
        ))}
      </Scroll>
    </TitledPage>
  );
}

const look = styles({
  mode: { minHeight: 44, ...centred, border: `${hairline}px solid ${stroke.outline}`, borderRadius: 5 },
  name: { color: ink.link },
});
