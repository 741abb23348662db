/*
 * Lays out a question in a modal box: an optional title bar, the content and a pair of buttons. It
 * keeps no state and never opens itself; the `ref` goes straight to the modal box, so the parent
 * opens and closes that.
 */
import { CommonStyleConstants } from "@components/basics/CommonStyleConstants";
import { ModalBox } from "@platform/overlay/ModalBox";
import { Box } from "@platform/view/Box";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode, Ref } from "react";
import { type DialogButton, DialogButtons } from "./DialogButtons";

interface ConfirmBoxProps {
  title?: string | undefined;
  style?: Style;
  /** In place of the content area's own style. */
  contentStyle?: Style;
  /**
   * The handlers of both buttons are passed on unchanged, so a parent that wants the box to close
   * on a tap does it in there.
   */
  left: DialogButton;
  right: DialogButton;
  onClosed?: () => void;
  ref: Ref<ModalBox>;
  children: ReactNode;
}

/** The white box of a question: an optional title, what is asked, and two buttons. */
export function ConfirmBox(props: ConfirmBoxProps) {
  // A `contentStyle` replaces the default whole, so padding and centring are lost unless it brings
  // its own.
  const { title, style, contentStyle, left, right, onClosed, ref, children } = props;
  return (
    <ModalBox ref={ref} style={[look.box, style]} onClosed={onClosed}>
      {title && (
        <Box style={look.title}>
          <Text lines={1} style={look.titleText}>
            {title}
          </Text>
        </Box>
      )}
      <Box style={contentStyle ?? look.content}>{children}</Box>
      <DialogButtons left={left} right={right} />
    </ModalBox>
  );
}

/**
 * Read once as the module loads, so the box keeps its width afterwards: a device width of 375
 * gives 262.5.
 */
const { deviceWidth, borderWidth, borderLightColor, textNormal } = CommonStyleConstants;
const look = styles({
  box: {
    width: deviceWidth * 0.7,
    minHeight: 180,
    borderRadius: 10,
    backgroundColor: "white",
    overflow: "hidden",
  },
  title: {
    height: 50,
    padding: "0 16px",
    ...centred,
    borderBottom: `${borderWidth}px solid ${borderLightColor}`,
  },
  titleText: { fontSize: 16, fontWeight: "bold", color: textNormal },
  content: { flex: 1, padding: "16px 20px", ...centred },
});
