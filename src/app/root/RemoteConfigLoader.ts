import { isRecord, type NetConfigs, setNetConfigs } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";

interface RemoteConfig {
  key: string;
  values: string;
}

/** Fetches the switches that the service sets at run time. What fails leaves the held ones. */
export const RemoteConfigLoader = {
  async run(): Promise<void> {
    const answer = await HttpClient.get<RemoteConfig[]>(ApiEndpoints.GETCONFIGS);
    if (!isSuccess(answer)) return;
    const configs: NetConfigs = {};
    const list = Array.isArray(answer.data) ? answer.data.filter(isRecord) : [];
    for (const { key, values } of list) configs[key] = values;
    setNetConfigs(configs);
  },
};
