import { type NetConfigs, setNetConfigs } from "@globals";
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
    if (Array.isArray(answer.data)) for (const { key, values } of answer.data) configs[key] = values;
    setNetConfigs(configs);
  },
};
