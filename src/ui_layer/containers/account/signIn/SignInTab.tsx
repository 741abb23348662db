import { f40, globalstyles, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { OutsideAccounts } from "./OutsideAccounts";
import type { SignInDesk } from "./SignInDesk";

/** One way to sign in, with the outside accounts below it. */
export const SignInTab = ({ desk, children }: { desk: SignInDesk; children: ReactNode }) => (
  <Scroll contentStyle={look.content}>
    {children}
    <Box style={look.outside}>
      <OutsideAccounts desk={desk} />
    </Box>
  </Scroll>
);

interface SignInLinksProps {
  /** What each text leads to; the last one stands at the right. */
  links: readonly { text: string; onPress: () => void }[];
}

/** The ways out of a form: to a registration, to another password. */
export const SignInLinks = ({ links }: SignInLinksProps) => (
  <Box style={look.links}>
    {links.map(({ text, onPress }, place) => (
      <Touch
        key={text}
        style={[look.link, place === links.length - 1 && look.last]}
        hitSlop={4}
        onPress={onPress}
      >
        <Text style={look.text}>{text}</Text>
      </Touch>
    ))}
  </Box>
);

const look = styles({
  content: { minHeight: "100%", paddingBottom: scale(60) },
  outside: { marginTop: "auto", paddingTop: scale(100) },
  links: { height: scale(130), padding: `0 ${scale(60)}px`, flexDirection: "row" },
  link: { justifyContent: "center" },
  last: { marginLeft: "auto" },
  text: { fontSize: f40, color: globalstyles.fColorGray },
});
