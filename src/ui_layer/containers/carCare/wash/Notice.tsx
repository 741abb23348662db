/*
 * Shows an advert's text in an outlined box, and draws nothing at all when `givenText` finds no
 * text, so an absent advert leaves no empty frame.
 */
import { f40, givenText, ground, ink, space } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** An advert's words in an outlined box. */
export const Notice = ({ text }: { text: string | undefined }) =>
  givenText(text) ? <Text style={look.notice}>{text}</Text> : null;

const look = styles({
  notice: {
    margin: space.block,
    padding: `${space.near}px ${space.block}px`,
    border: `1px solid ${ground.amber}`,
    borderRadius: 6,
    fontSize: f40,
    color: ink.orange,
    background: ground.orangeTint,
  },
});
