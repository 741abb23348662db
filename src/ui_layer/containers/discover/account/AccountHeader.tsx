/*
 * Draws the head of an author's page: a wide picture, the logo in a round disc across its lower
 * edge, the name, the line about his works and a quoted description. The account may be undefined
 * while it is being loaded; picture and disc are drawn even then, whereas logo and description
 * wait for their values.
 */
import type { MediaAccount } from "@app/services/discover/articles";
import { discoverIcons, discoverPictures } from "@assets/discover";
import { WorksLine } from "@components/discover/accounts";
import { Portrait } from "@components/discover/pictures";
import { f44, f60, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Heading } from "@platform/view/Heading";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/**
 * Not yet scaled: the disc's style scales it, while Portrait gets the bare number.
 */
const LOGO = 253;
/**
 * Exported because the page measures its scrolling against the picture.
 */
export const PICTURE_HEIGHT = scale(480);

export const AccountHeader = ({ account }: { account: MediaAccount | undefined }) => (
  <Box style={look.header}>
    <Picture source={discoverPictures.accountHeader} style={look.picture} />
    <Box style={look.disc}>{account?.logo && <Portrait uri={account.logo} size={LOGO} />}</Box>
    <Heading>
      <Text style={look.name}>{account?.name}</Text>
    </Heading>
    <WorksLine account={account} />
    {account?.description && (
      <Box style={look.quote}>
        <Icon source={discoverIcons.quote} size={14} color={stroke.outline} style={look.opening} />
        <Text style={look.description}>{account.description}</Text>
        <Icon source={discoverIcons.quote} size={14} color={stroke.outline} style={look.closing} />
      </Box>
    )}
  </Box>
);

/**
 * The disc is pulled up by half its size plus the header's gap of 8, which puts its centre on the
 * picture's lower edge. One quote icon serves both ends, turned by 180 degrees for the opening.
 */
const look = styles({
  header: {
    marginBottom: scale(40),
    paddingBottom: space.edge,
    alignItems: "center",
    gap: 8,
    background: ground.card,
  },
  picture: { width: "100%", height: PICTURE_HEIGHT },
  disc: {
    position: "relative",
    width: scale(LOGO),
    height: scale(LOGO),
    marginTop: -scale(LOGO / 2) - 8,
    borderRadius: "50%",
    background: ground.page,
    boxShadow: `0 0 0 3px ${ground.card}`,
  },
  name: { fontSize: f60, fontWeight: "bold", color: ink.main, textAlign: "center" },
  quote: { maxWidth: "90%", flexDirection: "row", gap: 6 },
  opening: { transform: "rotate(180deg)" },
  closing: { alignSelf: "flex-end" },
  description: { flexShrink: 1, fontSize: f44, color: ink.second, textAlign: "center" },
});
