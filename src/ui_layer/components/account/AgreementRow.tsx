import { openAgreement } from "@app/services/account/openSitePage";
import { CheckBox } from "@components/forms/CheckBox";
import { f40, fc3, m50, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

export interface AgreementRowProps {
  checked: boolean;
  /** Left out: the tick stays as it is. */
  onChange?: ((checked: boolean) => void) | undefined;
  touchXieyi?: () => void;
}

/** "I have read and agree", with the way to what is agreed to. */
export function AgreementRow({ checked, onChange, touchXieyi = openAgreement }: AgreementRowProps) {
  return (
    <Box style={look.row}>
      <CheckBox
        checked={checked}
        checkboxStyle={look.box}
        containerStyle={look.box}
        label="同意注册协议"
        onChange={(next) => {
          onChange?.(next);
          return true;
        }}
      />
      <Text style={look.text}>
        我已阅读并同意
        <Text style={look.link} onPress={touchXieyi}>
          《davo注册协议》
        </Text>
      </Text>
    </Box>
  );
}

const look = styles({
  row: { height: scale(180), flexDirection: "row", gap: scale(24), ...centred },
  box: { width: m50, height: m50 },
  // biome-ignore lint/plugin: this pale grey is a part of its design
  text: { fontSize: f40, color: fc3 },
  link: { color: "#47b3f9" },
});
