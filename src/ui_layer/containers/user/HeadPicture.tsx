/*
 * Draws a round, white-rimmed head picture. An empty address counts as none, because `||` is used,
 * so it gets the default just as undefined does.
 */
import { userPictures } from "@assets/user";
import { scale } from "@globals";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";

/** The user's picture; who has none gets the app's. */
export const HeadPicture = ({ source }: { source: string | undefined }) => (
  <Picture source={source || userPictures.head} style={look.head} />
);

const look = styles({
  head: {
    width: scale(236),
    height: scale(236),
    borderRadius: "50%",
    border: `${scale(8)}px solid rgba(255,255,255,.55)`,
    background: "#fff",
  },
});
