import { icons } from "@assets/icons";
import { f46, ink } from "@globals";
import { Icon } from "@platform/view/Icon";
import { type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

interface ArrowLabelProps {
  text: string;
  /** The arrow points up. */
  open: boolean;
  lit?: boolean | undefined;
  /** In place of the arrow. */
  icon?: string | undefined;
  arrow?: boolean;
  textStyle?: Style;
}

/** The words on what drops down or unfolds, for a row that its holder draws. */
export function ArrowLabel({ text, open, lit, icon, arrow = true, textStyle }: ArrowLabelProps) {
  const sign = icon ?? (arrow && (open ? icons.up : icons.down));
  return (
    <>
      <Text lines={1} style={[look.text, textStyle, lit && look.lit]}>
        {text}
      </Text>
      {sign && (
        <Icon source={sign} size={text ? 14 : 20} color={lit ? ink.red : ink.second} style={look.sign} />
      )}
    </>
  );
}

const look = styles({
  text: { fontSize: f46, color: ink.main },
  lit: { color: ink.red },
  sign: { marginLeft: 3 },
});
