/*
 * Draws one of three things by two flags: a spinner with the logo, a message that loads again when
 * tapped, or nothing. It keeps no state, so the owner must change the flags as its load goes on.
 */
import { Logo, LostConnection } from "@components/pictures/ownPictures";
import { globalstyles, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Spinner } from "@platform/view/Spinner";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface LoadingErrorViewProps {
  loading?: boolean;
  iserror?: boolean;
  reLoad?: (() => void) | undefined;
}

/** The part of a screen whose data is under way or has failed; nothing once it is there. */
export function LoadingErrorView({ loading = false, iserror = false, reLoad }: LoadingErrorViewProps) {
  // Tested before the error, so that a retry shows the spinner even while `iserror` is still true.
  if (loading) {
    return (
      <Box style={look.area}>
        <Spinner />
        <Logo style={look.logo} />
      </Box>
    );
  }
  if (!iserror) return null;
  // Without `reLoad` the message still shows, but a tap does nothing.
  return (
    <Touch style={look.area} onPress={() => reLoad?.()}>
      <LostConnection />
      <Text style={look.text}>网络状态待提升，请重试</Text>
    </Touch>
  );
}

const { m20 } = globalstyles;
const look = styles({
  area: { flex: 1, ...centred },
  logo: { width: scale(536), height: scale(136), marginTop: scale(82) },
  text: { marginTop: m20, fontSize: scale(40), color: "#999999" },
});
