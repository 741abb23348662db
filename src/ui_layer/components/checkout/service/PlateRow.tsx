import { icons } from "@assets/icons";
import type { TextEntries } from "@components/forms/FormRows";
import { PlatePicker } from "@components/myCar/PlatePicker";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { ink, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import { useRef } from "react";
import type { Plate } from "./contact";

interface PlateRowProps {
  form: TextEntries<keyof Plate> & { isTouched(field: keyof Plate): boolean };
  title: string;
  hint?: string | undefined;
  /** Province and letter are only proposals: grey until they are picked. */
  proposes?: boolean | undefined;
  /** The field of the number is left. */
  onBlur?: () => void;
}

/** A number plate in a form: province and letter are picked, the rest is typed. */
export function PlateRow({ form, title, hint = "请输车牌号码", proposes, onBlur }: PlateRowProps) {
  const picker = useRef<PlatePicker>(null);
  const { plateNumP, plateNumC, plateNum } = form.values;
  return (
    <>
      <InfoRow title={title} inForm>
        <PlatePart
          text={plateNumP}
          grey={proposes && !form.isTouched("plateNumP")}
          onPress={() => picker.current?.pickProvince(plateNumP)}
        />
        <PlatePart
          text={plateNumC}
          grey={proposes && !form.isTouched("plateNumC")}
          onPress={() => picker.current?.pickLetter(plateNumC)}
        />
        <TextField
          style={look.number}
          label="车牌号码"
          placeholder={hint}
          placeholderColor={rowText.hint.color}
          keyboard="email"
          maxLength={6}
          value={plateNum}
          onChangeText={(text) => form.set("plateNum", text)}
          onBlur={onBlur}
        />
      </InfoRow>
      <PlatePicker
        ref={picker}
        onProvince={(province) => form.set("plateNumP", province)}
        onLetter={(letter) => form.set("plateNumC", letter)}
      />
    </>
  );
}

interface PlatePartProps {
  text: string;
  grey: boolean | undefined;
  onPress: () => void;
}

const PlatePart = ({ text, grey, onPress }: PlatePartProps) => (
  <Touch style={look.part} onPress={onPress}>
    <Text style={[rowText.entry, grey && look.proposed]}>{text}</Text>
    <Icon source={icons.down} size={14} color={ink.note} />
    <Box style={look.divider} />
  </Touch>
);

const look = styles({
  part: { minWidth: 44, alignSelf: "stretch", flexDirection: "row", alignItems: "center", gap: 2 },
  proposed: { color: "#999" },
  divider: { width: 1, height: 16, margin: `0 ${space.near}px 0 auto`, background: stroke.outline },
  number: { ...rowText.entry, flex: 1, alignSelf: "stretch" },
});
