/*
 * A small button that puts the given content on the clipboard and tells by toast whether that
 * worked.
 */
import { givenText, ground, ink, scale } from "@globals";
import { copyText } from "@platform/clipboard";
import { showToast } from "@platform/overlay/toast";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export function CopyButton({ content }: { content: unknown }) {
  const copy = async () => {
    // `content` may be of any type. When `givenText` returns undefined, the tap ends without a
    // copy or a toast; otherwise the toast waits for `copyText`, whose result picks its wording.
    const text = givenText(content);
    if (text !== undefined) showToast((await copyText(text)) ? "复制成功" : "复制失败，请重试");
  };
  return (
    <Touch style={look.button} onPress={copy}>
      <Text style={look.text}>复制</Text>
    </Touch>
  );
}

const look = styles({
  button: {
    minWidth: scale(120),
    minHeight: scale(56),
    padding: `${scale(6)}px ${scale(22)}px`,
    flexShrink: 0,
    ...centred,
    borderRadius: scale(36),
    background: ground.page,
  },
  text: { fontSize: scale(36), color: ink.second },
});
