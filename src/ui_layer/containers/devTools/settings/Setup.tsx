/*
 * Takes an address as typed text and passes it through the native bridge to the shell, which
 * answers in a callback. An answer without an error brings the success alert, one with an error
 * goes to the log.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { HelperUtils, LogErr } from "@globals";
import { standInBridge } from "@platform/native/NativeBridgeModule";
import { nativeModule } from "@platform/native/registry";
import { Box } from "@platform/view/Box";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { useState } from "react";
import { common } from "../looks";

// Runs once, when the module is loaded, and so before a tap can look the bridge up.
standInBridge();

/** Hands the address of the developer's computer to the shell. */
export default function Setup() {
  const [ip, setIp] = useState("");
  // Without a registered bridge the optional call is skipped and no message appears.
  const onSaveIpAddress = () =>
    nativeModule("NativeBridgeModule")?.invokeCallBack({ ip }, (error) =>
      error ? LogErr(error) : HelperUtils.alert("success!"),
    );
  return (
    <TitledPage white>
      <Box style={common.content}>
        <Text style={common.text}>输入电脑的ip地址,格式如 : 192.168.1.10:8081</Text>
        <TextField
          placeholder="输入本机电脑ip"
          keyboard="address"
          style={common.field}
          onChangeText={setIp}
        />
        <MainButton text="保存地址" style={common.button} onPress={onSaveIpAddress} />
      </Box>
    </TitledPage>
  );
}
