/*
 * Draws one share target as an icon with its caption. The `type` picks the target from a table
 * built on `shareTargets`, and a press hands it `shareObj` before `onClick` runs.
 */
import type { ShareObject } from "@app/services/ShareService";
import { ShareIcon } from "@components/share/ShareIcon";
import { shareTargets } from "@components/share/shareTargets";
import { f40, ink, scale, space } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/**
 * Taken by position, so `shareTargets` must keep this order; otherwise "qq" would share to another
 * app.
 */
const [weixin, moments, qq, weibo] = shareTargets;
const CHANNELS = { weixin, moments, qq, weibo };

interface ShareChannelButtonProps {
  type?: keyof typeof CHANNELS;
  shareObj?: ShareObject;
  onClick?: () => void;
}

/** Shares to one app. It doesn't wait for the outcome. */
export function ShareChannelButton({ type = "weixin", shareObj = {}, onClick }: ShareChannelButtonProps) {
  const target = CHANNELS[type];
  // `onClick` means that sharing was started, not that it succeeded.
  const share = () => {
    target.share(shareObj);
    onClick?.();
  };
  return (
    <Touch style={look.button} onPress={share}>
      <ShareIcon target={target} size={scale(172)} />
      <Text style={look.caption}>{target.label}</Text>
    </Touch>
  );
}

const look = styles({
  button: { alignItems: "center", gap: space.tight },
  caption: { fontSize: f40, color: ink.second },
});
