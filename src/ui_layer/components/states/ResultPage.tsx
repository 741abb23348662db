/*
 * Lays out the end of a process as one scrolling page: an optional banner, a card with the
 * picture, the lines and up to two buttons, and an optional notice. The caller passes in all that
 * differs, from the texts to what a press does, and the page keeps no state. A banner, button text
 * or notice that is missing or empty leaves its part out.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { DefaultButton } from "@components/buttons/DefaultButton";
import { f40, f46, f48, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

export interface ResultButton {
  /** Without a text there is no button. */
  text: string | undefined;
  /**
   * The page does nothing else on a press, so leaving it is up to this call.
   */
  onPress: () => void;
}

interface ResultPageProps {
  title: string;
  /** In place of going back. */
  pressLeft?: () => void;
  /** A wide picture above all else. */
  banner?: string;
  picture: string;
  /** What the picture says, for a screen reader. */
  pictureLabel?: string;
  /** Between the picture and the lines. */
  children?: ReactNode;
  /** The first one is the headline. */
  lines: readonly ReactNode[];
  /** White, at the left. */
  otherButton?: ResultButton;
  /** Red, at the right. */
  mainButton?: ResultButton;
  /**
   * Stands below the card, not in it.
   */
  notice?: string;
}

/** The page that a payment, a booking or an application ends in. */
export function ResultPage(props: ResultPageProps) {
  const { title, pressLeft, picture, pictureLabel, children, lines, otherButton, mainButton, notice } = props;
  // The lines are keyed by their text, so they must differ: two equal texts would share a key, and
  // so would two elements, which both become "[object Object]". The headline is chosen by place 0
  // alone; an empty first entry doesn't pass it on to the second.
  return (
    <TitledPage title={title} pressLeft={pressLeft}>
      <Scroll>
        {props.banner && <Picture source={props.banner} fit="cover" style={look.banner} />}
        <Box style={look.result}>
          <Picture source={picture} label={pictureLabel} fit="contain" style={look.picture} />
          {children}
          <Box role="status" style={look.lines}>
            {lines.map((line, place) => (
              <Text key={String(line)} style={[look.line, place === 0 && look.headline]}>
                {line}
              </Text>
            ))}
          </Box>
          <Box style={look.buttons}>
            {otherButton?.text && <Button {...otherButton} white />}
            {mainButton?.text && <Button {...mainButton} />}
          </Box>
        </Box>
        {notice && <Text style={look.notice}>{notice}</Text>}
      </Scroll>
    </TitledPage>
  );
}

/**
 * One button for both looks: the white styles come last in their lists, so that they replace the
 * red ground and set the dark text.
 */
const Button = ({ text, onPress, white }: ResultButton & { white?: boolean }) => (
  <DefaultButton
    showText={text}
    onClick={onPress}
    btnStyle={look.place}
    touchStyle={[look.button, white && look.white]}
    textStyle={[look.buttonText, white && look.dark]}
  />
);

/**
 * Two buttons share the row equally, up to 560 scaled units each; a single one stops at the same
 * width and stays in the middle.
 */
const look = styles({
  banner: { width: "100%", height: scale(400) },
  result: {
    padding: `${scale(140)}px ${scale(70)}px ${scale(120)}px`,
    gap: space.edge,
    background: ground.card,
  },
  picture: { width: "100%", height: scale(440) },
  lines: { gap: space.near },
  line: { fontSize: f46, color: ink.second, textAlign: "center", textWrap: "balance" },
  headline: { fontSize: scale(56), fontWeight: 600, color: ink.main },
  buttons: { marginTop: space.edge, flexDirection: "row", justifyContent: "center", gap: space.edge },
  place: { flex: 1, maxWidth: scale(560) },
  button: { height: 44, backgroundColor: ground.red },
  white: { border: `1px solid ${stroke.outline}`, backgroundColor: ground.card },
  buttonText: { fontSize: f48 },
  dark: { color: ink.main },
  notice: {
    padding: `${space.edge}px ${scale(70)}px`,
    fontSize: f40,
    lineHeight: "1.6em",
    textAlign: "center",
    color: ink.note,
  },
});
