import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import type { ShareTarget } from "./shareTargets";

/** The sign of an app to share to, in its colour. */
export function ShareIcon({ target, size }: { target: ShareTarget; size: number }) {
  return (
    <Box style={[look.disc, { width: size, height: size, backgroundColor: target.color }]}>
      <Icon source={target.icon} size={size * 0.62} color="#fff" />
    </Box>
  );
}

const look = styles({ disc: { ...centred, borderRadius: "50%" } });
